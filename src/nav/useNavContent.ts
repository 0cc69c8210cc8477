import { useEffect, useState } from 'react';
import { nav } from './navMarks';

/** Marks the screen's first real content after the tap that opened it. */
export function useNavContent(key: string, ready: boolean, local = false): void {
  const [readyAtOnce] = useState(ready);
  useEffect(() => {
    if (ready) nav.content(key, local ? 'local' : readyAtOnce ? 'cache' : 'net');
  }, [key, ready, local, readyAtOnce]);
}
