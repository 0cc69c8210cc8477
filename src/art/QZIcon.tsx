/*
 * Draws a named picture on a 24 × 24 grid, scaled to the size asked for. At load, PICTURES gets
 * one React element a name, from the layer data and the medals; QZIcon looks the name up and wraps
 * that element in an Svg. The elements are shared, but Layers runs for each mounted icon, so each
 * gets gradient ids of its own.
 */
import { memo, type ReactNode, useId } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import Svg, { G, Path } from 'react-native-svg';
import { Fade } from './drawings/Fade';
import { spokenArt } from './hiddenArt';
import { Medal } from './drawings/Medal';
import { QZ_DRAWINGS, type QZLayer } from './drawings/qzDrawings';
import type { QZIconName } from './qzEmoji';
import { QZ_PALETTE } from './drawings/qzPalette';

export { Medal } from './drawings/Medal';
export { EMOJI_TO_QZ, QZ_ICON_NAMES, type QZIconName, qzIconFor } from './qzEmoji';

/** How far a body stands above its ledge. */
const LEDGE = 1.1;

function Layers({ layers }: { layers: readonly QZLayer[] }) {
  const id = useId();
  // Layers with the same role share one gradient; a layer without a role adds none and is painted
  // in its plain color.
  const roles = new Set(layers.flatMap((layer) => layer.role ?? []));
  return (
    <G strokeLinecap="round" strokeLinejoin="round">
      {[...roles].map((role) => (
        <Fade key={role} id={id + role} colors={QZ_PALETTE[role]} />
      ))}
      {layers.map(({ d, role, color, opacity, raised, line, open }) => {
        // An open layer is never filled, and one without a line width gets no stroke.
        const paint = (ink?: string) => ({ d, opacity, fill: open ? 'none' : ink, stroke: line ? ink : 'none', strokeWidth: line });
        const top = <Path key={d} {...paint(role ? `url(#${id}${role})` : color)} />;
        // The ledge needs a role because its colour is looked up by it: gold takes goldRim. It is
        // painted first, so that the top lies over it.
        if (!raised || !role || role === 'fireCore') return top;
        return (
          <G key={d}>
            <Path {...paint(QZ_PALETTE[`${role}Rim`])} transform={`translate(0 ${LEDGE})`} />
            {top}
          </G>
        );
      })}
    </G>
  );
}

const MEDALS = {
  'medal-gold': <Medal c={QZ_PALETTE.gold} rim={QZ_PALETTE.goldRim} n="1" ink="#7A4A00" />,
  'medal-silver': <Medal c={QZ_PALETTE.silver} rim={QZ_PALETTE.silverRim} n="2" ink="#33434F" />,
  'medal-bronze': <Medal c={QZ_PALETTE.bronze} rim={QZ_PALETTE.bronzeRim} n="3" ink="#54270A" />,
};

/**
 * Later entries win, so a medal would replace a drawing of the same name.
 */
const PICTURES = new Map<string, ReactNode>([
  ...Object.entries(QZ_DRAWINGS).map(([name, layers]) => [name, <Layers key={name} layers={layers} />] as const),
  ...Object.entries(MEDALS),
]);

/** The names that have a drawing. */
export const QZ_ICON_KEYS = [...PICTURES.keys()] as QZIconName[];

interface QZIconProps {
  name?: string;
  size?: number;
  style?: StyleProp<ViewStyle>;
  accessibilityLabel?: string;
}

const UNTOUCHED: ViewStyle = { pointerEvents: 'none' };

/** A glossy brand icon for wins, streaks and rewards. A name that it doesn't know takes no space. */
export const QZIcon = memo(function QZIcon({ name = '', size = 20, style, accessibilityLabel }: QZIconProps) {
  const picture = PICTURES.get(name);
  if (!picture) return null;
  // UNTOUCHED comes after the caller's style, so a pointerEvents in that style has no effect.
  return (
    <View style={[style, UNTOUCHED]} {...spokenArt(accessibilityLabel)}>
      <Svg width={size} height={size} viewBox="0 0 24 24">
        {picture}
      </Svg>
    </View>
  );
});
