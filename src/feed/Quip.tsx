import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { HIDDEN_ART } from '@/art/hiddenArt';
import { useTheme } from '@/ui/theme';
import { F, quip } from '@/ui/tokens';

/** The face of a roast's words; their colour is that of the block, in every scheme. */
export const quipText = {
  fontFamily: F.black,
  fontSize: 18,
  lineHeight: 25,
  letterSpacing: -0.15,
  color: quip.light.text,
} satisfies TextStyle;

/** The yellow block on which a roast's words stand. Its tail points up at whoever said them. */
export function Quip({ children, style }: { children: ReactNode; style?: StyleProp<ViewStyle> }) {
  const { fill } = quip[useTheme().scheme];
  return (
    <View style={[styles.block, { backgroundColor: fill }, style]}>
      <Svg width={quip.tail.width} height={12} viewBox="0 0 20 12" style={styles.tail} {...HIDDEN_ART}>
        <Path d="M3 0C4 5 10 9 20 9V12H0C0 8 1 4 3 0Z" fill={fill} />
      </Svg>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { borderRadius: quip.radius, paddingTop: 11, paddingHorizontal: 16, paddingBottom: 13 },
  tail: { position: 'absolute', left: quip.tail.left, top: -quip.tail.height },
});
