/*
 * Draws the two cards around a turn: `HandOver` before it and `TurnSummary` after it. Both are
 * driven by props and report taps through callbacks, so the match and the marks stay with the
 * parent. The texts come from the game's rules, the colours from the team's index. Both guard
 * their main button with `useArrivalTouch`, because a tap meant for the previous screen could land
 * on it.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon } from '@/art/Icon';
import { HIDDEN_ART } from '@/art/hiddenArt';
import { Image } from '@/platform/image';
import { Button3D } from '@/ui/Button3D';
import { dense, fitLines } from '@/ui/fitText';
import { C, F, radius } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import { useArrivalTouch } from '@/ui/touch/useArrivalTouch';
import { HANDOVER } from '../pass-the-phone/matchPictures';
import { POSE_SRC } from '../results/poseArt';
import { howToPlay } from './how';
import { teamColor } from './teamColors';
import { fmtScore, playingTeam, roundOf, type TeamMark, type TeamMatch } from './teamMatch';

/**
 * The least height, in layout units, at which a picture is still worth drawing.
 */
const LEAST = 70;

/** It takes what the words leave, unless that is next to nothing. */
function Picture({ source }: { source: React.ComponentProps<typeof Image>['source'] }) {
  // Starts at 0, so nothing is drawn until the first layout is measured. The outer view stays
  // mounted even without its image; its `onLayout` can then bring the picture back when more room
  // appears.
  const [height, setHeight] = useState(0);
  return (
    <View onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)} style={styles.picture} {...HIDDEN_ART}>
      {height >= LEAST && <Image source={source} contentFit="contain" style={StyleSheet.absoluteFill} />}
    </View>
  );
}

/**
 * A team is its index: name, score and colour are all looked up by the same position. The names
 * serve as React keys and must therefore differ within a match. Each row is a single accessible
 * element, so a screen reader speaks name and points together.
 */
function Scores({ match: { config, scores } }: { match: TeamMatch }) {
  return (
    <View style={styles.scores}>
      {config.teams.map((name, team) => (
        <View key={name} accessible accessibilityLabel={`${name} ${scores[team]} points`} style={styles.score}>
          <View style={[styles.dot, { backgroundColor: teamColor(team) }]} />
          <Text {...dense} numberOfLines={1} style={styles.team}>
            {name}
          </Text>
          <Text {...dense} style={styles.points}>
            {fmtScore(scores[team] ?? 0)}
          </Text>
        </View>
      ))}
    </View>
  );
}

/** Before a turn: who gets the phone, and who may look at it. */
export function HandOver({ match, gameId, onReady, onEnd }: { match: TeamMatch; gameId: string; onReady: () => void; onEnd: () => void }) {
  const { bottom } = useSafeAreaInsets();
  // Derived from the match rather than passed in, so the colour, the heading and the round shown
  // here cannot disagree about whose turn it is.
  const team = playingTeam(match);
  const { who, rule } = howToPlay(gameId);
  // Whoever taps twice to count a turn must not begin the next team's.
  const pointerEvents = useArrivalTouch();
  // The words scroll while the main button stays below them in reach. Ending early is offered only
  // once a turn is in the history, so before the first turn there is just the one way on.
  return (
    <View style={[styles.page, { paddingBottom: Math.max(bottom, 10) }]}>
      <ScrollView contentContainerStyle={[styles.scroll, styles.tall]} showsVerticalScrollIndicator={false}>
        <Picture source={HANDOVER} />
        <View style={[styles.card, { backgroundColor: teamColor(team) }]}>
          <Text {...dense} style={styles.kicker}>
            {`ROUND ${roundOf(match)} OF ${match.config.roundsPerTeam}`}
          </Text>
          <Text {...fitLines(2, 0.6)} role="heading" style={styles.title}>
            {match.config.teams[team]}, your turn
          </Text>
          {[['eye', who], ['bulb', rule], ['timer', `${match.config.seconds} seconds. As many cards as you can.`]].map(([icon, text]) => (
            <View key={text} style={styles.rule}>
              <Icon name={icon as 'eye'} size={19} color={C.white} />
              <Text {...dense} style={styles.text}>
                {text}
              </Text>
            </View>
          ))}
        </View>
        <Scores match={match} />
      </ScrollView>
      <Button3D size="lg" label="We’re ready" onPress={onReady} style={{ pointerEvents }} />
      {match.history.length > 0 && (
        <PressScale onPress={onEnd} style={styles.end}>
          <Text {...dense} style={styles.text}>
            End it here, show the scores
          </Text>
        </PressScale>
      )}
    </View>
  );
}

interface TurnSummaryProps {
  /**
   * Marks in the order they were made; a mark's position is what `onFlip` receives.
   */
  marks: readonly TeamMark[];
  team: string;
  /**
   * The game's label for a correct answer. The exact text “Guilty!” switches the count on the
   * button from “right” to “guilty”, so the two must be changed together.
   */
  yes: string;
  /** No other team comes after it. */
  last: boolean;
  /**
   * Asks the parent to swap that mark between correct and pass. The card keeps no copy, and shows
   * the change once new marks arrive.
   */
  onFlip: (index: number) => void;
  /**
   * Closes the turn: the parent scores the marks as they stand at that moment.
   */
  onDone: () => void;
}

/** After a turn: every mark can still be argued about. */
export function TurnSummary({ marks, team, yes, last, onFlip, onDone }: TurnSummaryProps) {
  const { bottom } = useSafeAreaInsets();
  // Counted anew on each render, so a flip changes the title, the picture and the button at once.
  // Two correct out of three for Team B read “2 for Team B!” and “Count it: 2 right”; flip both
  // and the button names the next step instead.
  const right = marks.filter(({ result }) => result === 'correct').length;
  // Time runs out under a busy finger.
  const pointerEvents = useArrivalTouch();
  return (
    <View style={[styles.page, { paddingBottom: Math.max(bottom, 10) }]}>
      <Text {...fitLines(2, 0.6)} role="heading" style={styles.title}>
        {right === 0 ? 'Well. That happened.' : `${right} for ${team}!`}
      </Text>
      <Text {...dense} style={styles.text}>
        {marks.length ? 'Was that fair? Tap a card to change it.' : `No card got an answer. The ${last ? 'others thank' : 'next team thanks'} you.`}
      </Text>
      <ScrollView contentContainerStyle={[styles.scroll, styles.tall]}>
        {marks.map(({ card, result }, i) => {
          // Anything that is not `correct` is shown as passed.
          const ok = result === 'correct';
          // The spoken label needs both words: what the card counts as now, and what a tap would
          // make of it.
          const [now, other] = ok ? ['correct', 'passed'] : ['passed', 'correct'];
          // The index can serve as the key because a flip replaces a mark in place, and the list
          // is neither reordered nor shortened here.
          return (
            <PressScale key={i} feedback="tick" accessibilityLabel={`${card}, ${now}. Tap to mark ${other}.`} onPress={() => onFlip(i)} style={styles.mark}>
              <View style={[styles.badge, { backgroundColor: ok ? '#2E7D0E' : '#B4540A' }]}>
                <Icon name={ok ? 'check' : 'play-forward'} size={15} color={C.white} weight="bold" />
              </View>
              <Text {...dense} numberOfLines={1} style={[styles.played, !ok && styles.passed]}>
                {card}
              </Text>
              <Icon name="refresh" size={17} color="rgba(255,255,255,0.7)" />
            </PressScale>
          );
        })}
        <Picture source={POSE_SRC[right ? 'hasya' : 'cheeky']} />
      </ScrollView>
      <Button3D size="lg" label={right ? `Count it: ${right} ${yes === 'Guilty!' ? 'guilty' : 'right'}` : last ? 'Show the scores' : 'Next team'} onPress={onDone} style={{ pointerEvents }} />
    </View>
  );
}

/**
 * `tall` lets the scroll content grow to the full height, and `picture` then takes the rest from a
 * basis of zero, which is the height that `Picture` measures. Texts with `flex: 1` also need
 * `minWidth: 0`, so that a long name is cut short instead of pushing its neighbours out.
 */
const styles = StyleSheet.create({
  page: { flex: 1, width: '100%', maxWidth: 560, alignSelf: 'center', gap: 10, paddingHorizontal: 16, paddingTop: 6 },
  scroll: { gap: 8, paddingBottom: 8 },
  tall: { flexGrow: 1 },
  picture: { flexGrow: 1, flexBasis: 0 },
  card: { gap: 12, padding: 20, borderRadius: radius.xl },
  kicker: { fontFamily: F.black, fontSize: 12.5, letterSpacing: 0.9, color: C.white },
  title: { fontFamily: F.display, fontSize: 33, lineHeight: 38, letterSpacing: -0.8, color: C.white },
  rule: { flexDirection: 'row', alignItems: 'center', gap: 11 },
  text: { flexShrink: 1, fontFamily: F.bold, fontSize: 15.5, lineHeight: 21, color: C.white },
  end: { minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  scores: { gap: 6, marginTop: 4 },
  score: { minHeight: 42, flexDirection: 'row', alignItems: 'center', gap: 10, paddingHorizontal: 12, borderRadius: radius.md, backgroundColor: 'rgba(255,255,255,0.08)' },
  dot: { width: 15, height: 15, borderRadius: 8, borderWidth: 2, borderColor: C.white },
  team: { flex: 1, minWidth: 0, fontFamily: F.heavy, fontSize: 15.5, color: C.white },
  points: { fontFamily: F.black, fontSize: 19, fontVariant: ['tabular-nums'], color: C.yellow },
  mark: { minHeight: 46, flexDirection: 'row', alignItems: 'center', gap: 11, paddingHorizontal: 11, borderRadius: radius.md, backgroundColor: 'rgba(255,255,255,0.09)' },
  badge: { width: 27, height: 27, alignItems: 'center', justifyContent: 'center', borderRadius: 14 },
  played: { flex: 1, minWidth: 0, fontFamily: F.heavy, fontSize: 15.5, color: C.white },
  passed: { color: 'rgba(255,255,255,0.7)' },
});
