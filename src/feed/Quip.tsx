import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { HIDDEN_ART } from '@/art/hiddenArt';
import { makeStyles, useTheme } from '@/ui/theme';
import { F, quip } from '@/ui/tokens';

/** The yellow block on which a roast's words stand. Its tail points up at whoever said them. */
export function Quip({ children, style }: { children: ReactNode; style?: StyleProp<ViewStyle> }) {
  const styles = useStyles();
  const { fill } = quip[useTheme().scheme];
  return (
    <View style={[styles.block, style]}>
      <Svg width={quip.tail.width} height={12} viewBox="0 0 20 12" style={styles.tail} {...HIDDEN_ART}>
        <Path d="M3 0C4 5 10 9 20 9V12H0C0 8 1 4 3 0Z" fill={fill} />
      </Svg>
      {children}
    </View>
  );
}

/** The look of a roast's words on it, those still being written included. */
export const useQuipText = () => useStyles().words;

/** Or a yellow moon, or a laughing face, is lost on the yellow. */
export const QUIP_EMOJI = { textShadowColor: quip.light.text, textShadowRadius: 2, textShadowOffset: { width: 0, height: 0 } };

const useStyles = makeStyles((_, scheme) => ({
  block: {
    borderRadius: quip.radius,
    paddingTop: 11,
    paddingHorizontal: 16,
    paddingBottom: 13,
    backgroundColor: quip[scheme].fill,
  },
  tail: { position: 'absolute', left: quip.tail.left, top: -quip.tail.height },
  words: { fontFamily: F.black, fontSize: 18, lineHeight: 25, letterSpacing: -0.15, color: quip[scheme].text },
}));
