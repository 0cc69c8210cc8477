import { useEffect } from 'react';
import { create } from 'zustand';
import { useNavFocused } from '@/ui/activity';

/** How many boards and games under way say that they are on the screen: nothing rests over them then. */
const usePlayed = create<{ count: number }>(() => ({ count: 0 }));

export const useGameOnScreen = (): boolean => usePlayed(({ count }) => count > 0);

/** Says so while its screen is the one on show. */
export function usePlayedNow(playing = true): void {
  const on = useNavFocused() && playing;
  useEffect(() => {
    if (!on) return;
    usePlayed.setState(({ count }) => ({ count: count + 1 }));
    return () => usePlayed.setState(({ count }) => ({ count: count - 1 }));
  }, [on]);
}
