/*
 * Shows one round of the bomb game to a player or onlooker. Holder, phase and log come from the
 * room; the board itself keeps only the wait for a reply, the refusal text and the banner. An
 * answer leaves through `play` and comes back as a changed room or as a `nope` event. Changes of
 * holder and phase set off the sounds, shakes and the blast, which stay away while the screen is
 * out of focus.
 */
import { memo, useEffect, useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { faceIn } from '@/games/rooms/page/faceIn';
import { BoardPage } from '@/games/rooms/stage/BoardPage';
import { Chip } from '@/games/rooms/stage/Chip';
import { GuessBar } from '@/games/rooms/stage/GuessBar';
import { ks, P } from '@/games/rooms/stage/stageLook';
import { ComboBanner } from '@/motion/ComboBanner';
import { juice } from '@/motion/juice';
import { ParticleBurst, type ParticleBurstHandle } from '@/motion/particles/ParticleBurst';
import { useShake } from '@/motion/useShake';
import { useTrigger } from '@/motion/useTrigger';
import { useActive } from '@/ui/activity';
import { useCalm } from '@/ui/calm';
import { F } from '@/ui/tokens';
import { useKeyedState } from '@/ui/useKeyedState';
import type { PartyEvent } from '../room/partyEvent';
import { usePartyEvents } from '../room/usePartyEvents';
import type { BoardProps } from '../room/usePartyRoom';
import { LiveBomb } from './LiveBomb';
import { after } from './passOrder';

const BOOM_LINES = [
  'cooked 🍳',
  'deep-fried 🍟',
  'roasted like a papad 🔥',
  'blown to Bandra 💨',
  'sent to the shadow realm 👻',
  'toast. literally. 🍞',
] as const;
/**
 * Longest time that the answer field stays locked when neither a changed room nor a refusal
 * arrives.
 */
const WAITING_MS = 3000;
const LOG_SHOWN = 8;
const MINE = ['#FF4B4B', '#FF9600'] as const;
const THEIRS = ['#FF9600', '#FFC800'] as const;

/** A fresh answer passes the bomb on; nobody knows when it bursts. */
export const BombBoard = memo(function BombBoard({ room, me, plays, offset, play, events }: BoardProps) {
  const calm = useCalm();
  const focused = useActive();
  const { style, shake } = useShake();
  const burst = useRef<ParticleBurstHandle>(null);
  // Mount the board only for a room that carries a bomb: `!` checks nothing at run time, and the
  // next line would throw.
  const bomb = room.bomb!;
  const { holder, order, passes, boomId, log, gained } = bomb;
  // With `games` in the key, the same round number under another `games` value still counts as a
  // new round.
  const round = `${room.games}/${room.round}`;
  const lit = room.phase === 'fuse';
  const mine = lit && holder === me;
  const nameOf = (id: string | null) => faceIn(room, id)?.name;

  // Zero means that no answer is pending. Whatever settles an answer changes the key and so
  // unlocks the field: a pass, a new phase or a newer `nope`. `passes` is needed beside `holder`,
  // because `nextHolder` gives the bomb back to the same player when there is nobody else.
  const [waiting, setWaiting] = useKeyedState<number>(`${round}/${room.phase}/${holder}/${passes}/${events.findLast(({ type }) => type === 'nope')?.n}`, 0);
  useEffect(() => {
    if (!waiting) return;
    const timer = setTimeout(() => setWaiting(0), WAITING_MS);
    return () => clearTimeout(timer);
  }, [waiting, setWaiting]);
  // Keyed without `passes` or phase, so the text stays while the holder tries again and goes once
  // the bomb moves on.
  const [refused, setRefused] = useKeyedState(`${round}/${holder}`, '');
  const [banner, setBanner] = useState<{ n: number; sub: string; colors: readonly [string, string] }>({ n: 0, sub: '', colors: MINE });

  // Runs for each party event but acts on `nope` alone. Out of focus, the refusal is dropped
  // altogether, its text included.
  const refuse = ({ type, text = '', reason }: PartyEvent) => {
    if (type !== 'nope' || !focused) return;
    juice.fail();
    shake(7);
    setRefused(reason === 'used' ? `“${text}” was already used. Try a fresh answer.` : `“${text}” isn't in this deck. Try another.`);
  };
  usePartyEvents(events, refuse);

  // Tells a change of holder by sound: urgent if the bomb is now mine, a light one if it went to
  // somebody else.
  const pass = () => {
    if (!lit || !focused) return;
    if (mine) juice.urgent();
    else juice.deal();
  };
  useTrigger(`${round}/${holder}`, pass, true);

  // Its trigger also fires when a fuse is lit, as the phase is part of the key; the `lit` check
  // lets only the burst through.
  const explode = () => {
    if (lit || !boomId || !focused) return;
    // Picked by round and not by chance, so that all phones show the same line: round 7 gives 7 %
    // 6 = 1, “deep-fried”.
    const line = BOOM_LINES[room.round % BOOM_LINES.length];
    // Calm mode drops the shake and the sparkles; sound and banner still tell what happened.
    if (!calm) {
      shake(7);
      burst.current?.burst({ kind: 'sparkles', count: 18, y: 220, power: 1.2, colors: ['#FF691B', '#FF9600', '#FFC800'] });
    }
    const own = boomId === me;
    if (own) juice.lose();
    else juice.success();
    // `n` grows with each burst, so the banner's trigger changes even if the text is the same as
    // before.
    setBanner(({ n }) => ({ n: n + 1, sub: own ? `you got ${line}` : `${nameOf(boomId) ?? 'Someone'} got ${line}`, colors: own ? MINE : THEIRS }));
  };
  useTrigger(`${round}/${room.phase}`, explode);

  const others = after(order, holder);
  // Only a forecast for the hint; `nextHolder` in the room decides. With B and C to follow, an
  // offline B is skipped for C, but if both are offline it names B. An id without a seat counts as
  // online here.
  const next = others.find((id) => room.seats.find((seat) => seat.id === id)?.online !== false) ?? others[0] ?? null;
  const answer = (text: string) => {
    const sent = play({ type: 'answer', text });
    // The time is a handy non-zero value that differs from one send to the next, so the effect
    // above starts a fresh timer.
    if (sent) setWaiting(Date.now());
    return sent;
  };
  // Only the holder gets an answer field. While a reply is pending, the notice about checking
  // takes the place of an earlier refusal.
  const dock = mine && (
    <>
      {(refused || !!waiting) && <Text style={styles.refused}>{waiting ? 'Checking your answer…' : refused}</Text>}
      <GuessBar
        key={round}
        label={`Your answer for ${bomb.cat}`}
        placeholder="Type your answer…"
        button={waiting ? 'Wait…' : 'Pass →'}
        tone="red"
        locked={!!waiting}
        autoFocus
        onSubmit={answer}
      />
    </>
  );
  const holderName = nameOf(holder) ?? '…';
  return (
    <BoardPage
      style={style}
      dock={dock}
      effects={
        <>
          <ParticleBurst ref={burst} />
          <ComboBanner trigger={banner.n} text="BOOM 💥" sub={banner.sub} colors={banner.colors} style={styles.banner} />
        </>
      }
    >
      <Animated.View key={round} entering={FadeIn.duration(220)} style={[styles.card, mine && styles.mine]}>
        <Text style={ks.kicker}>
          BOMB {room.round}/{room.totalRounds} · {passes} {passes === 1 ? 'PASS' : 'PASSES'}
        </Text>
        <Text accessibilityRole="header" style={styles.cat}>
          {bomb.emoji} {bomb.cat}
        </Text>
        <LiveBomb
          startedAt={bomb.startedAt}
          secs={room.settings.secs}
          offset={offset}
          live={lit && focused}
          exploded={!lit}
          passes={passes}
          hint={mine || !plays ? `A valid answer passes it to ${nameOf(next) ?? 'the next player'}.` : 'Get your answer ready for your turn.'}
        />
        <Text aria-live="polite" style={[styles.line, mine && { color: '#FFAC73' }]}>
          {lit
            ? mine
              ? 'Your turn — type a fresh answer.'
              : `${holderName} has the bomb.`
            : `${boomId === me ? 'You' : (nameOf(boomId) ?? 'Someone')} got caught! Everyone returns next round.`}
        </Text>
        {lit && !mine && <Text style={styles.warning}>It could burst any moment. Keep it moving!</Text>}
        {!lit && plays && gained && <Text style={styles.gained}>+{gained[me] ?? 0} points this round</Text>}
      </Animated.View>
      <Text style={ks.kicker}>PASS ORDER</Text>
      <View style={styles.order}>
        {[...new Set(order)].map((id) => {
          // An id in the order that has no seat is left out of the row.
          const seat = room.seats.find((other) => other.id === id);
          return (
            seat && (
              <Chip
                key={id}
                name={seat.name}
                photo={seat.photo}
                active={lit && id === holder}
                dim={!lit && id !== boomId}
                right={id === me ? 'you' : undefined}
              />
            )
          );
        })}
      </View>
      {log.length > 0 && (
        <View>
          {log.slice(-LOG_SHOWN).reverse().map(({ id, text }, i) => (
            <Animated.Text key={log.length - i} entering={FadeIn.duration(160)} numberOfLines={1} style={[styles.log, i === 0 && styles.newest]}>
              {nameOf(id) ?? '—'}: <Text style={styles.answer}>{text}</Text>
            </Animated.Text>
          ))}
        </View>
      )}
    </BoardPage>
  );
});

/**
 * `mine` is laid over `card` and changes just the border colour, so nothing shifts when the turn
 * comes; `newest` does the same for the text colour of `log`.
 */
const styles = StyleSheet.create({
  card: {
    flexGrow: 1,
    gap: 4,
    padding: 12,
    borderRadius: 22,
    borderWidth: 2,
    borderColor: P.line,
    backgroundColor: 'rgba(14,18,28,0.6)',
  },
  mine: { borderColor: P.bad },
  cat: { fontFamily: F.display, fontSize: 23, lineHeight: 28, letterSpacing: -0.4, color: '#FFFFFF' },
  line: { fontFamily: F.black, fontSize: 16, textAlign: 'center', color: '#FFFFFF' },
  warning: { fontFamily: F.semi, fontSize: 13.5, lineHeight: 18, textAlign: 'center', color: P.dim },
  gained: { fontFamily: F.black, fontSize: 15, textAlign: 'center', color: P.warn },
  refused: { fontFamily: F.heavy, fontSize: 13.5, color: P.warn },
  order: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  log: { fontFamily: F.semi, fontSize: 13.5, lineHeight: 20, color: P.dim },
  newest: { color: '#FFFFFF' },
  answer: { fontFamily: F.black },
  banner: { top: 40 },
});
