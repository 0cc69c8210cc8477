/*
 * Draws one burst out of ordinary views. Each particle gets a flight, whose path asks the shared
 * particle rules where it is at a given time, and a small view or glyph for its looks. Everything
 * comes from the shot, so the views need no state.
 */
import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Flight, type FlightPath } from '../Flight';
import { jEase } from '../juice';
import { type BurstShot, KIND_CODE, particleAt } from './particleRules';

/** Just before the end, where a particle is still somewhere. */
const LAST = 0.9999;

function pathOf({ params, kind, origin: [x, y], size }: BurstShot, i: number): FlightPath {
  // One array for each particle, filled again on every call, so that a frame makes no new one.
  const out = [0, 0, 0, 0, 0, 0];
  return (t) => {
    // The eased time would reach 1 at the end; the cap holds it at 0.9999.
    const seen = particleAt(Math.min(LAST, jEase.decay(t)), params, i, x, y, KIND_CODE[kind], out);
    // When the rules report no particle, it waits at the origin with scale and opacity 0, and what
    // is left in the array is ignored.
    const [px = 0, py = 0, rotate = 0, scaleX = 0, scaleY = 0, opacity = 0] = seen ? out : [x, y];
    // Half the size is taken off so that the middle of the view, not its corner, lies on the
    // point: 100 with size 10 gives 95.
    return { x: px - size / 2, y: py - size / 2, rotate, scaleX, scaleY, opacity };
  };
}

/** One burst, a view for each particle; a new burst needs a new key. */
export const ParticleViews = memo(function ParticleViews({ shot }: { shot: BurstShot }) {
  const { count, duration, size } = shot;
  return Array.from({ length: count }, (_, i) => (
    <Flight key={i} path={pathOf(shot, i)} duration={duration} style={[styles.particle, { width: size, height: size }]}>
      <Particle shot={shot} i={i} />
    </Flight>
  ));
});

function Particle({ shot: { kind, size, colors, emojis }, i }: { shot: BurstShot; i: number }) {
  // Colours repeat when there are more particles than colours: with 3 colours, particle 4 gets the
  // second.
  const color = colors[i % colors.length];
  if (kind === 'confetti') return <View style={{ width: size, height: size / 2, borderRadius: 2, backgroundColor: color }} />;
  if (kind === 'dots') {
    return <View style={{ width: 0.7 * size, height: 0.7 * size, borderRadius: size, backgroundColor: color }} />;
  }
  // Confetti and dots have returned by now, so three kinds remain. A missing or an empty list of
  // emojis both end at ✨, as an index of i % 0 finds nothing.
  const glyph = { stars: '★', sparkles: '✦', emoji: emojis?.[i % emojis.length] ?? '✨' }[kind];
  return (
    <Text
      allowFontScaling={false}
      style={[styles.glyph, { color, fontSize: (kind === 'emoji' ? 1.9 : 1.5) * size, lineHeight: 2.1 * size, width: 3 * size }]}
    >
      {glyph}
    </Text>
  );
}

const styles = StyleSheet.create({
  particle: { alignItems: 'center', justifyContent: 'center' },
  glyph: { textAlign: 'center' },
});
