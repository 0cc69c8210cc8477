/*
 * Puts the running game together from the live room: the room says what was called and won, while
 * the player's own marks are kept on the phone. Both meet in daubs, which decides how the ticket
 * looks and which prizes are complete. Taps, claims and calls go out through play and send, and
 * their outcome returns with a later room. The layout stretches on tall screens and tightens on
 * short ones.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ReactionTray } from '@/games/rooms/chat/ReactionTray';
import { useStarted } from '@/games/rooms/page/useStarted';
import { ComboBanner } from '@/motion/ComboBanner';
import { juice } from '@/motion/juice';
import { useLatest } from '@/motion/useLatest';
import { F } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { PressScale } from '@/ui/touch/PressScale';
import { useKeyedState } from '@/ui/useKeyedState';
import { claimChips } from '../claimChips';
import { keepMarks, loadMarks } from '../keptMarks';
import { patternComplete } from '../tambolaRules';
import { Ball } from './Ball';
import { Board } from './Board';
import { ClaimGrid } from './ClaimGrid';
import { Countdown } from './Countdown';
import { playNote } from './playNote';
import { TicketView } from './TicketView';
import type { TambolaLive } from './useTambolaRoom';

interface TambolaPlayProps {
  live: TambolaLive;
  showBoard: boolean;
}

/**
 * Height between the safe areas from which the roomier layout is used.
 */
const TALL = 740;
/** So many more points are shared out among ticket, claims and board. */
const MOST_SPARE = 190;
/** GO stands for a moment. */
const GO_MS = 600;

/** Ball, ticket, claims and board. */
export function TambolaPlay({ live, showBoard }: TambolaPlayProps) {
  // The room must have loaded before this is mounted, as everything below reads from it.
  const room = live.room!;
  const { width: screen, height } = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  const width = Math.min(screen, 480);
  const tall = height - top - bottom >= TALL;
  // 763 usable points leave 23 to spare, which makes a ticket cell 54 + 23 / 9, about 56.6 high.
  // The limit of 190 stops the growth at about 75.
  const spare = tall ? Math.min(MOST_SPARE, height - top - bottom - TALL) : 0;
  const { code, turnSeq, startsAt, ticket, freeDaub, prizes, bogeys, maxBogeys, settings, paused } = room;
  const { myId, myName, play, send, path, offset, banner, serverNow } = live;
  const [started] = useStarted(startsAt, serverNow, GO_MS);
  // A startsAt of 0 means there is no start to wait for, so no countdown is shown.
  const counting = startsAt > 0 && !started;

  // A new turnSeq makes a new key, so marks from the last game are neither shown nor loaded for
  // this one.
  const game = `${code}/${turnSeq}`;
  const [marks, setMarks] = useKeyedState<readonly number[]>(game, () => loadMarks(game));
  const called = new Set(room.called);
  // The bonus mark comes with the room and isn't saved with the others, but counts like them
  // towards a pattern.
  const daubs = new Set(freeDaub === null ? marks : [...marks, freeDaub]);
  // The bonus mark can be chosen once: as soon as the room holds one, tapping an uncalled number
  // only gives a small tick.
  const picking = ticket !== null && freeDaub === null;

  const tap = useLatest((n: number) => {
    // A mark can't be taken back, so a second tap on it does nothing.
    if (daubs.has(n)) return;
    if (called.has(n)) {
      juice.daub();
      const next = [...marks, n];
      setMarks(next);
      keepMarks(game, next);
    } else if (picking && !counting) {
      // The mark isn't drawn yet at this point; it appears when the room comes back with freeDaub.
      if (play({ type: 'free', n })) juice.select();
    } else haptic.tick();
  });
  // This function stays the same for the life of the screen and looks up the newest tap at each
  // press. Passing tap.current itself would hand the memoised cells a new function on each render.
  const [onCell] = useState(() => (n: number) => tap.current(n));

  const chips = claimChips(prizes, {
    me: myId,
    calledCount: room.called.length,
    // Judged by what the player has marked, not by what was called: a called number that was
    // overlooked keeps the prize open.
    complete: (id) => ticket !== null && patternComplete(ticket, daubs, id),
    blocked: ticket === null || counting || bogeys >= maxBogeys,
  });
  // A paused game is called by hand even if it was set to call by itself.
  const byHand = !settings.auto || paused;
  // Then the last claims come in, and one more call would cut them off.
  const over = room.called.length === 90 || prizes.some(({ id, winnerIds }) => id === 'full' && winnerIds.length > 0);
  const calls = byHand && !over && room.hostId === myId;
  const firstByHand = room.hostId === myId ? 'All ready? Call the first number.' : 'The host calls the first number…';
  const note = playNote(room, myId);
  // Keyed by the number of calls, so the button is released when the next number arrives and a
  // quick second press can't skip one.
  const [asked, setAsked] = useKeyedState(room.called.length, false);
  const reactions = <ReactionTray path={path} send={send} style={{ marginBottom: Math.max(bottom, 6) }} />;

  return (
    <View style={styles.fill}>
      <ScrollView style={styles.fill} contentContainerStyle={[styles.page, { width, gap: tall ? 14 + spare / 30 : 8 }]}>
        {counting ? (
          <Countdown startsAt={startsAt} offset={offset} />
        ) : (
          <Ball n={room.last} line={room.lastCall || (byHand && !room.called.length ? firstByHand : null)} count={room.called.length}>
            {calls && (
              <PressScale
                role="button"
                disabled={asked}
                onPress={() => {
                  // If the request couldn't be sent, the button stays usable for another try.
                  if (send({ type: 'skip' })) setAsked(true);
                }}
                style={[styles.call, asked && styles.off]}
              >
                <Text style={styles.callText}>Call the next number</Text>
              </PressScale>
            )}
          </Ball>
        )}
        {ticket ? (
          <TicketView
            ticket={ticket}
            daubs={daubs}
            called={called}
            onCell={onCell}
            name={myName}
            code={code}
            free={freeDaub}
            picking={picking}
            cellHeight={tall ? 54 + spare / 9 : 44}
          />
        ) : (
          <Text style={styles.note}>You are watching. Your ticket comes with the next game.</Text>
        )}
        {note && (
          <Text aria-live="polite" style={styles.note}>
            {note}
          </Text>
        )}
        <ClaimGrid chips={chips} width={width} chipHeight={44 + spare / 14} onClaim={(prize) => play({ type: 'claim', prize })} />
        {showBoard && <Board called={called} last={room.last} columns={tall ? 15 : 18} cellHeight={tall ? 24 + spare / 19 : 15.5} />}
        {!tall && reactions}
      </ScrollView>
      {tall && reactions}
      <ComboBanner trigger={banner.wins} text={banner.text} sub={banner.sub} />
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  page: { alignSelf: 'center', paddingBottom: 8 },
  call: { alignSelf: 'flex-start', minHeight: 36, justifyContent: 'center', paddingHorizontal: 14, borderRadius: 12, backgroundColor: '#FFC21A' },
  callText: { fontFamily: F.black, fontSize: 13, color: '#081216' },
  off: { opacity: 0.5 },
  note: { paddingHorizontal: 16, fontFamily: F.bold, fontSize: 13, lineHeight: 17, textAlign: 'center', color: 'rgba(255,255,255,0.8)' },
});
