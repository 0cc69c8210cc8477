/*
 * Draws the tab bar above the request pages, with a pill that slides behind the labels. Two inputs
 * drive it: the settled page number picks the highlighted label, while the shared position moves
 * the pill on the UI thread without a render for each frame. A tap only reports the tab's index;
 * the caller has to change both.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { dense } from '@/ui/fitText';
import { PressScale } from '@/ui/touch/PressScale';
import { makeStyles } from '@/ui/theme';
import { F, minTouch, radius } from '@/ui/tokens';
import { REQUEST_TABS, type RequestTab } from './requestRules';

/**
 * Used for the bar's inner edge, the pill's inset and the tabs' extra touch area, which have to
 * agree.
 */
const PADDING = 4;

interface RequestTabsProps {
  /**
   * A count of zero is left off the visible label but is still read out to screen readers.
   */
  counts: Record<RequestTab, number>;
  page: number;
  /** Follows the finger between the pages. */
  pos: SharedValue<number>;
  onSelect: (page: number) => void;
}

export function RequestTabs({ counts, page, pos, onSelect }: RequestTabsProps) {
  const styles = useStyles();
  // Zero until the bar has been laid out; the pill waits for that, as its width would be negative
  // before.
  const [width, setWidth] = useState(0);
  // Width of one tab inside the padding: a bar of 358 points with two tabs gives (358 - 8) / 2 =
  // 175.
  const tab = (width - 2 * PADDING) / REQUEST_TABS.length;
  // Halfway between the pages the pill stands at 0.5 * 175 = 87.5. Clamping to 0 and 1 keeps it
  // inside the bar when the pages are pulled past their ends, and it also limits the pill to two
  // tabs.
  const following = useAnimatedStyle(() => ({ transform: [{ translateX: Math.min(1, Math.max(0, pos.get())) * tab }] }));
  return (
    <View role="tablist" onLayout={({ nativeEvent: { layout } }) => setWidth(layout.width)} style={styles.bar}>
      {width > 0 && <Animated.View style={[styles.pill, { width: tab }, following]} />}
      {REQUEST_TABS.map(({ key, label }, i) => (
        <PressScale
          key={key}
          role="tab"
          aria-selected={i === page}
          aria-label={`${label}, ${counts[key]}`}
          feedback="none"
          hitSlop={PADDING}
          onPress={() => onSelect(i)}
          style={styles.tab}
        >
          <Text {...dense} numberOfLines={1} style={[styles.label, i === page && styles.chosen]}>
            {counts[key] > 0 ? `${label} · ${counts[key]}` : label}
          </Text>
        </PressScale>
      ))}
    </View>
  );
}

/**
 * Each tab is 8 points lower than the minimum touch height; its hitSlop of 4 above and below makes
 * up for that.
 */
const useStyles = makeStyles((c) => ({
  bar: { flexDirection: 'row', marginHorizontal: 16, padding: PADDING, borderRadius: radius.pill, backgroundColor: c.surface2 },
  pill: { position: 'absolute', top: PADDING, bottom: PADDING, left: PADDING, borderRadius: radius.pill, backgroundColor: c.greenSoft },
  tab: { flex: 1, minHeight: minTouch - 2 * PADDING, alignItems: 'center', justifyContent: 'center' },
  label: { fontFamily: F.bold, fontSize: 15, color: c.textMuted },
  chosen: { fontFamily: F.heavy, color: c.onGreenSoft },
}));
