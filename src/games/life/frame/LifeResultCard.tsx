/*
 * Turns the result of a food game into the shared result screen, for a round just finished as well
 * as for a daily reopened later. It builds one record for sharing and one set of texts for the
 * screen, both from the same result. Whether the round was practice, and whether a newer day has
 * begun, decide the wording and where the main button leads.
 */
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn, ZoomIn } from 'react-native-reanimated';
import Svg, { Path } from 'react-native-svg';
import { useCalm } from '@/ui/calm';
import { C } from '@/ui/tokens';
import { gameTitle } from '../../catalogue/gameTitle';
import { lifeGameById } from '../../catalogue/lifeGames';
import { useDayPassed } from '../../puzzles/useDayPassed';
import type { ResultShare } from '../../results/resultRecord';
import { ResultScreen } from '../../results/ResultScreen';
import { poseForStars } from '../../results/resultTone';
import { withDistinctIcons } from '../../results/statIcon';
import type { LifeResult } from './lifeBoard';
import { lifeDay } from '../lifeDay';
import { leaveLife } from './leaveLife';
import type { Mode } from './useTrendMode';

/**
 * The outline of one star, drawn for the 24 by 24 view box used below.
 */
const STAR = 'M12 2.4 15 8.7 21.8 9.6 16.8 14.4 18.1 21.2 12 17.9 5.9 21.2 7.2 14.4 2.2 9.6 9 8.7Z';

interface LifeResultCardProps {
  game: string;
  /**
   * The day the round belongs to, which may be earlier than today if the card stays open past
   * midnight.
   */
  day: number;
  /** Days in a row. */
  streak: number;
  result: LifeResult;
  mode: Mode;
}

export function LifeResultCard({ game, day, streak, result, mode }: LifeResultCardProps) {
  const calm = useCalm();
  // A seed exists only in practice; the daily has null. Compare with null, as a seed of 0 would be
  // falsy.
  const practice = mode.seed !== null;
  // Practice belongs to no day, so it hands over null instead of a day to compare.
  const passed = useDayPassed(practice ? null : day, lifeDay);
  // `share` is renamed to `text` because the record built below takes that name.
  const { score, stars, headline, sub, stats, share: text } = result;
  const accent = lifeGameById(game)?.theme.accent ?? C.orange;
  const pose = poseForStars(stars);
  // The record carries at most three stats, while the screen gets them all. A practice result is
  // marked as such in its `sub`, so it can't pass for a daily score once shared.
  const share: ResultShare = {
    gameId: game,
    gameName: gameTitle(game),
    emoji: lifeGameById(game)?.emoji,
    headline,
    sub: practice ? `Practice · ${sub}` : sub,
    score,
    stats: stats.slice(0, 3),
    text,
    accent,
    pose,
  };
  // One star or fewer counts as lost. With 3 stars, indexes 0 to 2 are yellow and 3 and 4 faint;
  // they zoom in after 250, 360, 470, 580 and 690 ms, or simply fade in when calm. Once the day
  // has passed, the main button calls `goDaily`, which reads the day anew, so the round's key
  // changes and a fresh board mounts.
  return (
    <ResultScreen
      hero={{
        share,
        accent,
        pose,
        outcome: stars <= 1 ? 'lose' : undefined,
        tagline: practice ? 'Practice round · daily score untouched' : passed ? 'Today’s new one is here' : 'New one at midnight IST · same for all your friends',
        kicker: practice ? 'PRACTICE' : `DAILY #${day}${streak > 0 ? ` · ${streak}-DAY STREAK` : ''}`,
        value: score,
        valueLabel: 'POINTS',
        headline,
        sub,
        stats: withDistinctIcons(stats),
        children: (
          <View accessible accessibilityLabel={`${stars} out of 5 stars`} style={styles.stars}>
            {[0, 1, 2, 3, 4].map((i) => (
              <Animated.View key={i} entering={calm ? FadeIn : ZoomIn.delay(250 + 110 * i).springify().damping(9).mass(1).stiffness(100)}>
                <Svg width={28} height={28} viewBox="0 0 24 24">
                  <Path
                    d={STAR}
                    fill={i < stars ? C.yellow : '#FFFFFF'}
                    fillOpacity={i < stars ? 1 : 0.12}
                    stroke={i < stars ? C.orangeDark : '#FFFFFF'}
                    strokeOpacity={i < stars ? 1 : 0.22}
                    strokeWidth={1.6}
                    strokeLinejoin="round"
                  />
                </Svg>
              </Animated.View>
            ))}
          </View>
        ),
      }}
      actions={{
        onPlayAgain: passed ? mode.goDaily : mode.practise,
        playLabel: practice ? 'Another one' : passed ? 'Play today’s new one' : 'Play more (practice)',
        playIcon: 'play',
        social: !practice,
        extra: practice ? [{ icon: 'calendar', label: 'Today', a11y: "Back to today's", on: mode.goDaily }] : [],
        onBack: leaveLife,
      }}
    />
  );
}

const styles = StyleSheet.create({ stars: { flexDirection: 'row', justifyContent: 'center', gap: 6 } });
