/*
 * Runs a game for two on one phone, from the route's parameters to the scorecard. The route
 * component settles game and mood and puts the gates around Evening, which holds what outlasts a
 * single game: the names, the last choice and who has the phone. Without a dealt state Evening
 * shows the setup; with one it mounts Play. For each move Play copies its state, lets the rules
 * change the copy, and derives from the result whether to show a handoff, the stage or the score.
 */
import { useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { usePlayedNow } from '@/nav/gameOnScreen';
import { FocusScreen } from '@/ui/activity';
import { GlassHeader, useHeaderSpace } from '@/ui/GlassHeader';
import { SafeWordBar } from '../kit/AfterDarkShell';
import { Aura } from '../kit/Aura';
import { HeatConsentGate } from '../kit/ConsentWalk';
import { CouplesGate } from '../kit/CouplesGate';
import { CouplesPage } from '../kit/CouplesPage';
import { loadConsent } from '../kit/consentStore';
import { awardXp, hearts } from '../kit/feel';
import { HowToButton } from '../kit/HowToButton';
import { toHub } from '../kit/leaveCorner';
import { useLeaveGuard } from '../kit/leaveGuard';
import { loadNames, namesKnown, type Pair } from '../kit/names';
import { PassPhone } from '../kit/PassPhone';
import { newSeed } from '../links';
import { couplesHeat } from '../registry';
import { type Seat, type StepResult, tgDone, tgHeart, tgMode, tgNew, tgNext, tgPick, tgScore, tgSkip, type TogetherState, tgTurn } from '../rules/together';
import { isTgGame, isTgHeat, TG_HEATS, TG_META, tgAdult, type TgGame, type TgHeat } from '../rules/togetherGames';
import { localPickView, localScreen } from './localTurn';
import { markPlayedToday, streakToday } from './playedDays';
import { Scorecard } from './Scorecard';
import { TogetherSetup } from './TogetherSetup';
import { TogetherStage } from './TogetherStage';
import { useTogetherPalette } from './togetherLook';

/** `/couples/together?game=…&heat=…`: a Together game on one phone that goes back and forth. */
export function OnePhoneTogether() {
  const params = useLocalSearchParams<{ game?: string; heat?: string }>();
  // A missing parameter becomes NaN; whatever isTgHeat refuses falls back to couplesHeat().
  const asked = Number(params.heat);
  const heat = isTgHeat(asked) ? asked : couplesHeat();
  // An unknown game is no error: it is dropped, and the setup opens instead.
  const game = isTgGame(params.game) ? params.game : undefined;
  return (
    <CouplesGate>
      <HeatConsentGate need={game !== undefined && tgAdult(game, heat)}>
        <Evening first={game} heat={heat} />
      </HeatConsentGate>
    </CouplesGate>
  );
}

/** The rules of what two ruled out after dark hold here too. */
const deal = (game: TgGame, heat: TgHeat, had?: readonly number[]) => tgNew(game, heat, newSeed(), loadConsent()?.bounds, had);

function Evening({ first, heat }: { first?: TgGame; heat: TgHeat }) {
  const [names, setNames] = useState(loadNames);
  // A game from the route is dealt at once only when the names are known; otherwise the setup
  // comes first, with that game already chosen.
  const [state, setState] = useState<TogetherState | null>(() => (first && namesKnown() ? deal(first, heat) : null));
  const [chosen, setChosen] = useState<{ game: TgGame; heat: TgHeat }>({ game: first ?? 'thisthat', heat });
  /** Who has the phone: whoever skips the last card keeps it for the next game. */
  const [holder, setHolder] = useState<Seat>(0);

  if (!state) {
    const start = (game: TgGame, mood: TgHeat, who: Pair) => {
      setNames(who);
      // Kept apart from the state, so the setup can offer the same choice after onNext has cleared
      // the state.
      setChosen({ game, heat: mood });
      setState(deal(game, mood));
    };
    return <TogetherSetup game={chosen.game} heat={chosen.heat} onStart={start} />;
  }
  // Play reads dealt only on mount, so the seed as key is what makes a new deal start afresh.
  // Playing again deals the same game and mood and passes on the refs already had.
  return <Play key={state.seed} dealt={state} names={names} holder={holder} onHolder={setHolder} onAgain={() => setState(deal(state.game, state.heat, state.refs))} onNext={() => setState(null)} />;
}

interface PlayProps {
  dealt: TogetherState;
  names: Pair;
  holder: Seat;
  onHolder: (holder: Seat) => void;
  onAgain: () => void;
  /**
   * Leads back to the setup; the stage's own onNext is the one that moves on within a game.
   */
  onNext: () => void;
}

/** The steps change a state in place; the screen needs a new one. */
const copyOf = (s: TogetherState): TogetherState => ({ ...s, picks: [...s.picks], log: s.log.map((entry) => ({ ...entry })) });

function Play({ dealt, names, holder, onHolder, onAgain, onNext }: PlayProps) {
  const { bg } = useTogetherPalette();
  const below = useHeaderSpace();
  const { top, bottom } = useSafeAreaInsets();
  // Goes its own way after the deal: Evening isn't told of the moves, and its state stays as
  // dealt.
  const [s, setS] = useState(dealt);
  const [streak, setStreak] = useState(() => ({ streak: streakToday(), newStreak: false }));
  const screen = localScreen(s, holder);
  // True only in mid-game: something is in the log and the end isn't reached.
  const leave = useLeaveGuard(screen.kind !== 'over' && s.log.length > 0);
  usePlayedNow(screen.kind !== 'over');

  // Every move on the stage comes through here. The rules work on a copy, so a refused move is
  // dropped and the shown state stays untouched.
  const step = (act: (next: TogetherState) => StepResult) => {
    const next = copyOf(s);
    if (!act(next).ok) return;
    setS(next);
    // The rewards below belong to the move that ends the game. After it only the scorecard is
    // shown, which makes no moves, so they come once per deal.
    if (next.step !== 'over') return;
    const score = tgScore(next);
    // When no card was played, there is no streak, XP or hearts.
    if (score.played === 0) return;
    setStreak(markPlayedToday());
    awardXp(`couples-${next.game}`, score.played);
    hearts();
  };

  if (screen.kind === 'over') {
    return (
      <FocusScreen style={{ backgroundColor: bg, paddingTop: top }}>
        <Aura intensity={0.6} />
        <Scorecard score={tgScore(s)} names={names} {...streak} onAgain={onAgain} onNext={onNext} onHub={toHub} />
      </FocusScreen>
    );
  }
  const { name } = TG_META[s.game];
  // The stored safe word, or "pause" without one. For other games this is false, and the stage
  // then pads the bottom itself.
  const safeWord = tgAdult(s.game, s.heat) && <SafeWordBar safe={loadConsent()?.safe ?? 'pause'} />;
  if (screen.kind === 'handoff') {
    const taker = names[screen.seat];
    const guessing = tgMode(s) === 'guess';
    const about = names[screen.seat === 0 ? 1 : 0];
    // Cards take turns by index, which matters in guessing games: on card 3, seat 1 reads that it
    // is about them, and seat 0 is asked to guess.
    const mine = s.i % 2 === screen.seat;
    const note = guessing ? (mine ? 'This one is about you. Answer in secret.' : `${about} has answered. What did they say?`) : 'No peeking. Pick yours in secret.';
    return (
      <CouplesPage centred title={name} subtitle={TG_HEATS[s.heat - 1]!.name} onBack={leave} footer={safeWord}>
        <PassPhone to={taker} note={note} onReady={() => onHolder(screen.seat)} />
      </CouplesPage>
    );
  }
  // In talking games the rules say whose turn it is; in the others whoever holds the phone acts.
  const seat = tgMode(s) === 'talk' ? tgTurn(s) : holder;
  // A heart comes from the one who listens, so it is sent for the opposite seat.
  const listener: Seat = seat === 0 ? 1 : 0;
  const { ref, i, total, turn, mine, picks } = localPickView(s, seat);
  return (
    <FocusScreen style={{ backgroundColor: bg }}>
      <Aura intensity={0.6} />
      <View style={{ flex: 1, minHeight: 0, paddingTop: below, paddingBottom: safeWord ? 0 : bottom + 10 }}>
        <TogetherStage
          game={s.game}
          heat={s.heat}
          refIdx={ref ?? 0}
          i={i}
          total={total}
          turn={turn ?? 0}
          seat={seat}
          names={names}
          step={s.step === 'reveal' ? 'reveal' : 'pick'}
          picks={picks}
          mine={mine}
          locked={[s.picks[0] !== null, s.picks[1] !== null]}
          heart={s.heart}
          sharedPhone
          onPick={(option) => step((next) => tgPick(next, seat, option))}
          onDone={() => step((next) => tgDone(next, seat))}
          onHeart={() => step((next) => tgHeart(next, listener))}
          onNext={() => step(tgNext)}
          onSkip={() => step(tgSkip)}
        />
      </View>
      {safeWord}
      <GlassHeader title={name} subtitle={TG_HEATS[s.heat - 1]!.name} fav={false} scrim={bg} onBack={leave} right={<HowToButton game={s.game} />} />
    </FocusScreen>
  );
}
