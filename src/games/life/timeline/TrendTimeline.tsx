/*
 * Mounts the board anew whenever the key changes, dropping the old round's state.
 */
import { useTrendMode } from '../frame/useTrendMode';
import { TimelineBoard } from './TimelineBoard';

export function TrendTimeline() {
  const { key, ...mode } = useTrendMode();
  return <TimelineBoard key={key} mode={mode} />;
}
