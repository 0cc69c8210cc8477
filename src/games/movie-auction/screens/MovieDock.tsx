/*
 * Shows the purse and whatever the player can do about the current movie. MovieDock draws the
 * frame and guards the buttons against a touch meant for the previous ones, while action picks the
 * content from the stage of the lot and the player's own standing. Taps go out through bid and
 * pass of the live room.
 */
import type { ReactNode } from 'react';
import { type LayoutChangeEvent, StyleSheet, Text, View } from 'react-native';
import { DockNote, DockShell, LeadPill, OpenRow, RaiseRow, WatchNote } from '@/games/auction-kit/DockRows';
import { JuicyButton } from '@/motion/JuicyButton';
import { F } from '@/ui/tokens';
import { useArrivalTouch } from '@/ui/touch/useArrivalTouch';
import { maFmt, maFmtInc } from '../maMoney';
import { MA } from './maLook';
import type { MovieAuctionLive } from './useMovieAuction';

interface MovieDockProps {
  live: MovieAuctionLive;
  bottom: number;
  onLayout: (event: LayoutChangeEvent) => void;
}

export function MovieDock({ live, bottom, onLayout }: MovieDockProps) {
  // The room must have arrived before the dock is drawn, here and in action.
  const { lot, me, players } = live.room!;
  // The amount spent is taken from the list of players, as me does not carry it. Someone without a
  // seat is not in that list and gets 0.
  const spent = players.find(({ id }) => id === live.myId)?.spent ?? 0;
  // Whoever bids a blink after the first must not pass: that button lies there by now.
  const pointerEvents = useArrivalTouch(String(typeof lot?.bid === 'number'));
  return (
    <DockShell purse={me ? `${maFmt(me.budget)} left` : undefined} purseSub={`spent ${maFmt(spent)}`} bottom={bottom} onLayout={onLayout}>
      <View style={{ pointerEvents }}>{action(live)}</View>
    </DockShell>
  );
}

/**
 * The order of the tests is the rule: first the lot's outcome, which concerns watchers too, then
 * watchers, then the player's own state. Past the watcher test, me is known to exist.
 */
function action({ room, myId, waiting, bid, pass }: MovieAuctionLive): ReactNode {
  const { lot, me, increments } = room!;
  if (!lot) return <DockNote>Next movie on the way…</DockNote>;
  if (lot.stage === 'sold') return <DockNote>Sold to {lot.leader === myId ? 'you' : lot.leaderName} 🔨</DockNote>;
  if (lot.stage === 'unsold') return <DockNote>Unsold. Nobody wanted it.</DockNote>;
  if (!me) return <WatchNote />;
  // Before bidding opens a player can only skip, and a skip already made takes the button away.
  if (lot.stage === 'reveal') {
    if (me.passed) return <DockNote>You&apos;re skipping this one. 🍿</DockNote>;
    return (
      <View style={styles.row}>
        <DockNote left>🎞️ Bidding opens in a sec…</DockNote>
        <JuicyButton label="SKIP" tone="dark" size="sm" accessibilityLabel="Skip this movie (pass)" onPress={pass} style={styles.skip} />
      </View>
    );
  }
  // The leader gets neither a raise nor a pass, so the dock offers no way to bid against oneself.
  if (me.leader) return <LeadPill />;
  if (me.passed) return <DockNote>You passed on this one. Watch the drama 🍿</DockNote>;
  // Until the first bid there is a single price, the opening one, so the two raises come only
  // after it.
  if (lot.bid === null) {
    return (
      <OpenRow
        label={`OPEN AT ${maFmt(lot.opening)}`}
        accessibilityLabel={`Bid ${maFmt(lot.opening)}`}
        disabled={waiting || me.budget < lot.opening}
        onOpen={() => bid('open')}
        onPass={pass}
      />
    );
  }
  // The button shows the step, but affordability goes by the price it leads to. With a bid of 200,
  // a step of 50 and a budget of 240, the price is 250 and the button is disabled.
  const raise = (kind: 'small' | 'large', step: number, to: number) => ({
    key: kind,
    big: maFmtInc(step),
    sub: maFmt(to),
    disabled: waiting || me.budget < to,
    // Only the kind of raise is passed on, not the amount.
    onPress: () => bid(kind),
    accessibilityLabel: `Raise by ${maFmtInc(step)} to ${maFmt(to)}`,
  });
  return (
    <RaiseRow
      raises={[raise('small', increments[0], lot.nextSmall), raise('large', increments[1], lot.nextLarge)]}
      onPass={pass}
      note={me.budget < lot.nextSmall && <Text style={styles.broke}>Not enough budget for the next raise.</Text>}
    />
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  skip: { width: 90 },
  broke: { marginTop: 6, fontFamily: F.heavy, fontSize: 13, lineHeight: 17, textAlign: 'center', color: '#FF8A8A', backgroundColor: MA.card },
});
