import { sfx } from '@/ui/sound/sfx';
import { haptic } from '@/ui/touch/haptic';

const cue = (sound: string, felt: () => void, volume?: number) => () => {
  sfx.play(sound, volume);
  felt();
};

/** How a round ends for ears and thumbs. */
export const feel = {
  got: cue('correct', haptic.success),
  wrong: cue('wrong', haptic.warn, 0.7),
  skip: cue('whoosh', haptic.tap, 0.6),
};
