/*
 * Small themed marks that plan cards and lists are put together from: a date leaf, a fill bar, a
 * phase chip, a row of faces, a status badge, a price pill and a section heading. Each takes plain
 * values from a plan, turns them into words and a colour role, and reads the colours through useM
 * at render, so a change of scheme reaches them all. They hold no state and load nothing. A mark
 * with nothing to say returns null, so callers need not test first.
 */
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { Avatar } from '@/ui/Avatar';
import { dense } from '@/ui/fitText';
import { useTheme } from '@/ui/theme';
import { F, radius } from '@/ui/tokens';
import type { Plan, PlanPerson, PlanStatus } from '../plan';
import { fmtDate, fmtMonth } from '../planDates';
import { type PlanPhase, planPhase, priceLabel, spotsLabel } from '../planWords';
import { M, type PlanPalette, useM } from './planPalette';

/** The small pieces that tell one thing about a plan each. */

/** A leaf of the calendar. `dark`: on a cover. */
export function DateBlock({ iso, dark = false }: { iso: string; dark?: boolean }) {
  const m = useM();
  // The scheme matters only off a cover: a light scheme gets surface2 as the ground, any other
  // gets paper. The day stays in paperInk on both, since the palette keeps that ink the same in
  // every scheme.
  const light = useTheme().scheme === 'light';
  return (
    <View style={[styles.leaf, { backgroundColor: dark ? VEIL : light ? m.surface2 : m.paper }]}>
      <Text allowFontScaling={false} style={[styles.month, { color: dark ? m.accent : '#D31824' }]}>
        {fmtMonth(iso)}
      </Text>
      <Text allowFontScaling={false} style={[styles.day, { color: dark ? m.white : m.paperInk }]}>
        {fmtDate(iso)}
      </Text>
    </View>
  );
}

/** How full a plan is. */
export function SpotsBar({ booked, capacity }: Pick<Plan, 'booked' | 'capacity'>) {
  const m = useM();
  // A capacity of zero or less means there is no limit, so there is no bar to fill. Leaving here
  // also keeps the division below from having zero as its divisor.
  if (capacity <= 0) return <Text {...dense} style={[styles.spots, { color: m.sub }]}>{booked > 0 ? `${booked} going · open entry` : 'Open entry'}</Text>;
  // Overbooking, such as 45 booked of 40, gives 0 left and not -5.
  const left = Math.max(0, capacity - booked);
  // Low means at most 15% of the places or 5 of them, whichever is more, and not yet zero. With 40
  // places the limit is 6, so 35 booked leaves 5 and warns; with 10 places the limit is 5.
  const low = left > 0 && left <= Math.max(5, 0.15 * capacity);
  // The first booking must be visible: 1 of 100 would fill 1%, so it is raised to 4%. Nobody
  // booked stays at 0, and the cap at 100 keeps an overbooked plan within the track.
  const share = Math.min(100, Math.max(booked > 0 ? 4 : 0, (100 * booked) / capacity));
  return (
    <View style={styles.bar}>
      <View style={[styles.track, { backgroundColor: m.line }]}>
        <View style={{ width: `${share}%`, height: '100%', backgroundColor: left === 0 ? m.faint : low ? m.warn : m.accent }} />
      </View>
      <Text {...dense} style={[styles.spots, { color: low ? m.warn : m.sub }]}>
        {spotsLabel({ spots_left: left })}
      </Text>
    </View>
  );
}

/**
 * Partial on purpose: a phase without an entry gives undefined, and the chip then draws nothing.
 */
const PHASES: Partial<Record<PlanPhase, string>> = { cancelled: 'CANCELLED', ended: 'ENDED', started: 'HAPPENING NOW', full: 'SOLD OUT' };

/** Nothing for a plan that one can simply join. */
export function PhaseChip({ plan }: { plan: Plan }) {
  const label = PHASES[planPhase(plan)];
  return label ? (
    <Text {...dense} style={styles.phase}>
      {label}
    </Text>
  ) : null;
}

interface FriendsStackProps {
  people: readonly PlanPerson[];
  label?: boolean;
  size?: number;
}

export function FriendsStack({ people, label = true, size = 22 }: FriendsStackProps) {
  const m = useM();
  // The first person is named in the label, so an empty list has to leave before that. At most
  // three faces are drawn, but the label counts the whole list: four people read as the first name
  // +3.
  const [first] = people;
  if (!first) return null;
  return (
    <View style={styles.friends}>
      {people.slice(0, 3).map(({ username, avatar_url }, i) => (
        <View key={username} style={[styles.face, { borderColor: m.surface }, i > 0 && styles.lapped]}>
          <Avatar seed={username} url={avatar_url} size={size} />
        </View>
      ))}
      {label && (
        <Text {...dense} numberOfLines={2} style={[styles.going, { color: m.sub }]}>
          {people.length === 1 ? `@${first.username} is going` : `@${first.username} +${people.length - 1} friends going`}
        </Text>
      )}
    </View>
  );
}

/**
 * Colours are kept as palette keys and not as values, because the palette is known only at render.
 * The Record type makes a new status fail to compile until it has a row here.
 */
const STATUSES: Readonly<Record<PlanStatus, [text: string, color: keyof PlanPalette]>> = {
  pending: ['In review', 'warn'],
  approved: ['Live', 'accentText'],
  rejected: ['Not approved', 'danger'],
  cancelled: ['Cancelled', 'faint'],
};

export function StatusBadge({ status }: { status: PlanStatus }) {
  const [text, role] = STATUSES[status];
  const color = useM()[role];
  return (
    <View style={[styles.status, { borderColor: color }]}>
      <View style={[styles.dot, { backgroundColor: color }]} />
      <Text {...dense} style={[styles.statusText, { color }]}>
        {text}
      </Text>
    </View>
  );
}

export function PricePill({ price }: { price: number }) {
  const m = useM();
  // A price of zero or less takes the accent look, so that free plans stand out from paid ones.
  const look = price > 0 ? { color: m.text, backgroundColor: m.surface2 } : { color: m.accentInk, backgroundColor: m.accent };
  return (
    <Text {...dense} style={[styles.price, look]}>
      {priceLabel(price)}
    </Text>
  );
}

interface SectionHeaderProps {
  title: string;
  count?: number;
  style?: StyleProp<ViewStyle>;
}

export function SectionHeader({ title, count, style }: SectionHeaderProps) {
  // The count is tested against undefined, so a count of 0 is still shown.
  const m = useM();
  return (
    <View style={[styles.section, style]}>
      <Text role="heading" maxFontSizeMultiplier={1.3} style={[styles.sectionTitle, { color: m.text }]}>
        {title}
      </Text>
      <View style={[styles.rule, { backgroundColor: m.line }]} />
      {count !== undefined && (
        <Text {...dense} style={[styles.spots, { color: m.faint }]}>
          {count}
        </Text>
      )}
    </View>
  );
}

/**
 * The ground of a date leaf on a cover; exported so that other marks on covers can match it.
 */
export const VEIL = 'rgba(10,14,19,0.82)';

const styles = StyleSheet.create({
  leaf: { width: 44, height: 48, borderRadius: 12, alignItems: 'center', justifyContent: 'center' },
  month: { fontFamily: F.black, fontSize: 10, lineHeight: 13, letterSpacing: 1 },
  day: { fontFamily: F.display, fontSize: 20, lineHeight: 23 },
  bar: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 8 },
  track: { flex: 1, height: 5, borderRadius: 3, overflow: 'hidden' },
  spots: { flexShrink: 1, fontFamily: F.bold, fontSize: 12, lineHeight: 16 },
  phase: {
    paddingHorizontal: 8,
    paddingVertical: 3,
    borderRadius: radius.pill,
    overflow: 'hidden',
    fontFamily: F.black,
    fontSize: 10,
    lineHeight: 14,
    letterSpacing: 0.6,
    color: M.white,
    backgroundColor: 'rgba(10,14,19,0.86)',
  },
  friends: { flexShrink: 1, flexDirection: 'row', alignItems: 'center' },
  face: { borderWidth: 2, borderRadius: radius.pill },
  lapped: { marginLeft: -8 },
  going: { flexShrink: 1, marginLeft: 6, fontFamily: F.semi, fontSize: 12, lineHeight: 16 },
  status: { flexDirection: 'row', alignItems: 'center', gap: 5, paddingHorizontal: 8, paddingVertical: 2, borderRadius: radius.pill, borderWidth: 1 },
  dot: { width: 6, height: 6, borderRadius: 3 },
  statusText: { fontFamily: F.bold, fontSize: 11, lineHeight: 15 },
  price: { flexShrink: 0, paddingHorizontal: 9, paddingVertical: 3, borderRadius: radius.pill, overflow: 'hidden', fontFamily: F.black, fontSize: 12, lineHeight: 16 },
  section: { flexDirection: 'row', alignItems: 'center', gap: 10, marginTop: 10 },
  sectionTitle: { flexShrink: 1, fontFamily: F.display, fontSize: 18, lineHeight: 23 },
  rule: { flex: 1, height: 1 },
});
