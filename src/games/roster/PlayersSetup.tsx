/*
 * Shows an editable list of players or teams and sends each edit to the caller through `onChange`;
 * names, faces and colours live in `value`, never in local state. Single-row edits go through
 * `replace`, while changes to the length or order go through `set`, which also realigns the
 * remembered good names with the rows. Typing stores the letters as they come, and a name is
 * judged only when its field loses focus: it is then kept, returned to the last good one, or
 * replaced by the fallback. Local state holds just one note at a time, tied to a row or to the
 * whole list.
 */
import { type ComponentRef, useRef, useState } from 'react';
import { Pressable, StyleSheet, Text, type TextInput, View } from 'react-native';
import Animated, { FadeIn, FadeOut, LinearTransition } from 'react-native-reanimated';
import { Emoji } from '@/art/Emoji';
import { Icon, type IconName } from '@/art/Icon';
import { firstLetters } from '@/core/firstLetters';
import { useCalm } from '@/ui/calm';
import { dense, fitOne } from '@/ui/fitText';
import { TypingInput } from '@/ui/TypingInput';
import { sfx } from '@/ui/sound/sfx';
import { PressScale } from '@/ui/touch/PressScale';
import { haptic } from '@/ui/touch/haptic';
import { C, F } from '@/ui/tokens';
import {
  AVATARS,
  checkName,
  defaultRoster,
  NAME_MAX,
  newEntry,
  nextFree,
  ROSTER_COLORS,
  type RosterEntry,
  shuffleRoster,
} from './rosterRules';
import { loadRoster, type RosterMode } from './savedRoster';

interface PlayersSetupProps {
  /**
   * The caller must pass the list from `onChange` back in here, or the fields will not show what
   * was typed.
   */
  value: readonly RosterEntry[];
  onChange: (entries: RosterEntry[]) => void;
  /** The game under which the last names are kept. */
  kind?: string;
  /**
   * Picks the word used in the labels and, together with `kind`, which saved list is loaded.
   */
  mode: RosterMode;
  /** Offers the choice between players and teams. */
  onModeChange?: (mode: RosterMode) => void;
  /**
   * At this count the remove buttons disappear. It is also the least number of rows that "Use last
   * names" produces when the count is not fixed.
   */
  min: number;
  max: number;
  /**
   * Positions count from 0. The result serves as the placeholder, as the name of a new row, and as
   * the last resort when neither the typed nor the earlier name passes.
   */
  fallbackName: (position: number) => string;
  /** Colours that belong to the places, not to the people. */
  fixedColors?: readonly string[];
  /**
   * Applied at every keystroke and once more when the field is left.
   */
  maxLen?: number;
  uppercase?: boolean;
  tone?: 'dark' | 'light';
  accent?: string;
  showShuffle?: boolean;
  showLastNames?: boolean;
  /**
   * Hides adding and removing, and makes "Use last names" fill exactly the rows there are.
   */
  fixedCount?: boolean;
  title?: string;
}

/**
 * `as const` keeps the ids as literals, so that `onModeChange(id)` fits `RosterMode`.
 */
const MODES = [
  { id: 'players', label: 'Players' },
  { id: 'teams', label: 'Teams' },
] as const;

const TONES = {
  dark: { text: C.white, heading: C.yellow, row: 'rgba(255,255,255,0.1)', button: 'rgba(255,255,255,0.14)', faint: 'rgba(255,255,255,0.5)' },
  light: { text: C.ink, heading: C.muted, row: C.white, button: C.polar, faint: C.hare },
} as const;

/** Concerns the whole list. */
const EVERYBODY = -1;

/** Who plays: names, faces and colours, set before the game. The list belongs to the caller. */
export function PlayersSetup({
  value,
  onChange,
  kind,
  mode,
  onModeChange,
  min,
  max,
  fallbackName,
  fixedColors,
  maxLen = NAME_MAX,
  uppercase = false,
  tone = 'dark',
  accent = C.green,
  showShuffle = true,
  showLastNames = true,
  fixedCount = false,
  title,
}: PlayersSetupProps) {
  // When set, rows appear and move without animation; only the short fade of a removed row
  // remains.
  const calm = useCalm();
  const look = TONES[tone];
  const word = mode === 'teams' ? 'Team' : 'Player';
  // Holds one note for the whole component, so a new one replaces the old one wherever that stood.
  const [note, setNote] = useState<{ row: number; text: string } | null>(null);
  /** The last good name of each row, to return to. */
  const good = useRef<string[]>(value.map(({ name }) => name));
  // One slot for each row, filled by the ref callbacks, so that the return key can move the focus
  // to the next row.
  const fields = useRef<(ComponentRef<typeof TextInput> | null)[]>([]);

  // Leaves `good` alone on purpose: a half-typed name must not become the name to return to.
  const replace = (row: number, change: Partial<RosterEntry>) => onChange(value.map((entry, i) => (i === row ? { ...entry, ...change } : entry)));
  // For changes that move, add or remove rows. `good` is matched by index, so without this step a
  // row could return to the name of its former neighbour.
  const set = (entries: RosterEntry[]) => {
    good.current = entries.map(({ name }) => name);
    onChange(entries);
  };

  const type = (row: number, text: string) => {
    // Typing in a row answers the complaint about that row; a note about another row stays.
    if (note?.row === row) setNote(null);
    // Only case and length are settled here. Checking for empty or taken names at each letter
    // would stop somebody from clearing the field to type anew.
    replace(row, { name: firstLetters(uppercase ? text.toUpperCase() : text, maxLen) });
  };
  // Runs on blur and settles the name in three steps: the typed one if it passes, else the last
  // good one if it still passes, else the fallback. With "Rohan" in row 0, typing "Rohan" over
  // "Meera" in row 1 shows the reason and brings "Meera" back.
  const leave = (row: number) => {
    const others = value.filter((_, i) => i !== row).map(({ name }) => name);
    const typed = value[row]!.name;
    const checked = checkName(typed, others, maxLen);
    if (!checked.ok) {
      haptic.warn();
      sfx.play('wrong', 0.5);
      setNote({ row, text: checked.reason });
    }
    // The earlier name is checked again because another row may have taken it in the meantime. A
    // row without one is checked as an empty text, which fails and leads to the fallback.
    const before = checkName(good.current[row] ?? '', others, maxLen);
    const name = checked.ok ? checked.name : before.ok ? before.name : fallbackName(row);
    good.current[row] = name;
    // A passing name can still differ from what was typed, as "a   b " becomes "a b". If nothing
    // differs, the caller is spared an update.
    if (name !== typed) replace(row, { name });
  };

  // Steps to the next face that no other row shows. The row's own face is left out of `taken`, so
  // if all others are in use, the search comes round to it only by its place in the list.
  const nextFace = (row: number) => {
    sfx.play('pop');
    const taken = value.filter((_, i) => i !== row).map(({ emoji }) => emoji);
    replace(row, { emoji: nextFree<string>(AVATARS, value[row]!.emoji, taken) });
  };
  // Works like `nextFace`, on the colours. The button for it is shown only without `fixedColors`,
  // since those would hide the choice.
  const nextColor = (row: number) => {
    sfx.play('tap');
    const taken = value.filter((_, i) => i !== row).map(({ color }) => color);
    replace(row, { color: nextFree<string>(ROSTER_COLORS, value[row]!.color, taken) });
  };
  // Does not check `min` itself; the button is rendered only while there are more rows than that.
  const drop = (row: number) => {
    sfx.play('tap');
    // Notes are tied to row numbers, and the rows below the removed one move up, so a note that
    // stayed could end up under the wrong person.
    setNote(null);
    set(value.filter((_, i) => i !== row));
  };
  // Does not check `max` itself; the button is disabled once it is reached.
  const add = () => {
    sfx.play('pop');
    set([...value, newEntry(value, fallbackName)]);
  };
  const mix = () => {
    sfx.play('whoosh');
    set(shuffleRoster(value));
  };
  // Fills the rows from the roster saved for this `kind` and `mode`. Without a `kind`, or with
  // nothing saved, the list stays as it is and a note explains why.
  const bringLast = () => {
    const saved = kind ? loadRoster(kind, mode) : null;
    if (!saved) {
      haptic.warn();
      setNote({ row: EVERYBODY, text: 'No saved names yet — they’re remembered after your first game.' });
      return;
    }
    haptic.success();
    sfx.play('pop');
    setNote(null);
    // Keeps the count between `min` and `max`. With 2 and 6, eight saved names give six rows, and
    // a single one gives two.
    const count = fixedCount ? value.length : Math.min(max, Math.max(min, saved.length));
    const fresh = defaultRoster(count, fallbackName);
    // Each row takes the saved entry, else the one now in that place, else a default. With one
    // saved name and two rows, the second row therefore keeps its present player.
    set(fresh.map((entry, i) => saved[i] ?? value[i] ?? entry));
  };

  // Yields a plain `false` when the note belongs elsewhere, for which React renders nothing.
  const noteText = (row: number) =>
    note?.row === row && (
      <Text {...dense} aria-live="polite" style={[styles.note, { color: tone === 'dark' ? C.yellow : C.redDark }]}>
        {note.text}
      </Text>
    );

  return (
    <View style={styles.list}>
      {!!title && (
        <Text role="heading" style={[styles.title, { color: look.heading }]}>
          {title}
        </Text>
      )}
      {onModeChange && (
        <View accessibilityRole="radiogroup" accessibilityLabel="Teams or players" style={styles.tools}>
          {MODES.map(({ id, label }) => (
            <PressScale
              key={id}
              feedback="tick"
              sound="tap"
              accessibilityRole="radio"
              aria-checked={id === mode}
              disabled={id === mode}
              onPress={() => onModeChange(id)}
              style={[styles.tool, { backgroundColor: id === mode ? accent : look.button }]}
            >
              <Text {...fitOne()} style={[styles.toolText, { color: look.text }]}>
                {label}
              </Text>
            </PressScale>
          ))}
        </View>
      )}
      {value.map((entry, row) => {
        // Fixed colours repeat when there are more rows than colours: with four of them, row 5
        // gets the one at index 1. An empty list gives no colour, and the entry's own is used.
        const color = fixedColors?.[row % fixedColors.length] ?? entry.color;
        // The last row's return key closes the keyboard; in the others it keeps the keyboard open
        // while the focus moves on.
        const last = row === value.length - 1;
        return (
          <Animated.View
            // The row is the place; whoever sits there may be renamed at any letter.
            key={row}
            entering={calm ? undefined : FadeIn}
            exiting={FadeOut.duration(120)}
            layout={calm ? undefined : LinearTransition}
          >
            <View style={[styles.row, { borderColor: color, backgroundColor: look.row }]}>
              <PressScale accessibilityLabel={`Change avatar for ${entry.name}`} onPress={() => nextFace(row)} style={[styles.face, { backgroundColor: color }]}>
                <Emoji e={entry.emoji} size={24} />
              </PressScale>
              <TypingInput
                ref={(field) => void (fields.current[row] = field)}
                value={entry.name}
                placeholder={fallbackName(row)}
                placeholderTextColor={look.faint}
                accessibilityLabel={`${word} ${row + 1} name`}
                autoCapitalize={uppercase ? 'characters' : 'words'}
                autoCorrect={false}
                returnKeyType={last ? 'done' : 'next'}
                submitBehavior={last ? 'blurAndSubmit' : 'submit'}
                onSubmitEditing={() => fields.current[row + 1]?.focus()}
                onChangeText={(text) => type(row, text)}
                onBlur={() => leave(row)}
                selectTextOnFocus
                style={[styles.name, { color: look.text }]}
              />
              {!fixedColors && (
                <PressScale
                  feedback="tick"
                  hitSlop={10}
                  accessibilityLabel={`Change colour for ${entry.name}`}
                  onPress={() => nextColor(row)}
                  style={[styles.dot, { backgroundColor: color, borderColor: look.text }]}
                />
              )}
              {!fixedCount && value.length > min && (
                <Pressable hitSlop={8} accessibilityRole="button" accessibilityLabel={`Remove ${entry.name}`} onPress={() => drop(row)} style={styles.remove}>
                  <Icon name="close" size={18} color={look.text} />
                </Pressable>
              )}
            </View>
            {noteText(row)}
          </Animated.View>
        );
      })}
      {noteText(EVERYBODY)}
      <View style={styles.tools}>
        {!fixedCount && <Tool label={`+ ${word}`} look={look} off={value.length >= max} onPress={add} />}
        {showShuffle && value.length >= 2 && <Tool label="Shuffle order" icon="shuffle" look={look} onPress={mix} />}
        {showLastNames && <Tool label="Use last names" icon="refresh" look={look} onPress={bringLast} />}
      </View>
    </View>
  );
}

/**
 * `look` asks for just two colours, so either entry of `TONES` fits.
 */
interface ToolProps {
  label: string;
  icon?: IconName;
  look: { text: string; button: string };
  off?: boolean;
  onPress: () => void;
}

/**
 * A button of the bottom row. `off` both blocks the press and fades the button.
 */
const Tool = ({ label, icon, look, off = false, onPress }: ToolProps) => (
  <PressScale disabled={off} onPress={onPress} style={[styles.tool, { backgroundColor: look.button }, off && styles.off]}>
    {icon && <Icon name={icon} size={16} color={look.text} weight="bold" />}
    <Text {...fitOne()} style={[styles.toolText, { color: look.text }]}>
      {label}
    </Text>
  </PressScale>
);

/**
 * The colour dot is 24 wide, and its `hitSlop` of 10 on each side brings the touch area to 44, the
 * height of the tools. `minWidth: 0` lets a long name shrink instead of pushing the buttons out of
 * the row.
 */
const styles = StyleSheet.create({
  list: { gap: 8 },
  title: { fontFamily: F.black, fontSize: 12, lineHeight: 16, letterSpacing: 1, textTransform: 'uppercase' },
  row: { minHeight: 52, flexDirection: 'row', alignItems: 'center', gap: 10, paddingHorizontal: 8, borderRadius: 16, borderWidth: 2 },
  face: { width: 38, height: 38, borderRadius: 19, alignItems: 'center', justifyContent: 'center' },
  name: { flex: 1, minWidth: 0, minHeight: 44, fontFamily: F.heavy, fontSize: 16, outlineStyle: 'solid', outlineWidth: 0 },
  dot: { width: 24, height: 24, borderRadius: 12, borderWidth: 2 },
  remove: { width: 32, height: 44, alignItems: 'center', justifyContent: 'center' },
  note: { marginTop: 4, marginLeft: 8, fontFamily: F.bold, fontSize: 13, lineHeight: 17 },
  tools: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  tool: { minHeight: 44, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 6, paddingHorizontal: 14, borderRadius: 14 },
  toolText: { fontFamily: F.heavy, fontSize: 14 },
  off: { opacity: 0.35 },
});
