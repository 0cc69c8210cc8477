/*
 * Sets a large emoji in the middle of a burst of light, brighter for a win than for a defeat. The
 * emoji's size sets every other measure, and colours given by the caller come before those of the
 * outcome.
 */
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { WinBurst } from '../WinBurst';

interface WinHeroProps {
  emoji?: string;
  won?: boolean;
  size?: number;
  style?: StyleProp<ViewStyle>;
  sound?: boolean;
  rayColor?: string;
  glowColor?: string;
  colors?: readonly string[];
}

const LIGHT = {
  won: { ray: 'rgba(255,214,0,0.35)', glow: 'rgba(255,200,0,0.55)' },
  lost: { ray: 'rgba(255,255,255,0.12)', glow: 'rgba(255,255,255,0.15)' },
};

/** A large emoji in the light of a win, or of a brave defeat. */
export function WinHero({
  emoji = '🏆',
  won = true,
  size = 96,
  style,
  sound = false,
  rayColor,
  glowColor,
  colors,
}: WinHeroProps) {
  const light = LIGHT[won ? 'won' : 'lost'];
  // At size 96 the burst is 230 across, while the view around it is only 184 high; the burst may
  // reach past it above and below, which keeps neighbours close.
  const box = Math.round(2.4 * size);
  return (
    <View style={[styles.box, { height: 0.8 * box }, style]}>
      <WinBurst size={box} sound={sound} colors={colors} rayColor={rayColor ?? light.ray} glowColor={glowColor ?? light.glow}>
        <Text allowFontScaling={false} style={{ fontSize: size, lineHeight: 1.2 * size, textAlign: 'center' }}>
          {emoji}
        </Text>
      </WinBurst>
    </View>
  );
}

const styles = StyleSheet.create({ box: { alignItems: 'center', justifyContent: 'center' } });
