/*
 * Pauses a sound if asked, then releases it, swallowing errors so that a failed pause cannot
 * prevent the release.
 */
import type { Sound } from '@/platform/sound';

function quietly(step: (() => void) | undefined): void {
  try {
    step?.();
  } catch {
    // The next step still has to run.
  }
}

export function releaseAudioPlayer(player: Partial<Sound> | null | undefined, { pause = false } = {}): void {
  if (!player) return;
  if (pause) quietly(() => player.pause?.());
  quietly(() => player.release?.());
}
