import type { PagerAccess } from './pagerAccess';

/** For a pager made of gestures: what the keyboard and a screen reader do in their place. */
export const pagerAccess = ({ label, step, open }: PagerAccess): object => ({
  role: 'button',
  'aria-label': label,
  tabIndex: 0,
  // A click without a pointer; the others are the gestures' own.
  onClick: (event: MouseEvent) => {
    if (event.detail === 0) open();
  },
  onKeyDown: (event: KeyboardEvent) => {
    if (event.key === 'ArrowRight') step(1);
    else if (event.key === 'ArrowLeft') step(-1);
    else if (event.key === 'Enter') open();
    else return;
    event.preventDefault();
  },
});
