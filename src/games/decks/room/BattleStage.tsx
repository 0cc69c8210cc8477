/*
 * Draws the current card of a live deck battle, both while answers come in and at the reveal.
 * BattleStage lays out the timer, the prompt and the explanation, and Pad picks the input that
 * fits the card's type and passes the answer up through onAnswer. During the question a dock shows
 * who has answered; at the reveal it gives way to a list of what each player gained. Apart from
 * window size and the calm setting, what is drawn follows from the room and the props, so nothing
 * about the answer is stored here.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import Animated, { FadeIn, FadeInUp } from 'react-native-reanimated';
import { Icon } from '@/art/Icon';
import { Avatar } from '@/ui/Avatar';
import { useCalm } from '@/ui/calm';
import { dense, fitLines } from '@/ui/fitText';
import { tallScript } from '@/ui/tallScript';
import { C, F, radius } from '@/ui/tokens';
import { BoardPage } from '../../rooms/stage/BoardPage';
import { TimerBar } from '../../rooms/stage/TimerBar';
import type { LobbyPlayer } from '../../rooms/lobby/lobbyRules';
import { deckLook } from '../deckPalette';
import { DECK_REVEAL_MS, type DeckRoomCard } from '../live/deckRoomView';
import type { LiveAnswer } from '../live/judgeLive';
import { ChoicePad } from './pads/ChoicePad';
import { OrderPad } from './pads/OrderPad';
import { TextPad } from './pads/TextPad';
import { VotePad } from './pads/VotePad';
import type { DeckBattle } from './useDeckBattle';

interface BattleStageProps {
  room: DeckBattle;
  myId: string;
  /**
   * The own answer, shaped by the card: an index for choices and votes, a list for ordering, a
   * string for text. Null means none yet.
   */
  mine: LiveAnswer | null;
  /**
   * Changes with the card but not with the phase, so it can serve as a React key for things that
   * must last through the reveal.
   */
  cardKey: string;
  /**
   * Server clock minus phone clock. Deadlines in the room are in server time, and Pad subtracts
   * this to get a time on the phone's own clock.
   */
  offset: number;
  connected: boolean;
  onAnswer: (value: LiveAnswer) => void;
}

const START = { x: 0, y: 0 };
const END = { x: 1, y: 1 };
/**
 * With 12 answers in, ten avatars are drawn, followed by "+2".
 */
const MOST_FACES = 10;
/** Of a long prompt, a short one or a long one with room, and a short one with room. */
const SIZES = [{ fontSize: 18, lineHeight: 23 }, { fontSize: 22, lineHeight: 27 }, { fontSize: 29, lineHeight: 35 }] as const;

/** One card for everybody: first to answer, then to look back at. */
export function BattleStage({ room, myId, mine, cardKey, offset, connected, onAnswer }: BattleStageProps) {
  const { card, deck, phase, round, rounds, startsAt, endsAt, answered, seats } = room;
  const calm = useCalm();
  const tall = useWindowDimensions().height >= 800;
  // Stays below the hooks, because React needs them to run in the same order whether or not there
  // is a card.
  if (!card) return null;
  const revealed = phase === 'reveal';
  // While there is time to read, the card takes what a tall phone has to spare.
  const grows = tall && !revealed;
  // Two yes-or-no points add up to an index from 0 to 2. A prompt of 120 characters on a small
  // phone gets 0, so size 18; one of 40 on a tall phone gets 2, so size 29, and drops to 22 at the
  // reveal, when the card stops growing.
  const size = SIZES[(grows ? 1 : 0) + (card.prompt.length > 90 ? 0 : 1)]!;
  // Somebody may hold a seat without being in this battle, for instance after joining midway; they
  // get the watching line and no pad.
  const plays = room.players.some(({ id }) => id === myId);
  // The final page calls deckLook with the same overrides, so keep the two alike if the card's
  // edge and the result's accent are to match.
  const { from, to } = deckLook({ ...deck, palette: null, tagline: '' });
  // The timer's key includes the phase, so a fresh bar mounts for the reveal with its own total
  // time. The card's key leaves the phase out, so it enters once and does not animate again when
  // the answer comes.
  return (
    <BoardPage
      head={<TimerBar key={`${cardKey}${phase}`} endsAt={endsAt} totalMs={revealed ? DECK_REVEAL_MS : endsAt - startsAt} offset={offset} label={`${round}/${rounds}`} />}
      dock={revealed ? undefined : <AnsweredStack players={seats} answered={new Set(answered)} />}
    >
      <Animated.View key={cardKey} entering={calm ? FadeIn : FadeInUp.duration(220)} style={grows && styles.grows}>
        <LinearGradient colors={[from, to]} start={START} end={END} style={[styles.edge, grows && styles.fill]}>
          <View style={[styles.card, grows && styles.fill]}>
            <Text {...dense} style={styles.tag}>
              {card.tag}
            </Text>
            <Text {...fitLines(5, 0.65)} accessibilityRole="header" aria-live="polite" style={[styles.prompt, size, tallScript(card.prompt, size.fontSize)]}>
              {card.prompt}
            </Text>
          </View>
        </LinearGradient>
      </Animated.View>
      {plays ? (
        <Pad card={card} room={room} offset={offset} myId={myId} mine={mine} cardKey={cardKey} disabled={!connected} onAnswer={onAnswer} />
      ) : (
        <Text {...dense} style={styles.watching}>
          You’re watching. Your seat is ready for the next game.
        </Text>
      )}
      {revealed && card.explain && (
        <Animated.Text entering={FadeIn.delay(200)} maxFontSizeMultiplier={1.2} style={styles.explain}>
          💡 {card.explain}
        </Animated.Text>
      )}
      {revealed && <Results room={room} myId={myId} />}
    </BoardPage>
  );
}

/**
 * A lost connection reaches the pads as disabled, and the card is no longer nullable, since
 * BattleStage has returned early without one.
 */
type PadProps = Omit<BattleStageProps, 'connected'> & { card: DeckRoomCard; disabled: boolean };

/**
 * Order, text and vote cards have pads of their own; whatever else arrives falls through to
 * ChoicePad. The answer's shape is checked before it is passed on, so a pad gets null and not a
 * value of the wrong kind.
 */
function Pad({ card, room: { phase, last, endsAt }, offset, myId, mine, cardKey, disabled, onAnswer }: PadProps) {
  const { t, options, answer, order, answerText } = card;
  const revealed = phase === 'reveal';
  // Tested by type and not by truthiness, because 0 is the first option and a valid pick.
  const picked = typeof mine === 'number' ? mine : null;
  if (t === 'order') return <OrderPad options={options} mine={Array.isArray(mine) ? mine : null} order={order} revealed={revealed} disabled={disabled} cardKey={cardKey} until={endsAt - offset} onSubmit={onAnswer} />;
  if (t === 'text') {
    // Null stands for no verdict on this player, which is different from false.
    return <TextPad mine={typeof mine === 'string' ? mine : null} answerText={answerText} right={last?.right[myId] ?? null} revealed={revealed} disabled={disabled} cardKey={cardKey} until={endsAt - offset} onSubmit={onAnswer} />;
  }
  if (t === 'vote') return <VotePad options={options} picked={picked} votes={last?.votes ?? null} winners={last?.winners ?? null} revealed={revealed} disabled={disabled} onPick={onAnswer} />;
  return <ChoicePad t={t} options={options} picked={picked} answer={answer} revealed={revealed} disabled={disabled} onPick={onAnswer} />;
}

/** Who has answered already. */
function AnsweredStack({ players, answered }: { players: readonly LobbyPlayer[]; answered: ReadonlySet<string> }) {
  // Filtering the seats keeps their order, so faces appear in seat order and not in the order of
  // answering. An answered id without a seat is not counted.
  const done = players.filter(({ id }) => answered.has(id));
  return (
    <View accessible accessibilityLabel={`${done.length} of ${players.length} answered`} style={styles.stack}>
      {done.slice(0, MOST_FACES).map(({ id, name, photo }, i) => (
        <Animated.View key={id} entering={FadeIn.duration(160)} style={i > 0 && styles.over}>
          <Avatar seed={name} url={photo} size={28} />
        </Animated.View>
      ))}
      {done.length > MOST_FACES && (
        <Text {...dense} style={styles.more}>
          +{done.length - MOST_FACES}
        </Text>
      )}
      <Text {...dense} style={styles.told}>
        {done.length}/{players.length} locked in
      </Text>
    </View>
  );
}

/**
 * Ranks the round and not the whole battle: rows are sorted by the points just gained. The sort
 * works on a copy, so room.players keeps its order, and equal gains stay in that order.
 */
function Results({ room: { players, seats, answered, last }, myId }: { room: DeckBattle; myId: string }) {
  const calm = useCalm();
  // Before any results, or for a player missing from them, the gain counts as 0 and is shown
  // dimmed as "+0".
  const gainOf = (id: string) => last?.gained[id] ?? 0;
  return (
    <View style={styles.results}>
      {players.toSorted((a, b) => gainOf(b.id) - gainOf(a.id)).map(({ id, name, streak }, i) => {
        const me = id === myId;
        const gained = gainOf(id);
        // The icon tells three cases apart: right, answered but not right, and no answer at all,
        // shown as a moon. Names and streaks come from players, photos from the seat with the same
        // id. Rows enter 50 ms apart, the third after 300 ms.
        return (
          <Animated.View key={id} entering={calm ? undefined : FadeInUp.delay(200 + 50 * i)} style={[styles.row, me && styles.me]}>
            <Icon name={last?.right[id] ? 'check-circle' : answered.includes(id) ? 'close-circle' : 'moon'} size={20} color={me ? C.ink : last?.right[id] ? '#8BE04A' : answered.includes(id) ? '#FF8A8A' : 'rgba(255,255,255,0.6)'} weight="fill" />
            <Avatar seed={name} url={seats.find((seat) => seat.id === id)?.photo} size={24} />
            <Text {...dense} numberOfLines={1} style={[styles.name, me && styles.ink]}>
              {me ? 'You' : name}
            </Text>
            {streak >= 2 && (
              <Text {...dense} style={[styles.streak, me && styles.ink]}>
                🔥{streak}
              </Text>
            )}
            <Text {...dense} style={[styles.gain, !gained && styles.none, me && styles.ink]}>
              +{gained}
            </Text>
          </Animated.View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  edge: { padding: 4, paddingBottom: 7, borderRadius: radius.xl },
  fill: { flexGrow: 1 },
  grows: { flexGrow: 1, maxHeight: 420 },
  card: { minHeight: 108, alignItems: 'center', justifyContent: 'center', gap: 6, paddingHorizontal: 16, paddingVertical: 12, borderRadius: radius.xl - 4, backgroundColor: '#FFF9EC' },
  tag: { fontFamily: F.black, fontSize: 11.5, letterSpacing: 1, color: '#8F3605' },
  prompt: { fontFamily: F.displayBold, letterSpacing: -0.3, textAlign: 'center', color: C.ink },
  explain: { paddingHorizontal: 14, paddingVertical: 10, overflow: 'hidden', borderRadius: radius.md, backgroundColor: 'rgba(255,201,60,0.16)', fontFamily: F.semi, fontSize: 14.5, lineHeight: 20, color: C.white },
  watching: { paddingVertical: 24, fontFamily: F.bold, fontSize: 15, lineHeight: 21, textAlign: 'center', color: 'rgba(255,255,255,0.82)' },
  stack: { minHeight: 34, flexDirection: 'row', alignItems: 'center' },
  over: { marginLeft: -8 },
  more: { marginLeft: 5, fontFamily: F.black, fontSize: 13, color: C.white },
  told: { flex: 1, fontFamily: F.heavy, fontSize: 13, textAlign: 'right', color: 'rgba(255,255,255,0.78)' },
  results: { padding: 5, borderRadius: radius.lg, backgroundColor: 'rgba(10,14,26,0.6)' },
  row: { minHeight: 36, flexDirection: 'row', alignItems: 'center', gap: 9, paddingHorizontal: 9, borderRadius: radius.sm },
  me: { backgroundColor: C.yellow },
  ink: { color: C.ink },
  name: { flex: 1, minWidth: 0, fontFamily: F.heavy, fontSize: 15, color: C.white },
  streak: { fontFamily: F.heavy, fontSize: 13, color: C.white },
  gain: { minWidth: 44, fontFamily: F.black, fontSize: 15, textAlign: 'right', color: '#FFC93C' },
  none: { color: 'rgba(255,255,255,0.45)' },
});
