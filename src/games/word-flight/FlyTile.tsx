/*
 * Draws one letter tile at the place the parent gives and moves it around that place with five
 * shared values. Effects set bob, tumble, sel and hop from the props, presses set squash, and one
 * animated style adds them up, so the movement needs no new renders. The tile keeps no game state:
 * it reports its index through onPress, and the parent answers with new props.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { memo, useEffect } from 'react';
import { Pressable, StyleSheet, Text } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withDelay, withRepeat, withSequence, withSpring, withTiming } from 'react-native-reanimated';
import { F } from '@/ui/tokens';
import { TileFace } from './TileFace';
import { type Mood, TILE_LOOKS } from './tileLook';
import type { RackTile } from './flightRules';

interface FlyTileProps extends RackTile {
  index: number;
  /** Of its middle. */
  x: number;
  y: number;
  size: number;
  selected: boolean;
  mood: Mood;
  /** When the mood was set: the same one can come again. */
  beat: number;
  falling: boolean;
  paused: boolean;
  calm: boolean;
  /**
   * Takes the index so that the parent can hand the same function to all tiles; a new function on
   * each render would undo the memo.
   */
  onPress: (index: number) => void;
}

const SINE = Easing.inOut(Easing.sin);

/** A letter in the air. */
export const FlyTile = memo(function FlyTile(props: FlyTileProps) {
  const { ch, mult, index, x, y, size, selected, mood, beat, falling, paused, calm, onPress } = props;
  const bob = useSharedValue(0);
  const tumble = useSharedValue(0);
  const sel = useSharedValue(0);
  const hop = useSharedValue(0);
  const squash = useSharedValue(0);
  const still = paused || calm;

  useEffect(() => {
    const swing = { duration: 700 + 70 * index, easing: SINE };
    // The first leg goes from 0 to -1 so that the endless, reversing repeat swings between -1 and
    // 1. The time grows with index, from 700 ms at 0 to 1120 ms at 6, so the tiles drift apart and
    // do not bob as one.
    bob.set(still ? withTiming(0) : withSequence(withTiming(-1, swing), withRepeat(withTiming(1, swing), -1, true)));
  }, [bob, index, still]);
  useEffect(() => {
    const swing = { duration: 260 + 30 * index, easing: SINE };
    // Faster than the bob and just for the fall; when the fall ends, the tile eases upright in 300
    // ms.
    tumble.set(still || !falling ? withTiming(0, { duration: 300 }) : withSequence(withTiming(-1, swing), withRepeat(withTiming(1, swing), -1, true)));
  }, [tumble, index, still, falling]);
  useEffect(() => sel.set(withSpring(selected ? 1 : 0, { damping: 14, stiffness: 260, mass: 1 })), [sel, selected]);
  useEffect(() => {
    // A beat of 0 plays nothing. Without beat among the dependencies, a second cheer in a row
    // would not hop.
    if (calm || beat === 0) return;
    if (mood === 'cheer') {
      // The delay grows by 35 ms with the index, so a cheer runs through the tiles as a wave.
      hop.set(withDelay(35 * index, withSequence(withSpring(1, { damping: 7, stiffness: 420, mass: 1, energyThreshold: 1e-4 }), withSpring(0, { damping: 9, stiffness: 200, mass: 1 }))));
    } else if (mood === 'sulk') {
      const [a, b, c, d] = [60, 80, 80, 90].map((duration) => ({ duration }));
      hop.set(withSequence(withTiming(-0.6, a), withTiming(0.6, b), withTiming(-0.4, c), withTiming(0, d)));
    }
  }, [beat, mood, calm, index, hop]);

  const moving = useAnimatedStyle(() => {
    // One value carries two movements. Above 0 it lifts and stretches, below 0 it pushes left and
    // tilts: at -0.6 the tile goes 6 to the left and turns by -4.8 degrees, at 0.6 it rises by
    // 13.2.
    const [up, down] = [Math.max(0, hop.get()), Math.min(0, hop.get())];
    const [b, t, s, q] = [bob.get(), tumble.get(), sel.get(), squash.get()];
    return {
      opacity: 1 - 0.55 * s,
      transform: [
        { translateX: 10 * down + 4 * t },
        { translateY: 5 * b - 22 * up - 6 * s - 3 * t },
        { rotate: `${14 * t + (index % 2 ? -2 : 2) * b + 8 * down}deg` },
        { scaleX: (1 + 0.14 * q + 0.06 * up) * (1 - 0.18 * s) },
        { scaleY: (1 - 0.16 * q + 0.1 * up) * (1 - 0.18 * s) },
      ],
    };
  });
  const look = TILE_LOOKS[mult];
  // With size 50 the tile is 54 high, and its box begins at x - 25 and y - 27.
  const height = 1.08 * size;
  return (
    <Animated.View style={[styles.place, { left: x - size / 2, top: y - height / 2, width: size, height }, moving]}>
      <Pressable
        role="button"
        aria-label={`Letter ${ch}${mult > 1 ? `, times ${mult}` : ''}${selected ? ', in your word; tap to remove' : ''}`}
        aria-disabled={paused}
        disabled={paused}
        onPressIn={() => squash.set(withTiming(calm ? 0 : 1, { duration: 70 }))}
        onPressOut={() => squash.set(withSpring(0, { damping: 6, stiffness: 380, mass: 1 }))}
        onPress={() => onPress(index)}
        style={styles.fill}
      >
        <LinearGradient
          colors={look.colors}
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 1 }}
          style={[styles.tile, { borderRadius: 0.22 * size, borderColor: look.edge }]}
        >
          <Text allowFontScaling={false} style={[styles.letter, { fontSize: 0.46 * size, lineHeight: 0.54 * size, color: look.ink }]}>
            {ch}
          </Text>
          <TileFace mood={mood} ink={look.ink} width={0.56 * size} />
        </LinearGradient>
        {mult > 1 && (
          <Text allowFontScaling={false} style={[styles.badge, { backgroundColor: look.edge }]}>
            ×{mult}
          </Text>
        )}
      </Pressable>
    </Animated.View>
  );
});

const styles = StyleSheet.create({
  place: { position: 'absolute' },
  fill: { flex: 1 },
  tile: { flex: 1, alignItems: 'center', justifyContent: 'center', borderWidth: 2, borderBottomWidth: 6 },
  letter: { fontFamily: F.display },
  badge: {
    position: 'absolute',
    top: -7,
    right: -6,
    overflow: 'hidden',
    paddingHorizontal: 6,
    borderRadius: 9,
    fontFamily: F.black,
    fontSize: 12,
    lineHeight: 18,
    color: '#FFFFFF',
  },
});
