import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { fitOne } from '@/ui/fitText';
import { F } from '@/ui/tokens';
import { numbersOn, type Ticket } from '../tambolaRules';
import { mirrorOf } from '../tambolaView';
import { Cell } from './Cell';

interface TicketViewProps {
  ticket: Ticket;
  /** What the player has marked. */
  daubs: ReadonlySet<number>;
  called: ReadonlySet<number>;
  /** Should stay the same function: a call then redraws one cell. */
  onCell: (n: number) => void;
  /** Its owner's. */
  name: string;
  code: string;
  /** The number with the bonus mark. */
  free: number | null;
  /** The player is choosing it. */
  picking: boolean;
  cellHeight?: number;
}

export const TicketView = memo(function TicketView(props: TicketViewProps) {
  const { ticket, daubs, called, onCell, name, code, free, picking, cellHeight = 44 } = props;
  const all = numbersOn(ticket);
  const isPaired = (n: number) => all.includes(mirrorOf(n) ?? 0);
  return (
    <View style={[styles.ticket, picking && styles.picking]}>
      <View style={[styles.notch, styles.left]} />
      <View style={[styles.notch, styles.right]} />
      <View style={styles.head}>
        <View style={styles.owner}>
          <Text {...fitOne(0.8)} style={styles.kicker}>
            ADMIT ONE · TAMBOLA NIGHT
          </Text>
          <Text {...fitOne(0.8)} style={styles.name}>
            {name}’s ticket
          </Text>
        </View>
        <Text {...fitOne(0.8)} style={styles.code}>
          #{code}
        </Text>
      </View>
      {ticket.map((row, i) => (
        <View key={i} style={[styles.row, { height: cellHeight }]}>
          {row.map((n, column) => (
            <Cell key={column} n={n} daubed={daubs.has(n)} called={called.has(n)} onPress={onCell} centre={n === row.filter(Boolean)[2]} paired={isPaired(n)} free={n > 0 && n === free} />
          ))}
        </View>
      ))}
      <Text {...fitOne(0.8, 1)} style={[styles.foot, picking && styles.pick]}>
        {picking ? '⭐ Tap one uncalled number for your bonus mark.' : '💞 Mirror pair · Purple border: Centre Three · ⭐ Bonus mark'}
      </Text>
    </View>
  );
});

const styles = StyleSheet.create({
  ticket: { gap: 4, marginHorizontal: 8, paddingHorizontal: 10, paddingTop: 6, paddingBottom: 5, borderRadius: 16, borderBottomWidth: 5, borderColor: '#C99A5E', backgroundColor: '#FFF4DC' },
  picking: { backgroundColor: '#FFEDB8' },
  notch: { position: 'absolute', top: 26, width: 16, height: 16, borderRadius: 8, backgroundColor: '#231538' },
  left: { left: -8 },
  right: { right: -8 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 8, marginBottom: 2 },
  owner: { flex: 1, minWidth: 0 },
  kicker: { fontFamily: F.black, fontSize: 10.5, lineHeight: 13, letterSpacing: 0.9, color: '#9B0E4E' },
  name: { fontFamily: F.display, fontSize: 16, lineHeight: 19, color: '#081216' },
  code: { fontFamily: F.black, fontSize: 13, letterSpacing: 1, color: '#6A4407' },
  row: { flexDirection: 'row', gap: 3 },
  foot: { fontFamily: F.bold, fontSize: 10.5, lineHeight: 14, textAlign: 'center', color: '#5A3E1A' },
  pick: { fontFamily: F.black, fontSize: 12, color: '#6A4407' },
});
