/*
 * Draws a hashtag as a pill that can be pressed, with its number of posts behind it when there are
 * some. The tag is handed back to onPress, so a parent can share one function between its chips
 * and memo can skip those that didn't change.
 */
import { memo } from 'react';
import { Text } from 'react-native';
import { PressScale } from '@/ui/touch/PressScale';
import { makeStyles } from '@/ui/theme';
import { F, radius, slopFor } from '@/ui/tokens';

interface HashtagChipProps {
  /** Without its sign. */
  tag: string;
  /**
   * At 0 the number is left out of both the chip and the spoken label. The label says "1 post" for
   * 1 and "12 posts" for 12.
   */
  count: number;
  onPress: (tag: string) => void;
}

export const HashtagChip = memo(function HashtagChip({ tag, count, onPress }: HashtagChipProps) {
  const styles = useStyles();
  return (
    <PressScale
      aria-label={`#${tag}${count > 0 ? `, ${count} ${count === 1 ? 'post' : 'posts'}` : ''}`}
      accessibilityHint="Opens the hashtag"
      hitSlop={slopFor(40)}
      onPress={() => onPress(tag)}
      style={styles.chip}
    >
      <Text numberOfLines={1} style={styles.tag}>
        #{tag}
      </Text>
      {count > 0 && <Text style={styles.count}>{count}</Text>}
    </PressScale>
  );
});

/**
 * The minHeight of 40 is the same number that slopFor gets above; change both together.
 */
const useStyles = makeStyles((c) => ({
  chip: {
    minHeight: 40,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 14,
    borderRadius: radius.pill,
    backgroundColor: c.blueSoft,
  },
  tag: { flexShrink: 1, fontFamily: F.heavy, fontSize: 14, lineHeight: 19, color: c.onBlueSoft },
  count: { fontFamily: F.semi, fontSize: 12, lineHeight: 16, color: c.textMuted },
}));
