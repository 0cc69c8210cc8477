import { useEffect } from 'react';
import { create } from 'zustand';

/** Whether a game is under way on the screen: nothing rests over it then. */
export const useGameOnScreen = create<{ on: boolean }>(() => ({ on: false }));

/** Says so for as long as it is. */
export function usePlayedNow(on: boolean): void {
  useEffect(() => {
    if (!on) return;
    useGameOnScreen.setState({ on: true });
    return () => useGameOnScreen.setState({ on: false });
  }, [on]);
}
