import { useState } from 'react';
import type { createApiThunk, RequestOptions } from '../../core/http/createApiThunk';
import { useAppDispatch } from '../../core/store/store';
import { useLatest } from '../kit/useLatest';
import { useEnter } from './ScreenStack';

type Row<Payload> = ReturnType<typeof createApiThunk<Payload>>;

/**
 * What a screen asks for when it is entered, and again when it is returned to. The last good reply stays when a reload
 * fails; one that answers an older question is dropped.
 */
export function useReply<Payload>(row: Row<Payload>, options: RequestOptions = {}) {
  const dispatch = useAppDispatch();
  const latest = useLatest();
  const question = JSON.stringify(options);
  const [{ asked, reply, waiting }, setState] = useState<{ asked?: string; reply?: Payload; waiting: boolean }>({
    waiting: true,
  });
  const load = () =>
    latest(dispatch(row(options)).unwrap(), found =>
      setState(last => ({
        asked: question,
        reply: found?.status ? found : last.asked === question ? last.reply : undefined,
        waiting: false,
      })),
    );
  useEnter(() => void load());
  return { reply: asked === question ? reply : undefined, waiting, load };
}
