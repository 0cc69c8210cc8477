/*
 * Shows the kinds of post as a row of chips of which one is chosen. The choice belongs to the
 * caller: value marks the chip, and a press only reports its id through onChange. The poll chip is
 * left out unless polls is true.
 */
import { Text, View } from 'react-native';
import { UIGlyph } from '@/art/UIGlyph';
import { dense } from '@/ui/fitText';
import { PressScale } from '@/ui/touch/PressScale';
import { makeStyles, useColors } from '@/ui/theme';
import { radius, slopFor, typo } from '@/ui/tokens';
import { POST_KINDS, type PostKind } from './postKinds';

interface KindChooserProps {
  value: PostKind;
  onChange: (kind: PostKind) => void;
  /** A poll has an author. */
  polls: boolean;
}

export function KindChooser({ value, onChange, polls }: KindChooserProps) {
  const styles = useStyles();
  const c = useColors();
  return (
    <View role="radiogroup" aria-label="Kind of post" style={styles.row}>
      {POST_KINDS.filter(({ id }) => polls || id !== 'poll').map(({ id, label }) => {
        // If value is 'poll' while polls is false, no chip is marked.
        const on = id === value;
        // A label must be an emoji, one space and one word: "🔥 Roast" gives "🔥" and "Roast". A
        // third word would be dropped, and the cast hides a missing second one from the compiler.
        const [emoji, name] = label.split(' ') as [string, string];
        return (
          <PressScale
            key={id}
            role="radio"
            aria-checked={on}
            aria-label={name}
            feedback="tick"
            sound="ui_toggle"
            hitSlop={slopFor(HEIGHT)}
            onPress={() => onChange(id)}
            style={[styles.chip, on && styles.on]}
          >
            <UIGlyph e={emoji} size={17} color={on ? c.textInverse : c.textBody} active={on} />
            <Text {...dense} style={[styles.label, on && styles.labelOn]}>
              {name}
            </Text>
          </PressScale>
        );
      })}
    </View>
  );
}

/**
 * Used for both the chip's least height and its touch slop, so the two stay in step.
 */
const HEIGHT = 38;

const useStyles = makeStyles((c) => ({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  chip: {
    minHeight: HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 14,
    borderRadius: radius.pill,
    borderWidth: 1.5,
    borderColor: c.chipBorder,
    backgroundColor: c.chipBg,
  },
  on: { borderColor: c.text, backgroundColor: c.text },
  label: { ...typo.captionStrong, color: c.textBody },
  labelOn: { color: c.textInverse },
}));
