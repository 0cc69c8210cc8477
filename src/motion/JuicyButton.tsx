import { LinearGradient } from 'expo-linear-gradient';
import { type ReactNode, memo } from 'react';
import { type GestureResponderEvent, Pressable, type StyleProp, StyleSheet, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withSequence, withSpring, withTiming } from 'react-native-reanimated';
import { scheduleOnUI } from 'react-native-worklets';
import { useCalm } from '@/ui/calm';
import { knowsCalm } from '@/ui/ease';
import { fitOne } from '@/ui/fitText';
import { letGoInside } from '@/ui/touch/letGoInside';
import { makeThemed } from '@/ui/theme';
import { C, F, button, slopFor } from '@/ui/tokens';
import { usePressFeedback } from '@/ui/touch/usePressFeedback';
import { type JuiceCue, jEase, jSpring, jTime, juice } from './juice';

interface JuicyTone {
  /** Top and bottom of the face. */
  face: readonly [string, string];
  ledge: string;
  ink: string;
}

const WHITE = '#FFFFFF';

export const JUICY_TONES = {
  green: { face: ['#7BE32B', C.green], ledge: C.greenDark, ink: WHITE },
  orange: { face: ['#FFB43D', C.orange], ledge: C.orangeDark, ink: WHITE },
  pink: { face: ['#FF93C8', C.pink], ledge: '#D14E90', ink: WHITE },
  blue: { face: ['#5CCBFF', C.blue], ledge: C.blueDark, ink: WHITE },
  purple: { face: ['#E0A8FF', C.purple], ledge: C.purpleDark, ink: WHITE },
  red: { face: ['#FF7A7A', C.red], ledge: C.redDark, ink: WHITE },
  yellow: { face: ['#FFE066', C.yellow], ledge: '#D9A600', ink: C.ink },
  dark: { face: ['#2C434D', C.ink2], ledge: '#05090B', ink: WHITE },
  white: { face: [WHITE, '#EEF2F4'], ledge: '#C9D1D5', ink: C.ink },
} satisfies Record<string, JuicyTone>;

export type JuicyToneName = keyof typeof JUICY_TONES;

const useTones = makeThemed<Record<JuicyToneName, JuicyTone>>((c, scheme) =>
  scheme === 'light'
    ? JUICY_TONES
    : {
        ...JUICY_TONES,
        white: { face: [c.elevated, c.surface2], ledge: c.borderStrong, ink: c.text },
        dark: { face: [c.surface2, c.surface], ledge: c.bg, ink: c.text },
      },
);

interface JuicyButtonProps {
  label?: string;
  onPress?: () => void;
  tone?: JuicyToneName;
  colors?: readonly [string, string, ...string[]];
  ledgeColor?: string;
  icon?: ReactNode;
  /** In place of icon and label. */
  children?: ReactNode;
  size?: 'sm' | 'md' | 'lg';
  height?: number;
  disabled?: boolean;
  /** What a press feels and sounds like. */
  moment?: JuiceCue | 'none';
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  radius?: number;
  accessibilityLabel?: string;
}

const pressing = { duration: jTime.press, easing: jEase.out, ...knowsCalm };
const swelling = { duration: 110, easing: jEase.out };
const easingBack = { duration: jTime.micro, ...knowsCalm };
const rising = { ...jSpring.pop, ...knowsCalm };

/** The raised button of the games: its face squashes onto the ledge and springs back. */
export const JuicyButton = memo(function JuicyButton({
  label,
  onPress,
  tone = 'green',
  colors,
  ledgeColor,
  icon,
  children,
  size = 'md',
  height = button[size].height,
  disabled = false,
  moment = 'tap',
  style,
  textStyle,
  radius: borderRadius = button.radius,
  accessibilityLabel = label,
}: JuicyButtonProps) {
  const { face, ledge, ink } = useTones()[tone];
  const calm = useCalm();
  const squash = useSharedValue(1);
  const sink = useSharedValue(0);

  const down = () => {
    'worklet';
    squash.set(withTiming(calm ? 0.97 : 0.92, pressing));
    sink.set(withTiming(button.ledge - 1, pressing));
  };
  const up = () => {
    'worklet';
    if (squash.get() === 1 && sink.get() === 0) return;
    sink.set(withSpring(0, rising));
    squash.set(calm ? withTiming(1, easingBack) : withSequence(withTiming(1.04, swelling), withSpring(1, jSpring.juicy)));
  };
  const gesture = usePressFeedback(down, up, !disabled, [calm]);
  const squashing = useAnimatedStyle(() => {
    const s = squash.get();
    return { transform: [{ translateY: sink.get() }, { scaleX: s + (1 - s) * 0.35 }, { scaleY: s }] };
  });

  const press = (event: GestureResponderEvent) => {
    if (!letGoInside(event)) return;
    if (moment !== 'none') juice[moment]();
    onPress?.();
  };

  return (
    <GestureDetector gesture={gesture}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={accessibilityLabel}
        accessibilityState={{ disabled }}
        disabled={disabled}
        hitSlop={slopFor(height + button.ledge)}
        onPress={press}
        onPressOut={() => scheduleOnUI(up)}
        style={[{ height: height + button.ledge, opacity: disabled ? 0.5 : 1 }, style]}
      >
        <View style={[styles.ledge, { borderRadius, backgroundColor: ledgeColor ?? ledge }]} />
        <Animated.View style={squashing}>
          <LinearGradient
            colors={colors ?? face}
            style={[styles.face, { height, paddingHorizontal: button[size].padX, borderRadius }]}
          >
            <View style={[styles.shine, { height: 0.42 * height, borderRadius }]} />
            {children ?? (
              <>
                {icon}
                {!!label && (
                  <Text {...fitOne(0.8)} style={[styles.label, { fontSize: button[size].label, color: ink }, textStyle]}>
                    {label}
                  </Text>
                )}
              </>
            )}
          </LinearGradient>
        </Animated.View>
      </Pressable>
    </GestureDetector>
  );
});

const styles = StyleSheet.create({
  ledge: { position: 'absolute', top: button.ledge, right: 0, bottom: 0, left: 0 },
  face: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8, overflow: 'hidden' },
  shine: {
    position: 'absolute',
    top: 3,
    left: 6,
    right: 6,
    backgroundColor: 'rgba(255,255,255,0.28)',
    pointerEvents: 'none',
  },
  label: { flexShrink: 1, fontFamily: F.black, letterSpacing: 0.6 },
});
