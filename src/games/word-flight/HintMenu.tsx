/*
 * Offers three kinds of hint in a FlightPanel, each with its price, and hands the chosen kind to
 * onPick. Prices and the target word come from flightRules; the menu itself neither charges nor
 * reveals. After a pick the caller has to pass a changed flight, from which the next render takes
 * the hints left, the prices and the dimmed rows.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import type { IconName } from '@/art/iconNames';
import { C, F, radius } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import { FlightPanel } from './FlightPanel';
import { type FlightState, HINT_COST, type HintKind, hintPrice, hintTarget } from './flightRules';

/**
 * In the order they are shown; kind is also the React key, so it may come just once.
 */
const KINDS: readonly { kind: HintKind; icon: IconName; label: string; sub: string }[] = [
  { kind: 'letter', icon: 'plus', label: 'Next letter', sub: 'One more letter of a word' },
  { kind: 'starter', icon: 'play', label: 'How it starts', sub: 'First letter and length' },
  { kind: 'word', icon: 'check', label: 'Whole word', sub: 'Just type it in' },
];

interface HintMenuProps {
  flight: FlightState;
  onPick: (kind: HintKind) => void;
  onClose: () => void;
}

/**
 * Puts the price into words. A price without fuel shows the full HINT_COST; otherwise the split
 * from hintPrice is shown: 1 token and 20 fuel names both, 0 tokens and 20 fuel names the fuel
 * alone.
 */
function priceText(flight: FlightState, kind: HintKind): string {
  const price = hintPrice(flight, kind);
  // Has to come first, as without a price there is no fuel or tokens to read.
  if (!price) return 'Can’t afford';
  if (price.fuel === 0) return `${HINT_COST[kind]}💡`;
  return price.tokens > 0 ? `${price.tokens}💡 + ${price.fuel} fuel` : `${price.fuel} fuel`;
}

export function HintMenu({ flight, onPick, onClose }: HintMenuProps) {
  // May be null; told is then false, and the price alone decides.
  const target = hintTarget(flight);
  return (
    <FlightPanel title={`HINTS · 💡 ${flight.hints}`} closeLabel="Close hints" onClose={onClose}>
      <Text style={styles.sub}>Hinted words score ×0.5. Out of 💡? Hints cost fuel.</Text>
      {KINDS.map(({ kind, icon, label, sub }) => {
        // Somebody who sees the first letter would pay for nothing.
        const told = kind === 'starter' && target !== null && (flight.reveals[target] ?? 0) > 0;
        // A told row is off even when the price could be paid.
        const off = told || !hintPrice(flight, kind);
        const price = priceText(flight, kind);
        return (
          <PressScale
            key={kind}
            role="button"
            aria-label={`${label}, costs ${price}`}
            aria-disabled={off}
            disabled={off}
            onPress={() => onPick(kind)}
            style={[styles.row, off && { opacity: 0.4 }]}
          >
            <Icon name={icon} size={20} color="#FFD54A" weight="bold" />
            <View style={styles.words}>
              <Text style={styles.label}>{label}</Text>
              <Text style={styles.sub}>{told ? 'You see how it starts' : sub}</Text>
            </View>
            <Text style={styles.price}>{price}</Text>
          </PressScale>
        );
      })}
    </FlightPanel>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 56, paddingHorizontal: 12, borderRadius: radius.md, backgroundColor: 'rgba(255,255,255,0.1)' },
  words: { flex: 1, minWidth: 0 },
  label: { fontFamily: F.black, fontSize: 16, lineHeight: 20, color: C.white },
  sub: { fontFamily: F.bold, fontSize: 13, lineHeight: 17, color: 'rgba(255,255,255,0.76)' },
  price: { fontFamily: F.black, fontSize: 14, color: '#FFD54A' },
});
