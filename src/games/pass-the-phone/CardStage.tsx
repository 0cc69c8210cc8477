/*
 * Draws the running round of a pass-the-phone match: scores, clock, the current card and the
 * buttons under it. Everything about the match comes in through `match` and goes back out through
 * the callbacks; kept here are just the measured height, the card whose hint is open and, in
 * `Votes`, a tally. A card with a `format` goes to `QuizCard` and gets the 50-50, hint and next
 * buttons. Any other card goes to `FlipCard`, with options, a vote or a picture inside it where
 * the game calls for one.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { HIDDEN_ART } from '@/art/hiddenArt';
import { Icon } from '@/art/Icon';
import { Image } from '@/platform/image';
import { Button3D } from '@/ui/Button3D';
import { dense, fitOne } from '@/ui/fitText';
import { PressScale } from '@/ui/touch/PressScale';
import { DOUBLE_TAP_MS, useArrivalTouch } from '@/ui/touch/useArrivalTouch';
import { C, F } from '@/ui/tokens';
import { FlipCard, type SwipeSide } from './FlipCard';
import { LeaveButton } from './MatchHeader';
import { MIME } from './matchPictures';
import { canFifty, canPass, cardSeconds, currentCard, type PartyMatchState, totalRounds, turnTeam } from './matchRules';
import { isSecretUpFront, languageName, roleWords } from './matchWords';
import { type PartyTeams, teamOf } from './partySetup';
import { DECK_PALETTES, stageOf } from '../catalogue/spec/cardFormats';
import { isOwnAnswer } from '../catalogue/spec/isOwnAnswer';
import type { CardOutcome } from './quiz/CardOutcome';
import { QuizCard } from './quiz/QuizCard';
import { QuizOptions } from './QuizOptions';
import { ScoreCell } from './ScoreCell';
import { TimerRing } from './TimerRing';
import { VotePanel } from './VotePanel';

interface CardStageProps {
  match: PartyMatchState;
  teams: PartyTeams;
  /**
   * Printed by `FlipCard`; a card with a `format` doesn't show it.
   */
  tag?: string;
  /** The option that was picked, of a card that has some. */
  picked: number | null;
  /** How a card ended that is answered on the phone. */
  outcome: CardOutcome | null;
  /**
   * Goes to `QuizCard` alone; the options inside a `FlipCard` don't use it.
   */
  hidden: readonly number[];
  /**
   * Called from the options of either kind of card.
   */
  onPick: (index: number) => void;
  /**
   * Comes from `QuizCard` alone.
   */
  onSolve: (ok: boolean, close?: boolean) => void;
  onFifty: () => void;
  /**
   * Belongs to the Next button, which shows when a card with a `format` has an outcome and an
   * explanation and isn't at the lightning stage.
   */
  onNext: () => void;
  onReveal: () => void;
  onPass: () => void;
  /**
   * Reached by the button and by a swipe to the right; `onSkip` is its twin on the left.
   */
  onGot: () => void;
  onSkip: () => void;
  onLeave: () => void;
}

/**
 * Width and height of the mime, which is laid over the corner of the card.
 */
const FIGURE = 150;

/** The round itself: one card, one clock, and two ways out. */
export function CardStage({ match, teams, tag, picked, outcome, hidden, onPick, onSolve, onFifty, onNext, onReveal, onPass, onGot, onSkip, onLeave }: CardStageProps) {
  // Added to the screen's own padding, so an inset of 47 at the top makes 51.
  const { top, bottom } = useSafeAreaInsets();
  // Height of the table, 0 until the first layout. `FlipCard` waits for it because its height is
  // worked out from it: 500 gives 486, and from 574 on it stays at 560.
  const [room, setRoom] = useState(0);
  /** The card whose hint somebody has asked for. */
  const [hinted, setHinted] = useState<string | null>(null);
  // A double tap on "Ready" must not answer the card that it opens.
  const pointerEvents = useArrivalTouch(true, DOUBLE_TAP_MS);
  const { spec, round, order, scores, phase, secondsLeft } = match;
  const card = currentCard(match);
  // Comes after the hooks, which have to run in the same order on every render, with or without a
  // card.
  if (!card) return null;
  // Holds the round as well as the card, so the key changes when a card is swapped within a round
  // and also when the same card returns in a later one. An opened hint closes by itself, since
  // `hinted` no longer equals the new key.
  const cardKey = `${round}:${order[round]}`;
  // An index into both the teams and `scores`; it also marks the active score cell.
  const now = turnTeam(match);
  const team = teamOf(teams, now);
  // `doing` follows the team's name in the heading, `got` labels the button that accepts the card,
  // and `back` names what the reveal uncovers.
  const { doing, got, back } = roleWords(spec.gameType);
  const revealed = phase === 'revealed';
  // A card can also be revealed with time on the clock, so the phase alone doesn't mean that time
  // ran out.
  const timeUp = revealed && secondsLeft === 0;
  // Such a card is its own answer: `FlipCard` gets the prompt for both, and prints it once because
  // the two are equal.
  const own = isOwnAnswer(card);
  const secret = own || isSecretUpFront(spec.gameType);
  // The vote panel has exactly two sides. A `prompt_vote` card with another number of options is
  // drawn as a quiz instead.
  const votes = spec.gameType === 'prompt_vote' && card.options?.length === 2;
  // A quiz card can't be swiped, and no card with options turns over.
  const quiz = !!card.options && !votes;
  let more: ReactNode = null;
  // -1 matches no option, for a card that has no right one. Such a card also keeps the Skip and
  // accept buttons, because no pick can settle it.
  if (quiz) more = <QuizOptions options={card.options!} correct={card.correct ?? -1} picked={picked} locked={timeUp} onPick={onPick} accent={team.color} />;
  else if (votes) more = <Votes key={round} sides={[card.options![0]!, card.options![1]!]} locked={revealed} />;
  else if (spec.gameType === 'act_it_out' && room > 260) more = <Image source={MIME} contentFit="contain" style={styles.mime} {...HIDDEN_ART} />;
  // Same outcome as the two buttons in the dock.
  const swipe = (side: SwipeSide) => (side === 'right' ? onGot() : onSkip());

  return (
    <View style={[styles.screen, { paddingTop: top + 4, paddingBottom: bottom + 9, pointerEvents }]}>
      <View style={styles.scores}>
        <LeaveButton onLeave={onLeave} />
        {scores.map((points, i) => {
          // A team's place in `scores` is its number.
          const { name, emoji, color } = teamOf(teams, i);
          return <ScoreCell key={i} value={points} label={name} emoji={emoji} color={color} active={i === now} narrow={scores.length > 3} />;
        })}
      </View>
      <View style={styles.clock}>
        <TimerRing left={secondsLeft} total={cardSeconds(spec, order[round]!)} accent={team.color} />
        <View style={styles.words}>
          <Text {...dense} style={styles.over}>
            {`ROUND ${round + 1} OF ${totalRounds(match)}${match.doubleActive ? ' · ×2' : ''}`}
          </Text>
          <Text {...fitOne(0.65)} role="heading" aria-live="polite" style={styles.title}>
            {timeUp ? 'Time’s up!' : `${team.name} ${doing}`}
          </Text>
          {canPass(match) && (
            <PressScale accessibilityLabel="Pass: swap this card for another" hitSlop={8} onPress={onPass} style={styles.pass}>
              <Icon name="refresh" size={15} color={C.white} weight="bold" />
              <Text {...dense} style={styles.passText}>
                Swap card, once
              </Text>
            </PressScale>
          )}
        </View>
      </View>
      <View testID="table" style={styles.table} onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout.height)}>
        {card.format && (
          <QuizCard
            card={card}
            cardKey={cardKey}
            theme={DECK_PALETTES[spec.deck?.palette ?? 'marigold']}
            picked={picked}
            outcome={outcome}
            hidden={hidden}
            hintShown={hinted === cardKey}
            onPick={onPick}
            onSolve={onSolve}
            seedKey={`${order.join()}:${round}`}
          />
        )}
        {!card.format && room > 0 && (
          <FlipCard
            cardKey={cardKey}
            tag={tag}
            prompt={card.prompt}
            answer={own ? card.prompt : card.answer}
            forbidden={card.forbidden}
            image={card.image}
            revealed={revealed && !card.options}
            onReveal={onReveal}
            back={back}
            speakLang={spec.gameType === 'emoji_decode' ? undefined : languageName(spec.language)}
            accent={team.color}
            secretUpFront={secret}
            onSwipe={quiz ? undefined : swipe}
            height={Math.min(560, room - 14)}
          >
            {more}
          </FlipCard>
        )}
      </View>
      {card.format ? (
        <View style={styles.dock}>
          {outcome && card.explanation && stageOf(card) !== 'lightning' ? (
            <Button3D size="lg" label="Next ▶" onPress={onNext} style={styles.got} />
          ) : (
            <>
              {canFifty(match) && !outcome && <Button3D tone="ghost" label="50-50 ✂️" accessibilityLabel="Take two wrong options away" onPress={onFifty} style={styles.got} />}
              {!!card.hint && hinted !== cardKey && !outcome && <Button3D tone="ghost" label="Hint" icon={<Icon name="bulb" size={18} color={C.yellow} weight="fill" />} onPress={() => setHinted(cardKey)} style={styles.got} />}
            </>
          )}
        </View>
      ) : quiz && card.correct !== undefined ? (
        <Text {...dense} style={styles.hint}>
          {picked === null && !timeUp ? 'Agree on one, then tap it.' : 'Next card coming up …'}
        </Text>
      ) : (
        <View style={styles.dock}>
          <Button3D tone="ghost" size="lg" label="Skip" onPress={onSkip} style={styles.skip} />
          <Button3D size="lg" label={got} icon={<Icon name="check" size={22} color={C.ink} weight="bold" />} onPress={onGot} style={styles.got} />
        </View>
      )}
    </View>
  );
}

/** Each tap is one person's vote. */
function Votes({ sides, locked }: { sides: readonly [string, string]; locked: boolean }) {
  // Lives as long as the card is mounted, and the `key` by round starts the next vote at 0 to 0.
  const [votes, setVotes] = useState<readonly [number, number]>([0, 0]);
  // Counts on from the previous tally, not from the rendered one, so two taps in quick succession
  // both count: 1 to 0 and a tap on the second side make 1 to 1.
  return <VotePanel sides={sides} votes={votes} locked={locked} onVote={(side) => setVotes(([a, b]) => (side === 0 ? [a + 1, b] : [a, b + 1]))} />;
}

/**
 * `words` has `minWidth: 0` so that on the web a long heading shrinks beside the clock instead of
 * pushing the row wider. `mime` is absolute and takes no height from the card's text.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, width: '100%', maxWidth: 560, alignSelf: 'center' },
  scores: { flexDirection: 'row', gap: 6, paddingRight: 8 },
  clock: { minHeight: 94, flexDirection: 'row', alignItems: 'center', gap: 16, paddingHorizontal: 20 },
  words: { flex: 1, minWidth: 0, alignItems: 'flex-start', gap: 2 },
  over: { fontFamily: F.black, fontSize: 11, lineHeight: 15, letterSpacing: 0.9, color: '#FFB36B' },
  title: { fontFamily: F.display, fontSize: 21, lineHeight: 26, letterSpacing: -0.4, color: C.white },
  pass: { minHeight: 30, flexDirection: 'row', alignItems: 'center', gap: 6, paddingHorizontal: 10, borderRadius: 15, backgroundColor: 'rgba(255,255,255,0.14)' },
  passText: { fontFamily: F.heavy, fontSize: 12.5, color: C.white },
  table: { flex: 1, justifyContent: 'center', paddingTop: 4 },
  mime: { position: 'absolute', right: 0, bottom: -12, width: FIGURE, height: FIGURE },
  dock: { flexDirection: 'row', gap: 10, paddingHorizontal: 14, paddingTop: 8 },
  skip: { width: 118 },
  got: { flex: 1 },
  hint: { minHeight: 62, paddingTop: 18, fontFamily: F.heavy, fontSize: 15, textAlign: 'center', color: 'rgba(255,255,255,0.82)' },
});
