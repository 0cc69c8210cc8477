/*
 * Draws one line of a board: rank, avatar, name with an optional chip, then a value or custom
 * content and a trend mark. The row is built once and returned as it is, or wrapped in a link when
 * onPress is given. What a screen reader hears depends on that choice: the wrapper carries the
 * label for a link, while a plain row without trailing content speaks as one.
 */
import type { ReactNode } from 'react';
import { Pressable, type StyleProp, Text, View, type ViewStyle } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { Icon } from '@/art/Icon';
import { spokenAsOne } from '@/motion/spokenAsOne';
import { BODY_MAX_SCALE, dense, fitOne } from '@/ui/fitText';
import { makeStyles, useColors } from '@/ui/theme';
import { F, radius } from '@/ui/tokens';
import type { WeekTrend } from '../gameBoard';
import { TrendMark } from './TrendMark';

interface BoardRowProps {
  rank?: number;
  name: string;
  avatar: ReactNode;
  value?: string;
  me?: boolean;
  verified?: boolean;
  /** A few words beneath the name. */
  chip?: string | null;
  /** In place of the value. */
  trailing?: ReactNode;
  /** Null keeps room for the mark; absent, the row has none. */
  trend?: WeekTrend | null;
  /** Colours the row's edge. */
  band?: string;
  /**
   * On unless turned off; the row then fades in over 200 ms when it mounts.
   */
  fade?: boolean;
  onPress?: () => void;
  /**
   * Replaces the whole spoken text, also on a link, where 'Open profile' is then not added.
   */
  a11y?: string;
  style?: StyleProp<ViewStyle>;
}

/** One place on a board. */
export function BoardRow({ rank, name, avatar, value, me = false, verified = false, chip, trailing, trend, band, fade = true, onPress, a11y, style }: BoardRowProps) {
  const styles = useStyles();
  const { accent } = useColors();
  const own = me && styles.own;
  // For example 'Rank 4, ace, 870 pts'. Without a rank it says 'none', where the row itself shows
  // a dash.
  const spoken = a11y ?? `Rank ${rank ?? 'none'}, ${name}${value ? `, ${value}` : ''}`;
  // Trailing content keeps the row from being merged into one spoken element, as it may hold
  // controls of its own. The caller's style comes last and so wins over the highlight of the
  // player's own row.
  const row = (
    <Animated.View
      entering={fade ? FadeIn.duration(200) : undefined}
      {...(!onPress && !trailing && spokenAsOne(spoken))}
      style={[styles.row, me && styles.mine, style]}
    >
      {band !== undefined && <View style={[styles.band, { backgroundColor: band }]} />}
      <Text {...fitOne(0.6)} style={[styles.rank, own]}>
        {rank ?? '-'}
      </Text>
      {avatar}
      <View style={styles.words}>
        <View style={styles.nameRow}>
          <Text numberOfLines={2} maxFontSizeMultiplier={BODY_MAX_SCALE} style={[styles.name, own]}>
            {name}
          </Text>
          {verified && <Icon name="verified" weight="fill" size={14} color={accent} />}
        </View>
        {!!chip && (
          <Text numberOfLines={1} {...dense} style={styles.chip}>
            {chip}
          </Text>
        )}
      </View>
      {trailing ??
        (!!value && (
          <Text numberOfLines={1} {...dense} style={[styles.value, own]}>
            {value}
          </Text>
        ))}
      {trend !== undefined && <TrendMark t={trend} />}
    </Animated.View>
  );
  // The wrapper adds only the press, its label and the dimming; the caller's style stays on the
  // inner row in both cases.
  if (!onPress) return row;
  return (
    <Pressable
      role="link"
      aria-label={a11y ?? `${spoken}. Open profile`}
      onPress={onPress}
      style={({ pressed }) => pressed && styles.pressed}
    >
      {row}
    </Pressable>
  );
}

/**
 * The coloured band lies over the left edge without taking up room, and the row's hidden overflow
 * trims it to the rounded corners. The words may shrink below their natural width, so a long name
 * wraps instead of pushing the value out.
 */
const useStyles = makeStyles((c) => ({
  row: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingHorizontal: 12,
    paddingVertical: 8,
    marginBottom: 6,
    overflow: 'hidden',
    borderRadius: radius.md,
    backgroundColor: c.surface,
  },
  mine: { backgroundColor: c.yellowSoft },
  own: { color: c.onYellowSoft },
  band: { position: 'absolute', top: 0, bottom: 0, left: 0, width: 4 },
  rank: { width: 30, textAlign: 'center', fontFamily: F.display, fontSize: 17, color: c.textMuted },
  words: { flex: 1, minWidth: 0 },
  nameRow: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  name: { flexShrink: 1, fontFamily: F.heavy, fontSize: 15.5, lineHeight: 20, color: c.text },
  chip: { fontFamily: F.semi, fontSize: 12.5, lineHeight: 16, color: c.textMuted },
  value: { flexShrink: 0, fontFamily: F.heavy, fontSize: 14.5, color: c.text },
  pressed: { opacity: 0.6 },
}));
