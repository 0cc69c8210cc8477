import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { useColors } from './theme';

interface BarFadeProps {
  /** Where the content comes out from under the bar. */
  side: 'above' | 'below';
  /** The bar's own colour, as "#RRGGBB". */
  color?: string;
}

/** First in a bar of one plain colour: what scrolls beneath the bar fades out instead of being cut. */
export function BarFade({ side, color }: BarFadeProps) {
  const { bg } = useColors();
  const solid = color ?? bg;
  const clear = `${solid}00`;
  return <LinearGradient colors={side === 'above' ? [clear, solid] : [solid, clear]} style={[styles.fade, styles[side]]} />;
}

const styles = StyleSheet.create({
  fade: { position: 'absolute', right: 0, left: 0, pointerEvents: 'none' },
  above: { bottom: '100%', height: 20 },
  // Short enough to leave alone the words of a tab bar that docks there.
  below: { top: '100%', height: 10 },
});
