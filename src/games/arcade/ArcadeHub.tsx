import { useFocusEffect } from 'expo-router';
import { useCallback, useReducer } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import Animated, { FadeIn, FadeInUp } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { pushOnce } from '@/nav/pushOnce';
import { FocusScreen } from '@/ui/activity';
import { dense, fitOne } from '@/ui/fitText';
import { GlassHeader, useHeaderSpace } from '@/ui/GlassHeader';
import { useTheme } from '@/ui/theme';
import { C, F, radius } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { TiltPress } from '@/ui/touch/TiltPress';
import { gameTitle } from '../catalogue/gameTitle';
import { store } from '../minigames/progress';
import { useReduceMotion } from '../minigames/useReduceMotion';
import { GameIllustration } from '../play/art/GameIllustration';
import { useNewDay } from '../puzzles/useNewDay';
import { arcadeDay, arcadeLiveStreak, arcadeParseStats, JODI_STATS } from './dayRecords';

const TILES = [
  { id: 'jodi', path: '/arcade/jodi', blurb: 'Find 4 groups of 4. New puzzle daily.', color: C.yellow },
  { id: 'boxes', path: '/arcade/boxes', blurb: 'Dots & Boxes. Challenge a friend by link.', color: C.blue, badge: '9 → 20 boxes' },
  { id: 'xox', path: '/arcade/xox', blurb: 'Classic, 4×4, Vanishing, Ultimate. Bot, pass & play or live.', color: C.pink, badge: '4 boards' },
] as const;

function jodiBadge(): string {
  const [stats, today] = [arcadeParseStats(store.get(JODI_STATS)), arcadeDay()];
  return stats.lastDay === today ? '✅ Done today' : `🔥 ${arcadeLiveStreak(stats, today)} streak`;
}

/** The way into the three board games. */
export function ArcadeHub() {
  'use no memo';
  const top = useHeaderSpace();
  const { bottom } = useSafeAreaInsets();
  const { colors } = useTheme();
  const still = useReduceMotion();
  // A game that was played meanwhile changes its badge.
  const [, look] = useReducer((times: number) => times + 1, 0);
  useFocusEffect(useCallback(() => look(), []));
  useNewDay(look);
  return (
    <FocusScreen style={{ backgroundColor: colors.bg }}>
      <ScrollView contentContainerStyle={[styles.page, { paddingTop: top + 8, paddingBottom: bottom + 24 }]}>
        {TILES.map(({ id, path, blurb, color, ...tile }, i) => {
          const title = gameTitle(id);
          return (
            <Animated.View key={id} entering={still ? FadeIn : FadeInUp.delay(80 + 70 * i)}>
              <TiltPress
                max={4}
                radius={radius.xl}
                accessibilityLabel={`${title}. ${blurb}`}
                onPress={() => {
                  haptic.tap();
                  pushOnce(path);
                }}
              >
                <View style={[styles.card, { backgroundColor: color }]}>
                  <View style={styles.disc} />
                  <GameIllustration id={id} size={84} />
                  <View style={styles.words}>
                    <Text {...fitOne()} style={styles.title}>
                      {title}
                    </Text>
                    <Text {...dense} style={styles.blurb}>
                      {blurb}
                    </Text>
                    <View style={styles.pill}>
                      <Text {...dense} style={styles.badge}>
                        {'badge' in tile ? tile.badge : jodiBadge()}
                      </Text>
                    </View>
                  </View>
                </View>
              </TiltPress>
            </Animated.View>
          );
        })}
      </ScrollView>
      <GlassHeader title="Arcade" subtitle="Quick games, big flex" fav={false} />
    </FocusScreen>
  );
}

const styles = StyleSheet.create({
  page: { width: '100%', maxWidth: 560, alignSelf: 'center', gap: 14, paddingHorizontal: 14 },
  card: { minHeight: 120, flexDirection: 'row', alignItems: 'center', gap: 14, padding: 16, overflow: 'hidden', borderRadius: radius.xl },
  disc: { position: 'absolute', top: -60, right: -50, width: 190, height: 190, borderRadius: 95, backgroundColor: 'rgba(255,255,255,0.2)' },
  words: { flex: 1, minWidth: 0, gap: 4 },
  title: { fontFamily: F.display, fontSize: 24, lineHeight: 29, color: C.ink },
  blurb: { fontFamily: F.heavy, fontSize: 14, lineHeight: 18, color: C.ink },
  pill: { alignSelf: 'flex-start', marginTop: 2, paddingHorizontal: 10, paddingVertical: 3, borderRadius: radius.pill, backgroundColor: 'rgba(255,255,255,0.92)' },
  badge: { fontFamily: F.black, fontSize: 12, lineHeight: 16, color: C.ink },
});
