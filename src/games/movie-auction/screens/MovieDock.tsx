import type { ReactNode } from 'react';
import { type LayoutChangeEvent, StyleSheet, Text, View } from 'react-native';
import { DockNote, DockShell, LeadPill, OpenRow, RaiseRow, WatchNote } from '@/games/auction-kit/DockRows';
import { JuicyButton } from '@/motion/JuicyButton';
import { F } from '@/ui/tokens';
import { maFmt, maFmtInc } from '../maMoney';
import type { MaBidKind } from '../maRules';
import type { MovieAuctionRoom } from '../movieAuctionView';
import { MA } from './maLook';

interface MovieDockProps {
  room: MovieAuctionRoom;
  myId: string;
  /** A bid is on its way. */
  waiting: boolean;
  onBid: (kind: MaBidKind) => void;
  onPass: () => void;
  bottom: number;
  onLayout?: (event: LayoutChangeEvent) => void;
}

export function MovieDock(props: MovieDockProps) {
  const { room, myId, bottom, onLayout } = props;
  const spent = room.players.find(({ id }) => id === myId)?.spent ?? 0;
  return (
    <DockShell purse={room.me ? `${maFmt(room.me.budget)} left` : undefined} purseSub={`spent ${maFmt(spent)}`} bottom={bottom} onLayout={onLayout}>
      {action(props)}
    </DockShell>
  );
}

function action({ room, myId, waiting, onBid, onPass }: MovieDockProps): ReactNode {
  const { lot, me, increments } = room;
  if (!lot) return <DockNote>Next movie on the way…</DockNote>;
  if (lot.stage === 'sold') return <DockNote>Sold to {lot.leader === myId ? 'you' : lot.leaderName} 🔨</DockNote>;
  if (lot.stage === 'unsold') return <DockNote>Unsold. Nobody wanted it.</DockNote>;
  if (!me) return <WatchNote />;
  if (lot.stage === 'reveal') {
    if (me.passed) return <DockNote>You&apos;re skipping this one. 🍿</DockNote>;
    return (
      <View style={styles.row}>
        <DockNote left>🎞️ Bidding opens in a sec…</DockNote>
        <JuicyButton label="SKIP" tone="dark" size="sm" accessibilityLabel="Skip this movie (pass)" onPress={onPass} style={styles.skip} />
      </View>
    );
  }
  if (me.leader) return <LeadPill />;
  if (me.passed) return <DockNote>You passed on this one. Watch the drama 🍿</DockNote>;
  if (lot.bid === null) {
    return (
      <OpenRow
        label={`OPEN AT ${maFmt(lot.opening)}`}
        accessibilityLabel={`Bid ${maFmt(lot.opening)}`}
        disabled={waiting || me.budget < lot.opening}
        onOpen={() => onBid('open')}
        onPass={onPass}
      />
    );
  }
  const raise = (kind: 'small' | 'large', step: number, to: number) => ({
    key: kind,
    big: maFmtInc(step),
    sub: maFmt(to),
    disabled: waiting || me.budget < to,
    onPress: () => onBid(kind),
    accessibilityLabel: `Raise by ${maFmtInc(step)} to ${maFmt(to)}`,
  });
  return (
    <RaiseRow
      raises={[raise('small', increments[0], lot.nextSmall), raise('large', increments[1], lot.nextLarge)]}
      onPass={onPass}
      note={me.budget < lot.nextSmall && <Text style={styles.broke}>Not enough budget for the next raise.</Text>}
    />
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  skip: { width: 90 },
  broke: { marginTop: 6, fontFamily: F.heavy, fontSize: 13, lineHeight: 17, textAlign: 'center', color: '#FF8A8A', backgroundColor: MA.card },
});
