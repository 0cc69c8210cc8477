/*
 * Draws a row with a label and a summary of what is chosen, and below it the picker it is given.
 * Whether it is open is decided by the parent: a press only reports through onPress, and the
 * parent then changes open and passes or withholds the children.
 */
import type { ReactNode } from 'react';
import { Pressable, Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { dense } from '@/ui/fitText';
import { haptic } from '@/ui/touch/haptic';
import { makeStyles, useColors } from '@/ui/theme';
import { F, radius } from '@/ui/tokens';
import { formText } from './Card';

interface ChipRowProps {
  label: string;
  /** What is chosen, in words. */
  summary: string;
  /**
   * Sets the words, the chevron and aria-expanded, but doesn't hide the children. A parent that
   * passes them while this is false would show a picker under a row that says 'Edit'.
   */
  open: boolean;
  onPress: () => void;
  /** The picker, while it is open. */
  children?: ReactNode;
}

/** A choice of several, folded up until somebody wants to change it. */
export function ChipRow({ label, summary, open, onPress, children }: ChipRowProps) {
  // The children are rendered beside the Pressable, not inside it, so a press in the picker
  // doesn't fold the row. The aria-label puts the row's texts into one sentence, such as
  // "Languages, Hindi. Open picker".
  const styles = useStyles();
  const { textSubtle } = useColors();
  return (
    <View style={styles.block}>
      <Pressable
        role="button"
        aria-expanded={open}
        aria-label={`${label}, ${summary}. ${open ? 'Close' : 'Open'} picker`}
        onPress={() => {
          haptic.tick();
          onPress();
        }}
        style={({ pressed }) => [styles.row, pressed && styles.pressed]}
      >
        <View style={styles.words}>
          <Text {...formText} style={styles.label}>
            {label}
          </Text>
          <Text {...formText} numberOfLines={2} style={styles.summary}>
            {summary}
          </Text>
        </View>
        <Text {...dense} style={styles.pill}>
          {open ? 'Done' : 'Edit'}
        </Text>
        <Icon name={open ? 'chevron-up' : 'chevron-down'} size={18} color={textSubtle} />
      </Pressable>
      {children}
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  block: { gap: 12 },
  row: { minHeight: 56, flexDirection: 'row', alignItems: 'center', gap: 10 },
  pressed: { opacity: 0.6 },
  words: { flex: 1, minWidth: 0, gap: 2 },
  label: { fontFamily: F.heavy, fontSize: 15, color: c.text },
  summary: { fontFamily: F.semi, fontSize: 13, lineHeight: 18, color: c.textMuted },
  pill: {
    paddingHorizontal: 12,
    paddingVertical: 6,
    borderRadius: radius.pill,
    overflow: 'hidden',
    fontFamily: F.heavy,
    fontSize: 13,
    color: c.onPrimarySoft,
    backgroundColor: c.primarySoft,
  },
}));
