/*
 * Shows a film title in literal translation, with tiles for the real one, and takes guesses until
 * the time is up. Everything about the title comes from `room.transify`: the mask fills with
 * letters as hints drop, and the full title replaces it for those who solved it or once guessing
 * is over. Two effects watch for these changes, one to sound a hint and one to celebrate at the
 * end. Guesses leave through `play`, and the replies come back in `feed`.
 */
import { memo, useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated, { FadeIn, FadeInDown } from 'react-native-reanimated';
import { faceIn } from '@/games/rooms/page/faceIn';
import { BoardPage } from '@/games/rooms/stage/BoardPage';
import { GuessBar } from '@/games/rooms/stage/GuessBar';
import { ks, P } from '@/games/rooms/stage/stageLook';
import { WaitingFlame } from '@/games/rooms/stage/WaitingFlame';
import { CountdownRing } from '@/motion/CountdownRing';
import { juice } from '@/motion/juice';
import { ParticleBurst, type ParticleBurstHandle } from '@/motion/particles/ParticleBurst';
import { PopIn } from '@/motion/PopIn';
import { useActive } from '@/ui/activity';
import { useCalm } from '@/ui/calm';
import { liveWords } from '@/ui/liveWords';
import { F, radius } from '@/ui/tokens';
import { FeedLine } from '../room/FeedLine';
import type { BoardProps } from '../room/usePartyRoom';
import { Tile } from './Tile';

const INDUSTRIES: Readonly<Record<string, string>> = {
  Bollywood: '#FF9600',
  Tollywood: '#CE82FF',
  Kollywood: '#FF4B4B',
  Mollywood: '#58CC02',
  Sandalwood: '#FFC800',
  Hollywood: '#1CB0F6',
};
/**
 * Lines are taken from the end of `feed`, so the latest six stay.
 */
const FEED_SHOWN = 6;

/** A film title in painfully literal English. */
export const TransifyBoard = memo(function TransifyBoard({ room, me, plays, offset, play, feed }: BoardProps) {
  const calm = useCalm();
  const focused = useActive();
  const burst = useRef<ParticleBurstHandle>(null);
  // The room must be playing this mode while the board is mounted; a missing `transify` is not
  // handled.
  const { lang, clue, mask, title, solved, gained } = room.transify!;
  // An industry without a colour here gets the accent. Two hex digits are appended to the value
  // further down, so it has to be a six-digit hex colour.
  const color = INDUSTRIES[lang] ?? P.accent;
  const knows = solved.includes(me);
  const guessing = room.phase === 'guess';
  // A solver sees the title while others still guess. The null check comes first, because the
  // title may not have been sent yet.
  const shown = title !== null && (knows || !guessing);
  // Both forms are lists of words: the title is cut at spaces, so “Om Shanti Om” becomes three,
  // and the mask already comes that way.
  const words = shown ? title.toUpperCase().split(/\s+/) : mask;
  // Includes the number of games, so that round 1 of a second game is a new key.
  const round = `${room.games}/${room.round}`;

  // Counts the letters uncovered so far: a mask of `A__` and `_B` gives 2. Without any, `match`
  // returns null, hence the empty list.
  const hints = (mask.join('').match(/[A-Z]/g) ?? []).length;
  // An effect event reads the current phase and focus without making the effect depend on them;
  // otherwise solving the title or coming back to the screen could sound a hint again.
  const hint = useEffectEvent(() => {
    if (hints > 0 && guessing && !knows && focused) juice.flip();
  });
  // Runs when the count changes, and once on mount. The drop to 0 with a new title stays silent.
  useEffect(() => hint(), [hints]);

  // Does nothing for those who missed the title. `knows` is read when the timer fires, not when it
  // was set.
  const cheer = useEffectEvent(() => knows && burst.current?.burst({ kind: 'stars', count: 14, y: 180, colors: [color, '#FFFFFF', '#FFE066'] }));
  // Waits 200 ms after guessing ends, so that the open title is drawn before the stars. The
  // cleanup stops them if the next round begins or the board goes away first.
  useEffect(() => {
    if (guessing) return;
    const timer = setTimeout(() => cheer(), 200);
    return () => clearTimeout(timer);
  }, [guessing]);

  // A solver keeps the bar, locked and with other words in it, until the phase ends. The key by
  // round gives each title a fresh bar.
  const dock = guessing && plays && (
    <GuessBar
      key={round}
      label="Your guess"
      placeholder={knows ? 'You got it! Sit back 😎' : 'The real title…'}
      button="GUESS"
      locked={knows}
      until={room.endsAt - offset}
      onSubmit={(text) => play({ type: 'guess', text })}
    />
  );
  // Best first, without those who got nothing: 0, 50 and 80 points give 80, then 50. It is empty
  // while `gained` is missing.
  const scored = Object.entries(gained ?? {}).filter(([, points]) => points > 0).sort((a, b) => b[1] - a[1]);
  // The tiles carry one label for the whole title, so a screen reader does not spell out letters
  // and blanks. The verdict needs an entry in `gained`, so somebody without one is not told of a
  // miss. With `calm` on, the card fades in without sliding.
  return (
    <BoardPage dock={dock} effects={<ParticleBurst ref={burst} />}>
      <Animated.View key={round} entering={(calm ? FadeIn : FadeInDown).duration(260)} style={[styles.card, { borderColor: color }]}>
        <View style={styles.top}>
          <View style={styles.fill}>
            <Text style={ks.kicker}>
              TITLE {room.round}/{room.totalRounds} · ✅ {solved.length}/{room.players.length}
            </Text>
            <Text style={[styles.industry, { color, backgroundColor: `${color}26` }]}>{lang.toUpperCase()}</Text>
          </View>
          {guessing && <CountdownRing total={room.settings.secs} endsAt={room.endsAt - offset} runKey={round} size={54} color={color} />}
        </View>
        <Text style={styles.caption}>translated, very literally:</Text>
        <Text accessibilityRole="header" style={styles.clue}>
          “{clue}”
        </Text>
        <View accessible accessibilityLabel={shown ? `Answer: ${title}` : 'Hidden title'} style={styles.words}>
          {words.map((word, w) => (
            <View key={w} style={styles.word}>
              {Array.from(word).map((ch, i) => (
                <Tile key={i} ch={ch} solved={shown} index={i} />
              ))}
            </View>
          ))}
        </View>
        {gained && me in gained && (
          <PopIn delay={300} sound>
            <Text style={[styles.verdict, { color: knows ? '#A5ED6E' : P.softBad }]}>
              {knows ? `Nailed it · +${gained[me]}` : 'Missed this one 💀'}
            </Text>
          </PopIn>
        )}
        {guessing && knows && <Text style={[styles.verdict, { color: '#A5ED6E' }]}>Got it! Now watch the others suffer 😌</Text>}
      </Animated.View>
      <View {...liveWords} style={styles.feed}>
        {feed.length === 0 && guessing && <Text style={ks.body}>Wrong guesses show up here. Letter hints drop as the clock runs.</Text>}
        {feed.slice(-FEED_SHOWN).map((line) => (
          <FeedLine key={line.key} line={line} found="got it!" />
        ))}
        {!guessing && scored.length > 0 && (
          <Text style={styles.scored}>
            {scored.map(([id, points]) => `${id === me ? 'You' : (faceIn(room, id)?.name ?? '—')} +${points}`).join('   ')}
          </Text>
        )}
      </View>
      {!guessing && <WaitingFlame pose={knows ? 'hasya' : 'adbhuta'} />}
    </BoardPage>
  );
});

const styles = StyleSheet.create({
  fill: { flex: 1, gap: 5, alignItems: 'flex-start' },
  card: { gap: 6, padding: 14, borderRadius: radius.lg, borderWidth: 2, backgroundColor: 'rgba(14,20,28,0.72)' },
  top: { flexDirection: 'row', alignItems: 'center' },
  industry: { paddingHorizontal: 10, paddingVertical: 3, borderRadius: 20, overflow: 'hidden', fontFamily: F.black, fontSize: 11.5, letterSpacing: 1 },
  caption: { fontFamily: F.semi, fontSize: 13, color: P.dim },
  clue: { fontFamily: F.display, fontSize: 25, lineHeight: 30, letterSpacing: -0.4, color: '#FFFFFF' },
  words: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 14, rowGap: 8, marginTop: 4 },
  word: { maxWidth: '100%', flexDirection: 'row', flexWrap: 'wrap', gap: 3 },
  verdict: { fontFamily: F.black, fontSize: 15.5 },
  feed: { gap: 3, paddingHorizontal: 6 },
  scored: { fontFamily: F.heavy, fontSize: 14, lineHeight: 21, color: '#FFFFFF' },
});
