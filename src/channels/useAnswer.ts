import { type SetStateAction, useEffect, useEffectEvent, useRef, useState } from 'react';
import { failureText } from '@/core/failureText';

/** What the server says about a group, asked for when the screen opens and kept nowhere else: another admin may change it. */
export function useAnswer<Answer>(ask: () => Promise<Answer>, fallback: string) {
  const [answer, setAnswer] = useState<Answer | null>(null);
  const [error, setError] = useState<string | null>(null);
  const newest = useRef(0);
  const heard = useRef(0);

  const load = (): Promise<void> => {
    const turn = ++newest.current;
    return ask().then(
      (said) => {
        if (turn !== newest.current) return;
        heard.current = turn;
        setAnswer(said);
        setError(null);
      },
      (failure: unknown) => {
        if (turn !== newest.current) return;
        heard.current = turn;
        setError(failureText(failure, fallback));
      },
    );
  };
  const open = useEffectEvent(load);
  useEffect(() => void open(), []);

  /** What the user has just changed. An answer that is on its way doesn't know of it, and is asked for again. */
  const change = (to: SetStateAction<Answer | null>) => {
    setAnswer(to);
    if (heard.current !== newest.current) void load();
  };

  return { answer, setAnswer: change, error, load };
}
