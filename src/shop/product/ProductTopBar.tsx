/*
 * Draws a back button and, when a share handler is given, a share button over the top of a page.
 * Behind them lies a solid layer whose opacity follows the page's scroll position through a shared
 * value, so scrolling doesn't render the bar again. Without a scroll position the layer stays
 * invisible.
 */
import { StyleSheet, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon, type IconName } from '@/art/Icon';
import { Glass } from '@/ui/Glass';
import { goBack } from '@/ui/goBack';
import { makeStyles } from '@/ui/theme';
import { PressScale } from '@/ui/touch/PressScale';
import { SHOP_TAB } from '../shopPlaces';

const FADE_OVER = 60;
/**
 * The bar's height below the inset: 6 of padding, a disc of 44 and 6 more. Change it together with
 * those styles.
 */
export const TOP_BAR_H = 56;

interface HeaderBtnProps {
  icon: IconName;
  size: number;
  label: string;
  onPress: () => void;
}

const HeaderBtn = ({ icon, size, label, onPress }: HeaderBtnProps) => (
  <PressScale hitSlop={6} aria-label={label} onPress={onPress}>
    <Glass preset="compactControl" radius={22} style={styles.disc}>
      <Icon name={icon} size={size} />
    </Glass>
  </PressScale>
);

interface TopBarProps {
  onShare?: () => void;
  /** How far the page has scrolled, and where the bar has turned solid. */
  scrolled?: { y: SharedValue<number>; solidAt: number };
}

/** Floats over the top of the page. */
export function TopBar({ onShare, scrolled }: TopBarProps) {
  const themed = useStyles();
  const { top, left, right } = useSafeAreaInsets();
  const y = scrolled?.y;
  // With solidAt 300 the fade starts at 240: a scroll of 270 gives 0.5, and 300 or more gives 1.
  // The clamp keeps overscroll from leaving the range 0 to 1.
  const start = (scrolled?.solidAt ?? 0) - FADE_OVER;
  const turning = useAnimatedStyle(() => ({ opacity: y ? Math.min(1, Math.max(0, (y.get() - start) / FADE_OVER)) : 0 }));
  return (
    <View style={[styles.bar, { paddingTop: top + 6, paddingLeft: Math.max(16, left + 12), paddingRight: Math.max(16, right + 12) }]}>
      <Animated.View style={[StyleSheet.absoluteFill, themed.solid, turning]} />
      <HeaderBtn icon="back" size={22} label="Back" onPress={() => goBack(SHOP_TAB)} />
      {onShare && <HeaderBtn icon="share" size={20} label="Share product" onPress={onShare} />}
    </View>
  );
}

/**
 * With box-none, touches between the buttons reach the page beneath.
 */
const styles = StyleSheet.create({
  bar: { position: 'absolute', top: 0, left: 0, right: 0, flexDirection: 'row', justifyContent: 'space-between', paddingBottom: 6, pointerEvents: 'box-none' },
  disc: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});

const useStyles = makeStyles((c) => ({
  solid: { backgroundColor: c.surface, borderBottomWidth: 1, borderColor: c.divider, pointerEvents: 'none' },
}));
