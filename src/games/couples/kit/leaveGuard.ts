import { create } from 'zustand';
import { useGameExitGuard } from '@/games/rooms/exit/useGameExitGuard';
import { leaveCorner } from './leaveCorner';

const useEnding = create(() => ({ ending: false }));

/** The safe word: out at once, past any question. */
export function endNow(): void {
  // Whoever presses it twice leaves this game, not the corner as well.
  if (useEnding.getState().ending) return;
  useEnding.setState({ ending: true });
  // The guard of the screen lets go with its next drawing.
  setTimeout(leaveCorner, 60);
  setTimeout(() => useEnding.setState({ ending: false }), 800);
}

/** Asks before a game under way is left, unless the safe word ends it. */
export function useLeaveGuard(underWay: boolean): () => void {
  const ending = useEnding((state) => state.ending);
  const leave = useGameExitGuard('fresh', underWay && !ending, { leave: leaveCorner });
  return () => leave();
}
