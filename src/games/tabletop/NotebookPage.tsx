/*
 * Draws a sheet of paper as three stacked layers of the same size: a darker copy set 4 points
 * lower, so a strip of it shows beneath, then the clipped white page, then the outline. The
 * outline is a layer of its own, on top, so rules and tint run under it. The sheet fills its
 * parent and takes no touches, which leaves them to whatever board shares the space.
 */
import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { C } from '@/ui/tokens';

interface NotebookPageProps {
  width: number;
  height: number;
  radius: number;
  /** Between two rules. */
  step: number;
  /** Ruled both ways, like a page for sums. */
  squared?: boolean;
  edge?: number;
  /** Covers the rules. */
  tint?: string;
}

/** The last page of a school notebook, on which pen games are played. */
export function NotebookPage({ width, height, radius, step, squared = false, edge = 3, tint }: NotebookPageProps) {
  // The first rule sits three quarters of a step down. With height 100 and step 20 that gives
  // five, at 15, 35, 55, 75 and 95, so the last stays a quarter step or more above the bottom.
  const across = Array.from({ length: Math.floor(height / step) }, (_, i) => `M0 ${(i + 0.75) * step}H${width}`);
  const down = squared ? Array.from({ length: Math.floor(width / step) }, (_, i) => `M${(i + 0.75) * step} 0V${height}`) : [];
  return (
    <View style={styles.still}>
      <View style={[styles.under, { width, height, borderRadius: radius }]} />
      <View style={[styles.page, { width, height, borderRadius: radius }]}>
        {tint ? (
          <View style={[StyleSheet.absoluteFill, { backgroundColor: tint }]} />
        ) : (
          <Svg width={width} height={height}>
            <Path d={[...across, ...down].join('')} stroke="#DCEAF5" strokeWidth={1} />
          </Svg>
        )}
      </View>
      <View style={[styles.edge, { width, height, borderRadius: radius, borderWidth: edge }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  still: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  under: { position: 'absolute', top: 4, backgroundColor: '#D9CDC8' },
  page: { position: 'absolute', overflow: 'hidden', backgroundColor: C.white },
  edge: { position: 'absolute', borderColor: C.ink },
});
