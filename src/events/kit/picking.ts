import { sfx } from '@/ui/sound/sfx';
import { haptic } from '@/ui/touch/haptic';

/** What every choice about plans does when it is pressed: it is heard and felt, then it counts. */
export const picking = (pick: () => void) => () => {
  sfx.play('tap');
  haptic.tick();
  pick();
};
