/*
 * Plays the current card of a room, with a body that depends on the card's kind: a spoken prompt,
 * a secret pick by both, or a swipe. The room holds the state: card, turn, picks and whether they
 * are revealed. Taps go through act, which adds the card index and returns what tx returns, and
 * the pickers lock only when that is true. The parts that keep state of their own are keyed by the
 * index, so they start anew with each card.
 */
import { useRef, useState } from 'react';
import { Text, View } from 'react-native';
import { useCalm } from '@/ui/calm';
import { DOUBLE_TAP_MS, useArrivalTouch } from '@/ui/touch/useArrivalTouch';
import { Body } from '../kit/Body';
import { Btn } from '../kit/Btn';
import { lightHaptic } from '../kit/feel';
import { OptionCard } from '../kit/OptionCard';
import { Progress } from '../kit/Progress';
import { QuestionCard } from '../kit/QuestionCard';
import { Rise } from '../kit/Rise';
import { SkipLink } from '../kit/SkipLink';
import { cpPlay } from '../kit/sounds';
import { SwipeChoice } from '../kit/SwipeChoice';
import { useCP, useCT, useSSheet } from '../kit/theme';
import { type LiveCard, liveCardText } from '../rules/cardTexts';
import { LIVE_GAMES } from './liveGames';
import { Pill } from './Pill';
import { COUPLES_LIVE_REACTIONS, COUPLES_REPLY_MAX, FANTASY_DREAM_ONLY } from './protocol';
import { ReactionRow } from './ReactionRow';
import { ReplyField } from './ReplyField';
import { type CouplesRoomContext, nameOf, seatNames } from './roomContext';
import { Side } from './Side';
import { SpinDial, type SpinDialHandle } from './SpinDial';
import { usePickLock } from './usePickLock';

interface PlayProps extends CouplesRoomContext {
  lang: string;
  onReact: (emoji: string) => void;
}

/**
 * The result is the one tx gives. Picks and Swipe depend on it to tell whether the pick went out.
 */
type Act = (a: 'pick' | 'reply' | 'next' | 'skip', more?: { v?: number; text?: string }) => boolean;

/** A game that goes card by card, turn by turn. */
export function Play({ lang, onReact, ...room }: PlayProps) {
  const { v, myId, pname, tx } = room;
  const s = useSSheet();
  const { a, b } = useCP();
  const { rose } = useCT();
  // i counts from 0: with a total of 10, card 9 gives 9 + 1 < 10 as false, and the button reads
  // "Finish" instead of "Next card".
  const { card, i, total, game, turnId } = v;
  // A double tap on "Next card" must not pass by the one that comes.
  const pointerEvents = useArrivalTouch(`${i} ${v.revealed}`, DOUBLE_TAP_MS);
  // Has to stay below the hooks, because React needs the same hooks in every render, with or
  // without a card.
  if (!card) return null;

  const names = seatNames(v);
  const words = liveCardText(game, card, v.settings.scene, lang, names);
  // The index tells the room which card was meant, so a tap can be told apart from one for the
  // card after it.
  const act: Act = (what, more = {}) => tx({ type: 'card', a: what, i, ...more });
  const myTurn = turnId === myId;
  const next = () => {
    cpPlay('flip', undefined, true);
    act('next');
  };
  // In the truth game a card first comes without tod. Until the one whose turn it is has chosen,
  // there is no text to read out, no reactions and no way to the next card.
  const choosing = game === 'truth' && !card.tod;
  // An open swipe card gets no Skip link; passing is one of its two answers.
  const swiping = card.kind === 'swipe';
  // A prompt can be left at any time, typed answer or not, as it may be answered aloud. The other
  // kinds wait until the room has revealed them.
  const done = v.revealed || (card.kind === 'prompt' && !choosing);
  const kicker = words?.kicker ?? '';
  // Prompts belong to one person, so they name whose turn it is. The other kinds are for both, and
  // say "in secret" only until the reveal.
  const turn = card.kind === 'prompt' ? (myTurn ? 'Your turn' : `${nameOf(v, turnId)}’s turn`) : v.revealed ? 'Both of you' : 'Both of you, in secret';

  return (
    <Body
      footer={
        <>
          {!choosing && <ReactionRow reactions={COUPLES_LIVE_REACTIONS} onReact={onReact} />}
          <View style={[s.row, { justifyContent: 'center', pointerEvents }]}>
            {!v.revealed && !swiping && <SkipLink label="Skip" onPress={() => act('skip')} />}
            {done && <Btn label={i + 1 < total ? 'Next card' : 'Finish'} onPress={next} style={s.grow} />}
          </View>
        </>
      }
    >
      <Progress n={i} total={total} tone={turnId === v.seats[0] ? a : b} />
      <Text accessibilityLiveRegion="polite" style={[s.body, s.centred, { color: rose }]}>
        {turn}
      </Text>
      {swiping && !v.revealed ? (
        <Swipe key={i} room={room} words={words} act={act} />
      ) : (
        <QuestionCard id={`${i}${card.tod ?? ''}`} kicker={kicker} text={words?.text || (choosing ? (myTurn ? 'Truth, or dare?' : `${pname} is choosing…`) : '')} speak={!choosing && !v.reply} roomy={choosing && !myTurn} art={game === 'deck' ? 'cards' : LIVE_GAMES[game].art} edge={turnId === v.seats[0] ? a : b} />
      )}
      {swiping && v.revealed && (
        <Rise live style={s.card}>
          <Text role="heading" style={[s.title, s.centred]}>
            You both love it 💞
          </Text>
          <Text style={[s.body, s.centred]}>{words?.detail}</Text>
        </Rise>
      )}
      {choosing && myTurn && <TruthOrDare key={i} act={act} />}
      {(card.kind === 'both' || card.kind === 'guess') && <Picks key={i} room={room} card={card} options={words?.options ?? []} act={act} />}
      {card.kind === 'prompt' && !choosing && (
        <>
          {game === 'fantasy' && FANTASY_DREAM_ONLY.includes(v.settings.scene) && <Text style={[s.small, s.centred]}>This one is only for dreaming: close your eyes and tell it.</Text>}
          {v.reply && <Side label={v.reply.by === myId ? 'You' : nameOf(v, v.reply.by)} value={v.reply.text} tone={v.reply.by === v.seats[0] ? a : b} />}
          {myTurn && !v.reply && <ReplyField label="Your answer" placeholder="Say it out loud, or type it" max={COUPLES_REPLY_MAX} send="Send" onSend={(text) => act('reply', { text })} />}
        </>
      )}
    </Body>
  );
}

/** The one whose turn it is chooses, or lets the dial. */
function TruthOrDare({ act }: { act: Act }) {
  const s = useSSheet();
  const calm = useCalm();
  const dial = useRef<SpinDialHandle>(null);
  const [spinning, setSpinning] = useState(false);
  // 0 is truth and 1 is dare. The buttons and the dial both end here, so they send the same frame.
  const choose = (v: number) => {
    lightHaptic();
    cpPlay(v === 0 ? 'flip' : 'dare', undefined, true);
    act('pick', { v });
  };
  const spin = () => {
    // Disables all three buttons until the dial calls back, so a tap during the spin can't send a
    // second choice.
    setSpinning(true);
    cpPlay('shuffle');
    dial.current?.spin((up) => {
      setSpinning(false);
      // Up gives 0, truth; down gives 1, dare, as the button's spoken label says.
      choose(up ? 0 : 1);
    });
  };
  return (
    <>
      <SpinDial ref={dial} reduce={calm} />
      <View style={s.row}>
        <Btn label="Truth" disabled={spinning} onPress={() => choose(0)} style={s.grow} />
        <Btn kind="secondary" label="Dare" disabled={spinning} onPress={() => choose(1)} style={s.grow} />
      </View>
      <Btn kind="quiet" label="Let the dial decide" a11y="Let the dial decide. Up is truth, down is dare" disabled={spinning} onPress={spin} />
    </>
  );
}

interface PicksProps {
  room: CouplesRoomContext;
  card: LiveCard;
  options: readonly string[];
  act: Act;
}

function Picks({ room: { v, myId, pname }, card, options, act }: PicksProps) {
  const s = useSSheet();
  const { a, b } = useCP();
  // The local lock covers the time between sending a pick and seeing it come back as v.myPick;
  // from then on the room's value keeps the options disabled.
  const [locked, lock] = usePickLock(v.i);
  // Decides the colours: seat 0 has tone a and the other tone b, so each person keeps the same
  // colour on both phones.
  const first = v.seats[0] === myId;
  // A missing pick becomes index -1, which no option has, so that side shows a dash.
  if (v.revealed) {
    return (
      <Rise live style={{ gap: 10 }}>
        <View style={[s.row, { alignItems: 'stretch' }]}>
          <Side label="You" value={options[v.myPick ?? -1] ?? '—'} tone={first ? a : b} />
          <Side label={pname} value={options[v.partnerPick ?? -1] ?? '—'} tone={first ? b : a} />
        </View>
        <View style={{ alignSelf: 'center' }}>
          <Pill rose={v.myPick === v.partnerPick} label={v.myPick === v.partnerPick ? 'Same answer 💞' : 'Ask each other why'} />
        </View>
      </Rise>
    );
  }
  // On a guess card turnId names the one it is about: that person gives the real answer and the
  // other guesses it. The line shows only while neither has picked.
  const about = card.kind === 'guess' ? (v.turnId === myId ? 'About you: your real answer' : `Guess ${pname}'s answer`) : 'Secret until you both pick';
  const pick = (option: number) => {
    // Locks only when the frame was accepted, so a pick that didn't go out can be tried again.
    if (act('pick', { v: option })) lock();
  };
  return (
    <View style={{ gap: 8 }}>
      {options.map((label, option) => (
        <OptionCard key={option} label={label} tone={first ? a : b} selected={v.myPick === option} disabled={locked || v.myPick !== null} onPress={() => pick(option)} />
      ))}
      <Text accessibilityLiveRegion="polite" style={[s.small, s.centred]}>
        {v.myPick !== null ? `Locked in. Waiting for ${pname}…` : v.picked.length ? `${pname} has locked in` : about}
      </Text>
    </View>
  );
}

/**
 * Takes one swipe per card. Before the pick it shows the card to swipe, after it the same text
 * standing still with a waiting line.
 */
function Swipe({ room: { v, pname }, words, act }: { room: CouplesRoomContext; words: ReturnType<typeof liveCardText>; act: Act }) {
  const s = useSSheet();
  const calm = useCalm();
  const [held, lock] = usePickLock(v.i);
  const pick = (way: string) => {
    // Right sends 1 for "Love it"; any other way sends 0 for "Pass".
    if (act('pick', { v: way === 'right' ? 1 : 0 })) lock();
  };
  // Compared with null on purpose: a pass is 0, and a plain truth test would treat it as no pick.
  if (v.myPick !== null) {
    return (
      <QuestionCard id="locked" kicker={words?.kicker ?? ''} text={words?.text ?? ''} art="date" roomy speak={false}>
        <Text accessibilityLiveRegion="polite" style={[s.body, s.centred]}>{`Locked in. Waiting for ${pname}…`}</Text>
      </QuestionCard>
    );
  }
  return <SwipeChoice kicker={words?.kicker ?? ''} icon="calendar-heart" art="date" text={words?.text ?? ''} detail={words?.detail} left="Pass" right="Love it" disabled={held} roomy reduce={calm} onPick={pick} />;
}
