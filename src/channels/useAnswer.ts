import { useEffect, useEffectEvent, useState } from 'react';
import { failureText } from '@/core/failureText';

/** What the server says about a group, asked for when the screen opens and kept nowhere else: another admin may change it. */
export function useAnswer<Answer>(ask: () => Promise<Answer>, fallback: string) {
  const [answer, setAnswer] = useState<Answer | null>(null);
  const [error, setError] = useState<string | null>(null);

  const load = (): Promise<void> =>
    ask().then(
      (said) => {
        setAnswer(said);
        setError(null);
      },
      (failure: unknown) => setError(failureText(failure, fallback)),
    );
  const open = useEffectEvent(load);
  useEffect(() => void open(), []);

  return { answer, setAnswer, error, load };
}
