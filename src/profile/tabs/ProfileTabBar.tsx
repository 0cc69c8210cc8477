/*
 * Draws the row of tabs and the line that slides beneath them. Two inputs drive it separately:
 * `active` sets the bold label and the selected state through a render, while `pos` moves the line
 * on the UI thread without one. A tap only reports its index, so the owner has to update both.
 */
import { Pressable, Text, useWindowDimensions, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { fitOne } from '@/ui/fitText';
import { compact } from '@/ui/format';
import { haptic } from '@/ui/touch/haptic';
import { makeStyles } from '@/ui/theme';
import { F } from '@/ui/tokens';
import { TAB_H } from '../profileGeometry';
import { rmFor } from '../profilePalette';
import type { ProfileTab } from '../profileRules';

interface ProfileTabBarProps {
  tabs: readonly ProfileTab[];
  active: number;
  /**
   * Counted in tabs, not points: 1.5 is halfway between the second and the third.
   */
  pos: SharedValue<number>;
  onSelect: (tab: number) => void;
}

export function ProfileTabBar({ tabs, active, pos, onSelect }: ProfileTabBarProps) {
  const styles = useStyles();
  const { width } = useWindowDimensions();
  const cell = width / tabs.length;
  // The line is half a cell wide, so a quarter of a cell centres it. At a width of 400 with four
  // tabs, `pos` 2 puts it from 225 to 275, in the middle of the cell from 200 to 300.
  const sliding = useAnimatedStyle(() => ({ transform: [{ translateX: pos.get() * cell + cell / 4 }] }));
  return (
    <View role="tablist" style={styles.bar}>
      {tabs.map(({ key, label, count }, i) => (
        <Pressable
          key={key}
          role="tab"
          aria-selected={i === active}
          accessibilityLabel={count === null ? label : `${label}, ${count}`}
          hitSlop={{ top: 4, bottom: 4 }}
          onPress={() => {
            // The chosen tab ticks and reports too; ignoring that is left to `onSelect`, as
            // `select` in useTabPager does.
            haptic.tick();
            onSelect(i);
          }}
          style={[styles.tab, { width: cell }]}
        >
          <Text {...fitOne(0.8, 1.3)} style={[styles.label, i === active && styles.chosen]}>
            {label}
            {count !== null && count > 0 && <Text style={styles.count}> {compact(count)}</Text>}
          </Text>
        </Pressable>
      ))}
      <Animated.View style={[styles.line, { width: cell / 2 }, sliding]} />
    </View>
  );
}

/**
 * `bottom: -1` lays the line over the bar's border, and `left: 0` is the origin its translateX
 * counts from.
 */
const useStyles = makeStyles((c, scheme) => {
  const rm = rmFor(scheme);
  return {
    bar: { height: TAB_H, flexDirection: 'row', borderBottomWidth: 1, borderBottomColor: rm.line, backgroundColor: rm.bg },
    tab: { height: TAB_H, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 4 },
    label: { fontFamily: F.semi, fontSize: 15, color: rm.sub },
    chosen: { fontFamily: F.heavy, color: rm.text },
    count: { fontFamily: F.semi, fontSize: 12.5, color: rm.sub },
    line: { position: 'absolute', bottom: -1, left: 0, height: 4, borderRadius: 2, backgroundColor: c.primary },
  };
});
