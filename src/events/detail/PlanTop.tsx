/*
 * Draws the top of a plan's page: a cover that moves with the scrolling, and a bar with two round
 * buttons whose backdrop fades in. Both animations read the same shared offset `y`, which the
 * caller has to keep up to date, and follow it without rendering React again. `COVER_H` sets the
 * cover's height as well as the ranges of both animations, so changing it moves them together.
 */
import { StyleSheet, Text, View } from 'react-native';
import Animated, { Extrapolation, interpolate, type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon, type IconName } from '@/art/Icon';
import { fitOne } from '@/ui/fitText';
import { useTheme } from '@/ui/theme';
import type { SchemeName } from '@/ui/theme/palettes';
import { PressScale } from '@/ui/touch/PressScale';
import { F } from '@/ui/tokens';
import { PlanCover } from '../kit/PlanCover';
import { useM } from '../kit/planPalette';
import type { Plan } from '../plan';

export const COVER_H = 320;
/**
 * Height without the safe area; `PlanTop` adds the inset, so 47 at the top makes a bar of 103.
 */
const BAR_H = 56;
/**
 * Keyed by `SchemeName`, so a scheme added there won't compile until it has a colour here.
 */
const BAR: Readonly<Record<SchemeName, string>> = { light: 'rgba(247,247,247,0.96)', dark: 'rgba(10,14,19,0.96)', night: 'rgba(0,0,0,0.96)' };

/** Stretches when the page is pulled, and leaves more slowly than it. */
export function ScrollingCover({ plan, y }: { plan: Plan; y: SharedValue<number> }) {
  // Pulled to `y` = -200 the cover is lifted by 100 and grows from 320 to 512, that is 96 on each
  // side, which nearly fills the 200 that opened above it. Scrolled to 160 it is pushed down by
  // 72, so it leaves at 55% of the page's speed. The shift stands before the scale, so it isn't
  // scaled itself.
  const moving = useAnimatedStyle(() => ({
    transform: [
      { translateY: interpolate(y.get(), [-200, 0, COVER_H], [-100, 0, 0.45 * COVER_H], Extrapolation.CLAMP) },
      { scale: interpolate(y.get(), [-200, 0], [1.6, 1], Extrapolation.CLAMP) },
    ],
  }));
  return (
    <Animated.View style={moving}>
      <PlanCover plan={plan} height={COVER_H} emojiSize={110} />
    </Animated.View>
  );
}

interface RoundButtonProps {
  icon: IconName;
  label: string;
  onPress: () => void;
}

export function RoundButton({ icon, label, onPress }: RoundButtonProps) {
  // The two darker schemes share one dark disc; only light gets a white one.
  const light = useTheme().scheme === 'light';
  return (
    <PressScale aria-label={label} hitSlop={6} onPress={onPress} style={[styles.round, { backgroundColor: light ? 'rgba(255,255,255,0.88)' : 'rgba(10,14,19,0.75)' }]}>
      <Icon name={icon} size={20} color={useM().text} />
    </PressScale>
  );
}

interface PlanTopProps {
  title: string;
  y: SharedValue<number>;
  onBack: () => void;
  onShare: () => void;
}

/** Buttons over the cover, and the title once the cover has gone. */
export function PlanTop({ title, y, onBack, onShare }: PlanTopProps) {
  const m = useM();
  const { top } = useSafeAreaInsets();
  const { scheme } = useTheme();
  // Fades from 0 at `y` = 180 to 1 at 260, half way at 220, so the title is readable before all
  // 320 of the cover have scrolled by.
  const appearing = useAnimatedStyle(() => ({
    opacity: interpolate(y.get(), [COVER_H - 140, COVER_H - 60], [0, 1], Extrapolation.CLAMP),
  }));
  // The backdrop stays mounted even at opacity 0, which is why it is hidden from screen readers
  // and takes no touches. It comes first so that the buttons are drawn above it.
  return (
    <View style={[styles.top, { height: top + BAR_H, paddingTop: top }]}>
      <Animated.View aria-hidden style={[StyleSheet.absoluteFill, styles.bar, { paddingTop: top, backgroundColor: BAR[scheme], borderColor: m.line }, appearing]}>
        <Text {...fitOne()} style={[styles.title, { color: m.text }]}>
          {title}
        </Text>
      </Animated.View>
      <RoundButton icon="back" label="Back" onPress={onBack} />
      <RoundButton icon="share" label="Share plan" onPress={onShare} />
    </View>
  );
}

/**
 * With 'box-none' the bar itself lets touches through to the page, and only its buttons catch
 * them. The title's padding of 70 clears the buttons, which end at 16 + 42 = 58 from the edge.
 */
const styles = StyleSheet.create({
  top: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 16,
    pointerEvents: 'box-none',
  },
  bar: { alignItems: 'center', justifyContent: 'center', paddingHorizontal: 70, borderBottomWidth: 1, pointerEvents: 'none' },
  title: { textAlign: 'center', fontFamily: F.displayBold, fontSize: 17, lineHeight: 22 },
  round: { width: 42, height: 42, alignItems: 'center', justifyContent: 'center', borderRadius: 21 },
});
