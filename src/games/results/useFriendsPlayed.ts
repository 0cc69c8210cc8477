import { useEffect } from 'react';
import { useKeyedState } from '@/ui/useKeyedState';
import { fetchGameBoard } from '../boards/gameBoard';

/** The result comes first. */
const WAIT_MS = 900;

/** How many friends are on this week's board of a game; null until it is known. */
export function useFriendsPlayed(gameId: string): number | null {
  const [count, setCount] = useKeyedState<number | null>(gameId, null);
  useEffect(() => {
    if (!gameId) return;
    let left = false;
    const timer = setTimeout(() => {
      fetchGameBoard(gameId, 'week', 'friends').then(
        ({ entries }) => !left && setCount(entries.filter(({ me }) => !me).length),
        () => {},
      );
    }, WAIT_MS);
    return () => {
      left = true;
      clearTimeout(timer);
    };
  }, [gameId, setCount]);
  return count;
}
