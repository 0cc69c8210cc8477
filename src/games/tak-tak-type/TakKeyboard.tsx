/*
 * Turns touches, typed keys and screen reader actions into strokes, all of which end in `press`.
 * The board is one gesture surface that finds the key by position, while the caps only draw and
 * let touches fall through to it. A single shared depth is lent to the cap struck last, so one
 * stroke changes the `depth` prop of two caps at most and the memoised others can stay as they
 * are.
 */
import { type ComponentRef, type ReactNode, memo, useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { GestureDetector, useManualGesture } from 'react-native-gesture-handler';
import Animated, { type SharedValue, useAnimatedStyle, useSharedValue, withDelay, withSequence, withSpring, withTiming } from 'react-native-reanimated';
import { useLatest } from '@/motion/useLatest';
import { useCalm } from '@/ui/calm';
import { F } from '@/ui/tokens';
import { useTypedKeys } from '../puzzles/useTypedKeys';
import { type TakKey, type TakLayout, takKeyAt } from './takKeys';
import { TAK_PAL } from './takLook';

const ACTIVATE = [{ name: 'activate' }];

interface KeyCapProps {
  rect: TakKey;
  /** The one that was struck last; it alone moves. */
  depth: SharedValue<number> | null;
  expected: boolean;
  /** Only its letter shows, over a key that is drawn elsewhere. */
  bare: boolean;
  onPress: (key: string) => void;
}

const KeyCap = memo(function KeyCap({ rect: { k, x, y, w, h }, depth, expected, bare, onPress }: KeyCapProps) {
  // A cap without a depth rests at 0. At 1 it sinks by 3, and as it is 4 shorter than the ledge
  // beneath, a rim of 1 stays in sight.
  const sinking = useAnimatedStyle(() => ({ transform: [{ translateY: 3 * (depth?.get() ?? 0) }] }));
  return (
    <View
      accessible
      accessibilityRole="button"
      accessibilityLabel={k === ' ' ? 'Space bar' : `Key ${k}`}
      accessibilityActions={ACTIVATE}
      onAccessibilityAction={() => onPress(k)}
      style={[styles.ledge, { left: x, top: y, width: w, height: h }, bare && styles.bare]}
    >
      <Animated.View style={[styles.cap, { height: h - 4 }, expected && styles.expected, bare && styles.bare, sinking]}>
        <Text allowFontScaling={false} style={k === ' ' ? styles.space : styles.letter}>
          {k === ' ' ? 'space' : k.toLowerCase()}
        </Text>
        {(k === 'F' || k === 'J') && <View style={styles.home} />}
      </Animated.View>
    </View>
  );
});

interface KeysProps {
  layout: TakLayout;
  /** Upper case, " " for the space, "" for none. */
  expected: string;
  onKey: (key: string) => void;
  /** The keys in 3D, behind their letters. */
  deck: ReactNode;
  bare: boolean;
}

/** The keyboard. Every finger that lands strikes the nearest key, two at once included. */
export function Keys({ layout, expected, onKey, deck, bare }: KeysProps) {
  const calm = useCalm();
  const [selected, setSelected] = useState('');
  const depth = useSharedValue(0);
  const press = (key: string) => {
    setSelected(key);
    // The cap drops at once, stays down for 40 ms and springs back. Striking the same key again
    // replaces the running animation, so fast repeats start from the bottom. Under `calm` nothing
    // moves, but the stroke still counts.
    if (!calm) depth.set(withSequence(withTiming(1, { duration: 0 }), withDelay(40, withSpring(0, { damping: 17, stiffness: 370, mass: 1 }))));
    onKey(key);
  };
  // `pressed` stays the same function for as long as the board is mounted and looks up the newest
  // `press` when called, so an unchanged cap still reaches the current `onKey`.
  const latest = useLatest(press);
  // Caps that stay as they are must not be drawn anew.
  const [pressed] = useState(() => (key: string) => latest.current(key));
  const board = useRef<ComponentRef<typeof View>>(null);
  useTypedKeys(board, (typed) => {
    const key = typed.toUpperCase();
    // A typed "a" strikes "A"; characters that have no key in the layout are dropped.
    if (layout.keys.some(({ k }) => k === key)) press(key);
  });
  // The callback sets React state and calls `onKey`, so it has to run on the JS thread.
  const touch = useManualGesture({
    testID: 'typewriter-keys',
    runOnJS: true,
    onTouchesDown: ({ changedTouches }) => {
      // Holds just the fingers that have landed now, so one that still rests on a key does not
      // strike again when a second comes down.
      for (const { x, y } of changedTouches) {
        const key = takKeyAt(layout, x, y);
        if (key) press(key);
      }
    },
  });
  return (
    <View ref={board}>
      <GestureDetector gesture={touch}>
        <View style={{ width: layout.width, height: layout.height }}>
          {deck}
          {layout.keys.map((rect) => (
            <KeyCap key={rect.k} rect={rect} depth={rect.k === selected ? depth : null} expected={rect.k === expected} bare={bare} onPress={pressed} />
          ))}
        </View>
      </GestureDetector>
    </View>
  );
}

/**
 * `bare` comes last in the cap's style list and so overrides `expected`: a bare cap does not show
 * the yellow of the next key.
 */
const styles = StyleSheet.create({
  ledge: { position: 'absolute', borderRadius: 9, backgroundColor: TAK_PAL.ink, pointerEvents: 'none' },
  cap: { alignItems: 'center', justifyContent: 'center', borderRadius: 9, borderWidth: 2, borderColor: TAK_PAL.ink, borderBottomColor: TAK_PAL.keyRim, backgroundColor: TAK_PAL.key },
  expected: { borderColor: '#B59A5E', backgroundColor: '#FFE27A' },
  bare: { borderColor: 'transparent', borderBottomColor: 'transparent', backgroundColor: 'transparent' },
  letter: { fontFamily: F.black, fontSize: 19, lineHeight: 23, color: TAK_PAL.ink },
  space: { fontFamily: F.bold, fontSize: 13, lineHeight: 17, color: '#5D6B62' },
  home: { position: 'absolute', bottom: 5, width: 9, height: 2.5, borderRadius: 2, backgroundColor: '#9B9788' },
});
