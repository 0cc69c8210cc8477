/*
 * Gives FeedBoard its mode and mounts it anew when the key changes, so likes and position start
 * over.
 */
import { useTrendMode } from '../frame/useTrendMode';
import { FeedBoard } from './FeedBoard';

export function AlgorithmSays() {
  const { key, ...mode } = useTrendMode();
  return <FeedBoard key={key} mode={mode} />;
}
