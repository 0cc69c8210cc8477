/*
 * Lets any code throw confetti through one shared ref. `celebrate` reaches the mounted layer,
 * which makes the pieces, adds them to its live list and sets a timer that takes them out again.
 * Each celebration then draws itself from its own fixed pieces, one flight for each piece.
 */
import { type Ref, createRef, memo, useImperativeHandle, useState } from 'react';
import { StyleSheet, View, useWindowDimensions } from 'react-native';
import { IconGlyph } from '@/art/BuzzIcon';
import { RoastBlob } from '@/art/RoastBlob';
import { useCalm } from '@/ui/calm';
import { Flight } from './Flight';
import { type CelebrateOptions, type ConfettiPiece, confettiPath, confettiPieces } from './confettiRules';
import { useLater } from './useLater';

export type { CelebrateOptions } from './confettiRules';

interface ConfettiHandle {
  fire(options?: CelebrateOptions): void;
}

/** The one layer of the app. */
export const confettiRef = createRef<ConfettiHandle>();

/**
 * While no layer is mounted the ref is null, and the call does nothing.
 */
export const celebrate = (options?: CelebrateOptions): void => confettiRef.current?.fire(options);

const FLIGHT_MS = 1500;
/**
 * This is 300 ms more than one flight, which leaves room for the pieces' delays. A piece whose
 * delay and flight together last longer would vanish in the air.
 */
const GONE_MS = 1800;
/** So small and quick, they need few; all are made in the moment of the win. */
const STEPS = 12;
const MOST_AT_ONCE = 3;

interface Celebration {
  key: number;
  pieces: readonly ConfettiPiece[];
  fall: number;
}

/** Draws every celebration of the app above its screens; touches go through it. */
export function Confetti({ ref }: { ref?: Ref<ConfettiHandle> }) {
  const { width, height } = useWindowDimensions();
  const calm = useCalm();
  const [live, setLive] = useState<readonly Celebration[]>([]);
  const later = useLater();

  useImperativeHandle(
    ref,
    () => ({
      fire(options = {}) {
        // The random part keeps two celebrations in the same millisecond apart, both as React keys
        // and for the removal below.
        const key = Date.now() + Math.random();
        const pieces = confettiPieces(options, { width, height }, calm, Math.random);
        // `slice(-2)` keeps the newest two, so a fourth celebration pushes out the oldest at once.
        // The timer of that one later finds nothing to remove. The fall is fixed here: 360 on a
        // screen 800 high.
        setLive((old) => [...old.slice(1 - MOST_AT_ONCE), { key, pieces, fall: 0.45 * height }]);
        later(() => setLive((old) => old.filter((each) => each.key !== key)), GONE_MS);
      },
    }),
    [width, height, calm, later],
  );

  return (
    <View style={styles.layer} aria-hidden>
      {live.map(({ key, ...thrown }) => (
        <Thrown key={key} {...thrown} />
      ))}
    </View>
  );
}

/**
 * `pieces` and `fall` keep their identity while the list changes around them, so the memo spares
 * flying pieces a new render, and new paths, when another celebration joins.
 */
const Thrown = memo(function Thrown({ pieces, fall }: Omit<Celebration, 'key'>) {
  return pieces.map((piece) => (
    <Flight key={piece.id} path={confettiPath(piece, fall)} duration={FLIGHT_MS} steps={STEPS} delay={piece.delay}>
      <Shape {...piece} />
    </Flight>
  ));
});

/**
 * A mood wins over an emoji, and a piece with neither is a strip of paper. At size 10 that makes a
 * blob of 22, a glyph of 24 or a strip of 10 by 4.5.
 */
function Shape({ mood, emoji, color, size }: ConfettiPiece) {
  if (mood) return <RoastBlob mood={mood} body={color} size={Math.round(2.2 * size)} />;
  if (emoji) return <IconGlyph e={emoji} size={Math.round(2.4 * size)} color={color} />;
  return <View style={{ width: size, height: 0.45 * size, borderRadius: 2, backgroundColor: color }} />;
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
});
