/*
 * Draws the screen between two rounds: a recap of the last finished round at the top, the handover
 * picture in the middle, and below it whose turn comes next, with the buttons that double the
 * round or open its card. Everything shown is worked out from the match and teams passed in, and
 * taps go back to the parent through callbacks. The recap reads the newest history entry while the
 * lower half reads the current round, so the two may speak of different teams.
 */
import { StyleSheet, Text, View } from 'react-native';
import Animated, { FadeInUp } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Emoji } from '@/art/Emoji';
import { HIDDEN_ART } from '@/art/hiddenArt';
import { Icon } from '@/art/Icon';
import { RoundIn } from '@/motion/feedback/RoundIn';
import { SquashPop } from '@/motion/feedback/SquashPop';
import { Image } from '@/platform/image';
import { Button3D } from '@/ui/Button3D';
import { useCalm } from '@/ui/calm';
import { dense, fitLines, fitOne } from '@/ui/fitText';
import { C, F } from '@/ui/tokens';
import { useArrivalTouch } from '@/ui/touch/useArrivalTouch';
import { stageOf } from '../catalogue/spec/cardFormats';
import type { CinemaBrief } from './cinemaBrief';
import { CinemaStage } from '@/games/shell/CinemaStage';
import { MatchHeader } from './MatchHeader';
import { HANDOVER } from './matchPictures';
import { canDouble, currentCard, type PartyMatchState, totalRounds, turnTeam } from './matchRules';
import { roleWords } from './matchWords';
import { type PartyTeams, teamOf } from './partySetup';

interface HandoffStageProps {
  label: string;
  match: PartyMatchState;
  teams: PartyTeams;
  /**
   * Its presence adds a stage titled with the take number and shortens the note about the timer;
   * its ready text, when given, replaces the label of the last button.
   */
  cinema?: CinemaBrief & { music: boolean };
  /**
   * Offered only while canDouble(match) holds and no double is active. Once one is active, the
   * banner takes the button's place, so a round shows one or the other.
   */
  onDouble: () => void;
  onReady: () => void;
  onLeave: () => void;
}

/** Between two rounds: nothing of the next card shows until the right hands hold the phone. */
export function HandoffStage({ label, match, teams, cinema, onDouble, onReady, onLeave }: HandoffStageProps) {
  const { top, bottom } = useSafeAreaInsets();
  const calm = useCalm();
  // Whoever taps twice to end a round must not open the next card.
  const pointerEvents = useArrivalTouch();
  // The round counts from zero, hence the + 1 in the header and in the take: round 0 reads "Round
  // 1 of …" and "Take 1".
  const { round, spec } = match;
  // The team of the coming round. Name, colour, emoji and streak below all hang on this one index,
  // so they can't disagree.
  const now = turnTeam(match);
  const team = teamOf(teams, now);
  const next = currentCard(match);
  // A team without an entry counts as 0. The note speaks up from 2: a value of 2 gives "On a
  // 2-streak!", while at 1 the condition is false and React renders nothing for it.
  const streak = match.streaks[now] ?? 0;
  // A question is read out, not hinted at.
  const role = next?.format ? 'reader' : roleWords(spec.gameType).role;
  // The format is checked before stageOf is asked, so a card without a format, or no card at all,
  // never gets the lightning line.
  const lightning = next?.format !== undefined && stageOf(next) === 'lightning';

  // The round is the key of the upper block, so each round mounts it anew and its entrance plays
  // again; in calm mode there is no entrance. The pointerEvents from useArrivalTouch lie on the
  // lower block alone, which leaves the header's leave button outside that guard. RoundIn and
  // SquashPop get the same round number, so all three movements start from one change.
  return (
    <View style={[styles.screen, { paddingTop: top, paddingBottom: bottom + 8 }]}>
      <MatchHeader title={label} sub={`Round ${round + 1} of ${totalRounds(match)}`} onLeave={onLeave} />
      <Animated.View key={round} entering={calm ? undefined : FadeInUp} style={styles.above}>
        <Recap match={match} teams={teams} />
        {cinema && <CinemaStage compact title={`Take ${round + 1}`} sub={cinema.cue} music={cinema.music} />}
      </Animated.View>
      <RoundIn k={round} style={styles.middle}>
        <Image source={HANDOVER} contentFit="contain" style={styles.hands} {...HIDDEN_ART} />
      </RoundIn>
      <View style={[styles.below, { pointerEvents }]}>
        <SquashPop trigger={round} peak={1.12} style={[styles.turn, { backgroundColor: team.color }]}>
          <Emoji e={team.emoji} size={26} />
          <Text {...fitOne(0.6)} style={styles.turnText}>{`${team.name}'S TURN`}</Text>
        </SquashPop>
        {lightning && (
          <Text {...dense} style={styles.lightning}>{`⚡ LIGHTNING ROUND · ${match.secondsLeft}s, no fun facts, pure speed`}</Text>
        )}
        <Text {...fitLines(2, 0.7)} role="heading" style={styles.title}>{`Give the phone to ${team.name}'s ${role}`}</Text>
        <Text {...dense} style={styles.note}>
          {streak >= 2 && `🔥 On a ${streak}-streak! Next one earns a bonus. `}
          {cinema ? 'The timer starts when you tap.' : 'The timer starts when you tap Ready.'}
        </Text>
        {match.doubleActive && (
          <View style={styles.doubled}>
            <Icon name="zap" size={18} color={C.ink} weight="fill" />
            <Text {...dense} style={styles.doubledText}>
              DOUBLE POINTS ACTIVE
            </Text>
          </View>
        )}
        {!match.doubleActive && canDouble(match) && (
          <Button3D
            tone="ghost"
            size="sm"
            label="Play this round for ×2 points"
            accessibilityLabel={`Use ${team.name}'s double points this round`}
            icon={<Icon name="zap" size={18} color={C.yellow} weight="fill" />}
            onPress={onDouble}
            style={styles.wide}
          />
        )}
        <Button3D size="lg" label={cinema?.ready ?? 'Ready'} onPress={onReady} style={styles.wide} />
      </View>
    </View>
  );
}

/** What the last round brought. */
function Recap({ match, teams }: Pick<HandoffStageProps, 'match' | 'teams'>) {
  // Before the first round has ended the history is empty, at(-1) gives undefined, and the recap
  // takes no room.
  const last = match.history.at(-1);
  if (!last) return null;
  // The history stores an index into the match's own spec.cards, not a round number. It has to be
  // looked up in match.spec, because another list of cards may have other positions.
  const card = match.spec.cards[last.card];
  // A hint for the storyteller answers nothing.
  const was = roleWords(match.spec.gameType).back === 'hint' ? card?.prompt : card?.answer;
  // Null means that nobody scored. The comparison with null matters because team 0 is a valid
  // winner that a plain truth test would drop.
  const scorer = last.winner === null ? null : teamOf(teams, last.winner);
  // A winner named MASALA with 1 point gives "MASALA +1". Without a winner the line names the team
  // whose turn it was, as in "MASALA skipped".
  const earned = scorer ? `${scorer.name} +${last.points}` : `${teamOf(teams, last.team).name} skipped`;
  // The number is the length of the history, so it counts finished rounds and needs no + 1. The
  // bonus is compared with undefined rather than tested for truth, so a bonus of 0 would still get
  // its chip.
  return (
    <View style={styles.recap}>
      <Text {...dense} style={styles.over}>{`ROUND ${match.history.length} RECAP`}</Text>
      <View style={styles.line}>
        <Emoji e={scorer?.emoji ?? '⏭️'} size={24} />
        <Text {...fitOne(0.7)} style={styles.earned}>
          {earned}
        </Text>
        {last.doubled && <Text style={styles.chip}>⚡ ×2</Text>}
        {last.bonus !== undefined && <Text style={styles.chip}>{`🔥 Streak +${last.bonus}`}</Text>}
      </View>
      <Text {...dense} numberOfLines={2} style={styles.was}>
        {was}
      </Text>
    </View>
  );
}

/**
 * The middle takes the height that the other two blocks leave, down to 80. At its full height of
 * 250 the picture's box would be about 693 wide (250 × 560 / 202), more than the column's 560,
 * which is why the middle hides what hangs over.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, width: '100%', maxWidth: 560, alignSelf: 'center' },
  above: { gap: 8, paddingHorizontal: 16, paddingTop: 4 },
  recap: { gap: 2, paddingHorizontal: 14, paddingVertical: 10, borderRadius: 18, backgroundColor: 'rgba(0,0,0,0.32)' },
  over: { fontFamily: F.black, fontSize: 11, lineHeight: 15, letterSpacing: 0.9, color: '#FFD25A' },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  earned: { flex: 1, fontFamily: F.heavy, fontSize: 16, lineHeight: 21, color: C.white },
  chip: { paddingHorizontal: 9, paddingVertical: 2, overflow: 'hidden', borderRadius: 11, backgroundColor: C.yellow, fontFamily: F.black, fontSize: 12, lineHeight: 17, color: C.ink },
  was: { fontFamily: F.semi, fontSize: 13, lineHeight: 18, color: 'rgba(255,255,255,0.75)' },
  middle: { flex: 1, minHeight: 80, alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  hands: { height: '100%', maxHeight: 250, aspectRatio: 560 / 202 },
  below: { alignItems: 'center', gap: 8, paddingHorizontal: 16 },
  turn: { maxWidth: '100%', minHeight: 42, flexDirection: 'row', alignItems: 'center', gap: 8, paddingLeft: 12, paddingRight: 18, borderRadius: 21 },
  turnText: { flexShrink: 1, fontFamily: F.display, fontSize: 18, lineHeight: 23, color: C.ink },
  lightning: { fontFamily: F.heavy, fontSize: 13, lineHeight: 18, textAlign: 'center', color: C.yellow },
  title: { fontFamily: F.display, fontSize: 25, lineHeight: 29, letterSpacing: -0.7, textAlign: 'center', color: C.white },
  note: { fontFamily: F.bold, fontSize: 14, lineHeight: 19, textAlign: 'center', color: 'rgba(255,255,255,0.78)' },
  doubled: { flexDirection: 'row', alignItems: 'center', gap: 6, paddingHorizontal: 14, paddingVertical: 9, borderRadius: 14, backgroundColor: C.yellow },
  doubledText: { fontFamily: F.black, fontSize: 14, color: C.ink },
  wide: { alignSelf: 'stretch' },
});
