/*
 * Shows the ruling as a card, then the reader's points, the choices about the punishment and a
 * button to share it. Everything is read from the room; the buttons only send moves through
 * court.act and change nothing here themselves. The card and the shared result are built from the
 * same data, so they agree.
 */
import { StyleSheet, Text, View } from 'react-native';
import { pause } from '@/core/rest/timeouts';
import { ShareResultButton } from '@/games/results/ShareResultButton';
import { inviteUrl } from '@/games/rooms/roomLinks';
import { Button3D } from '@/ui/Button3D';
import { F } from '@/ui/tokens';
import { useAlone } from '@/ui/useAlone';
import { type CourtVerdict, verdictShare } from '../verdict';
import { VerdictCard } from '../VerdictCard';
import { panel } from './panel';
import type { Court, CourtTable } from './useCourt';

const SWAP_MS = 800;

interface VerdictPanelProps {
  room: CourtTable;
  court: Court;
  /** Real names: the card is shown to others. */
  nameOf: (id: string) => string;
}

/** The order, and what may still be done about the punishment. */
export function VerdictPanel({ room, court, nameOf }: VerdictPanelProps) {
  const { verdict: ruling, votes, phase, judge, accused } = room;
  const { busy, alone } = useAlone();
  // There are few: nobody swaps what they haven't read.
  const swap = () => {
    // act returns as soon as the move is sent, so the pause gives `alone` something to wait for.
    court.act('swap');
    return pause(SWAP_MS);
  };
  // Must come after the hook above, as hooks have to run in the same order on each render.
  if (!ruling) return <Text style={panel.adjourned}>The court broke up before there was a verdict.</Text>;
  const { verdict, reason, punishedId, punishment, skipped, swapsLeft, points } = ruling;
  const data: CourtVerdict = {
    accused: nameOf(accused ?? ''),
    crime: room.case.text,
    verdict,
    reason,
    guilty: votes.guilty,
    notGuilty: votes.notGuilty,
    meter: votes.meter,
    punished: nameOf(punishedId),
    punishment: punishment?.text,
    emoji: punishment?.emoji ?? '⚖️',
    skipped,
  };
  const mine = points[court.myId];
  const punished = punishedId === court.myId;
  // The punished may swap or skip while this holds; a judge who is not the punished may only swap.
  const open = phase === 'verdict' && punishment !== null && !skipped;
  // Next to a single button there is room for it, and the one below stays in sight.
  const beside = open && judge === court.myId && !punished && swapsLeft > 0;
  // Zero points are still shown as "+0"; only a person without an entry sees no line. The element
  // is placed once, either next to the swap button or above the buttons.
  const gained = mine !== undefined && <Text style={[styles.points, beside && panel.half]}>+{mine} points for you</Text>;
  return (
    <View style={panel.box}>
      <VerdictCard data={data} />
      {!beside && gained}
      {open && (punished || judge === court.myId) && (
        <View style={[panel.pair, styles.middle]}>
          {beside && gained}
          {swapsLeft > 0 && <Button3D label={`Swap it (${swapsLeft})`} accessibilityLabel={`Swap it, ${swapsLeft} left`} tone="ghost" loading={busy} onPress={() => void alone(swap)} style={panel.half} />}
          {punished && <Button3D label="Skip it" tone="ghost" onPress={() => court.act('waive')} style={panel.half} />}
        </View>
      )}
      <ShareResultButton result={verdictShare(data, inviteUrl('court', room.code))} label="Share verdict" tone="yellow" />
    </View>
  );
}

const styles = StyleSheet.create({
  middle: { alignItems: 'center' },
  points: { fontFamily: F.display, fontSize: 18, textAlign: 'center', color: '#FFD25A' },
});
