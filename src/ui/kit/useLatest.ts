import { useCallback, useEffect, useRef } from 'react';

/**
 * For questions that follow each other fast: hands on the reply to the last one, and drops those that come late, also for
 * whoever asked.
 */
export function useLatest() {
  const turn = useRef(0);
  useEffect(() => () => void turn.current++, []);
  return useCallback(async <Reply>(asked: Promise<Reply>, take: (reply: Reply) => void) => {
    const mine = ++turn.current;
    const reply = await asked;
    if (mine === turn.current) take(reply);
  }, []);
}
