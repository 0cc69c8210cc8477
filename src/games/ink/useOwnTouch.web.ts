import { useEffect, useRef } from 'react';

const keep = (event: Event) => event.preventDefault();

/** For the canvas: a browser takes a quick stroke for a fling, and the next tap, wherever it is, for the finger that stops it. */
export function useOwnTouch(draws: boolean) {
  const canvas = useRef<HTMLElement>(null);
  useEffect(() => {
    const paper = canvas.current;
    if (!paper || !draws) return;
    paper.addEventListener('touchstart', keep, { passive: false });
    return () => paper.removeEventListener('touchstart', keep);
  }, [draws]);
  return canvas;
}
