/*
 * Draws an ordinary tab, an icon over a label, and supplies the props and label that the hero
 * shares. Presses shrink the icon through a shared value, while the tap itself goes up by name.
 */
import { memo } from 'react';
import { Pressable, StyleSheet, Text } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import type { IconName } from '@/art/Icon';
import { ZapIcon } from '@/art/ZapIcon';
import { expandTabBar } from '@/nav/chrome';
import { letGoInside } from '@/ui/touch/letGoInside';
import { DENSE_MAX_SCALE } from '@/ui/textScale';
import { F, tabBar } from '@/ui/tokens';
import { usePressFeedback } from '@/ui/touch/usePressFeedback';

/**
 * The callbacks receive the name, so one stable function can serve every tab and the bar needs no
 * closure per item.
 */
export interface TabItemProps {
  name: string;
  label: string;
  a11y: string;
  tone: 'light' | 'dark';
  focused: boolean;
  onPress: (name: string) => void;
  onLongPress: (name: string) => void;
}

/**
 * One line and a capped text scale keep large system fonts from breaking the bar's fixed height.
 */
export function TabLabel({ label, focused, tone }: Pick<TabItemProps, 'label' | 'focused' | 'tone'>) {
  const colors = tabBar[tone];
  return (
    <Text
      numberOfLines={1}
      maxFontSizeMultiplier={DENSE_MAX_SCALE}
      style={[styles.label, focused ? { color: colors.active, fontFamily: F.black } : { color: colors.idle }]}
    >
      {label}
    </Text>
  );
}

/**
 * The memo works because the other props are plain values and the bar keeps both callbacks for
 * life; an inline callback would redraw the item every time.
 */
export const TabItem = memo(function TabItem({
  name,
  label,
  a11y,
  tone,
  focused,
  icon,
  onPress,
  onLongPress,
}: TabItemProps & { icon: IconName }) {
  const scale = useSharedValue(1);
  // These run as worklets, so the shrinking does not wait for a busy JS thread.
  const press = usePressFeedback(
    () => {
      'worklet';
      scale.set(withTiming(0.92, { duration: 100 }));
    },
    () => {
      'worklet';
      scale.set(withTiming(1, { duration: 150 }));
    },
  );
  const pressed = useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }));
  return (
    <GestureDetector gesture={press}>
      <Pressable
        style={styles.item}
        hitSlop={6}
        role="tab"
        aria-selected={focused}
        aria-label={a11y}
        onFocus={expandTabBar}
        onPress={(event) => letGoInside(event) && onPress(name)}
        onLongPress={() => onLongPress(name)}
      >
        <Animated.View style={pressed}>
          <ZapIcon name={icon} size={23} focused={focused} color={focused ? tabBar[tone].active : tabBar[tone].idle} />
        </Animated.View>
        <TabLabel label={label} focused={focused} tone={tone} />
      </Pressable>
    </GestureDetector>
  );
});

/**
 * `flex: 1` gives the items equal widths, which the underline relies on when it moves by whole
 * slots.
 */
const styles = StyleSheet.create({
  item: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 3 },
  label: { fontFamily: F.bold, fontSize: 10.5, letterSpacing: 0.1 },
});
