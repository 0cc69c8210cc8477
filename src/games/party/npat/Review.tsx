/*
 * Draws the two steps after the words are in: a vote in which answers can be flagged, then the
 * points. `Review` picks its texts, clock and dock by `room.phase` and lays out one card per
 * category with one `AnswerRow` per seat. The rows decide nothing themselves: taps go out through
 * `play`, and the new flags, counts and results come back in `room.npat`. `Gain` shows the
 * player's own sum for the round in the dock.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated, { FadeIn, FadeInDown } from 'react-native-reanimated';
import { BoardPage } from '@/games/rooms/stage/BoardPage';
import { ks, P } from '@/games/rooms/stage/stageLook';
import { TimerBar } from '@/games/rooms/stage/TimerBar';
import { PopIn } from '@/motion/PopIn';
import { ScorePop } from '@/motion/ScorePop';
import { Avatar } from '@/ui/Avatar';
import { Button3D } from '@/ui/Button3D';
import { useCalm } from '@/ui/calm';
import { sfx } from '@/ui/sound/sfx';
import { F } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { PressScale } from '@/ui/touch/PressScale';
import { useArrivalTouch } from '@/ui/touch/useArrivalTouch';
import { CAT_LABEL, NPAT_CATS, NPAT_VOTE_MS, type NpatCat } from '../partyModes';
import type { BoardProps } from '../room/usePartyRoom';
import { CAT_EMOJI } from './catEmoji';

const GAIN_MS = 700;
/**
 * Four unique words make 40, the most a round gives. Two unique and two shared ones just get here:
 * 10 + 10 + 5 + 5 = 30.
 */
const GREAT = 30;
/**
 * There is no colour for `invalid`, whose points fall back to `P.faint`.
 */
const WORTH: Record<string, string> = { unique: '#A5ED6E', shared: P.warn };

/** Everybody's words side by side: first the group finds the fakes, then they are worth points. */
export function Review({ room, me, plays, offset, play }: BoardProps) {
  const calm = useCalm();
  const { letter, done, gained } = room.npat!;
  const voting = room.phase === 'vote';
  // `done` starts empty with the vote, so having called STOP before doesn't lock this button.
  const settled = done.includes(me);
  // Whoever smashes STOP as the time runs out hasn't read a word yet.
  const pointerEvents = useArrivalTouch();
  const content = () => {
    haptic.tap();
    play({ type: 'votesDone' });
  };
  // The `Gain` panel stays away as long as `gained` is null, and a player without an entry in it
  // gets 0.
  const dock = voting ? (
    <Button3D label={settled ? 'WAITING FOR OTHERS…' : 'LOOKS GOOD ✓'} size="lg" disabled={settled} onPress={content} style={{ pointerEvents }} />
  ) : (
    gained && <Gain points={gained[me] ?? 0} />
  );
  // The phase as key mounts a new page when the vote turns into the score, so the cards enter
  // again. Who doesn't play gets no dock.
  return (
    <BoardPage key={room.phase} dock={plays && dock}>
      <View style={styles.head}>
        <View style={styles.square}>
          <Text allowFontScaling={false} style={styles.letter}>
            {letter}
          </Text>
        </View>
        <View style={styles.fill}>
          <Text accessibilityRole="header" style={styles.title}>
            {voting ? 'Vote out the fake ones' : 'Round scores'}
          </Text>
          <Text style={styles.sub}>
            {voting ? 'Tap an answer that is not legit. Majority wins.' : 'Unique 10 · Same as someone 5 · Out 0'}
          </Text>
        </View>
      </View>
      {voting && <TimerBar endsAt={room.endsAt} totalMs={NPAT_VOTE_MS} offset={offset} label="Voting" />}
      {NPAT_CATS.map((cat, i) => (
        <Animated.View key={cat} entering={(calm ? FadeIn : FadeInDown).duration(240).delay(50 * i)} style={styles.card}>
          <Text style={ks.kicker}>
            {CAT_EMOJI[cat]}  {CAT_LABEL[cat].toUpperCase()}
          </Text>
          {room.seats.map(({ id, name, photo }) => (
            <AnswerRow key={id} cat={cat} order={i} id={id} name={name} photo={photo} room={room} me={me} plays={plays} play={play} />
          ))}
        </Animated.View>
      ))}
    </BoardPage>
  );
}

interface AnswerRowProps extends Pick<BoardProps, 'room' | 'me' | 'plays' | 'play'> {
  cat: NpatCat;
  /**
   * Index of the category's card: its points wait 200 + 120 × order ms, so those of the third card
   * (order 2) pop in after 440 ms.
   */
  order: number;
  id: string;
  name: string;
  photo?: string | null;
}

function AnswerRow({ cat, order, id, name, photo, room, me, plays, play }: AnswerRowProps) {
  const { answers, results, flags, myFlags } = room.npat!;
  // Has to match the `owner|category` form that the room uses for its flags, or no mark is found.
  const key = `${id}|${cat}`;
  const result = results[id]?.[cat];
  // The judged text goes first once there is one. Before that the answer is trimmed, so mere
  // blanks count as empty: they show a dash and can't be flagged.
  const text = result?.text ?? answers[id]?.[cat]?.trim() ?? '';
  const flagged = room.phase === 'vote' && myFlags.includes(key);
  // The room ignores flags on one's own words, on empty ones and outside the vote, so the row is
  // disabled in the same cases.
  const mayFlag = plays && room.phase === 'vote' && id !== me && text !== '';
  // Undefined until the score phase, which makes the row show its flag count in place of points.
  const scored = room.phase === 'score' ? result : undefined;
  const out = scored?.status === 'invalid';
  const label = `${id === me ? 'You' : name}: ${text || 'blank'}${mayFlag ? (flagged ? '. Flagged by you, tap to undo' : '. Tap to flag') : ''}`;
  // Sends the wanted state, not a bare toggle, so the same frame arriving twice changes nothing
  // the second time.
  const flag = () => {
    sfx.play(flagged ? 'pop' : 'buzz', 0.6);
    play({ type: 'flag', id, cat, on: !flagged });
  };
  return (
    <PressScale aria-label={label} disabled={!mayFlag} feedback="tap" onPress={flag} style={[styles.row, flagged && styles.flagged]}>
      <Avatar seed={name} url={photo} size={26} />
      <Text numberOfLines={1} style={styles.name}>
        {id === me ? 'You' : name}
      </Text>
      <Text numberOfLines={1} style={[styles.answer, (out || !text) && styles.out, out && !!text && styles.struck]}>
        {text || '—'}
      </Text>
      {scored ? (
        <PopIn delay={200 + 120 * order}>
          <Text style={[styles.points, { color: WORTH[scored.status] ?? P.faint }]}>+{scored.pts}</Text>
        </PopIn>
      ) : (
        (flags[key] ?? 0) > 0 && <Text style={styles.flag}>🚩{flags[key]}</Text>
      )}
    </PressScale>
  );
}

function Gain({ points }: { points: number }) {
  const [landed, setLanded] = useState(0);
  // `landed` goes from 0 to 1 after the same `GAIN_MS` that the panel waits, so the cheer is
  // triggered as the panel pops in. Unmounting earlier clears the timer.
  useEffect(() => {
    const timer = setTimeout(() => setLanded(1), GAIN_MS);
    return () => clearTimeout(timer);
  }, []);
  return (
    <PopIn delay={GAIN_MS} sound style={styles.gain}>
      <Text style={styles.got}>YOU GOT</Text>
      <Text style={styles.gained}>+{points}</Text>
      {points > 0 && <ScorePop trigger={landed} text={points >= GREAT ? 'BAWAAL! 🔥' : 'nice!'} style={styles.pop} />}
    </PopIn>
  );
}

/**
 * `row` has a transparent border from the start, so `flagged` only has to colour it and nothing
 * shifts.
 */
const styles = StyleSheet.create({
  fill: { flex: 1, minWidth: 0 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  // Without a frame an I is a mere bar.
  square: { width: 50, height: 50, alignItems: 'center', justifyContent: 'center', borderRadius: 14, borderWidth: 2, borderColor: P.accent },
  letter: { fontFamily: F.display, fontSize: 36, lineHeight: 44, color: P.accent },
  title: { fontFamily: F.display, fontSize: 20, lineHeight: 24, letterSpacing: -0.3, color: '#FFFFFF' },
  sub: { fontFamily: F.semi, fontSize: 13, lineHeight: 18, color: P.dim },
  card: { gap: 2, paddingHorizontal: 8, paddingVertical: 8, borderRadius: 16, backgroundColor: 'rgba(10,14,26,0.6)' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 44,
    paddingHorizontal: 6,
    borderRadius: 12,
    borderWidth: 1.5,
    borderColor: 'transparent',
  },
  flagged: { borderColor: P.bad, backgroundColor: '#4A1F28' },
  name: { width: 74, fontFamily: F.bold, fontSize: 13, color: P.dim },
  answer: { flex: 1, minWidth: 0, fontFamily: F.heavy, fontSize: 16, color: '#FFFFFF' },
  out: { color: P.faint },
  struck: { textDecorationLine: 'line-through' },
  points: { fontFamily: F.black, fontSize: 15 },
  flag: { fontFamily: F.black, fontSize: 14, color: '#FFFFFF' },
  gain: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 10, minHeight: 52, borderRadius: 16, backgroundColor: P.warn },
  got: { fontFamily: F.black, fontSize: 13, letterSpacing: 1, color: '#081216' },
  gained: { fontFamily: F.display, fontSize: 28, color: '#081216' },
  pop: { top: -10 },
});
