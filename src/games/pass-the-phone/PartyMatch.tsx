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
import { stageOf } from '../catalogue/spec/cardFormats';
import type { GameCard, GameSpec } from '../catalogue/spec/GameSpec';
import { fiftyFiftyHide } from '../catalogue/spec/quizAids';
import { goBackToPlay } from '../play/grid/goBackToPlay';
import { ResultChip } from '../results/ResultChip';
import { ResultScreen } from '../results/ResultScreen';
import { useGameExitGuard } from '../rooms/exit/useGameExitGuard';
import { useResumePause } from '../saves/saveHooks';
import { PausedOverlay } from '@/games/shell/PausedOverlay';
import { CardStage } from './CardStage';
import type { CinemaBrief } from './cinemaBrief';
import { feel } from './feel';
import { HandoffStage } from './HandoffStage';
import { IntroStage } from './IntroStage';
import { cardsLeft, currentCard, type MatchAction, type PartyMatchState, pointsFor, reduce, startMatch, turnTeam } from './matchRules';
import { HANDOVER, MIME } from './matchPictures';
import { matchResult } from './matchResult';
import { applySettings } from './matchSettings';
import type { CardOutcome } from './quiz/CardOutcome';
import { loadSetup, saveSetup, teamOf, withNames } from './partySetup';
import { TwoLamps } from './TwoLamps';
import { dealFresh, freshCards, markSeen, seenCards } from './seenCards';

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
  dealer?: (spec: GameSpec) => ((spec: GameSpec, seed: number) => readonly number[]) | undefined;
  cinema?: CinemaBrief & { music: boolean };
}

const MATCH_PICTURES = [HANDOVER, MIME];
const RIGHT_MS = 1100;
/** After a card that was answered on the phone and has nothing to explain. */
const SOLVED_MS = { lightning: 850, right: 1200, wrong: 1800 };
const WRONG_MS = 1500;
/** So many in a row are worth a shout. */
const COMBO = 3;
const TIME_UP_MS = 1800;
const LATE: CardOutcome = { ok: false, close: false, timeout: true };
const LAST_SECONDS = 5;

/** Teams, one phone, a deck of cards: from the first name to the last point. */
export function PartyMatch({ gameId, spec, bank = gameId, tag, label, steps, glyph, onStart, dealer, cinema }: PartyMatchProps) {
  const [deck] = useState(() => ({ ...spec, cards: freshCards(spec.cards, seenCards(bank)) }));
  const [setup, setSetup] = useState(() => loadSetup(spec));
  const [stage, setStage] = useState<'intro' | 'handoff' | 'card'>('intro');
  const [match, setMatch] = useState<PartyMatchState | null>(null);
  const [picked, setPicked] = useState<number | null>(null);
  const [settled, setSettled] = useState<CardOutcome | null>(null);
  const [hidden, setHidden] = useState<readonly number[]>([]);
  const [combo, setCombo] = useState({ n: 0, streak: 0 });
  const [earned, setEarned] = useState({ n: 0, points: 0 });
  const [xp, setXp] = useState<number | null>(null);
  const [asking, setAsking] = useState(false);
  const moving = useRef<ReturnType<typeof setTimeout>>(undefined);
  /** Extra rounds belong to a match that has been booked already. */
  const booked = useRef(false);
  useEffect(() => {
    // Ready before the phone changes hands.
    for (const picture of MATCH_PICTURES) loadImage(picture).catch(() => {});
    return () => clearTimeout(moving.current);
  }, []);

  const finished = match?.phase === 'finished';
  const timeUp = stage === 'card' && match?.phase === 'revealed' && match.secondsLeft === 0;
  const outcome = settled ?? (timeUp ? LATE : null);
  const leave = useGameExitGuard('fresh', stage !== 'intro' && !finished, { onAsk: setAsking });

  const dispatch = (action: MatchAction) => setMatch((old) => old && reduce(old, action));
  const { teams } = setup;
  const emoji = match ? teamOf(teams, turnTeam(match)).emoji : '🎉';

  const clearCard = () => {
    setPicked(null);
    setSettled(null);
    setHidden([]);
  };
  const begin = () => {
    const named = withNames(setup);
    setSetup(named);
    saveSetup(named);
    clearTimeout(moving.current);
    booked.current = false;
    setXp(null);
    clearCard();
    const seen = seenCards(bank);
    const fresh = { ...spec, cards: freshCards(spec.cards, seen) };
    const chosen = applySettings(fresh, named.settings);
    const seed = Math.floor(Math.random() * 2 ** 32);
    setMatch(startMatch(chosen, seed, { teams: named.settings.teams, deal: dealer?.(chosen) ?? (({ cards }) => dealFresh(cards, seen, seed)) }));
    setStage('handoff');
  };
  const start = () => {
    haptic.thud();
    sfx.play('whoosh');
    onStart?.();
    begin();
  };
  const again = () => {
    sfx.play('whoosh');
    begin();
  };

  /** Ends the round. The next team gets the phone, unless that was the last card. A second tap or a late swipe is for a round that is over. */
  const next = (action: MatchAction) => {
    clearTimeout(moving.current);
    clearCard();
    setMatch((old) => (old && old.round === match?.round ? reduce(old, action) : old));
    setStage('handoff');
  };
  const party = (...emojis: string[]) => celebrate({ emojis, count: 14, y: 140 });

  const got = () => {
    if (!match) return;
    feel.got();
    party(emoji);
    next({ type: 'score', team: turnTeam(match) });
  };
  const skip = () => {
    feel.skip();
    toast.info('Skipped. No points lost.', '⏭️');
    next({ type: 'skip' });
  };

  /** What a card explains stays until the players go on. */
  const moveOnFrom = ({ explanation, ...card }: GameCard, { ok, timeout }: CardOutcome) => {
    const lightning = stageOf(card) === 'lightning';
    if (explanation && !lightning) return;
    const pause = lightning ? SOLVED_MS.lightning : ok && !timeout ? SOLVED_MS.right : SOLVED_MS.wrong;
    moving.current = setTimeout(() => next(solved(ok)), pause);
  };
  /** Settles a card that is answered on the phone. */
  const solve = (ok: boolean, close = false) => {
    const card = match && currentCard(match);
    if (!card || outcome) return;
    clearTimeout(moving.current);
    setSettled({ ok, close, timeout: false });
    dispatch({ type: 'reveal' });
    if (ok) {
      const { points } = pointsFor(match);
      setEarned(({ n }) => ({ n: n + 1, points }));
      const streak = (match.streaks[turnTeam(match)] ?? 0) + 1;
      if (streak >= COMBO) setCombo(({ n }) => ({ n: n + 1, streak }));
      feel.got();
      party(emoji, '✅');
    } else feel.wrong();
    moveOnFrom(card, { ok, close, timeout: false });
  };
  const solved = (ok: boolean): MatchAction => (ok && match ? { type: 'score', team: turnTeam(match) } : { type: 'skip' });
  const fifty = () => {
    const card = match && currentCard(match);
    if (!match || !card?.options) return;
    haptic.success();
    sfx.play('levelUp');
    setHidden(fiftyFiftyHide(card.options, card.answer, `${match.order.join()}:${match.round}`));
    dispatch({ type: 'fifty' });
  };

  const pick = (index: number) => {
    const card = match && currentCard(match);
    if (!card || picked !== null || match.phase !== 'playing') return;
    const { format, correct = -1 } = card;
    setPicked(index);
    if (format) return solve(index === correct);
    dispatch({ type: 'reveal' });
    if (correct < 0) {
      haptic.thud();
      sfx.play('reveal');
      return;
    }
    const right = index === correct;
    if (right) {
      feel.got();
      party(emoji, '✅');
    } else feel.wrong();
    moving.current = setTimeout(() => next(solved(right)), right ? RIGHT_MS : WRONG_MS);
  };
  const double = () => {
    haptic.success();
    sfx.play('levelUp');
    dispatch({ type: 'double' });
    celebrate({ emojis: ['⚡'], count: 12, y: 200 });
  };

  const playing = stage === 'card' && match?.phase === 'playing';
  const [away, setAway] = useResumePause(playing);
  const ticking = playing && !asking && !away;
  const tick = useEffectEvent(() => {
    if (match && match.secondsLeft > 1 && match.secondsLeft <= LAST_SECONDS + 1) sfx.play('tickUrgent', 0.6);
    dispatch({ type: 'tick' });
  });
  useEffect(() => {
    if (!ticking) return;
    const clock = setInterval(() => tick(), 1000);
    return () => clearInterval(clock);
  }, [ticking]);

  const onTimeUp = useEffectEvent(() => {
    sfx.play('timeUp');
    haptic.warn();
    const card = match && currentCard(match);
    if (card?.format) return moveOnFrom(card, LATE);
    // Options can't be argued about: without a pick the phone moves on by itself.
    if (card?.options && spec.gameType !== 'prompt_vote') moving.current = setTimeout(() => next({ type: 'skip' }), TIME_UP_MS);
  });
  useEffect(() => {
    if (timeUp) onTimeUp();
  }, [timeUp]);

  const shown = stage === 'card' && match && !finished ? currentCard(match)?.answer : undefined;
  useEffect(() => {
    if (shown !== undefined) markSeen(bank, shown);
  }, [shown, bank]);

  const rounds = match?.history.length ?? 0;
  const report = useEffectEvent(() => {
    sfx.play('party_win');
    const stillSigned = sameSession();
    Api.gameComplete(gameId, rounds).then(
      ({ award }) => stillSigned() && setXp(award),
      () => {
        // Offline nothing was earned, and the screen promises nothing.
      },
    );
  });
  useEffect(() => {
    if (!finished || booked.current) return;
    booked.current = true;
    report();
  }, [finished]);

  if (match && finished) {
    const { hero } = matchResult(match, teams, gameId, label);
    const more = {
      icon: 'plus',
      label: '+3 rounds',
      a11y: 'Play 3 more rounds',
      on: () => {
        dispatch({ type: 'extend', rounds: 3 });
        setStage('handoff');
      },
    } as const;
    const change = {
      icon: 'settings',
      label: 'Teams',
      a11y: 'Change teams and settings',
      on: () => {
        sfx.play('tap');
        setMatch(null);
        setStage('intro');
      },
    } as const;
    const chip = xp === null ? undefined : <ResultChip icon="zap" color={C.yellow} label={xp > 0 ? `+${xp} XP` : 'Daily XP cap reached'} />;
    return (
      <ResultScreen
        hero={{ ...hero, ...(cinema && { tagline: cinema.result }), chips: chip }}
        actions={{ social: false, playLabel: 'Rematch', onPlayAgain: again, backLabel: 'Back to games', onBack: goBackToPlay, extra: cardsLeft(match) > 0 ? [more, change] : [change] }}
      />
    );
  }

  return (
    <FocusScreen statusBar="light" style={styles.screen}>
      <TwoLamps stage={match ? stage : 'intro'} />
      {(stage === 'intro' || !match) && (
        <IntroStage gameId={gameId} label={label} spec={deck} setup={setup} onSetup={setSetup} glyph={glyph} steps={steps} cinema={cinema} onStart={start} onLeave={leave} />
      )}
      {stage === 'handoff' && match && (
        <HandoffStage
          label={label}
          match={match}
          teams={teams}
          cinema={cinema}
          onDouble={double}
          onReady={() => {
            sfx.play('card_deal');
            setStage('card');
          }}
          onLeave={leave}
        />
      )}
      {stage === 'card' && match && (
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
          onNext={() => outcome && next(solved(outcome.ok))}
          onReveal={() => {
            sfx.play('card_flip');
            dispatch({ type: 'reveal' });
          }}
          onPass={() => {
            sfx.play('swoosh_pass');
            setHidden([]);
            dispatch({ type: 'pass' });
          }}
          onGot={got}
          onSkip={skip}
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
