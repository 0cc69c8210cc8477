/*
 * Draws a horizontal strip of day cards, starting at today in India and running for DAYS cards.
 * Days are consecutive whole numbers, so a card's day is today plus its index, and startOf turns
 * that number into a date for the label. The chosen day lives in the parent, and a tap only
 * reports the number through onDay.
 */
import { ScrollView, StyleSheet, Text } from 'react-native';
import { PressScale } from '@/ui/touch/PressScale';
import { F } from '@/ui/tokens';
import { picking } from '../kit/picking';
import { useM } from '../kit/planPalette';
import { fmtDay, indiaDay } from '../planDates';
import { dayOpen, DAYS, startOf } from './planForm';

/**
 * Minutes from midnight, 12 × 60. The label shows just the day, but startOf needs some time to
 * build a date.
 */
const NOON = 720;
const NEAR = ['TODAY', 'TMRW'];

/**
 * Splits the formatted day into the three lines of a card. If fmtDay gave "Sat, 14 Jun", the lines
 * two days ahead would be SAT, 14 and Jun. For index 0 and 1 the weekday gives way to TODAY and
 * TMRW, while spoken keeps the full text for screen readers. A missing part becomes an empty line.
 */
function wordsOf(day: number, ahead: number) {
  const spoken = fmtDay(new Date(startOf({ day, time: NOON })).toISOString());
  const [weekday = '', date = '', month = ''] = spoken.replace(',', '').split(' ');
  return { spoken, lines: [NEAR[ahead] ?? weekday.toUpperCase(), date, month] as const };
}

/** The next weeks, by the calendar in India. */
export function DayStrip({ day: chosen, onDay }: { day: number; onDay: (day: number) => void }) {
  const m = useM();
  const today = indiaDay();
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} style={styles.rail} contentContainerStyle={styles.strip}>
      {Array.from({ length: DAYS }, (_, ahead) => {
        const day = today + ahead;
        const { spoken, lines } = wordsOf(day, ahead);
        const on = day === chosen;
        // A day that isn't open keeps its place in the strip, but is faded and can't be pressed.
        const open = dayOpen(day);
        const [ink, faint] = on ? [m.accentInk, m.accentInk] : [m.text, m.sub];
        return (
          <PressScale
            key={day}
            role="button"
            aria-label={spoken}
            aria-selected={on}
            feedback="none"
            disabled={!open}
            onPress={picking(() => onDay(day))}
            style={[styles.card, on ? { borderColor: m.accent, backgroundColor: m.accent } : { borderColor: m.line, backgroundColor: m.surface }, !open && styles.off]}
          >
            <Text allowFontScaling={false} style={[styles.small, { color: faint }]}>
              {lines[0]}
            </Text>
            <Text allowFontScaling={false} style={[styles.date, { color: ink }]}>
              {lines[1]}
            </Text>
            <Text allowFontScaling={false} style={[styles.small, { color: faint }]}>
              {lines[2]}
            </Text>
          </PressScale>
        );
      })}
    </ScrollView>
  );
}

/**
 * The rail's negative margin cancels the 18 of side padding in HostPlan's column, so cards scroll
 * to the screen edge. The strip pads by the same amount to line the first card up with the fields.
 * Change them together.
 */
export const SIDE = 18;

const styles = StyleSheet.create({
  rail: { marginHorizontal: -SIDE, flexGrow: 0 },
  strip: { gap: 8, paddingHorizontal: SIDE },
  card: { width: 58, alignItems: 'center', paddingVertical: 9, borderRadius: 16, borderWidth: 1.5 },
  small: { fontFamily: F.heavy, fontSize: 11, lineHeight: 15 },
  date: { fontFamily: F.display, fontSize: 20, lineHeight: 25 },
  off: { opacity: 0.35 },
});
