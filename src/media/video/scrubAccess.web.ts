/** For what a finger drags: what the keyboard does in its place. */
export const scrubAccess = (value: string, step: (way: 1 | -1) => void, label = 'Position'): object => ({
  role: 'slider',
  'aria-label': label,
  'aria-valuetext': value,
  tabIndex: 0,
  onKeyDown: (event: KeyboardEvent) => {
    if (event.key === 'ArrowRight') step(1);
    else if (event.key === 'ArrowLeft') step(-1);
    else return;
    event.preventDefault();
  },
});
