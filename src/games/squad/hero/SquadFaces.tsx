/*
 * Draws the decorative faces beside the offers to start a squad. `PlaceholderStack` runs one
 * looping clock and hands it to its bubbles, which each work out their own height from it, while
 * `MiniFaces` stands still. Both choose the number of faces by window width and spread
 * `HIDDEN_ART` on their row.
 */
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import Animated, { Easing, type SharedValue, useAnimatedStyle, useSharedValue, withRepeat, withTiming } from 'react-native-reanimated';
import { HIDDEN_ART } from '@/art/hiddenArt';
import { Image } from '@/platform/image';
import { F } from '@/ui/tokens';
import { useLoop } from '@/ui/useLoop';

/**
 * The order matters: both stacks take their faces from the front, so a narrow screen drops the
 * last ones.
 */
const SQUAD_FACES: readonly number[] = [
  require('../../../../assets/brand/squad/happy-orange.webp'),
  require('../../../../assets/brand/squad/laughing-green.webp'),
  require('../../../../assets/brand/squad/sad-blue.webp'),
  require('../../../../assets/brand/squad/scared-purple.webp'),
  require('../../../../assets/brand/squad/star-struck-yellow.webp'),
  require('../../../../assets/brand/squad/playful-angry-red.webp'),
];

interface FaceProps {
  i: number;
  size: number;
}

/**
 * The picture takes 0.8 of the circle, so 35.2 of 44. The remainder keeps an index past the end of
 * the list within it.
 */
const Face = ({ i, size }: FaceProps) => (
  <View style={[styles.face, { width: size, height: size, borderRadius: size / 2 }]}>
    <Image
      source={SQUAD_FACES[i % SQUAD_FACES.length]}
      contentFit="contain"
      cachePolicy="memory"
      transition={0}
      style={{ width: 0.8 * size, height: 0.8 * size }}
    />
  </View>
);

/** Each bobs a little after the one before it. */
function Bubble({ t, i, size }: FaceProps & { t: SharedValue<number> }) {
  // Swings 3.5 up and down. Neighbours are 1.1 radians apart, about 455 ms of the 2600 ms round.
  // As `t` runs from 0 to 1 the sine makes one full turn, so the jump back to 0 can't be seen.
  const bobbing = useAnimatedStyle(() => ({ transform: [{ translateY: 3.5 * Math.sin(2 * Math.PI * t.get() + 1.1 * i) }] }));
  // Earlier faces lie on top, and each one after the first is pulled left by 0.3 of its size, 13.2
  // at 44.
  return (
    <Animated.View style={[{ zIndex: SQUAD_FACES.length - i }, i > 0 && { marginLeft: -0.3 * size }, bobbing]}>
      <Face i={i} size={size} />
    </Animated.View>
  );
}

/** Who could be in a squad, and room for one more. */
export function PlaceholderStack({ size = 44 }: { size?: number }) {
  // Six faces from a width of 400 on, four below, and the dashed free seat after them in both
  // cases.
  const { width } = useWindowDimensions();
  const t = useSharedValue(0);
  useLoop(() => {
    // Each round repeats from the value it began with. Starting at 0.4, say, would loop from 0.4
    // to 1 and make the faces jump.
    t.set(0);
    t.set(withRepeat(withTiming(1, { duration: 2600, easing: Easing.linear }), -1));
  }, [t]);
  return (
    <View style={styles.row} {...HIDDEN_ART}>
      {SQUAD_FACES.slice(0, width >= 400 ? 6 : 4).map((_, i) => (
        <Bubble key={i} t={t} i={i} size={size} />
      ))}
      <View style={[styles.free, { width: size, height: size, borderRadius: size / 2, marginLeft: -0.3 * size }]}>
        <Text allowFontScaling={false} style={styles.plus}>
          +
        </Text>
      </View>
    </View>
  );
}

/** On a small phone the words beside them need the room. */
export function MiniFaces() {
  // Three faces from a width of 400 on, otherwise one.
  const { width } = useWindowDimensions();
  return (
    <View style={styles.row} {...HIDDEN_ART}>
      {SQUAD_FACES.slice(0, width >= 400 ? 3 : 1).map((_, i) => (
        <View key={i} style={[{ zIndex: 3 - i }, i > 0 && styles.tucked]}>
          <Face i={i} size={28} />
        </View>
      ))}
    </View>
  );
}

/**
 * `tucked` is fixed for the faces of 28 in `MiniFaces`: 8.96 is 0.32 of that. Change the two
 * together.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  face: { alignItems: 'center', justifyContent: 'center', borderWidth: 2, borderColor: '#4A1F5E', backgroundColor: '#24133B' },
  tucked: { marginLeft: -8.96 },
  free: { alignItems: 'center', justifyContent: 'center', borderWidth: 2, borderStyle: 'dashed', borderColor: 'rgba(255,255,255,0.7)' },
  plus: { fontFamily: F.black, fontSize: 18, lineHeight: 22, color: '#FFFFFF' },
});
