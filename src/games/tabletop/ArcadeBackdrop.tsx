/*
 * Paints three oversized dice and a crown at very low opacity in a layer that fills its parent,
 * clips what hangs over the edge and lets touches through. It takes no props and is memoised, so a
 * render of the parent doesn't draw it again.
 */
import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Svg, { Circle, Rect } from 'react-native-svg';
import { HIDDEN_ART } from '@/art/hiddenArt';

/**
 * Each rotation is also the React key of its die, so no two places may share one. The negative
 * offsets push a die partly out of the layer, which cuts it off there.
 */
const DICE = [
  { left: -36, top: '16%', opacity: 0.06, transform: [{ rotate: '-24deg' }] },
  { right: -48, bottom: '18%', opacity: 0.06, transform: [{ rotate: '30deg' }] },
  { left: -60, bottom: '9%', opacity: 0.04, transform: [{ rotate: '-35deg' }] },
] as const;

/** Faint dice behind a board. */
export const ArcadeBackdrop = memo(function ArcadeBackdrop() {
  return (
    <View style={styles.layer} {...HIDDEN_ART}>
      {DICE.map((place) => (
        <View key={place.transform[0].rotate} style={[styles.die, place]}>
          <Svg width={108} height={108} viewBox="0 0 100 100">
            <Rect x={5} y={5} width={90} height={90} rx={24} fill="#FFFFFF" />
            {[25, 50, 75].map((at) => (
              <Circle key={at} cx={at} cy={at} r={8} fill="#0A1215" />
            ))}
          </Svg>
        </View>
      ))}
      <Text allowFontScaling={false} style={styles.crown}>
        ♛
      </Text>
    </View>
  );
});

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'none' },
  die: { position: 'absolute' },
  crown: { position: 'absolute', right: 10, bottom: '32%', fontSize: 70, color: '#FFC800', opacity: 0.06 },
});
