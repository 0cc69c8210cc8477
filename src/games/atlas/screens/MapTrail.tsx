/*
 * Draws the chain's places as a dotted trail on a small map grid, with the newest one animated.
 * Words without coordinates are dropped first, then the rest decide which box frames the map, and
 * both the grid lines and the spots are projected through that same box. The last spot goes to a
 * component of its own, so its shared values exist only while there is a trail to show.
 */
import { memo, useEffect } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated, { Easing, useAnimatedProps, useSharedValue, withSpring, withTiming } from 'react-native-reanimated';
import Svg, { Circle, Line, Polyline } from 'react-native-svg';
import { unitFor } from '@/core/play/pointsText';
import { jSpring } from '@/motion/juice';
import { useCalm } from '@/ui/calm';
import { F, radius } from '@/ui/tokens';
import type { AtlasRoom } from '../atlasView';
import { INDIA, isInIndia, MAP, project, WORLD } from './atlasMap';

const AnimatedCircle = Animated.createAnimatedComponent(Circle);
const GREEN = '#58CC02';

/** Where the chain has been. Nothing at all while no word of it is a place. */
export const MapTrail = memo(function MapTrail({ chain }: { chain: AtlasRoom['chain'] }) {
  // Compares with null rather than testing for truth, because 0 is a real latitude and longitude.
  // The rebuilt objects also narrow both to numbers for the code below.
  const placed = chain.flatMap(({ word, steal, lat, lon }) => (lat === null || lon === null ? [] : [{ word, steal, lat, lon }]));
  const latest = placed.at(-1);
  if (!latest) return null;
  // A single place outside India switches the whole trail to the world box, and earlier spots move
  // with it.
  const atHome = placed.every(({ lat, lon }) => isInIndia(lat, lon));
  const box = atHome ? INDIA : WORLD;
  const spots = placed.map(({ steal, lat, lon }) => ({ steal, ...project(box, lat, lon) }));
  // Cannot be undefined here: spots has one entry for each placed word, and an empty list has
  // already returned.
  const newest = spots.at(-1)!;
  return (
    <View accessible role="img" accessibilityLabel={`Map trail of ${placed.length} ${unitFor(placed.length, 'places')}`} style={styles.card}>
      <Svg aria-hidden width="100%" height={MAP.height} viewBox={`0 0 ${MAP.width} ${MAP.height}`}>
        {box.lats.map((lat) => {
          // Only y is used, and it does not depend on the longitude, so 0 will do. In the India
          // box, latitude 20 gives (37 - 20) / 31 * 170, about 93.
          const { y } = project(box, lat, 0);
          return <Line key={`lat${lat}`} x1={0} x2={MAP.width} y1={y} y2={y} stroke="rgba(255,255,255,0.06)" strokeWidth={StyleSheet.hairlineWidth} />;
        })}
        {box.lons.map((lon) => {
          const { x } = project(box, 0, lon);
          return <Line key={`lon${lon}`} x1={x} x2={x} y1={0} y2={MAP.height} stroke="rgba(255,255,255,0.06)" strokeWidth={StyleSheet.hairlineWidth} />;
        })}
        {spots.length > 1 && (
          <Polyline points={spots.map(({ x, y }) => `${x},${y}`).join(' ')} fill="none" stroke={GREEN} strokeOpacity={0.55} strokeWidth={1.5} strokeDasharray="4 3" />
        )}
        {spots.slice(0, -1).map(({ x, y, steal }, i) => (
          <Circle key={i} cx={x} cy={y} r={3} fill={steal ? '#FFC800' : 'rgba(255,255,255,0.75)'} />
        ))}
        <Newest x={newest.x} y={newest.y} />
      </Svg>
      <Text numberOfLines={1} maxFontSizeMultiplier={1.3} style={styles.caption}>
        {atHome ? '🇮🇳 India trail' : '🌍 World trail'} · latest: {latest.word}
      </Text>
    </View>
  );
});

/**
 * Marks the newest place with a dot that lands and a ring that spreads from it. The effect replays
 * when the projected point moves, which a change of box also causes.
 */
function Newest({ x, y }: { x: number; y: number }) {
  const calm = useCalm();
  const dot = useSharedValue(5);
  // 1 is the ring's finished state, fully transparent, so nothing shows until a run starts.
  const ring = useSharedValue(1);
  useEffect(() => {
    // Puts both values at rest, which also replaces an animation still under way when calm is
    // switched on.
    if (calm) {
      dot.set(5);
      ring.set(1);
      return;
    }
    // Jumps to the large size first; the spring then shrinks the dot from 14 to 5.
    dot.set(14);
    dot.set(withSpring(5, jSpring.juicy));
    ring.set(0);
    ring.set(withTiming(1, { duration: 900, easing: Easing.out(Easing.cubic) }));
  }, [x, y, calm, dot, ring]);
  // A spring can swing past its target, so the radius is kept from falling to zero or below.
  const landing = useAnimatedProps(() => ({ r: Math.max(1, dot.get()) }));
  // As ring goes from 0 to 1, the radius grows from 5 to 23 while the stroke fades out.
  const spreading = useAnimatedProps(() => ({ r: 5 + 18 * ring.get(), strokeOpacity: 1 - ring.get() }));
  return (
    <>
      <AnimatedCircle cx={x} cy={y} fill="none" stroke={GREEN} strokeWidth={2} animatedProps={spreading} />
      <AnimatedCircle cx={x} cy={y} fill={GREEN} stroke="#FFFFFF" strokeWidth={2} animatedProps={landing} />
    </>
  );
}

const styles = StyleSheet.create({
  card: { overflow: 'hidden', borderRadius: radius.lg, backgroundColor: 'rgba(10,20,30,0.72)' },
  caption: { paddingHorizontal: 12, paddingBottom: 9, fontFamily: F.heavy, fontSize: 12.5, lineHeight: 17, color: 'rgba(255,255,255,0.78)' },
});
