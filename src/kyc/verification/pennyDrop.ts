import { useEffect, useEffectEvent, useState } from 'react';
import { signal, useSignal } from '../../core/base/signal';
import { ask } from '../../core/http/ask';
import { url } from '../../core/http/url';
import type { Id } from '../../core/records/common';
import { startPennyDrop, type VerificationRecord } from '../../core/requests/verification';
import { isYes } from '../../core/text/numbers';

export const isDropped = ({ is_sucessful }: VerificationRecord) => is_sucessful !== undefined && isYes(is_sucessful);
/** Where the record says nothing of a penny drop, none is asked for. */
export const needsPennyDrop = (record: VerificationRecord) => record.is_sucessful !== undefined && !isDropped(record);

/** The penny drops under way, by the partner's id. Each costs money: whoever leaves the page and comes back can't start a second. */
const underWay = signal<Record<string, 'asked' | 'answered' | undefined>>({});

async function drop(id: Id) {
  const put = (stage?: 'asked' | 'answered') => underWay.set({ ...underWay.get(), [id]: stage });
  put('asked');
  const worked = Boolean(await ask(startPennyDrop, { param: url`${id}`, loader: false }));
  put(worked ? 'answered' : undefined);
  if (worked) setTimeout(put, 2000);
  return worked;
}

/** Has a rupee sent to a partner's account. What came of it stands in his record, which is then loaded again. */
export function usePennyDrop(id: Id, load: () => void) {
  const stage = useSignal(underWay)[id];
  const [failed, setFailed] = useState(false);

  const read = useEffectEvent(load);
  useEffect(() => {
    if (stage === 'answered') read();
  }, [stage]);

  const start = async () => {
    if (underWay.get()[id]) return;
    setFailed(false);
    setFailed(!(await drop(id)));
  };
  return { running: Boolean(stage), failed, start };
}
