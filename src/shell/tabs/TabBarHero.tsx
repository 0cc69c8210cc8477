/*
 * Draws the raised hero button and plays its jump. A tap starts four shared values together:
 * height, two scales and the spin, which picks a picture from a horizontal strip. Press feedback
 * has its own value and is multiplied in, so pressing and jumping don't overwrite each other. The
 * tap is reported through `onPress` once the animations have been started, or straight away in
 * calm mode.
 */
import { memo, useEffect } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import { LinearGradient } from 'expo-linear-gradient';
import { expandTabBar } from '@/nav/chrome';
import { Image } from '@/platform/image';
import { useCalm } from '@/ui/calm';
import { haptic } from '@/ui/touch/haptic';
import { letGoInside } from '@/ui/touch/letGoInside';
import { sfx } from '@/ui/sound/sfx';
import { tabBar } from '@/ui/tokens';
import { usePressFeedback } from '@/ui/touch/usePressFeedback';
import { heroLift } from './tabBarTone';
import { TabLabel, type TabItemProps } from './TabItem';

const SPIN = require('../../../assets/art/play-tab-spin.webp') as number;
/**
 * The strip is this many pictures wide, so the last index is 8. Picture 0 is the one at rest.
 */
const FRAMES = 9;
/**
 * Matches the icon size in TabItem. The button itself is positioned absolutely and takes no room,
 * so this empty space keeps the label level with its neighbours.
 */
const ICON_SPACE = 23;

const easeOut = Easing.out(Easing.quad);
/**
 * `jump` recognises the vertical move by this very object and then eases the crouch too; an equal
 * copy would not match.
 */
const rise = { duration: 190, easing: Easing.out(Easing.cubic) };
const fall = { duration: 185, easing: Easing.in(Easing.cubic) };

/** The jump: crouch, leap, land, rest. */
const jump = (crouch: number, leap: number, land: number, rest: number, airborne = { duration: 190 }, falling = { duration: 185 }) =>
  withSequence(
    withTiming(crouch, { duration: 55, ...(airborne === rise && { easing: easeOut }) }),
    withTiming(leap, airborne),
    withTiming(land, falling),
    withTiming(rest, { duration: 140, easing: easeOut }),
  );

/** The raised round button in the middle of the bar, with the mascot that leaps and spins. */
export const HeroItem = memo(function HeroItem({
  name,
  label,
  a11y,
  tone,
  focused,
  diameter,
  onPress,
  onLongPress,
}: TabItemProps & { diameter: number }) {
  const colors = tabBar[tone];
  const calm = useCalm();
  const y = useSharedValue(0);
  const scaleX = useSharedValue(1);
  const scaleY = useSharedValue(1);
  const spin = useSharedValue(0);
  const press = useSharedValue(1);
  // Starts at its final value, so a tab that is focused on mount does not fade in.
  const glow = useSharedValue(focused ? 1 : 0);

  useEffect(() => {
    glow.set(withTiming(focused ? 1 : 0, { duration: calm ? 0 : 150 }));
  }, [focused, calm, glow]);

  const feedback = usePressFeedback(
    () => {
      'worklet';
      press.set(withTiming(0.94, { duration: 80 }));
    },
    () => {
      'worklet';
      press.set(withTiming(1, { duration: 140 }));
    },
  );

  const leap = () => {
    haptic.tap();
    sfx.play('arcade_jump', 0.8);
    if (!calm) {
      // A quick second tap breaks off the running jump and starts the next from wherever the
      // button is.
      [y, scaleX, scaleY, spin].forEach(cancelAnimation);
      // Down 2, up 15, down 1.5 on landing, then back to 0: 55 + 190 + 185 + 140 = 570 ms.
      y.set(jump(2, -15, 1.5, 0, rise, fall));
      // The scales share the step lengths of the height and mirror each other, so the button goes
      // wide and flat on the ground and narrow and tall in the air.
      scaleX.set(jump(1.08, 0.95, 1.07, 1));
      scaleY.set(jump(0.9, 1.08, 0.92, 1));
      spin.set(0);
      const turn = withTiming(1, { duration: 375, easing: Easing.inOut(Easing.quad) });
      // The turn ends at 45 + 375 = 420 ms, just before the landing at 430. The step of zero
      // length then puts the value back to 0 without playing the strip backwards.
      spin.set(withDelay(45, withSequence(turn, withTiming(0, { duration: 0 }))));
    }
    onPress(name);
  };

  // A diameter of 56 gives a ring of 3, a disc of 50 and a picture of 39. Whole numbers keep the
  // strip's steps on exact picture edges.
  const ring = Math.max(2.5, Math.round(0.055 * diameter));
  const disc = diameter - 2 * ring;
  const frame = Math.round(0.78 * disc);
  const box = useAnimatedStyle(() => ({
    transform: [
      { translateY: y.get() },
      { scaleX: press.get() * scaleX.get() },
      { scaleY: press.get() * scaleY.get() },
    ],
  }));
  // Grows with height alone: at the top, y = -15 gives a scale of 1.12, while the crouch below
  // zero line counts as 0.
  const halo = useAnimatedStyle(() => ({
    opacity: 0.48 + 0.52 * glow.get(),
    transform: [{ scale: 1 + 0.008 * Math.max(0, -y.get()) }],
  }));
  const strip = useAnimatedStyle(() => {
    const turned = spin.get();
    // Halfway, 0.5 gives 1 + floor(4) = 5, which moves the strip by five pictures. Close to either
    // end picture 0 shows, so the spin begins and finishes on the resting one.
    const shown = turned <= 0.01 || turned >= 0.99 ? 0 : Math.min(8, Math.max(1, 1 + Math.floor(8 * turned)));
    return { transform: [{ translateX: -shown * frame }] };
  });

  const round = (size: number) => ({ width: size, height: size, borderRadius: size / 2 });
  return (
    <GestureDetector gesture={feedback}>
      <Pressable
        style={styles.item}
        hitSlop={6}
        role="tab"
        aria-selected={focused}
        aria-label={a11y}
        onFocus={expandTabBar}
        onPress={(event) => letGoInside(event) && leap()}
        onLongPress={() => onLongPress(name)}
      >
        <View style={{ height: ICON_SPACE }} />
        <TabLabel label={label} focused={focused} tone={tone} />
        <Animated.View
          pointerEvents="none"
          style={[styles.box, { width: diameter + 16, height: diameter + 16, top: -heroLift(diameter) }, box]}
        >
          <Animated.View style={[styles.halo, round(diameter + 6), { backgroundColor: colors.heroGlow }, halo]} />
          <LinearGradient
            colors={colors.heroRing}
            start={{ x: 0.1, y: 0 }}
            end={{ x: 0.9, y: 1 }}
            style={[styles.centre, round(diameter)]}
          >
            <View style={[styles.centre, styles.clip, round(disc), { backgroundColor: colors.heroFill }]}>
              <View style={[styles.clip, { width: frame, height: frame }]}>
                <Animated.View style={[{ width: frame * FRAMES, height: frame }, strip]}>
                  <Image source={SPIN} style={StyleSheet.absoluteFill} contentFit="fill" cachePolicy="memory-disk" />
                </Animated.View>
              </View>
              <LinearGradient colors={['rgba(255,255,255,0.38)', 'rgba(255,255,255,0)']} style={styles.gloss} />
              <View style={[StyleSheet.absoluteFill, styles.rim, { borderRadius: disc / 2, borderColor: colors.heroRim }]} />
            </View>
          </LinearGradient>
        </Animated.View>
      </Pressable>
    </GestureDetector>
  );
});

const styles = StyleSheet.create({
  item: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 3 },
  box: { position: 'absolute', alignSelf: 'center', alignItems: 'center', justifyContent: 'center' },
  halo: { position: 'absolute' },
  centre: { alignItems: 'center', justifyContent: 'center' },
  clip: { overflow: 'hidden' },
  gloss: { position: 'absolute', left: 0, right: 0, top: 0, height: '55%' },
  rim: { borderWidth: 1 },
});
