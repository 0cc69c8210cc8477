import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, Text, View } from 'react-native';

interface LotArtProps {
  emoji: string;
  size?: number;
  colors?: readonly [string, string];
}

const START = { x: 0, y: 0 };
const END = { x: 1, y: 1 };

export function LotArt({ emoji, size = 84, colors = ['#FFD86B', '#FF9600'] }: LotArtProps) {
  const circle = { width: size, height: size, borderRadius: size / 2 };
  return (
    <LinearGradient aria-hidden colors={colors} start={START} end={END} style={[styles.disc, circle, size < 40 && styles.thin]}>
      <View style={[styles.gloss, { width: size * 0.6, height: size * 0.28, borderRadius: size }]} />
      <Text allowFontScaling={false} style={{ fontSize: size * 0.5, lineHeight: size * 0.66 }}>
        {emoji}
      </Text>
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  disc: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden', borderWidth: 3, borderColor: '#FFFFFF' },
  thin: { borderWidth: 1.5 },
  gloss: { position: 'absolute', top: 3, backgroundColor: 'rgba(255,255,255,0.3)' },
});
