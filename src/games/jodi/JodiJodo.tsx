import { useState } from 'react';
import { JodiBoard } from './JodiBoard';

/** Sixteen words in four groups: one board a day, and as many more as one likes. */
export function JodiJodo() {
  const [practice, setPractice] = useState<number | null>(null);
  return (
    <JodiBoard
      key={practice ?? 'daily'}
      practice={practice}
      onPractice={() => setPractice(Math.floor(Math.random() * 1_000_000_000))}
      onDaily={() => setPractice(null)}
    />
  );
}
