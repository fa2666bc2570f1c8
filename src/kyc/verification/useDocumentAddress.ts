import { useState } from 'react';
import { signFileUrl } from '../../core/requests/files';
import { useLocalAddress } from '../../ui/parts/documents/useLocalAddress';
import { useReply } from '../../ui/screens/useReply';

/**
 * Where a stored document can be shown. Its address may have run out: then it is signed anew, once. A page doesn't learn
 * whether a PDF loads, so that is signed in any case.
 */
export function useDocumentAddress(src: string, file: File | undefined, isPdf: boolean) {
  const local = useLocalAddress(file);
  const [broken, setBroken] = useState<readonly string[]>([]);
  const isSigned = src !== '' && !file && (isPdf || broken.includes(src));
  const signing = useReply(
    signFileUrl,
    isSigned && { data: { url: src, expire_time: 50_000 }, loader: false, once: true },
  );
  const stored = isSigned ? signing.reply?.url : src || undefined;
  const address = file ? local : stored;
  const failed = isSigned && (signing.failed || broken.includes(address ?? ''));
  return {
    address,
    failed,
    waiting: !address && !failed && Boolean(src || file),
    onError: () => address && setBroken([...broken, address]),
    load: () => {
      setBroken(isPdf ? [] : [src]);
      signing.load();
    },
  };
}
