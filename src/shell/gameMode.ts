import { useEffect } from 'react';
import { appState, onAppState } from '@/platform/appState';
import { keepAwake, letSleep } from '@/platform/keepAwake';

const TAG = 'quipzy-game-mode';

/** First pieces of the paths on which people look at the screen without touching it. */
const GAME_PATHS = new Set([
  'play', 'play-section', 'play-deck', 'games', 'challenge', 'arcade', 'minigames', 'puzzles', 'chits', 'tambola',
  'atlas', 'party', 'auction', 'movie-auction', 'bingo', 'guess', 'cricket', 'couples', 'voice',
]); // prettier-ignore

export const isGamePath = (path: string): boolean => GAME_PATHS.has(path.split('/').find(Boolean) ?? '');

/** Keeps the phone awake while `on` holds and the app is in front. */
export function useGameMode(on: boolean): void {
  useEffect(() => {
    if (!on) return;
    let held = false;
    const follow = async (active: boolean) => {
      if (active === held) return;
      held = active;
      if (!active) return letSleep(TAG);
      if (!(await keepAwake(TAG))) held = false;
    };
    void follow(appState() === 'active');
    const stop = onAppState((state) => void follow(state === 'active'));
    return () => {
      stop();
      void follow(false);
    };
  }, [on]);
}
