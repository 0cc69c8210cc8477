import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';

interface LotArtProps {
  emoji: string;
  /** A drawing in place of the emoji. */
  drawn?: ReactNode;
  size?: number;
  /** The ground and its shade. */
  colors?: readonly [string, string];
}

export function LotArt({ emoji, drawn, size = 84, colors = ['#FFD86B', '#FF9600'] }: LotArtProps) {
  const circle = { width: size, height: size, borderRadius: size / 2 };
  return (
    <View aria-hidden style={[styles.disc, circle, size < 40 && styles.thin, { backgroundColor: colors[1] }]}>
      <View style={[styles.lit, { backgroundColor: colors[0] }]} />
      {/* In a browser a bare drawing would lie under the light. */}
      {drawn ? (
        <View>{drawn}</View>
      ) : (
        <Text allowFontScaling={false} style={{ fontSize: size * 0.5, lineHeight: size * 0.66 }}>
          {emoji}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  disc: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden', borderWidth: 3, borderColor: '#FFFFFF' },
  thin: { borderWidth: 1.5 },
  lit: { position: 'absolute', top: '-8%', left: '-8%', width: '100%', height: '100%', borderRadius: 999 },
});
