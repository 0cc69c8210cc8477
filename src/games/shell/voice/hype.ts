import { createSound, type Sound, type SoundSource } from '@/platform/sound';
import { usePrefs } from '@/ui/prefs';
import { audioIsForeground, registerAudioStop } from '@/ui/sound/audioFocus';
import { releaseAudioPlayer } from './releaseAudioPlayer';

export type HypeKind =
  | 'welcome' | 'signInSuccess' | 'correct' | 'wrong' | 'streak' | 'levelUp' | 'win' | 'lose'
  | 'timeUp' | 'countdown' | 'bingo' | 'roundStart' | 'reveal' | 'couplesMatch' | 'aiGameReady' | 'newBest'; // prettier-ignore

export type HypeClips = Partial<Record<HypeKind, readonly SoundSource[]>>;

const GAP_MS = 1500;
const VOLUME = 0.65;

/** Shout-outs: never two at once, and never the same one twice in a row. */
export function createHype(clips: HypeClips, now: () => number, random: () => number) {
  let player: Sound | null = null;
  let lastAt = 0;
  const lastClip = new Map<HypeKind, number>();

  const free = () => {
    releaseAudioPlayer(player, { pause: true });
    player = null;
  };
  return {
    play(kind: HypeKind, force = false): void {
      const { soundEffects, hypeVoice } = usePrefs.getState();
      const known = clips[kind];
      if (!known?.length || !audioIsForeground() || !soundEffects || !(force || hypeVoice) || now() - lastAt < GAP_MS) return;
      lastAt = now();
      const drawn = Math.floor(random() * known.length);
      const index = drawn === lastClip.get(kind) ? (drawn + 1) % known.length : drawn;
      lastClip.set(kind, index);
      free();
      try {
        player = createSound(known[index]!);
        player.setVolume(VOLUME);
        player.play();
      } catch {
        // A round without its shout-out is still a round.
      }
    },
    stop(): void {
      free();
      lastAt = 0;
    },
  };
}

/** None has been recorded yet; a kind without a clip stays silent, and its setting isn't offered. */
const CLIPS: HypeClips = {};

export const hype = createHype(CLIPS, Date.now, Math.random);

registerAudioStop(hype.stop, { keepOnRouteChange: true });
usePrefs.subscribe((prefs, before) => {
  if ((before.soundEffects && !prefs.soundEffects) || (before.hypeVoice && !prefs.hypeVoice)) hype.stop();
});
