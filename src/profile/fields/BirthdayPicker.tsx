/*
 * Lets the user put a birthday together from three selectors, with at most one panel open below
 * them. The parent owns the chosen parts, and this component keeps only which panel is open. A tap
 * on a cell goes through pickPart, which yields both the new parts for the parent and the panel to
 * show next. The panel is keyed by its part, so each switch mounts fresh cells and plays the fade,
 * unless calm is on. Once all three parts are there, the full date appears underneath.
 */
import { type ComponentRef, useRef, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { birthYearOptions, formatBirthDate, todayInIndia } from '@/core/people/birthDate';
import { MONTHS_SHORT } from '@/core/time';
import { useCalm } from '@/ui/calm';
import { dense, fitOne } from '@/ui/fitText';
import { haptic } from '@/ui/touch/haptic';
import { F, radius } from '@/ui/tokens';
import { type BirthPart, type BirthParts, daysOffered, partLabel, pickPart } from './birthday';
import { type PickerTone, usePickerColors } from './pickerTone';

const MONTHS = ['January', 'February', 'March', 'April', 'May', 'June', 'July', 'August', 'September', 'October', 'November', 'December'];
const NAMES: Record<BirthPart, string> = { d: 'Day', m: 'Month', y: 'Year' };
/**
 * All 31 days are listed whatever the month; Cells disables those that don't apply.
 */
const DAYS = Array.from({ length: 31 }, (_, i) => i + 1);
/**
 * Cells in one row of each panel. It sets the cell width, and for years also the scroll position,
 * so both follow a change here.
 */
const COLUMNS: Record<BirthPart, number> = { d: 7, m: 4, y: 4 };
/**
 * Height of one row of cells: the minimum height of 46 plus a margin of 2 above and below. It must
 * change along with the cell style, or the year list opens at the wrong place.
 */
const ROW = 50;
/** Where the year list opens for someone who has not picked one. */
const LIKELY_AGE = 20;

const appearing = FadeIn.duration(140);

/**
 * What a screen reader says for a value: 3 as a month gives "March", 5 as a day gives "Day 5".
 * Months count from 1, hence the - 1.
 */
const spoken = (part: BirthPart, value: number) => (part === 'm' ? MONTHS[value - 1]! : `${NAMES[part]} ${value}`);

interface BirthdayPickerProps {
  value: BirthParts;
  onChange: (value: BirthParts) => void;
  tone?: PickerTone;
}

/** Day, month and year, each from a panel of its own; a pick opens the next. */
export function BirthdayPicker({ value, onChange, tone = 'dark' }: BirthdayPickerProps) {
  const t = usePickerColors(tone);
  const calm = useCalm();
  // Read once per mount, so the day and the list of years stay the same while the picker is in
  // use, even past midnight.
  const [today] = useState(() => todayInIndia());
  const [years] = useState(() => birthYearOptions(today));
  const [open, setOpen] = useState<BirthPart | null>(null);

  // A tap on the open selector closes its panel, and a tap on another one switches straight to it.
  const toggle = (part: BirthPart) => {
    haptic.tick();
    setOpen(open === part ? null : part);
  };
  const pick = (part: BirthPart, chosen: number) => {
    haptic.tick();
    // `value` isn't touched here: the pick shows only once the parent passes the new parts back.
    const { parts, next } = pickPart(value, part, chosen);
    onChange(parts);
    setOpen(next);
  };
  // Stays null while no panel is open. Months are offered as the numbers 1 to 12, and the cells
  // look up their names.
  const options = open && { d: DAYS, m: MONTHS_SHORT.map((_, i) => i + 1), y: years }[open];
  const { d, m, y } = value;
  // formatBirthDate gets only a complete set of parts; until then no date line is drawn.
  const date = d && m && y ? formatBirthDate({ d, m, y }) : null;

  return (
    <View style={styles.picker}>
      <View style={styles.row}>
        {(['d', 'm', 'y'] as const).map((part) => {
          const chosen = value[part];
          const isOpen = open === part;
          return (
            <Pressable
              key={part}
              onPress={() => toggle(part)}
              role="button"
              aria-expanded={isOpen}
              aria-label={chosen ? `${part === 'm' ? `Month ${spoken('m', chosen)}` : spoken(part, chosen)}. Change` : `Pick ${NAMES[part].toLowerCase()}`}
              style={[
                styles.selector,
                { flexGrow: part === 'd' ? 1 : 1.25, backgroundColor: t.field, borderColor: isOpen ? t.chosen : t.border },
              ]}
            >
              <Text {...fitOne()} style={[styles.value, { color: chosen ? t.text : t.faint }]}>
                {partLabel(part, chosen)}
              </Text>
              <Text {...dense} style={{ color: t.faint }}>
                {isOpen ? '▴' : '▾'}
              </Text>
            </Pressable>
          );
        })}
      </View>
      {open && options && (
        <Animated.View
          key={open}
          entering={calm ? undefined : appearing}
          style={[styles.panel, { backgroundColor: t.panel, borderColor: t.border }]}
        >
          <Cells part={open} options={options} value={value} thisYear={today.y} tone={tone} onPick={(chosen) => pick(open, chosen)} />
        </Animated.View>
      )}
      {date && (
        <Text aria-label={`Birthday ${date}`} style={[styles.date, { color: t.text }]}>
          🎂 {date}
        </Text>
      )}
    </View>
  );
}

interface CellsProps {
  part: BirthPart;
  /**
   * The values themselves, not positions: a month is 1 to 12 and a year is written in full.
   */
  options: number[];
  value: BirthParts;
  /**
   * Needed only to place the year list while no year is picked.
   */
  thisYear: number;
  tone: PickerTone;
  onPick: (value: number) => void;
}

function Cells({ part, options, value, thisYear, tone, onPick }: CellsProps) {
  const t = usePickerColors(tone);
  const scroller = useRef<ComponentRef<typeof ScrollView>>(null);
  // Seven days in a row take about 14.3% each, four months or years 25%.
  const width = `${100 / COLUMNS[part]}%` as const;
  // Only days have an upper bound. Infinity lets every month and year through the same comparison
  // below.
  const last = part === 'd' ? daysOffered(value) : Infinity;

  // Runs when the size of the content is known, since before that there is nothing to scroll.
  const showLikelyYear = () => {
    // A picked year comes before the likely one. If the year isn't in the list, indexOf gives -1
    // and the list stays at the top.
    const place = Math.max(0, options.indexOf(value.y ?? thisYear - LIKELY_AGE));
    // Leaves one row visible above the target. Place 14 lies in row 3, so the list scrolls to row
    // 2, which is 2 * 50 = 100. Places in the first two rows stay at 0.
    scroller.current?.scrollTo({ y: Math.max(0, Math.floor(place / COLUMNS.y) - 1) * ROW, animated: false });
  };

  const cells = (
    <View style={styles.cells}>
      {options.map((option) => {
        const on = value[part] === option;
        // A day past the last one is dimmed and can't be pressed, but keeps its cell, so the grid
        // doesn't change shape with the month.
        const disabled = option > last;
        return (
          <Pressable
            key={option}
            onPress={() => onPick(option)}
            disabled={disabled}
            role="button"
            aria-selected={on}
            aria-pressed={on}
            aria-disabled={disabled}
            aria-label={spoken(part, option)}
            style={({ pressed }) => [
              styles.cell,
              { width },
              disabled && styles.disabled,
              pressed && { backgroundColor: t.pressed },
              on && { backgroundColor: t.chosen },
            ]}
          >
            <Text {...dense} style={[styles.cellText, { color: on ? t.onChosen : t.text }]}>
              {part === 'm' ? MONTHS_SHORT[option - 1] : option}
            </Text>
          </Pressable>
        );
      })}
    </View>
  );
  // Days and months are shown whole; only the years get a scroller of limited height.
  if (part !== 'y') return cells;
  return (
    <ScrollView
      ref={scroller}
      nestedScrollEnabled
      keyboardShouldPersistTaps="handled"
      onContentSizeChange={showLikelyYear}
      style={styles.years}
    >
      {cells}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  picker: { gap: 10 },
  row: { flexDirection: 'row', gap: 8 },
  selector: {
    flexBasis: 0,
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 14,
    borderWidth: 1.5,
    borderRadius: radius.md,
  },
  value: { flexShrink: 1, fontFamily: F.heavy, fontSize: 16 },
  panel: { padding: 6, borderWidth: 1.5, borderRadius: radius.md },
  years: { maxHeight: 232 },
  cells: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: { minHeight: 46, marginVertical: 2, alignItems: 'center', justifyContent: 'center', borderRadius: radius.sm },
  cellText: { fontFamily: F.bold, fontSize: 15 },
  disabled: { opacity: 0.3 },
  date: { fontFamily: F.heavy, fontSize: 14 },
});
