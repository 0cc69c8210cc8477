/*
 * Draws a button as a coloured face above a darker ledge, and presses the face down onto it while
 * a finger is there. Touches take two paths: the gesture moves the shared values squash and sink,
 * while Pressable decides whether it was a press and calls press. Both report the release, and
 * held makes sure that the face rises once. Colours come from the tone, adjusted to the scheme,
 * unless the caller passes its own.
 */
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
  face: string;
  ledge: string;
  ink: string;
}

const WHITE = '#FFFFFF';

/** Bright faces carry ink: white words on them would be read by nobody in the sun. */
export const JUICY_TONES = {
  green: { face: C.green, ledge: C.greenDark, ink: C.ink },
  orange: { face: C.orange, ledge: C.orangeDark, ink: C.ink },
  pink: { face: '#FF7DB9', ledge: '#B93A7C', ink: C.ink },
  blue: { face: '#4FACF7', ledge: C.blueDark, ink: C.ink },
  purple: { face: '#B28DEB', ledge: C.purpleDark, ink: C.ink },
  red: { face: '#D42A2E', ledge: '#8E1319', ink: WHITE },
  yellow: { face: C.yellow, ledge: '#B98200', ink: C.ink },
  dark: { face: '#2C3E47', ledge: '#05090B', ink: WHITE },
  white: { face: WHITE, ledge: '#C9D1D5', ink: C.ink },
} satisfies Record<string, JuicyTone>;

export type JuicyToneName = keyof typeof JUICY_TONES;

/**
 * Light uses the tones as they are. In the other schemes only white and dark change: at night both
 * take the fixed dark tone, otherwise they take theme colours with the theme's text colour on
 * them.
 */
const useTones = makeThemed<Record<JuicyToneName, JuicyTone>>((c, scheme) =>
  scheme === 'light'
    ? JUICY_TONES
    : {
        ...JUICY_TONES,
        // At night the greys are nearly black, and a button would be a hole in its page.
        white: scheme === 'night' ? JUICY_TONES.dark : { face: c.elevated, ledge: c.borderStrong, ink: c.text },
        dark: scheme === 'night' ? JUICY_TONES.dark : { face: c.surface2, ledge: c.bg, ink: c.text },
      },
);

interface JuicyButtonProps {
  /**
   * An empty label draws no text at all, so an icon stands alone without a gap behind it.
   */
  label?: string;
  onPress?: () => void;
  tone?: JuicyToneName;
  /**
   * Replaces the face only. Ledge and ink still come from tone, so pick a tone whose ink can be
   * read on these colours.
   */
  colors?: readonly [string, string, ...string[]];
  ledgeColor?: string;
  icon?: ReactNode;
  /** In place of icon and label. */
  children?: ReactNode;
  size?: 'sm' | 'md' | 'lg';
  /**
   * Height of the face alone. The whole button is taller by button.ledge, and the touch slop is
   * worked out from that sum.
   */
  height?: number;
  disabled?: boolean;
  /** What a press feels and sounds like. */
  moment?: JuiceCue | 'none';
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  radius?: number;
  /**
   * Falls back to label, so a button made of children or an icon needs its own to be announced by
   * name.
   */
  accessibilityLabel?: string;
}

const pressing = { duration: jTime.press, easing: jEase.out, ...knowsCalm };
const swelling = { duration: 110, easing: jEase.out };
const easingBack = { duration: jTime.micro, ...knowsCalm };
/**
 * Has a calm setting, as pressing and easingBack do; swelling has none, since it is used only
 * outside calm mode.
 */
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
  // Pairs each rise with a press, because up is called from two places.
  const held = useSharedValue(false);
  const squash = useSharedValue(1);
  const sink = useSharedValue(0);

  const down = () => {
    'worklet';
    held.set(true);
    squash.set(withTiming(calm ? 0.97 : 0.92, pressing));
    // Stops one pixel short of the ledge's depth, so that a thin edge stays visible under a
    // pressed face.
    sink.set(withTiming(button.ledge - 1, pressing));
  };
  // Reached from the gesture and from onPressOut, whichever comes first. The second call finds
  // held false and returns; without that check it would restart the springs in the middle of the
  // rise.
  const up = () => {
    'worklet';
    if (!held.get()) return;
    held.set(false);
    sink.set(withSpring(0, rising));
    // Outside calm mode the face first swells past its size to 1.04 and then springs back to 1.
    squash.set(calm ? withTiming(1, easingBack) : withSequence(withTiming(1.04, swelling), withSpring(1, jSpring.juicy)));
  };
  const gesture = usePressFeedback(down, up, !disabled, [calm]);
  // The width gives way by only 65 percent of what the height does. At a squash of 0.92 the face
  // is 0.92 high and 0.948 wide; at 1.04 it is 1.026 wide.
  const squashing = useAnimatedStyle(() => {
    const s = squash.get();
    return { transform: [{ translateY: sink.get() }, { scaleX: s + (1 - s) * 0.35 }, { scaleY: s }] };
  });

  // A finger that has slid off before lifting triggers nothing. Otherwise the cue comes before
  // onPress, so slow work in the handler does not hold it back.
  const press = (event: GestureResponderEvent) => {
    if (!letGoInside(event)) return;
    if (moment !== 'none') juice[moment]();
    onPress?.();
  };

  // The ledge comes first so that the face is painted over it. With no colors the gradient gets
  // the same colour twice and looks plain. Icon and label appear only if children is null or
  // undefined.
  return (
    <GestureDetector gesture={gesture}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={accessibilityLabel}
        disabled={disabled}
        hitSlop={slopFor(height + button.ledge)}
        onPress={press}
        onPressOut={() => scheduleOnUI(up)}
        style={[{ height: height + button.ledge, opacity: disabled ? 0.5 : 1 }, style]}
      >
        <View style={[styles.ledge, { borderRadius, backgroundColor: ledgeColor ?? ledge }]} />
        <Animated.View style={squashing}>
          <LinearGradient
            colors={colors ?? [face, face]}
            style={[styles.face, { height, paddingHorizontal: button[size].padX, borderRadius }]}
          >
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

/**
 * The ledge starts button.ledge below the top and ends at the bottom, which makes it as high as
 * the face and leaves a strip of it showing underneath.
 */
const styles = StyleSheet.create({
  ledge: { position: 'absolute', top: button.ledge, right: 0, bottom: 0, left: 0 },
  face: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8, overflow: 'hidden' },
  label: { flexShrink: 1, fontFamily: F.black, letterSpacing: 0.6 },
});
