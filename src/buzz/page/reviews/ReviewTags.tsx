/*
 * Shows a style's tags as chips and lets the user pick up to `REVIEW_MAX_TAGS` of them. It holds
 * no state: `picked` comes from the parent, and a press hands back a whole new list through
 * `onPick`, which returns as the next `picked`. Each outcome of a press has its own sound.
 */
import { Text, View } from 'react-native';
import { dense } from '@/ui/fitText';
import { PressScale } from '@/ui/touch/PressScale';
import { sfx } from '@/ui/sound/sfx';
import { makeStyles } from '@/ui/theme';
import { F, radius, slopFor } from '@/ui/tokens';
import { buzzWarm } from '../../buzzWarm';
import type { ReviewTag } from './reviewConfig';
import { REVIEW_MAX_TAGS } from './reviewRules';

/**
 * Serves as the chip's minimum height and as the input of `slopFor`, so the touch area follows
 * when the height changes.
 */
const CHIP_H = 40;
const VOLUME = 0.55;

interface ReviewTagsProps {
  tags: readonly ReviewTag[];
  picked: readonly string[];
  /**
   * Gets the complete new list, not the id that was pressed.
   */
  onPick: (picked: string[]) => void;
}

/** What stood out, in a few words to pick from. */
export function ReviewTags({ tags, picked, onPick }: ReviewTagsProps) {
  const styles = useStyles();
  const press = (id: string) => {
    // Checked before the limit, so a picked tag can still be removed when the list is full.
    if (picked.includes(id)) {
      sfx.play('tap', VOLUME);
      onPick(picked.filter((other) => other !== id));
    } else if (picked.length < REVIEW_MAX_TAGS) {
      sfx.play('pop', VOLUME);
      // A new array in order of picking; `picked` is readonly and belongs to the parent.
      onPick([...picked, id]);
    } else {
      // The list is full: the press is answered by a sound alone and `onPick` isn't called.
      sfx.play('softDown', 0.5);
    }
  };
  return (
    <View style={styles.section}>
      <View style={styles.head}>
        <Text role="heading" {...dense} style={styles.title}>
          What stood out?
        </Text>
        <Text {...dense} style={styles.count}>
          {picked.length}/{REVIEW_MAX_TAGS} tags
        </Text>
      </View>
      <View style={styles.tags}>
        {tags.map(({ id, label }) => {
          // The tick is drawn as text, but `aria-label` is the plain label, so the state is spoken
          // through `aria-selected` and not twice.
          const on = picked.includes(id);
          return (
            <PressScale key={id} aria-selected={on} aria-label={label} feedback="tick" hitSlop={slopFor(CHIP_H)} onPress={() => press(id)} style={[styles.tag, on && styles.on]}>
              <Text {...dense} style={[styles.label, on && styles.labelOn]}>
                {on && '✓ '}
                {label}
              </Text>
            </PressScale>
          );
        })}
      </View>
    </View>
  );
}

const useStyles = makeStyles((c, scheme) => {
  const { hotBg, hotInk } = buzzWarm(scheme, c);
  return {
    section: { gap: 10 },
    head: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', justifyContent: 'space-between', gap: 8 },
    title: { fontFamily: F.heavy, fontSize: 16, color: c.text },
    count: { fontFamily: F.semi, fontSize: 13, color: c.textMuted },
    tags: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
    tag: { minHeight: CHIP_H, justifyContent: 'center', paddingHorizontal: 14, borderWidth: 1.5, borderRadius: radius.pill, borderColor: c.chipBorder, backgroundColor: c.chipBg },
    on: { borderColor: hotInk, backgroundColor: hotBg },
    label: { fontFamily: F.bold, fontSize: 14.5, color: c.textBody },
    labelOn: { fontFamily: F.heavy, color: hotInk },
  };
});
