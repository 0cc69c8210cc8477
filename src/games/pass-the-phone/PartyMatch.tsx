/*
 * Runs a whole match on one phone, from the intro over handoff and card to the result, and owns
 * its state. The rules sit in reduce: handlers here send it actions and add sound, haptics and
 * confetti. A round begins at the handoff, opens its card on Ready, and gets an outcome from a
 * pick, from the players or from the clock; a timer or a tap then ends it through next. What
 * belongs to one round or one card is kept under a key made from the match, and a finished match
 * is reported once.
 */
import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Api } from '@/core/rest/Api';
import { sameSession } from '@/core/session/epoch';
import { ComboBanner } from '@/motion/ComboBanner';
import { celebrate } from '@/motion/Confetti';
import { FlyText } from '@/motion/feedback/FlyText';
import { loadImage } from '@/platform/image';
import { FocusScreen } from '@/ui/activity';
import { toast } from '@/ui/layers/toastStore';
import { sfx } from '@/ui/sound/sfx';
import { haptic } from '@/ui/touch/haptic';
import { C } from '@/ui/tokens';
import { useKeyedState } from '@/ui/useKeyedState';
import { stageOf } from '../catalogue/spec/cardFormats';
import type { GameCard, GameSpec, GameType } from '../catalogue/spec/GameSpec';
import { fiftyFiftyHide } from '../catalogue/spec/quizAids';
import { useGameExitGuard } from '../rooms/exit/useGameExitGuard';
import { useResumePause } from '../saves/saveHooks';
import { PausedOverlay } from '@/games/shell/PausedOverlay';
import { CardStage } from './CardStage';
import type { CinemaBrief } from './cinemaBrief';
import { feel } from './feel';
import { HandoffStage } from './HandoffStage';
import { IntroStage } from './IntroStage';
import { currentCard, type MatchAction, type PartyMatchState, pointsFor, reduce, startMatch, turnTeam } from './matchRules';
import { HANDOVER, MIME } from './matchPictures';
import { applySettings } from './matchSettings';
import type { CardOutcome } from './quiz/CardOutcome';
import { loadSetup, saveSetup, teamOf, withNames } from './partySetup';
import { ResultStage } from './ResultStage';
import { TwoLamps } from './TwoLamps';
import { type Dealer, dealFresh, freshCards, freshDealer, markSeen, seenCards } from './seenCards';

interface PartyMatchProps {
  gameId: string;
  /** With every card that there is: a match takes those that weren't seen yet. */
  spec: GameSpec;
  /** Under which the phone remembers what it has dealt. */
  bank?: string;
  /** Printed on each card. */
  tag?: string;
  label: string;
  steps?: readonly { emoji: string; text: string }[];
  glyph?: (size: number) => ReactNode;
  onStart?: () => void;
  /** Deals in an order of its own; nothing shuffles. */
  dealer?: (spec: GameSpec) => Dealer | undefined;
  cinema?: CinemaBrief & { music: boolean };
}

const MATCH_PICTURES = [HANDOVER, MIME];
/** So many in a row are worth a shout. */
const COMBO = 3;
/**
 * Stands in as the outcome when the clock ran out before anything was settled.
 */
const LATE: CardOutcome = { ok: false, close: false, timeout: true };
const LAST_SECONDS = 5;

/** How long everybody looks at how a card ended before the phone moves on; null where the players go on by themselves. */
function pauseAfter(card: GameCard, gameType: GameType, { ok, timeout }: CardOutcome): number | null {
  // The order of the tests decides. A lightning card moves on after 850 ms even if it has an
  // explanation; any other card with a format waits for a tap if it has one, and else takes 1200
  // ms when right and 1800 when wrong or late.
  const { format, correct, explanation } = card;
  if (format) {
    if (stageOf(card) === 'lightning') return 850;
    return explanation ? null : ok ? 1200 : 1800;
  }
  // Without a format, a late card pauses only if there is a right option to show. With none, or in
  // a prompt_vote game, the players decide.
  if (timeout) return correct !== undefined && gameType !== 'prompt_vote' ? 1800 : null;
  return ok ? 1100 : 1500;
}

/** Teams, one phone, a deck of cards: from the first name to the last point. */
export function PartyMatch({ gameId, spec, bank = gameId, tag, label, steps, glyph, onStart, dealer, cinema }: PartyMatchProps) {
  // Filtered once for the intro. A new match doesn't use this copy: begin filters again, because
  // cards shown since then count as seen.
  const [deck] = useState(() => ({ ...spec, cards: freshCards(spec.cards, seenCards(bank)) }));
  const [setup, setSetup] = useState(() => loadSetup(spec));
  const { teams } = setup;
  /** None while the teams are made. */
  const [match, setMatch] = useState<PartyMatchState | null>(null);
  const card = match ? currentCard(match) : undefined;
  // The 0 is only a filler while there is no match; the handlers that use it run during a round.
  const turn = match ? turnTeam(match) : 0;
  const finished = match?.phase === 'finished';

  const played = match?.history.length;
  /** The phone has changed hands, and the card of this round lies open. */
  const [open, setOpen] = useKeyedState(played, false);
  // Joins the number of finished rounds with the card dealt for this one. With two rounds done and
  // card 7 it is "2:7"; a swap to card 9 makes it "2:9", so pick, outcome and hidden options start
  // over though the round is the same.
  const cardKey = match && `${played}:${match.order[match.round]}`;
  const [picked, setPicked] = useKeyedState<number | null>(cardKey, null);
  const [settled, setSettled] = useKeyedState<CardOutcome | null>(cardKey, null);
  const [hidden, setHidden] = useKeyedState<readonly number[]>(cardKey, []);
  // A card revealed by hand still has seconds left, so the zero is what tells a late card from it.
  const timeUp = open && match?.phase === 'revealed' && match.secondsLeft === 0;
  const outcome = settled ?? (timeUp ? LATE : null);

  // The counter n is the trigger. Without it, two equal streaks in a row would look like no change
  // and the banner would stay away; earned below works the same way.
  const [combo, setCombo] = useState({ n: 0, streak: 0 });
  const [earned, setEarned] = useState({ n: 0, points: 0 });
  const [xp, setXp] = useState<number | null>(null);
  const [asking, setAsking] = useState(false);
  const leave = useGameExitGuard('fresh', match !== null && !finished, { onAsk: setAsking });
  useEffect(() => {
    // Ready before the phone changes hands.
    for (const picture of MATCH_PICTURES) loadImage(picture).catch(() => {});
  }, []);

  // Works on the latest state, so several actions in one event build on each other. Without a
  // match it does nothing.
  const dispatch = (action: MatchAction) => setMatch((old) => old && reduce(old, action));
  /** Ends the round. A second tap or a late swipe is for a round that is over. */
  const next = (action: MatchAction) => setMatch((old) => (old && old.round === match?.round ? reduce(old, action) : old));
  const party = (...more: string[]) => celebrate({ emojis: [teamOf(teams, turn).emoji, ...more], count: 14, y: 140 });

  /** Extra rounds belong to a match that has been booked already. */
  const booked = useRef(false);
  // Shared by the first start and by playing again. Names are filled in before saving, so the
  // saved setup and the match use the same ones, and booked is reset so that the new match can be
  // reported.
  const begin = () => {
    const named = withNames(setup);
    setSetup(named);
    saveSetup(named);
    booked.current = false;
    setXp(null);
    const seen = seenCards(bank);
    const fresh = { ...spec, cards: freshCards(spec.cards, seen) };
    const chosen = applySettings(fresh, named.settings);
    // A whole number from 0 to 2³² − 1. The same seed goes to the match and to the default deal.
    const seed = Math.floor(Math.random() * 2 ** 32);
    // The dealer sees the cards after unseen ones and settings have been applied. If there is no
    // dealer, or it returns nothing, dealFresh deals with the seed.
    const own = dealer?.(chosen);
    setMatch(startMatch(chosen, seed, { teams: named.settings.teams, deal: own ? freshDealer(own, seen) : ({ cards }) => dealFresh(cards, seen, seed) }));
  };
  const start = () => {
    haptic.thud();
    sfx.play('whoosh');
    onStart?.();
    begin();
  };
  // Differs from start in leaving out onStart, which therefore runs once per start from the intro
  // and not for each rematch.
  const again = () => {
    sfx.play('whoosh');
    begin();
  };

  const got = () => {
    feel.got();
    party();
    next({ type: 'score', team: turn });
  };
  const skip = () => {
    feel.skip();
    toast.info('Skipped. No points lost.', '⏭️');
    next({ type: 'skip' });
  };

  /** Settles a card that is answered on the phone. */
  const solve = (ok: boolean, close = false) => {
    // Needs an open question: once there is an outcome, whether by answer or by clock, later calls
    // stop here.
    if (!match || !card || outcome) return;
    // The updater keeps the first outcome, which covers two taps that both ran before a new
    // render.
    setSettled((first) => first ?? { ok, close, timeout: false });
    dispatch({ type: 'reveal' });
    if (!ok) return feel.wrong();
    feel.got();
    party('✅');
    if (!card.format) return;
    const { points } = pointsFor(match);
    setEarned(({ n }) => ({ n: n + 1, points }));
    // The answer isn't scored until the round ends, so this one is added by hand: 2 so far gives 3
    // and reaches COMBO.
    const streak = (match.streaks[turn] ?? 0) + 1;
    if (streak >= COMBO) setCombo(({ n }) => ({ n: n + 1, streak }));
  };
  const pick = (index: number) => {
    if (!card || picked !== null || match?.phase !== 'playing') return;
    // The default of −1 marks a card without a right option. Without a format such a card is only
    // turned over here and gets no outcome, so the players judge it with the buttons.
    const { format, correct = -1 } = card;
    setPicked((first) => first ?? index);
    if (format || correct >= 0) return solve(index === correct);
    dispatch({ type: 'reveal' });
    haptic.thud();
    sfx.play('reveal');
  };
  // Does nothing until there is an outcome, then turns it into a score for the current team or a
  // skip.
  const goOn = () => outcome && next(outcome.ok ? { type: 'score', team: turn } : { type: 'skip' });
  const pause = card && outcome && pauseAfter(card, spec.gameType, outcome);
  // An effect event sees the latest outcome and match, so the timer below depends on the pause
  // alone and isn't restarted by other renders.
  const moveOn = useEffectEvent(goOn);
  useEffect(() => {
    // Null means wait for a tap. Between two cards there is no outcome, so the pause drops out and
    // equal pauses in a row still start a new timer.
    if (typeof pause !== 'number') return;
    const timer = setTimeout(() => moveOn(), pause);
    return () => clearTimeout(timer);
  }, [pause]);

  const fifty = () => {
    if (!match || !card?.options) return;
    haptic.success();
    sfx.play('levelUp');
    // The key is built from the deal order and the round, so it depends on the match and not on
    // when the button is pressed.
    setHidden(fiftyFiftyHide(card.options, card.answer, `${match.order.join()}:${match.round}`));
    dispatch({ type: 'fifty' });
  };
  const double = () => {
    haptic.success();
    sfx.play('levelUp');
    dispatch({ type: 'double' });
    celebrate({ emojis: ['⚡'], count: 12, y: 200 });
  };

  const playing = open && match?.phase === 'playing';
  const [away, setAway] = useResumePause(playing);
  // The clock runs only with the card open and unanswered, nobody being asked about leaving, and
  // the app not left. Any one of these turning false clears the interval, and going on starts a
  // fresh full second.
  const ticking = playing && !asking && !away;
  const tick = useEffectEvent(() => {
    // Reads the seconds before this tick takes one off: it sounds from 6 to 2, when the clock
    // reaches 5 to 1. The last tick is silent because timeUp has a sound of its own.
    if (match && match.secondsLeft > 1 && match.secondsLeft <= LAST_SECONDS + 1) sfx.play('tickUrgent', 0.6);
    dispatch({ type: 'tick' });
  });
  useEffect(() => {
    if (!ticking) return;
    const clock = setInterval(() => tick(), 1000);
    return () => clearInterval(clock);
  }, [ticking]);
  useEffect(() => {
    if (!timeUp) return;
    sfx.play('timeUp');
    haptic.warn();
  }, [timeUp]);

  // A card counts as seen when it lies open, not when it is dealt, so one that was still waiting
  // in the deal can come again. It is remembered by its answer.
  const shown = open ? card?.answer : undefined;
  useEffect(() => {
    if (shown !== undefined) markSeen(bank, shown);
  }, [shown, bank]);

  const report = useEffectEvent(() => {
    sfx.play('party_win');
    // Taken before the request. If the session has changed by the time the reply arrives, the
    // award is dropped.
    const stillSigned = sameSession();
    Api.gameComplete(gameId, played ?? 0).then(
      ({ award }) => stillSigned() && setXp(award),
      () => {
        // Offline nothing was earned, and the screen promises nothing.
      },
    );
  });
  useEffect(() => {
    // Extra rounds take the match out of finished and later back into it, which runs this effect
    // again. The ref outlives that change and stops a second report.
    if (!finished || booked.current) return;
    booked.current = true;
    report();
  }, [finished]);

  // Extending leaves the finished phase, so the next render falls through to the handoff; setting
  // the match to null leads back to the intro with the setup kept.
  if (match && finished) {
    return (
      <ResultStage
        match={match}
        teams={teams}
        gameId={gameId}
        label={label}
        tagline={cinema?.result}
        xp={xp}
        onAgain={again}
        onExtend={(rounds) => dispatch({ type: 'extend', rounds })}
        onTeams={() => setMatch(null)}
      />
    );
  }
  // No match shows the intro, a closed round the handoff, an open one the card. The overlay and
  // the two banners stand outside that choice, so a flying "+1" isn't unmounted when the stage
  // changes. The pause overlay stays hidden while the question about leaving is up.
  return (
    <FocusScreen statusBar="light" style={styles.screen}>
      <TwoLamps stage={!match ? 'intro' : open ? 'card' : 'handoff'} />
      {!match ? (
        <IntroStage gameId={gameId} label={label} spec={deck} setup={setup} onSetup={setSetup} glyph={glyph} steps={steps} cinema={cinema} onStart={start} onLeave={leave} />
      ) : open ? (
        <CardStage
          match={match}
          teams={teams}
          tag={tag}
          picked={picked}
          outcome={outcome}
          hidden={hidden}
          onPick={pick}
          onSolve={solve}
          onFifty={fifty}
          onNext={goOn}
          onReveal={() => {
            sfx.play('card_flip');
            dispatch({ type: 'reveal' });
          }}
          onPass={() => {
            sfx.play('swoosh_pass');
            dispatch({ type: 'pass' });
          }}
          onGot={got}
          onSkip={skip}
          onLeave={leave}
        />
      ) : (
        <HandoffStage
          label={label}
          match={match}
          teams={teams}
          cinema={cinema}
          onDouble={double}
          onReady={() => {
            sfx.play('card_deal');
            setOpen(true);
          }}
          onLeave={leave}
        />
      )}
      <PausedOverlay visible={away && !asking} onResume={() => setAway(false)} />
      <FlyText trigger={earned.n} text={`+${earned.points}`} color={C.greenDark} size={44} />
      <ComboBanner trigger={combo.n} text={`COMBO x${combo.streak}`} />
    </FocusScreen>
  );
}

const styles = StyleSheet.create({ screen: { backgroundColor: C.night } });
