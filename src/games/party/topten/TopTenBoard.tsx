/*
 * Shows a Top Ten round to a room: the question and clock, the ten slots, and a dock with feed and
 * guess bar for those who play. What is on the board comes from `room`, so a found slot appears
 * through new props. Events add what the state does not tell: the lines about a player's own
 * guesses, sounds, shakes, particles and banners. A guess goes out through `play` and is judged
 * elsewhere; its result comes back as an event.
 */
import { memo, useRef, useState } from 'react';
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { ttCloseText } from '@/games/answers/ttMatch';
import { faceIn } from '@/games/rooms/page/faceIn';
import { BoardPage } from '@/games/rooms/stage/BoardPage';
import { GuessBar } from '@/games/rooms/stage/GuessBar';
import { ks, P } from '@/games/rooms/stage/stageLook';
import { TimerBar } from '@/games/rooms/stage/TimerBar';
import { ComboBanner } from '@/motion/ComboBanner';
import { juice } from '@/motion/juice';
import { ParticleBurst, type ParticleBurstHandle } from '@/motion/particles/ParticleBurst';
import { ScorePop } from '@/motion/ScorePop';
import { useShake } from '@/motion/useShake';
import { useTrigger } from '@/motion/useTrigger';
import { useActive } from '@/ui/activity';
import { F } from '@/ui/tokens';
import { useKeyedState } from '@/ui/useKeyedState';
import type { PartyEvent } from '../room/partyEvent';
import { usePartyEvents } from '../room/usePartyEvents';
import type { BoardProps } from '../room/usePartyRoom';
import { Feed, type FeedLine } from './Feed';
import { DEEP_CUT, Slot } from './Slot';

const FEED_KEPT = 4;
const ROOMY = 700;

/** Ten hidden answers, and everybody after them at once. */
export const TopTenBoard = memo(function TopTenBoard({ room, me, plays, offset, play, events }: BoardProps) {
  const { height } = useWindowDimensions();
  const focused = useActive();
  const { style, shake } = useShake();
  const burst = useRef<ParticleBurstHandle>(null);
  // `n` is the trigger and grows with every hit, so two hits worth the same points both pop. The
  // banner below works the same way.
  const [pop, setPop] = useState({ n: 0, text: '' });
  const [banner, setBanner] = useState({ n: 0, text: '', sub: '' });
  // The room must be playing Top Ten whenever this board is mounted, as nothing here handles a
  // missing `topten`.
  const topten = room.topten!;
  // The number of games is part of the key, because a second game starts again at round 1 and
  // would otherwise share a key with the first.
  const round = `${room.games}/${room.round}`;
  const [feed, setFeed] = useKeyedState<FeedLine[]>(round, []);
  const { slots, gained } = topten;
  const found = slots.filter(({ by }) => by).length;
  // In every other phase the answers are open, the clock gives way to the result, and the dock is
  // gone.
  const hunting = room.phase === 'hunt';

  const shout = (text: string, sub: string) => setBanner(({ n }) => ({ n: n + 1, text, sub }));
  const answer = (event: PartyEvent) => {
    // Works from the old feed and not from the rendered one. When two events arrive together, the
    // second would otherwise overwrite the line of the first.
    const note = (kind: FeedLine['kind'], text: string) => setFeed((old) => [{ key: event.n, kind, text }, ...old].slice(0, FEED_KEPT));
    // The fields differ by type of event, so each gets a fallback; a finder without a name becomes
    // “someone”.
    const { type, slot = 0, pts = 0, text = '', by = 'someone', as } = event;
    if (type === 'miss') {
      juice.fail();
      shake(6);
      note('miss', `✗ “${text}” isn't on the board`);
    } else if (type === 'taken') {
      juice.lose();
      note('taken', `🫠 #${slot + 1} already grabbed by ${by}`);
    } else if (type === 'vague') {
      juice.tap();
      note('taken', `🤔 “${text}” fits two answers. Be more specific!`);
    } else if (type === 'claim' && event.id !== me) {
      // Somebody else's hit gets no feed line, as the slot itself shows it. The coin sounds only
      // while this screen is the active one.
      if (focused) juice.coin();
    } else if (type === 'claim') {
      // Slots count from 0, so the ranks #8 to #10 get stars and a banner, and the higher ones get
      // confetti.
      const deep = slot >= DEEP_CUT;
      juice.success();
      setPop(({ n }) => ({ n: n + 1, text: `+${pts}` }));
      // A guess that was merely close is answered with the wording for the right spelling; an
      // exact one gets its rank. Slot 1 worth 100 reads “#2 · +100”.
      note('hit', `✅ ${event.close && as ? ttCloseText(as) : `#${slot + 1}`} · +${pts}`);
      burst.current?.burst({ kind: deep ? 'stars' : 'confetti', count: deep ? 22 : 14, y: 260 });
      if (deep) shout('DEEP CUT 💎', `+${pts}`);
    }
  };
  usePartyEvents(events, answer);
  // Waits for the hunt to be over, so the banner comes with the open board and not over the last
  // guess.
  const cleared = !hunting && found === slots.length;
  // The check inside the callback keeps it silent when the value is false.
  useTrigger(cleared, () => cleared && shout('BOARD CLEARED 🧹', 'all 10 found'));

  // Those who only watch get no dock. The bar is keyed by round, so a half-typed guess does not
  // carry over to the next question. `endsAt - offset` puts the room's end on the phone's clock.
  // Below a height of 700 two feed lines show instead of four, though four are kept.
  const dock = hunting && plays && (
    <>
      <Feed lines={feed.slice(0, height >= ROOMY ? FEED_KEPT : 2)} />
      <GuessBar
        key={round}
        label="Your guess"
        placeholder="Spam your guesses…"
        button="GO"
        until={room.endsAt - offset}
        onSubmit={(text) => play({ type: 'guess', text })}
      />
      <ScorePop trigger={pop.n} text={pop.text} style={styles.pop} />
    </>
  );
  // Prompt and slots are keyed by round too: the prompt fades in anew, and no slot passes its old
  // answer on to the next board. A finder is looked up with `faceIn`, except the player, who reads
  // “you”. Someone who scored nothing has no entry in `gained` and sees +0.
  return (
    <BoardPage
      style={style}
      dock={dock}
      effects={
        <>
          <ParticleBurst ref={burst} />
          <ComboBanner trigger={banner.n} text={banner.text} sub={banner.sub} style={styles.banner} />
        </>
      }
    >
      <Animated.View key={round} entering={FadeIn.duration(220)} style={styles.prompt}>
        <Text style={ks.kicker}>
          BOARD {room.round}/{room.totalRounds} · {found}/{slots.length} FOUND
        </Text>
        <Text accessibilityRole="header" style={styles.question}>
          {topten.emoji} {topten.q}
        </Text>
        {hunting ? (
          <TimerBar endsAt={room.endsAt} totalMs={room.settings.secs * 1000} offset={offset} />
        ) : (
          <Text style={ks.body}>
            Time! Full board below.
            {plays && (
              <>
                {' '}
                You scored <Text style={styles.points}>+{gained[me] ?? 0}</Text> this round.
              </>
            )}
          </Text>
        )}
      </Animated.View>
      <View style={styles.grid}>
        {slots.map(({ pts, text, by }, i) => (
          <Slot
            key={`${round}/${i}`}
            i={i}
            pts={pts}
            text={text}
            who={by ? (by === me ? 'you' : faceIn(room, by)?.name) : undefined}
            photo={faceIn(room, by)?.photo}
            mine={by === me}
            open={!hunting}
          />
        ))}
      </View>
    </BoardPage>
  );
});

const styles = StyleSheet.create({
  prompt: { gap: 4 },
  question: { fontFamily: F.display, fontSize: 21, lineHeight: 25, letterSpacing: -0.3, color: '#FFFFFF' },
  points: { fontFamily: F.black, color: P.accent },
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 6 },
  pop: { top: -14, right: 20, alignSelf: 'auto' },
  banner: { top: 40 },
});
