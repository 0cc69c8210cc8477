/*
 * Draws one player's view of a game in which one person's word differs from the rest. The props
 * bring the room's state, and moves go back through `play`: a clue from the bar at the bottom, a
 * vote from the grid. While clues are given, the bar is there only for the player whose turn it
 * is; in the vote the grid takes its place, and a result replaces the whole page with the verdict.
 * The clues said so far stay listed under both stages, so that voters can look back at them.
 */
import { memo } from 'react';
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { BoardPage } from '@/games/rooms/stage/BoardPage';
import { GuessBar } from '@/games/rooms/stage/GuessBar';
import { ks, P } from '@/games/rooms/stage/stageLook';
import { TimerBar } from '@/games/rooms/stage/TimerBar';
import { WaitingFlame } from '@/games/rooms/stage/WaitingFlame';
import { juice } from '@/motion/juice';
import { useTrigger } from '@/motion/useTrigger';
import { useActive } from '@/ui/activity';
import { Avatar } from '@/ui/Avatar';
import { fitLines, fitSize } from '@/ui/fitText';
import { sfx } from '@/ui/sound/sfx';
import { F } from '@/ui/tokens';
import { CLUE_LAPS, CLUE_MAX, IMPOSTER_VOTE_MS } from '../partyModes';
import type { BoardProps, PartyRoom } from '../room/usePartyRoom';
import { Verdict } from './Verdict';
import { VoteGrid } from './VoteGrid';
import { WordPeek } from './WordPeek';

const CLUE = 16;
/** What the screen's edges, a face and a name leave belongs to the clues, with some air: an m is wider than most letters. */
const AROUND = 192;

/** Everybody has the same word but one. Clues first, then fingers. */
export const ImposterBoard = memo(function ImposterBoard({ room, me, plays, offset, play }: BoardProps) {
  // The board needs a room with `imp` set: without it the next line throws.
  const imp = room.imp!;
  const { speaker, word, clues, order } = imp;
  // The room names no speaker outside the clue phase, so this is false during the vote and the bar
  // goes by itself.
  const mine = speaker === me;
  const seat = room.seats.find(({ id }) => id === speaker);
  const active = useActive();
  // The key joins turn and clue count, so it changes from "false/4" to "true/5" as the turn comes
  // round. This and the other hooks stand above the early return for the result, since React needs
  // the same hooks in each render.
  useTrigger(`${mine}/${clues.length}`, () => mine && active && juice.urgent(), true);

  if (imp.result) {
    return (
      <BoardPage key="verdict">
        <Verdict room={room} me={me} />
      </BoardPage>
    );
  }
  const voting = room.phase === 'vote';
  // Five clues among four players: 5 / 4 rounds down to 1, plus 1 is round 2. The 1 in `max` keeps
  // an empty order from dividing by zero.
  const lap = Math.floor(clues.length / Math.max(1, order.length)) + 1;
  // `turnSeq` as key gives each turn a new, empty bar. `until` is the end of the turn with the
  // offset already taken off, while the timer below gets both numbers.
  const dock = mine && (
    <GuessBar
      key={room.turnSeq}
      label="Your clue"
      placeholder="One word…"
      button="SAY IT"
      max={CLUE_MAX}
      autoFocus
      until={room.endsAt - offset}
      onSubmit={(text) => {
        play({ type: 'clue', text });
        // The bar goes with the turn. A clue that is refused is mended, not written anew.
        return false;
      }}
    />
  );
  const head = (
    <View style={styles.head}>
      <Text style={ks.kicker}>
        GAME {room.round}/{room.totalRounds} · {voting ? 'THE VOTE' : `CLUE ROUND ${lap} OF ${CLUE_LAPS}`}
      </Text>
      <Text accessibilityRole="header" aria-live="polite" style={styles.title}>
        {voting ? 'Who has the other word?' : mine ? 'Your turn. One word!' : `${seat?.name ?? '…'} ${seat?.online === false ? 'has lost the line' : 'is thinking…'}`}
      </Text>
      <TimerBar endsAt={room.endsAt} totalMs={voting ? IMPOSTER_VOTE_MS : room.settings.secs * 1000} offset={offset} />
    </View>
  );
  // The key of the peek changes with every game and round, so a word still held open starts out
  // hidden when the next one is dealt. Who came late has no word, and so may not vote either.
  return (
    <BoardPage head={head} dock={dock}>
      {word ? (
        <WordPeek key={`${room.games}/${room.round}`} word={word} />
      ) : (
        plays && <Text style={[ks.body, styles.late]}>The words are already out. You play from the next game on.</Text>
      )}
      {voting && (
        <VoteGrid
          room={room}
          me={me}
          mayVote={!!word}
          onVote={(id) => {
            sfx.play('stamp', 0.7);
            play({ type: 'vote', id });
          }}
        />
      )}
      <Clues room={room} me={me} />
      {!voting && !mine && <WaitingFlame pose="adbhuta" />}
    </BoardPage>
  );
});

function Clues({ room, me }: { room: PartyRoom; me: string }) {
  const { clues, order, word } = room.imp!;
  const { width } = useWindowDimensions();
  // Before the first clue there is a hint for those with a word; for a latecomer `word` is null,
  // which draws nothing.
  if (!clues.length) return word && <Text style={[ks.body, styles.late]}>Hint at your word, but don’t give it away: the imposter listens too.</Text>;
  return (
    <View style={styles.clues}>
      {order.map((id) => {
        // Rows follow the speaking order and each row its laps. Who hasn't spoken yet, or has no
        // seat any more, gets no row.
        const own = clues.filter((clue) => clue.id === id);
        const seat = room.seats.find((other) => other.id === id);
        if (!own.length || !seat) return null;
        // On a screen 392 wide, 392 - 192 leaves 200 for the clues, shared evenly by the laps.
        return (
          <View key={id} style={styles.row}>
            <Avatar seed={seat.name} url={seat.photo} size={30} />
            <Text numberOfLines={1} style={styles.name}>
              {id === me ? 'You' : seat.name}
            </Text>
            {own.map(({ lap, text }) => (
              <Animated.Text key={lap} entering={FadeIn.duration(200)} {...fitLines(2)} style={[styles.clue, text ? { fontSize: fitSize(text, CLUE, (width - AROUND) / CLUE_LAPS) } : styles.silent]}>
                {text || 'silence'}
              </Animated.Text>
            ))}
          </View>
        );
      })}
    </View>
  );
}

/**
 * The name's 70, the avatar's 30, the row's padding of 20 and its gaps all come out of AROUND:
 * widen one of them and that number has to grow too.
 */
const styles = StyleSheet.create({
  head: { gap: 4 },
  title: { fontFamily: F.display, fontSize: 23, lineHeight: 28, letterSpacing: -0.4, color: '#FFFFFF' },
  late: { textAlign: 'center', paddingHorizontal: 12 },
  clues: { gap: 4 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 44,
    paddingHorizontal: 10,
    borderRadius: 14,
    backgroundColor: 'rgba(10,14,26,0.6)',
  },
  name: { width: 70, fontFamily: F.bold, fontSize: 13.5, color: P.dim },
  clue: { flex: 1, minWidth: 0, fontFamily: F.display, fontSize: CLUE, lineHeight: 20, color: '#FFFFFF' },
  silent: { fontFamily: F.semi, fontSize: 13, color: P.faint },
});
