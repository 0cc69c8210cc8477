/*
 * Draws one tile in the row of ways out of the app: a coloured square with a glyph, and a label
 * below. The kind picks the ground and the drawing from two tables, and the rest comes in as
 * props, so the tile keeps no state. While its own share runs it shows dots over the square; while
 * another runs it fades.
 */
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';
import { Icon } from '@/art/Icon';
import { fitOne } from '@/ui/fitText';
import { C, F } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import { ThinkingDots } from '@/ui/ThinkingDots';

/**
 * Both tables below are a `Record` over this type, so a new kind doesn't compile until it has a
 * ground and a drawing.
 */
export type OutsideTarget = 'wa' | 'ig' | 'save' | 'link' | 'more';

/**
 * Shared by the square and the dark layer over it, which must match in size and in corner radius
 * (0.3 × 54 = 16.2).
 */
const SIZE = 54;

/**
 * The pink of 'ig' lies beneath a gradient that covers the whole square.
 */
const GROUND: Record<OutsideTarget, string> = {
  wa: '#25D366',
  ig: C.pink,
  save: C.purple,
  link: C.blue,
  more: 'rgba(255,255,255,0.14)',
};

/**
 * Built once when the module loads and reused by the tiles. The three dots of 'wa' repeat its
 * ground colour, so they look like holes in the white bubble.
 */
const DRAWN: Record<OutsideTarget, ReactNode> = {
  wa: (
    <Svg width={30} height={30} viewBox="0 0 30 30">
      <Path d="M15 3.500C8.400 3.500 3.500 8 3.500 13.900c0 2.400.9 4.600 2.400 6.300L4.600 26.200l6-2.200c1.400.4 2.900.6 4.400.6 6.600 0 11.500-4.700 11.500-10.700S21.600 3.500 15 3.500Z" fill={C.white} />
      {[9.8, 15, 20.2].map((x) => (
        <Circle key={x} cx={x} cy={14} r={1.9} fill="#25D366" />
      ))}
    </Svg>
  ),
  ig: <Icon name="camera" size={28} color={C.white} weight="bold" />,
  save: (
    <Svg width={28} height={28} viewBox="0 0 28 28">
      <Path d="M14 4.500v12m-5-5 5 5 5-5M5 18v4.500h18V18" fill="none" stroke={C.white} strokeWidth={3} strokeLinecap="round" strokeLinejoin="round" />
    </Svg>
  ),
  link: <Icon name="link" size={26} color={C.white} weight="bold" />,
  more: <Icon name="more" size={26} color={C.white} weight="bold" />,
};

const WARM = [C.yellow, C.orange, C.pink, C.purple] as const;
/**
 * With y counted downwards, the gradient runs from the bottom left, in yellow, to the top right,
 * in purple.
 */
const FROM = { x: 0, y: 1 };
const TO = { x: 1, y: 0 };

function TargetGlyph({ kind }: { kind: OutsideTarget }) {
  // Order matters: the gradient is drawn first, so the glyph lies on top of it.
  return (
    <View style={[styles.glyph, { backgroundColor: GROUND[kind] }]}>
      {kind === 'ig' && <LinearGradient colors={WARM} start={FROM} end={TO} style={StyleSheet.absoluteFill} />}
      <View>{DRAWN[kind]}</View>
    </View>
  );
}

interface TargetTileProps {
  kind: OutsideTarget;
  label: string;
  a11y?: string;
  /**
   * This tile's own share runs.
   */
  busy: boolean;
  /** Another one runs. */
  disabled: boolean;
  onPress: () => void;
}

/** A way out of the app. */
export function TargetTile({ kind, label, a11y = label, busy, disabled, onPress }: TargetTileProps) {
  // Either flag blocks presses, but only `disabled` fades the tile, so the busy one stays at full
  // strength under its dots.
  return (
    <PressScale accessibilityLabel={a11y} aria-busy={busy} disabled={busy || disabled} feedback="none" onPress={onPress} style={styles.tile}>
      <View style={[styles.inner, disabled && styles.off]}>
        <TargetGlyph kind={kind} />
        {busy && (
          <View style={styles.busy}>
            <ThinkingDots color={C.white} />
          </View>
        )}
        <Text {...fitOne(0.7)} style={styles.label}>
          {label}
        </Text>
      </View>
    </PressScale>
  );
}

/**
 * `flex: 1` with `minWidth: 0` lets tiles in a row share the width equally, even when one label is
 * longer than the others.
 */
const styles = StyleSheet.create({
  tile: { flex: 1, minWidth: 0 },
  inner: { alignItems: 'center', gap: 5 },
  off: { opacity: 0.5 },
  glyph: { width: SIZE, height: SIZE, alignItems: 'center', justifyContent: 'center', overflow: 'hidden', borderRadius: 0.3 * SIZE },
  busy: {
    position: 'absolute',
    top: 0,
    width: SIZE,
    height: SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 0.3 * SIZE,
    backgroundColor: 'rgba(0,0,0,0.45)',
  },
  label: { fontFamily: F.bold, fontSize: 12, color: 'rgba(255,255,255,0.78)' },
});
