/*
 * Shows a doodle turn to everybody in the room, whether they draw, guess or only watch. The room
 * state decides what is on screen: the choose phase goes to the word cards, any other phase to the
 * paper with its word line, feed and controls. The drawer's segments leave through the drawing
 * prop, while guesses leave through play. Times in the room run on the clock that offset leads to,
 * so the guess bar gets its deadline with offset taken away again.
 */
import { memo, useState } from 'react';
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { faceIn } from '@/games/rooms/page/faceIn';
import { GuessBar } from '@/games/rooms/stage/GuessBar';
import { ks, P } from '@/games/rooms/stage/stageLook';
import { TimerBar } from '@/games/rooms/stage/TimerBar';
import { PopIn } from '@/motion/PopIn';
import { fitOne } from '@/ui/fitText';
import { liveWords } from '@/ui/liveWords';
import { F, radius } from '@/ui/tokens';
import { letterLines } from '../../ink/letterLines';
import { LiveCanvas } from '../../ink/LiveCanvas';
import { FeedLine } from '../room/FeedLine';
import type { BoardProps } from '../room/usePartyRoom';
import { DOODLE_LOOK } from './doodleInk';
import { type Brush, Tools } from './Tools';
import { WordChoices } from './WordChoices';

/**
 * How many of the newest feed lines stay in sight. The feed and the paper share one column, so
 * each line more makes the paper smaller.
 */
const FEED_SHOWN = 8;
const FEED_SMALL = 3;
/**
 * Window height below which the feed is cut to the small number: 740 shows three lines, 760 shows
 * eight.
 */
const TALL = 760;
/** A hint of so many letters gets small ones. */
const LONG = 15;

/** One draws a secret word, the others type what they see. */
export const DoodleBoard = memo(function DoodleBoard(props: BoardProps) {
  // Two components and not one with a branch inside, so Drawing unmounts while a word is chosen.
  // Its brush and measured side therefore start afresh with the next drawing.
  return props.room.phase === 'choose' ? <WordChoices {...props} /> : <Drawing {...props} />;
});

/** Nothing scrolls here: a finger that draws mustn't move the paper. */
function Drawing({ room, me, plays, offset, play, feed, drawing }: BoardProps) {
  const { height } = useWindowDimensions();
  // Zero until the first layout, and the canvas isn't mounted before that. Afterwards it is the
  // shorter side of the free space in whole units: 358.6 by 402 gives a square of 358.
  const [side, setSide] = useState(0);
  // Both are indexes, into the inks and the brush widths, so a turn starts with the first ink and
  // the medium brush.
  const [brush, setBrush] = useState<Brush>({ color: 0, width: 1 });
  // The assertion holds only for a doodle room; a board mounted for another mode would throw here.
  const { drawerId, turn, turns, word, mask, guessed, gained } = room.doodle!;
  const draws = drawerId === me;
  // False in every phase after the drawing ends. That one flag swaps the timer, tools and guess
  // bar for the card with the answer.
  const running = room.phase === 'draw';
  const knows = guessed.includes(me);
  // A guesser gets null for the word from the room until they have found it, and then sees the
  // mask. The second test keeps to the same rule here: drawer, finder, or drawing over.
  const shown = word !== null && (draws || knows || !running) ? word : null;
  // A drawer who can't be found in the room any more still needs a name for the headline.
  const drawer = faceIn(room, drawerId)?.name ?? 'Someone';
  // A negative slice keeps the end of the list, where the newest lines are, and a feed shorter
  // than that comes back whole.
  const lines = feed.slice(height < TALL ? -FEED_SMALL : -FEED_SHOWN);
  return (
    <View style={styles.board}>
      <Text numberOfLines={1} style={ks.kicker}>
        {draws ? 'YOU ARE DRAWING' : `${drawer.toUpperCase()} IS DRAWING`} · {turn}/{turns}
      </Text>
      <View style={styles.row}>
        <Text {...fitOne(0.5)} aria-label={shown ? `Word: ${shown}` : `Hint: ${mask}`} style={[styles.word, !shown && styles.mask, !shown && mask.length > LONG && styles.long]}>
          {shown ? shown.toUpperCase() : letterLines(mask)}
        </Text>
        <Text style={styles.count}>
          ✅ {guessed.length}/{room.players.filter(({ id }) => id !== drawerId).length}
        </Text>
      </View>
      {running && <TimerBar endsAt={room.endsAt} totalMs={room.settings.secs * 1000} offset={offset} />}
      <View
        style={styles.room}
        onLayout={({ nativeEvent: { layout } }) => setSide(Math.floor(Math.max(0, Math.min(layout.width, layout.height))))}
      >
        {side > 0 && (
          <View style={styles.paper}>
            <LiveCanvas
              look={DOODLE_LOOK}
              store={drawing.store}
              size={side}
              canDraw={draws && running}
              color={brush.color}
              width={brush.width}
              onSegment={drawing.add}
              growLast={!draws}
            />
          </View>
        )}
        {!running && word && (
          <View style={styles.reveal}>
            <Text style={ks.kicker}>THE WORD WAS</Text>
            <PopIn delay={120} sound>
              <Text {...fitOne(0.5)} style={styles.answer}>
                {word}
              </Text>
            </PopIn>
            {plays && gained && <Text style={styles.gained}>You +{gained[me] ?? 0}</Text>}
          </View>
        )}
      </View>
      {(!draws || !running || feed.length > 0) && (
        <View {...liveWords} style={styles.feed}>
          {feed.length === 0 && <Text style={ks.body}>{draws || !plays ? 'Guesses will show up here.' : 'Type your guesses below.'}</Text>}
          {lines.map((line) => (
            <FeedLine key={line.key} line={line} found="guessed it!" />
          ))}
        </View>
      )}
      {running && draws && <Tools brush={brush} onBrush={setBrush} onUndo={drawing.undo} onClear={drawing.clear} />}
      {running && plays && !draws && (
        <GuessBar
          key={turn}
          label="Your guess"
          placeholder={knows ? 'You got it! Sit back 😎' : 'Your guess…'}
          button="GUESS"
          locked={knows}
          until={room.endsAt - offset}
          onSubmit={(text) => play({ type: 'guess', text })}
        />
      )}
    </View>
  );
}

/**
 * The room style takes whatever height the other rows leave, and its measured size sets the
 * canvas. The reveal card is positioned absolutely so that it lies over the paper and doesn't
 * shrink it.
 */
const styles = StyleSheet.create({
  board: { flex: 1, gap: 5, paddingHorizontal: 12, paddingTop: 2 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  word: { flex: 1, minWidth: 0, fontFamily: F.display, fontSize: 23, lineHeight: 30, color: '#FFFFFF' },
  mask: { letterSpacing: 3 },
  long: { fontSize: 15, letterSpacing: 2 },
  count: { fontFamily: F.black, fontSize: 14, color: '#FFFFFF' },
  room: { flex: 1, minHeight: 0, alignItems: 'center', justifyContent: 'center' },
  paper: { borderRadius: radius.md, overflow: 'hidden' },
  reveal: { position: 'absolute', bottom: 8, alignItems: 'center', maxWidth: '92%', paddingHorizontal: 20, paddingVertical: 10, borderRadius: radius.lg, backgroundColor: P.card },
  answer: { fontFamily: F.display, fontSize: 27, lineHeight: 34, textTransform: 'capitalize', color: '#FFFFFF' },
  gained: { fontFamily: F.black, fontSize: 15, color: '#A5ED6E' },
  feed: { gap: 1, paddingHorizontal: 4 },
});
