import { useState } from 'react';
import { arcadeDay } from '../arcade/dayRecords';
import { JodiBoard } from './JodiBoard';
import { nextPracticeSeed } from './practiceSeed';

/** Sixteen words in four groups: one board a day, and as many more as one likes. */
export function JodiJodo() {
  const [practice, setPractice] = useState<number | null>(null);
  const [day, setDay] = useState(() => arcadeDay());
  const goDaily = () => {
    setPractice(null);
    setDay(arcadeDay());
  };
  return (
    <JodiBoard
      key={practice ?? day}
      practice={practice}
      onPractice={() => setPractice(nextPracticeSeed())}
      onDaily={goDaily}
    />
  );
}
