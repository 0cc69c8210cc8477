/*
 * Draws a button as two layers, a fixed ledge and a face above it that slides down while pressed.
 * The movement runs on the UI thread through a gesture and a shared value, apart from the press
 * itself, which Pressable handles on the JS thread. A press that counts plays its sound, arms the
 * guard against a second tap and then hands the action to the haptics helper. Colours come from a
 * table of tones that follows the theme.
 */
import type { ReactElement } from 'react';
import { type GestureResponderEvent, Pressable, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnUI } from 'react-native-worklets';
import { EASE, knowsCalm } from './ease';
import { fitLines } from './fitText';
import { guardDoubleTap } from './touch/DoubleTapGuard';
import { pressHaptic } from './touch/haptic';
import { letGoInside } from './touch/letGoInside';
import { sfx } from './sound/sfx';
import { makeThemed } from './theme';
import { F, button, slopFor } from './tokens';
import { usePressFeedback } from './touch/usePressFeedback';

/**
 * Each tone has a face, a darker or fainter ledge and an ink for the label. Only white has an edge
 * as well, a border that sets it off from the surface behind it. Dark and white also depend on the
 * scheme.
 */
const useTones = makeThemed((c, scheme) => {
  const light = scheme === 'light';
  const green = { face: c.primary, ledge: c.primaryDark, ink: c.onPrimary };
  return {
    green,
    game: green,
    orange: { face: c.orange, ledge: c.orangeDark, ink: c.white },
    red: { face: c.red, ledge: c.redDark, ink: c.white },
    blue: { face: c.blue, ledge: c.blueDark, ink: c.white },
    yellow: { face: c.yellow, ledge: c.yellowDark, ink: c.onPrimary },
    purple: { face: c.purple, ledge: c.purpleDark, ink: c.white },
    dark: light
      ? { face: '#16252C', ledge: '#05090B', ink: c.white }
      : { face: c.elevated, ledge: c.bg, ink: c.text },
    white: light
      ? { face: c.surface, ledge: c.border, ink: c.text, edge: c.border }
      : { face: c.surface2, ledge: c.borderStrong, ink: c.text, edge: c.border },
    ghost: { face: 'rgba(255,255,255,0.12)', ledge: 'rgba(0,0,0,0.25)', ink: c.white },
  } satisfies Record<string, { face: string; ledge: string; ink: string; edge?: string }>;
});

/**
 * Taken from the table, so a new row there becomes a valid tone by itself.
 */
export type ButtonTone = keyof ReturnType<typeof useTones>;

/**
 * How far the face moves down, in layout units.
 */
const SINK = 3;
/**
 * Sinking is quicker than rising, 90 against 140 milliseconds, so the button answers a touch
 * promptly and settles more softly.
 */
const sinkingIn = { duration: 90, easing: EASE, ...knowsCalm };
const risingBack = { duration: 140, easing: EASE, ...knowsCalm };

export interface Button3DProps {
  label: string;
  onPress?: () => void;
  tone?: ButtonTone;
  /** Drawn, never a name: a bare word in here crashes a phone. */
  icon?: ReactElement | false | null;
  size?: 'sm' | 'md' | 'lg';
  /** Of the label, where a name in it may be long. */
  lines?: 1 | 2;
  disabled?: boolean;
  /**
   * Blocks presses as disabled does and shows "…" for the label, while the spoken name stays as it
   * was.
   */
  loading?: boolean;
  style?: StyleProp<ViewStyle>;
  accessibilityLabel?: string;
}

/** The raised button: its face sinks onto a coloured ledge. */
export function Button3D({
  label,
  onPress,
  tone = 'green',
  icon,
  size = 'md',
  lines = 1,
  disabled = false,
  loading = false,
  style,
  accessibilityLabel = label,
}: Button3DProps) {
  // Typed more widely than the table, because edge is missing from most tones and could not be
  // read from all of them otherwise.
  const colours: { face: string; ledge: string; ink: string; edge?: string } = useTones()[tone];
  const { height, padX, label: fontSize } = button[size];
  const off = disabled || loading;

  const sunk = useSharedValue(0);
  // Marked as a worklet, since it is called on the UI thread and does not wait for JS.
  const down = () => {
    'worklet';
    sunk.set(withTiming(SINK, sinkingIn));
  };
  // Called by the gesture and also scheduled from onPressOut. A second call does no harm, as it
  // only aims at 0 again.
  const up = () => {
    'worklet';
    sunk.set(withTiming(0, risingBack));
  };
  // The last argument switches the feedback off together with the button, so a disabled face does
  // not sink.
  const gesture = usePressFeedback(down, up, !off);
  const sinking = useAnimatedStyle(() => ({ transform: [{ translateY: sunk.get() }] }));

  const press = (event: GestureResponderEvent) => {
    // A finger that slid away before lifting has changed its mind: no sound, no haptic, no action.
    if (!letGoInside(event)) return;
    sfx.play('tap');
    // It often leads to a page whose own button lies in the same place.
    guardDoubleTap();
    // onPress is optional, so a button without one still sounds and ticks.
    pressHaptic(() => onPress?.());
  };

  return (
    <GestureDetector gesture={gesture}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={accessibilityLabel}
        aria-disabled={off}
        aria-busy={loading}
        disabled={off}
        hitSlop={slopFor(height + button.ledge)}
        unstable_pressDelay={20}
        onPress={press}
        onPressOut={() => scheduleOnUI(up)}
        style={[{ height: height + button.ledge }, off && styles.off, style]}
      >
        <View style={[styles.ledge, { height, backgroundColor: colours.ledge }]} />
        <Animated.View
          style={[
            styles.face,
            { height, paddingHorizontal: padX, backgroundColor: colours.face },
            colours.edge !== undefined && { borderWidth: 2, borderColor: colours.edge },
            sinking,
          ]}
        >
          {icon}
          <Text {...fitLines(lines)} style={[styles.label, { fontSize, color: colours.ink }]}>
            {loading ? '…' : label}
          </Text>
        </Animated.View>
      </Pressable>
    </GestureDetector>
  );
}

/**
 * The ledge is as tall as the face but starts lower by button.ledge, so just that strip shows
 * beneath. The Pressable adds the same amount to its height to make room for it. As the ledge is
 * positioned absolutely, the face stays at the top.
 */
const styles = StyleSheet.create({
  off: { opacity: 0.55 },
  ledge: { position: 'absolute', top: button.ledge, left: 0, right: 0, borderRadius: button.radius },
  face: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    borderRadius: button.radius,
  },
  label: { flexShrink: 1, textAlign: 'center', fontFamily: F.black, letterSpacing: 0.6 },
});
