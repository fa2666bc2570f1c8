import { useEffect, useState } from 'react';
import { signFileUrl } from '../../core/requests/files';
import { useAppDispatch } from '../../core/store/store';

/** Where a person's stored photo can be shown; a drawn head for those who have none. Nothing until it is known. */
export function usePhotoUrl(stored?: string) {
  const dispatch = useAppDispatch();
  const [signed, setSigned] = useState<string>();

  useEffect(() => {
    setSigned(undefined);
    if (!stored) return;
    let asked = true;
    const data = { url: stored, expire_time: 50_000 };
    dispatch(signFileUrl({ data }))
      .unwrap()
      .then(reply => asked && reply?.status && setSigned(reply.url));
    return () => {
      asked = false;
    };
  }, [stored, dispatch]);

  return stored ? signed : '/images/icons/default/user-profile-icon.svg';
}
