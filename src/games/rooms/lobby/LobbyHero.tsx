import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { dense } from '@/ui/fitText';
import { F } from '@/ui/tokens';
import { enter } from '../entry/entrances';
import { s } from './matte';

interface LobbyHeroProps {
  picture: ReactNode;
  kicker: string;
  title: string;
  line: string;
}

/** What is played here, beside its picture. */
export const LobbyHero = ({ picture, kicker, title, line }: LobbyHeroProps) => (
  <>
    <Animated.View entering={enter(0)} style={styles.hero}>
      <View aria-hidden>{picture}</View>
      <View style={styles.words}>
        <Text {...dense} style={styles.kicker}>
          {kicker}
        </Text>
        <Text {...dense} accessibilityRole="header" style={styles.title}>
          {title}
        </Text>
      </View>
    </Animated.View>
    <Animated.Text entering={enter(60)} style={s.sub}>
      {line}
    </Animated.Text>
  </>
);

const styles = StyleSheet.create({
  hero: { flexDirection: 'row', alignItems: 'center', gap: 14 },
  words: { flex: 1, minWidth: 0, gap: 2 },
  kicker: { fontFamily: F.black, fontSize: 11, lineHeight: 15, letterSpacing: 0.8, color: '#FFD25A' },
  title: { fontFamily: F.display, fontSize: 29, lineHeight: 32, letterSpacing: -0.7, color: '#FFFFFF' },
});
