import { useEffect, useState } from 'react';
import { ask } from '../../../core/http/ask';
import { signFileUrl } from '../../../core/requests/files';
import { drawnHead } from '../../kit/pictures/Photo';

const seconds = 50_000;
const signed = new Map<string, { until: number; address: Promise<string | undefined> }>();

async function sign(stored: string) {
  const data = { url: stored, expire_time: seconds };
  const reply = await ask(signFileUrl, { data, loader: false });
  if (reply) return reply.url;
  signed.delete(stored);
  return undefined;
}

/** Each photo's address is asked for once and kept for as long as it can be shown. */
function addressOf(stored: string) {
  const known = signed.get(stored);
  if (known && Date.now() < known.until) return known.address;
  const address = sign(stored);
  signed.set(stored, { until: Date.now() + seconds * 1000, address });
  return address;
}

/** Where a person's stored photo can be shown; a drawn head for those who have none. Nothing until it is known. */
export function usePhotoUrl(stored?: string) {
  const [photo, setPhoto] = useState<{ stored: string; address?: string }>();

  useEffect(() => {
    let asked = true;
    if (stored) addressOf(stored).then(address => asked && setPhoto({ stored, address }));
    return () => {
      asked = false;
    };
  }, [stored]);

  if (!stored) return drawnHead;
  return photo?.stored === stored ? photo.address : undefined;
}
