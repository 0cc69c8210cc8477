import { useEffect, useRef, useState } from 'react';

const LAST_ATTEMPT = 3;
const FIRST_WAIT_MS = 800;

/** Loads a picture up to four times before it counts as failed; a new `key` makes the view load again. */
export function useImageRetry(url: string | null | undefined) {
  const [tried, setTried] = useState<{ url: string | null | undefined; n: number }>({ url, n: 0 });
  const pending = useRef<ReturnType<typeof setTimeout>>(undefined);
  const n = tried.url === url ? tried.n : 0;

  useEffect(() => () => clearTimeout(pending.current), [url]);

  const onError = () => {
    if (!url || n > LAST_ATTEMPT) return;
    clearTimeout(pending.current);
    const next = () => setTried({ url, n: n + 1 });
    if (n === LAST_ATTEMPT) next();
    else pending.current = setTimeout(next, FIRST_WAIT_MS * 2 ** n);
  };
  return { key: `${url ?? ''}#${n}`, onError, failed: n > LAST_ATTEMPT };
}
