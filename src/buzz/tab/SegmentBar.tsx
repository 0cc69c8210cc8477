/*
 * Draws the Buzz tabs as a bar with a pill that slides under the labels. `index` decides which tab
 * is announced as selected, while the shared value `pos` moves the pill and fades the labels
 * without a new render, so both can follow a swipe. A press only reports its tab through
 * `onSelect`: the owner has to change both values.
 */
import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { makeStyles } from '@/ui/theme';
import { F, radius } from '@/ui/tokens';
import { useBoardInk } from '../board/useBoardInk';
import { HOME_TABS } from '../buzzLabels';
import { useBuzzWarm } from '../buzzWarm';

/**
 * The bar's padding and the pill's edges both use this, and `segment` takes it off twice; they
 * must agree, or the pill drifts from the labels.
 */
const INSET = 4;

interface SegLabelProps {
  label: string;
  i: number;
  pos: SharedValue<number>;
}

/** The white label fades in over the plain one as the pill comes under it. */
function SegLabel({ label, i, pos }: SegLabelProps) {
  const styles = useStyles();
  // Light falls off with the distance from the pill: at `pos` 0.25, label 0 has an opacity of
  // 0.75, label 1 of 0.25, and label 2 stops at 0.
  const lit = useAnimatedStyle(() => ({ opacity: Math.max(0, 1 - Math.abs(pos.get() - i)) }));
  const text = { numberOfLines: 1, maxFontSizeMultiplier: 1.3 };
  return (
    <View>
      <Text {...text} style={styles.label}>
        {label}
      </Text>
      <Animated.View aria-hidden style={[styles.over, lit]}>
        <Text {...text} style={[styles.label, styles.white]}>
          {label}
        </Text>
      </Animated.View>
    </View>
  );
}

interface SegmentBarProps {
  index: number;
  /** Where the pill stands, in segments. */
  pos: SharedValue<number>;
  /**
   * Also called for the tab that is already selected.
   */
  onSelect: (index: number) => void;
}

export function SegmentBar({ index, pos, onSelect }: SegmentBarProps) {
  const styles = useStyles();
  const warm = useBuzzWarm();
  const { fill } = useBoardInk();
  const [width, setWidth] = useState(0);
  // Before the first layout the width is 0, which would make this negative. With three tabs and a
  // width of 308 a segment is 100, so `pos` 1.5 puts the pill 150 to the right.
  const segment = Math.max(0, (width - 2 * INSET) / HOME_TABS.length);
  const slid = useAnimatedStyle(() => ({ transform: [{ translateX: pos.get() * segment }] }));
  return (
    <View role="tablist" onLayout={({ nativeEvent: { layout } }) => setWidth(layout.width)} style={[styles.bar, { backgroundColor: warm.softOnBg }]}>
      {width > 0 && <Animated.View style={[styles.pill, { width: segment, backgroundColor: fill }, slid]} />}
      {HOME_TABS.map(({ id, label }, i) => (
        <Pressable key={id} role="tab" aria-label={label} aria-selected={i === index} hitSlop={INSET} onPress={() => onSelect(i)} style={styles.segment}>
          <SegLabel label={label} i={i} pos={pos} />
        </Pressable>
      ))}
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  bar: { height: 48, flexDirection: 'row', padding: INSET, borderRadius: radius.pill },
  pill: { position: 'absolute', left: INSET, top: INSET, bottom: INSET, borderRadius: radius.pill },
  segment: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  label: { fontFamily: F.heavy, fontSize: 15, color: c.textMuted },
  over: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 },
  white: { textAlign: 'center', color: c.white },
}));
