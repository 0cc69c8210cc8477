/*
 * Plays the game in the current trend mode, remounting when its key changes.
 */
import { useTrendMode } from '../frame/useTrendMode';
import { SlangBoard } from './SlangBoard';

export function SlangDecoder() {
  const { key, ...mode } = useTrendMode();
  return <SlangBoard key={key} mode={mode} />;
}
