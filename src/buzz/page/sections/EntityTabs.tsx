/*
 * Draws the tab bar and the line that slides under it. The chosen label follows value, while the
 * line follows the shared pos, so it can move during a swipe without a render.
 */
import { memo } from 'react';
import { type LayoutChangeEvent, Text, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { fitOne } from '@/ui/fitText';
import { PressScale } from '@/ui/touch/PressScale';
import { makeStyles } from '@/ui/theme';
import { F } from '@/ui/tokens';
import { ORANGE } from '../../board/boardColors';
import { ENTITY_TABS, type EntityTabId } from './entityTabList';

/**
 * Used for the bar's padding and for the line's sums, which must agree.
 */
const SIDE = 4;
/**
 * The line's share of a tab's width.
 */
const LINE = 0.7;

interface EntityTabsProps {
  value: EntityTabId;
  onPick: (id: EntityTabId) => void;
  /** The pager's place, in tabs: the line goes with it. */
  pos: SharedValue<number>;
}

export const EntityTabs = memo(function EntityTabs({ value, onPick, pos }: EntityTabsProps) {
  const styles = useStyles();
  const tabW = useSharedValue(0);
  // Tabs share the width inside the padding equally, matching flex: 1 in the styles.
  const measured = ({ nativeEvent: { layout } }: LayoutChangeEvent) => tabW.set((layout.width - 2 * SIDE) / ENTITY_TABS.length);
  const sliding = useAnimatedStyle(() => {
    const w = tabW.get();
    // Hidden until the bar is measured. With w = 90 and pos = 1 the line is 63 wide and starts at
    // 4 + 1.15 * 90 = 107.5, so its middle is at 139, the middle of the second tab.
    return { opacity: w > 0 ? 1 : 0, width: LINE * w, transform: [{ translateX: SIDE + (pos.get() + (1 - LINE) / 2) * w }] };
  });
  return (
    <View role="tablist" onLayout={measured} style={styles.bar}>
      {ENTITY_TABS.map(({ id, label }) => (
        <PressScale key={id} role="tab" aria-selected={id === value} aria-label={label} feedback="tick" onPress={() => onPick(id)} style={styles.tab}>
          <Text {...fitOne(0.78, 1)} style={[styles.label, id === value && styles.chosen]}>
            {label}
          </Text>
        </PressScale>
      ))}
      <Animated.View style={[styles.line, sliding]} />
    </View>
  );
});

const useStyles = makeStyles((c, scheme) => ({
  bar: {
    flexDirection: 'row',
    paddingHorizontal: SIDE,
    borderBottomWidth: 1,
    borderBottomColor: c.divider,
    backgroundColor: scheme === 'light' ? c.surface : c.bg,
  },
  tab: { flex: 1, minHeight: 48, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 1 },
  label: { fontFamily: F.bold, fontSize: 14, color: c.textMuted },
  chosen: { fontFamily: F.heavy, color: c.text },
  line: { position: 'absolute', bottom: 0, left: 0, height: 3, borderRadius: 2, backgroundColor: ORANGE, pointerEvents: 'none' },
}));
