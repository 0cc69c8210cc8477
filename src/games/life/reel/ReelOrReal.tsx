/*
 * Plays the game in the current trend mode, remounting when its key changes.
 */
import { useTrendMode } from '../frame/useTrendMode';
import { ReelBoard } from './ReelBoard';

export function ReelOrReal() {
  const { key, ...mode } = useTrendMode();
  return <ReelBoard key={key} mode={mode} />;
}
