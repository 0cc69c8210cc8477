/*
 * Runs a truth or dare game as a small state machine: the dial picks a player, the player picks a
 * kind, a card is shown, and the dial comes back. Both decks are dealt once per mount and filtered
 * by the couple's stored limits. Each kind has its own counter into its deck, and whichever way a
 * card is left, finished or skipped, that counter moves on. The dial's angle lives in a shared
 * value, and the phase changes only after its animation has come to rest.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { Easing, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { usePlayedNow } from '@/nav/gameOnScreen';
import { useCalm } from '@/ui/calm';
import { knowsCalm } from '@/ui/ease';
import { offerText } from '@/ui/layers/offerText';
import { liveWords } from '@/ui/liveWords';
import { F } from '@/ui/tokens';
import { DOUBLE_TAP_MS, useArrivalTouch } from '@/ui/touch/useArrivalTouch';
import { Btn } from '../kit/Btn';
import { loadConsent } from '../kit/consentStore';
import { CouplesPage } from '../kit/CouplesPage';
import { CouplesResult } from '../kit/CouplesResult';
import { awardXp, hearts } from '../kit/feel';
import { useLeaveGuard } from '../kit/leaveGuard';
import { loadNames } from '../kit/names';
import { QuestionCard } from '../kit/QuestionCard';
import { cpPlay } from '../kit/sounds';
import { SafeWord, SpicyGate } from '../kit/SpicyGate';
import { useCP, useSSheet } from '../kit/theme';
import { newSeed } from '../links';
import { allowedRefs } from '../rules/boundaries';
import { DARE_BANK, spicyDeck, spicyShareText, TRUTH_BANK, TRUTH_GAME_ID } from '../rules/lateNight';
import { Dial } from './Dial';
import { Named } from './Named';
import { RetiredRoute } from './RetiredRoute';

const TITLE = 'Truth or Dare';
/**
 * Fast at first and slow at the end, like a dial running down.
 */
const easeOut = Easing.out(Easing.cubic);

/** `/couples/truth` */
export const TruthOrDare = () => (
  <RetiredRoute slug="truth">
    <Named title={TITLE}>
      <SpicyGate game={TITLE}>
        <Game />
      </SpicyGate>
    </Named>
  </RetiredRoute>
);

/** What the two ruled out for after dark stays out here as well. */
function dealBoth() {
  // One seed serves both decks; the offset of 7 gives the dares a seed of their own. Without a
  // stored consent the list of limits is empty.
  const seed = newSeed();
  const bounds = loadConsent()?.bounds ?? [];
  return {
    truth: allowedRefs(spicyDeck(seed, TRUTH_BANK.length), 'truths', bounds),
    dare: allowedRefs(spicyDeck(seed + 7, DARE_BANK.length), 'dares', bounds),
  };
}

/**
 * The decks hold positions in these banks. The keys match those of `decks` and `at`, so one `kind`
 * looks up all three.
 */
const BANKS = { truth: TRUTH_BANK, dare: DARE_BANK };

function Game() {
  const s = useSSheet();
  const calm = useCalm();
  const colors = useCP();
  const [names] = useState(loadNames);
  // Passing the function itself makes React call it once. Dealing during render would reshuffle
  // the cards under the players.
  const [decks] = useState(dealBoth);
  // Counters only grow; the wrap happens when a card is looked up.
  const [at, setAt] = useState({ truth: 0, dare: 0 });
  const [who, setWho] = useState<0 | 1>(0);
  const [phase, setPhase] = useState<'spin' | 'choose' | 'card' | 'over'>('spin');
  // Needs a value before anyone has chosen, because the prompt below is worked out in every phase.
  const [kind, setKind] = useState<'truth' | 'dare'>('truth');
  const [turns, setTurns] = useState(0);
  const [spinning, setSpinning] = useState(false);
  const rot = useSharedValue(0);
  // Leaving is unguarded before the first dial has landed and again on the closing page.
  const leave = useLeaveGuard(phase !== 'over' && (turns > 0 || phase !== 'spin'));
  usePlayedNow(phase !== 'over');
  const deck = decks[kind];
  // Starts the deck over when it runs out: in a deck of 40, counter 40 shows card 0 again. The
  // filtered deck must hold at least one card, since a remainder by zero gives no index.
  const prompt = BANKS[kind][deck[at[kind] % deck.length]!]!;
  const tone = who === 0 ? colors.a : colors.b;
  // A double tap must not pass by a card that nobody has read.
  const pointerEvents = useArrivalTouch(`${phase} ${at.truth} ${at.dare}`, DOUBLE_TAP_MS);

  // Runs on the React side after the dial stops. Naming the player any earlier would give away the
  // result during the spin.
  const land = (picked: 0 | 1) => {
    cpPlay('lock');
    setWho(picked);
    setSpinning(false);
    setPhase('choose');
  };
  const spin = () => {
    if (spinning) return;
    setSpinning(true);
    cpPlay('start', undefined, true);
    // The player is drawn first and the dial is then turned to fit, so the odds do not depend on
    // the animation.
    const picked = Math.random() < 0.5 ? 0 : 1;
    // Between -25 and 25 degrees: the resting place varies but stays clearly on the drawn player's
    // side.
    const jitter = Math.random() * 50 - 25;
    // Rounding up to a full turn drops the last jitter and half turn, so the sides stay put and
    // the dial runs forwards. From 0, player 1 with jitter 10 ends at 0 + 1080 + 180 + 10 = 1270.
    // The next spin starts its sum at 1440, and player 0 with jitter -20 ends at 2500, which is 20
    // degrees short of a full turn.
    const whole = Math.ceil(rot.get() / 360) * 360;
    const end = whole + 360 * (calm ? 1 : 3) + 180 * picked + jitter;
    rot.set(
      withTiming(end, { duration: calm ? 400 : 1800, easing: easeOut, ...knowsCalm }, (finished) => {
        'worklet';
        // An interrupted animation reports false here, and then nobody is picked.
        if (finished) scheduleOnRN(land, picked);
      }),
    );
  };
  // Moves the current kind on by one; the other deck keeps its place.
  const move = () => setAt({ ...at, [kind]: at[kind] + 1 });
  const choose = (chosen: 'truth' | 'dare') => {
    cpPlay('flip', undefined, true);
    setKind(chosen);
    setPhase('card');
  };
  const done = () => {
    move();
    setTurns(turns + 1);
    // Counts the turn just finished, as `turns` is still the old number: going from 9 to 10 or 19
    // to 20 brings the hearts and the award.
    if ((turns + 1) % 10 === 0) {
      hearts();
      awardXp(TRUTH_GAME_ID, 10);
    } else {
      cpPlay('pass', undefined, true);
    }
    setPhase('spin');
  };
  // Shows the next card of the same kind to the same player. A skip adds no turn.
  const skip = () => {
    cpPlay('pass', undefined, true);
    move();
  };
  // The card left behind counts as used, so choosing the same kind again brings a different one,
  // unless the deck holds just one. The player stays the same.
  const back = () => {
    skip();
    setPhase('choose');
  };
  // The text is built from the game's kind alone; no names, cards or turn count are passed.
  const share = () => void offerText(spicyShareText('truth'));

  if (phase === 'over') {
    // Decks and counters are left alone, so a new game goes on with cards not yet reached instead
    // of repeating the opening ones.
    const again = () => {
      setTurns(0);
      setPhase('spin');
    };
    return (
      <CouplesResult
        gameId="couples-truth"
        gameName="Truth or Dare"
        emoji="🎯"
        kicker="THE DIAL RESTS"
        title={turns === 1 ? 'One brave turn' : `${turns} brave turns`}
        line="Nothing was saved. What was said stays between you."
        stats={[{ label: 'Turns', value: turns, icon: 'flame' }]}
        text={spicyShareText('truth')}
        onAgain={again}
      />
    );
  }
  // One set of buttons per phase. 'over' has returned above, so the three keys cover what `phase`
  // can still be. Stopping and sharing are offered from the third turn, and not while the dial
  // turns.
  const footer = {
    spin: (
      <>
        <Btn icon="shuffle" label={spinning ? 'Spinning…' : 'Spin the dial'} disabled={spinning} onPress={spin} />
        {turns >= 3 && !spinning && (
          <View style={s.row}>
            <Btn kind="quiet" label="Share (keeps it private)" onPress={share} style={s.grow} />
            <Btn kind="quiet" label="That’s enough" onPress={() => setPhase('over')} style={s.grow} />
          </View>
        )}
      </>
    ),
    choose: (
      <View style={s.row}>
        <Btn kind="secondary" icon="channels" label="Truth" onPress={() => choose('truth')} style={s.grow} />
        <Btn icon="flame" label="Dare" onPress={() => choose('dare')} style={s.grow} />
      </View>
    ),
    card: (
      <>
        <Btn label="Done — spin again" onPress={done} />
        <Btn kind="ghost" label="Skip — no explanation needed" onPress={skip} />
        <Btn kind="quiet" label="Choose truth or dare again" onPress={back} />
      </>
    ),
  }[phase];
  const name = (i: 0 | 1) => (
    <Text style={{ fontFamily: F.bold, fontSize: 13, lineHeight: 18, letterSpacing: 1, textAlign: 'center', textTransform: 'uppercase', color: i === 0 ? colors.a : colors.b }}>{names[i]}</Text>
  );
  // The touch guard wraps the phase's buttons but not `SafeWord`, which stays reachable in all
  // phases of play, even just after a change of card.
  return (
    <CouplesPage
      title={TITLE}
      subtitle="Couples · 18+ · spin the dial"
      onBack={leave}
      footer={
        <>
          <View style={{ gap: 4, pointerEvents }}>{footer}</View>
          <SafeWord />
        </>
      }
    >
      {phase === 'card' ? (
        <>
          <QuestionCard id={`${kind}:${at[kind]}`} art="truth" edge={tone} kicker={`${names[who]} · ${kind === 'truth' ? 'Truth' : 'Dare'}`} text={prompt} />
          <Text style={[s.small, s.centred]}>
            {kind === 'truth'
              ? 'Ask: what would you like me to understand about that? Listen first.'
              : 'Check you both want to do this. Replace any task with a sincere compliment if you prefer.'}
          </Text>
        </>
      ) : (
        <View style={{ flexGrow: 1, justifyContent: 'center', gap: 8 }}>
          {name(0)}
          <Dial rot={rot} who={who} chosen={phase === 'choose'} />
          {name(1)}
          {phase === 'choose' ? (
            <View {...liveWords}>
              <Text style={[s.kicker, s.centred]}>It landed on</Text>
              <Text role="heading" style={[s.title, s.centred]}>{`${names[who]}, truth or dare?`}</Text>
            </View>
          ) : (
            <Text style={[s.body, s.centred]}>Spin the dial. Skip anything; never explicit.</Text>
          )}
        </View>
      )}
    </CouplesPage>
  );
}
