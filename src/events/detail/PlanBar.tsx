/*
 * Shows the price and remaining spots of a plan next to the action open to the viewer. The plan's
 * phase, the viewer's ticket and their role as host or door helper decide the buttons, and the
 * first rule that fits wins. Booking and leaving go to the actions passed in, while opening a
 * ticket or the door list is left to the parent's callbacks.
 */
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { dense, fitOne } from '@/ui/fitText';
import { useTheme } from '@/ui/theme';
import type { SchemeName } from '@/ui/theme/palettes';
import { PressScale } from '@/ui/touch/PressScale';
import { F, radius } from '@/ui/tokens';
import { useM } from '../kit/planPalette';
import type { Plan } from '../plan';
import { planPhase, priceLabel, spotsLabel } from '../planWords';
import { PENDING_TICKET, type usePlanActions } from './usePlanActions';

/**
 * One ground per colour scheme, slightly see-through at 98 percent.
 */
const GROUND: Readonly<Record<SchemeName, string>> = { light: 'rgba(255,255,255,0.98)', dark: 'rgba(18,24,32,0.98)', night: 'rgba(11,13,16,0.98)' };

interface BarButtonProps {
  label: string;
  /**
   * Without a handler the button is disabled and faded, which is how "Sold out" and "Already
   * started" serve as plain notices.
   */
  onPress?: () => void;
  busy?: boolean;
  /** Filled; the others are outlined. */
  primary?: boolean;
}

function BarButton({ label, onPress, busy = false, primary = false }: BarButtonProps) {
  const m = useM();
  // A busy button is disabled too, so a second tap can't start the same action again while the
  // spinner shows.
  const off = busy || !onPress;
  const look = primary ? { backgroundColor: m.accent, borderColor: m.accent } : { borderColor: m.line };
  return (
    <PressScale role="button" aria-label={label} aria-busy={busy} disabled={off} onPress={onPress} style={[styles.button, look, off && styles.off]}>
      {busy ? (
        <ActivityIndicator color={primary ? m.accentInk : m.text} />
      ) : (
        <Text {...fitOne()} style={[styles.label, { color: primary ? m.accentInk : m.text }]}>
          {label}
        </Text>
      )}
    </PressScale>
  );
}

interface PlanBarProps {
  plan: Plan;
  actions: ReturnType<typeof usePlanActions>;
  onTicket: (id: string) => void;
  onDoor: () => void;
}

/** The one thing to do next about a plan; nothing once there is none. */
export function PlanBar({ plan, actions: { busy, book, leave }, onTicket, onDoor }: PlanBarProps) {
  const m = useM();
  const { scheme } = useTheme();
  const { bottom } = useSafeAreaInsets();
  const { my_ticket: ticket, price, can_checkin, is_host, my_checked_in } = plan;
  const phase = planPhase(plan);

  // The order matters: a ticket comes before door duty, so a host who holds one sees "My ticket"
  // here and not "Check guests in". A cancelled plan skips the ticket branch and, as no later rule
  // fits that phase, ends with null.
  const buttons = () => {
    if (ticket && phase !== 'cancelled') {
      // PENDING_TICKET stands in while the real ticket is awaited. The button then spins and can't
      // be pressed, as there is no ticket id to open yet.
      const onItsWay = ticket === PENDING_TICKET;
      // A spot can be given back here only if it was free, the guest hasn't been checked in and
      // the plan hasn't started. With price 0 and phase "open" both buttons show; with price 200
      // only "My ticket" does.
      const mayLeave = !onItsWay && price === 0 && !my_checked_in && (phase === 'open' || phase === 'full');
      return (
        <>
          {mayLeave && <BarButton label="Can't go" busy={busy === 'leave'} onPress={() => void leave()} />}
          <BarButton primary label="My ticket" busy={onItsWay} onPress={() => onTicket(ticket)} />
        </>
      );
    }
    if (can_checkin && (phase === 'open' || phase === 'full' || phase === 'started')) return <BarButton primary label="Check guests in" onPress={onDoor} />;
    // Must stand before the booking rules, or hosts would be offered a spot at their own plan.
    if (is_host) return null;
    // "Buy ticket" needs both a price and tickets on sale; otherwise the label is "RSVP". Both
    // call the same `book`.
    if (phase === 'open') return <BarButton primary label={price > 0 && plan.tickets_on_sale ? 'Buy ticket' : 'RSVP'} busy={busy === 'book'} onPress={() => void book()} />;
    if (phase === 'full') return <BarButton label="Sold out" />;
    return phase === 'started' ? <BarButton label="Already started" /> : null;
  };
  // Worked out before the frame is drawn, so that without a button the price and spots disappear
  // as well, and no empty bar remains.
  const shown = buttons();
  if (!shown) return null;
  return (
    <View style={[styles.bar, { paddingBottom: bottom + 12, backgroundColor: GROUND[scheme], borderColor: m.line }]}>
      <View style={styles.cost}>
        <Text {...fitOne()} style={[styles.price, { color: m.text }]}>
          {priceLabel(price)}
        </Text>
        <Text {...dense} numberOfLines={1} style={[styles.spots, { color: m.sub }]}>
          {spotsLabel(plan)}
        </Text>
      </View>
      {shown}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', gap: 10, paddingHorizontal: 18, paddingTop: 12, borderTopWidth: 1 },
  cost: { flex: 1, minWidth: 0 },
  price: { fontFamily: F.display, fontSize: 20, lineHeight: 25 },
  spots: { fontFamily: F.semi, fontSize: 12.5, lineHeight: 17 },
  button: { minWidth: 104, height: 50, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 12, borderRadius: radius.pill, borderWidth: 1.5 },
  off: { opacity: 0.6 },
  label: { fontFamily: F.black, fontSize: 16 },
});
