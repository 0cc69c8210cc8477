/*
 * Draws the game of passing chits until somebody holds four alike. While playing, a tap on a chit
 * either passes it or slaps, depending on the phase and the hand, and the dock button always
 * slaps. Both go out through play, and the room that comes back decides what is shown. Only the
 * tapped chit is kept here, to dim it before the room confirms. The reveal phase returns early
 * with everybody's hand and who was late.
 */
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { BoardPage } from '@/games/rooms/stage/BoardPage';
import { ks, P } from '@/games/rooms/stage/stageLook';
import { TimerBar } from '@/games/rooms/stage/TimerBar';
import { DealIn } from '@/motion/DealIn';
import { juice } from '@/motion/juice';
import { Button3D } from '@/ui/Button3D';
import { fitWords } from '@/ui/fitText';
import { F, radius } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import { useKeyedState } from '@/ui/useKeyedState';
import { ChitPicture } from './ChitPicture';
import { PlayerChip } from './PlayerChip';
import { RolePicture } from './RolePicture';
import type { PanelProps } from './useChitRoom';
import { Watching } from './Watching';

/** Written smaller, since a browser doesn't shrink it. */
const LONG_WORD = /\S{12}/;

/** What somebody holds, each chit named once. */
const handWords = (hand: readonly string[]) =>
  [...new Set(hand)]
    .map((chit) => {
      // A Set keeps the order of first sight, so Momo, Momo, Idli, Dosa becomes "Momo ×2 · Idli ·
      // Dosa".
      const count = hand.filter((other) => other === chit).length;
      return count > 1 ? `${chit} ×${count}` : chit;
    })
    .join(' · ');

/** Pass one, collect four, slap. */
export function SlapPlay({ room, me, offset, nameOf, play }: PanelProps) {
  const { height } = useWindowDimensions();
  // Up to a height of 680 a chit is 104 high, at 770 it is 124, and from 914 on it stays at 156.
  const chitHeight = Math.min(156, Math.max(104, 104 + (height - 680) / 4.5));
  const { phase, hand, picked, passes, slaps, caller, falseSlaps, last } = room;
  // Also a hand that is dealt anew, since somebody left, is another one.
  const dealt = `${room.games}/${room.turnSeq}`;
  // Tied to the deal: once the key changes, say from 0/1 to 0/2, the tapped chit is forgotten and
  // the new hand can be passed.
  const [pending, setPending] = useKeyedState<number | null>(dealt, null);
  // The room's own record wins over the local tap. Chit 0 is a real choice, so this must be ?? and
  // not ||.
  const chosen = room.myPick ?? pending;
  // The length has to be tested too, because every is true for an empty hand.
  const four = hand?.length === 4 && hand.every((chit) => chit === hand[0]);
  const head = (
    <>
      <Text style={ks.kicker}>
        ROUND {room.round}/{room.rounds} · {passes} {passes === 1 ? 'PASS' : 'PASSES'}
      </Text>
      <TimerBar endsAt={room.endsAt} totalMs={room.endsAt - room.phaseAt} offset={offset} />
    </>
  );
  if (phase === 'reveal') {
    // Whoever came later had nothing to slap for.
    const dealtIn = room.seats.filter(({ id }) => last?.hands?.[id]);
    // Without a caller there was nothing to slap for, so nobody counts as asleep.
    const asleep = last?.caller ? dealtIn.filter(({ id }) => !last.slaps.includes(id)) : [];
    const slowest = nameOf(last?.loser ?? null, true);
    // Two or more sleepers are only counted. With one, the loser is named as never having slapped,
    // and with none, as the last to slap: "arjun slapped last."
    const late = asleep.length > 1 ? `${asleep.length} never slapped.` : `${slowest} ${asleep.length > 0 ? 'never slapped' : 'slapped last'}.`;
    return (
      <BoardPage key="reveal" head={head}>
        <Text accessibilityRole="header" style={styles.title}>
          {last?.caller ? `${nameOf(last.caller, true)} had four. ${late}` : 'Nobody got four this time.'}
        </Text>
        {dealtIn.map((one, i) => (
          <PlayerChip
            key={one.id}
            {...one}
            mine={one.id === me}
            tag={`${handWords(last?.hands?.[one.id] ?? [])}${last?.falseSlaps.includes(one.id) ? ' · fake SLAP' : ''}`}
            picture={one.id === last?.loser || asleep.includes(one) ? <RolePicture role="Slow" size={32} /> : one.id === last?.caller && <RolePicture role="Slap" size={32} />}
            delta={last?.deltas[one.id] ?? 0}
            place={i}
          />
        ))}
      </BoardPage>
    );
  }
  // In the slap phase this asks whether the own slap is in. Before it, a fake slap blocks the
  // button, but not for a hand of four alike, so an earlier mistake doesn't cost the real call.
  const slapped = phase === 'slap' ? slaps.includes(me) : !four && falseSlaps.includes(me);
  const slap = () => {
    juice.daub();
    play({ type: 'slap' });
  };
  // Who is told to slap hits whatever lies under the words, and gives no chit away by it.
  const slapping = phase === 'slap' || four;
  // Whoever holds no hand gets no button and sees Watching further down.
  const dock = hand && (
    <Button3D
      label={slapped ? (phase === 'slap' ? 'IN TIME ✓' : 'FAKE SLAP. -50') : 'SLAP! 🖐️'}
      tone={slapping ? 'green' : 'red'}
      size="lg"
      disabled={slapped}
      onPress={slap}
    />
  );
  // The headline takes the first case that fits: a called slap, then no hand, then four alike, and
  // only then whether a chit has been chosen.
  return (
    <BoardPage head={head} dock={dock}>
      <Text accessibilityRole="header" aria-live="polite" style={styles.title}>
        {phase === 'slap' ? `${nameOf(caller, true)} called it. SLAP!` : !hand ? 'One chit each goes left' : four ? 'Four alike. SLAP!' : chosen === null ? 'Which one goes left?' : 'Gone. Waiting for the others…'}
      </Text>
      <View style={styles.hand}>
        {hand?.map((text, i) => (
          <DealIn key={i} index={i} fromY={340} dealKey={dealt} style={styles.place}>
            <PressScale
              aria-label={`${slapping ? 'Slap' : 'Pass'} ${text}`}
              disabled={slapping ? slapped : chosen !== null}
              onPress={() => {
                // Has to come before the pass, or a tap meant as a slap would give away one of the
                // four.
                if (slapping) return slap();
                juice.deal();
                // Dimmed only if play returns true. Otherwise the choice stays open and another
                // tap can try again.
                if (play({ type: 'pass', chit: i })) setPending(i);
              }}
              style={[styles.chit, { height: chitHeight }, four && styles.ready, chosen === i && styles.gone]}
            >
              <ChitPicture chit={text} size={Math.round(0.42 * chitHeight)} />
              <Text {...fitWords(text, 0.6)} style={[styles.text, LONG_WORD.test(text) && styles.long]}>
                {text}
              </Text>
            </PressScale>
          </DealIn>
        ))}
      </View>
      {!hand && <Watching room={room} me={me} />}
      {phase === 'pass' && (
        <Text style={styles.count}>
          {picked.length}/{room.dealt} passed
        </Text>
      )}
    </BoardPage>
  );
}

/**
 * Two places of 46 per cent and the gap fill a row, so four chits make two rows. The smaller size
 * for long words is applied after text and overrides its 20.
 */
const styles = StyleSheet.create({
  title: { fontFamily: F.display, fontSize: 22, lineHeight: 27, letterSpacing: -0.3, color: '#FFFFFF' },
  hand: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 10, paddingVertical: 10 },
  place: { width: '46%' },
  chit: {
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: 6,
    paddingHorizontal: 3,
    borderRadius: radius.md,
    borderWidth: 3,
    borderBottomWidth: 5,
    borderColor: '#FFF6E6',
    borderBottomColor: '#C99A5E',
    backgroundColor: '#FFF6E6',
  },
  ready: { borderColor: P.accent, borderBottomColor: P.accent },
  gone: { opacity: 0.35, transform: [{ translateX: -24 }, { translateY: -12 }, { rotate: '-10deg' }] },
  text: { fontFamily: F.display, fontSize: 20, lineHeight: 22, textAlign: 'center', color: '#0E1A1F' },
  long: { fontSize: 17 },
  count: { fontFamily: F.heavy, fontSize: 13, textAlign: 'center', color: P.dim },
});
