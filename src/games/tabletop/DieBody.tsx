/*
 * Stacks seven ready-drawn die sprites and picks the visible one by opacity, worked out from
 * shared values. While tumbling is above 0.5 the face follows flick, otherwise it follows shown.
 * The sprites themselves are not redrawn for a tumble.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { DieSprite } from './DieSprite';

export interface Spin {
  /** The face at rest. */
  shown: SharedValue<number>;
  /** Runs from 0 to 6 while the die tumbles. */
  flick: SharedValue<number>;
  tumbling: SharedValue<number>;
  gold: SharedValue<number>;
}

type Tone = 'any' | 'plain' | 'gold';
/**
 * Only the six comes twice, as gold changes no other face here. Value and tone together form the
 * key, so a pair must not repeat.
 */
const SPRITES: readonly (readonly [value: number, tone: Tone])[] = [[1, 'any'], [2, 'any'], [3, 'any'], [4, 'any'], [5, 'any'], [6, 'plain'], [6, 'gold']]; // prettier-ignore

interface DieBodyProps {
  size: number;
  spin: Spin;
  tint: string;
}

/** All faces lie on one another, drawn once: a tumble only changes which of them is seen. */
export const DieBody = memo(function DieBody({ size, spin, tint }: DieBodyProps) {
  return (
    <View style={{ width: size, height: size }}>
      {SPRITES.map(([v, tone]) => (
        <SpriteLayer key={v + tone} v={v} tone={tone} size={size} spin={spin} tint={tint} />
      ))}
    </View>
  );
});

function SpriteLayer({ v, tone, size, spin, tint }: DieBodyProps & { v: number; tone: Tone }) {
  const { shown, flick, tumbling, gold } = spin;
  const seen = useAnimatedStyle(() => {
    const tumbles = tumbling.get() > 0.5;
    // Floor and modulo turn flick into 1 to 6: 5.3 gives 6, and the end value 6 wraps to 1 instead
    // of naming a face that has no layer.
    const value = tumbles ? (Math.floor(flick.get()) % 6) + 1 : shown.get();
    // Gold waits until the tumble is over. A six that flicks past is the plain one, so just one of
    // the two six layers fits at a time.
    const golden = gold.get() > 0.5 && !tumbles;
    const fits = tone === 'any' || golden === (tone === 'gold');
    return { opacity: value === v && fits ? 1 : 0 };
  });
  return (
    <Animated.View style={[styles.layer, seen]}>
      <DieSprite front={v} size={size} tint={tint} gold={tone === 'gold'} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({ layer: { position: 'absolute' } });
