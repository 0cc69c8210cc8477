import type { CropMove } from './useCropGestures';

const KEYS: Record<string, CropMove> = {
  '+': 'in',
  '=': 'in',
  '-': 'out',
  ArrowLeft: 'left',
  ArrowRight: 'right',
  ArrowUp: 'up',
  ArrowDown: 'down',
};

/** For a photo that fingers move: what the keyboard does in their place. */
export const cropAccess = (nudge: (move: CropMove) => void): object => ({
  tabIndex: 0,
  onKeyDown: (event: KeyboardEvent) => {
    const move = KEYS[event.key];
    if (!move) return;
    event.preventDefault();
    nudge(move);
  },
});
