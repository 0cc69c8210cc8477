import { useEffect, useRef, useState } from 'react';

/** The point where a screen's content is there. Nothing listens yet. */
export function ttc(_key: string, _ms: number, _source: 'cache' | 'network'): void {}

/** Times a screen from its first render until it is ready. */
export function useTimeToContent(name: string, ready: boolean): void {
  const [started] = useState(Date.now);
  const told = useRef(false);
  useEffect(() => {
    if (!ready || told.current) return;
    told.current = true;
    ttc(name, Date.now() - started, 'network');
  }, [name, ready, started]);
}
