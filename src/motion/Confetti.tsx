import { type Ref, createRef, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View, useWindowDimensions } from 'react-native';
import Animated, { Easing, type SharedValue, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { IconGlyph } from '@/art/BuzzIcon';
import { RoastBlob } from '@/art/RoastBlob';
import { useCalm } from '@/ui/calm';
import { knowsCalm } from '@/ui/ease';
import { type CelebrateOptions, type ConfettiPiece, confettiPieces } from './confettiRules';

export type { CelebrateOptions } from './confettiRules';

export interface ConfettiHandle {
  fire(options?: CelebrateOptions): void;
}

/** The one layer of the app. */
export const confettiRef = createRef<ConfettiHandle>();

export const celebrate = (options?: CelebrateOptions): void => confettiRef.current?.fire(options);

const FLIGHT_MS = 1500;
const LATEST_START_MS = 90;
const GONE_MS = 1800;
const MOST_AT_ONCE = 3;

const CLOCK_MS = LATEST_START_MS + FLIGHT_MS;
const ticking = { duration: CLOCK_MS, easing: Easing.linear, ...knowsCalm };

interface Celebration {
  key: number;
  pieces: readonly ConfettiPiece[];
}

/** Draws every celebration of the app, above the screens; it takes no touches. */
export function Confetti({ ref }: { ref?: Ref<ConfettiHandle> }) {
  const { width, height } = useWindowDimensions();
  const calm = useCalm();
  const [live, setLive] = useState<readonly Celebration[]>([]);
  const removals = useRef(new Set<ReturnType<typeof setTimeout>>());

  useImperativeHandle(
    ref,
    () => ({
      fire(options = {}) {
        const key = Date.now() + Math.random();
        const pieces = confettiPieces(options, { width, height }, calm, Math.random);
        setLive((old) => [...old.slice(1 - MOST_AT_ONCE), { key, pieces }]);
        const removal = setTimeout(() => {
          removals.current.delete(removal);
          setLive((old) => old.filter((each) => each.key !== key));
        }, GONE_MS);
        removals.current.add(removal);
      },
    }),
    [width, height, calm],
  );

  useEffect(() => {
    const pending = removals.current;
    return () => pending.forEach(clearTimeout);
  }, []);

  if (live.length === 0) return null;
  return (
    <View style={styles.layer} aria-hidden importantForAccessibility="no-hide-descendants">
      {live.map(({ key, pieces }) => (
        <Throw key={key} pieces={pieces} fall={0.45 * height} />
      ))}
    </View>
  );
}

function Throw({ pieces, fall }: { pieces: readonly ConfettiPiece[]; fall: number }) {
  const clock = useSharedValue(0);
  useEffect(() => clock.set(withTiming(CLOCK_MS, ticking)), [clock]);
  return pieces.map((piece) => <Piece key={piece.id} piece={piece} clock={clock} fall={fall} />);
}

function Piece({ piece, clock, fall }: { piece: ConfettiPiece; clock: SharedValue<number>; fall: number }) {
  const { x0, y0, vx, vy, spin, delay } = piece;
  const flying = useAnimatedStyle(() => {
    const left = 1 - Math.min(1, Math.max(0, (clock.get() - delay) / FLIGHT_MS));
    const k = 1 - left * left;
    return {
      opacity: k < 0.66 ? 1 : Math.max(0, 1 - 3 * (k - 0.66)),
      transform: [
        { translateX: x0 + vx * k },
        { translateY: y0 + vy * k + fall * k * k },
        { rotate: `${spin * k}deg` },
        { scale: 0.6 + 0.6 * (1 - k) },
      ],
    };
  });
  return (
    <Animated.View style={[styles.piece, flying]}>
      <Shape piece={piece} />
    </Animated.View>
  );
}

function Shape({ piece: { mood, emoji, color, size } }: { piece: ConfettiPiece }) {
  if (mood) return <RoastBlob mood={mood} body={color} size={Math.round(2.2 * size)} />;
  if (emoji) return <IconGlyph e={emoji} size={Math.round(2.4 * size)} />;
  return <View style={{ width: size, height: 0.45 * size, borderRadius: 2, backgroundColor: color }} />;
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  piece: { position: 'absolute', top: 0, left: 0 },
});
