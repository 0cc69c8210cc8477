import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, type TextInputProps, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { IconCheck, IconClose } from '@/art/glyphs';
import { dense } from '@/ui/fitText';
import { haptic } from '@/ui/touch/haptic';
import { useKeyboardState } from '@/ui/keyboard';
import { useTheme } from '@/ui/theme';
import { F, radius } from '@/ui/tokens';
import { TypingInput } from '@/ui/TypingInput';
import { type PickerTone, usePickerColors } from './pickerTone';
import {
  cityChoices,
  cityInState,
  PLACE_LIST_MAX_H,
  PLACE_ROW_H,
  showCityList,
  stateForCity,
  stateSuggestions,
} from './places';

const CITY_MAX = 40;
/** A tap on a row takes the focus from the field before it lands. */
const BLUR_MS = 150;

export interface Place {
  city: string;
  state: string | null;
}

interface PlacePickerProps extends Place {
  onChange: (place: Place) => void;
  tone?: PickerTone;
}

type OpenList = 'city' | 'state' | null;

/** Where somebody is from: a city as they like to call it, and its state. */
export function PlacePicker({ city, state, onChange, tone = 'dark' }: PlacePickerProps) {
  const t = usePickerColors(tone);
  const [open, setOpen] = useState<OpenList>(null);
  const [query, setQuery] = useState('');
  const closing = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(closing.current), []);

  const keyboardShown = useKeyboardState((keyboard) => keyboard.isVisible);
  const [wasShown, setWasShown] = useState(keyboardShown);
  if (wasShown !== keyboardShown) {
    setWasShown(keyboardShown);
    if (!keyboardShown) setOpen(null);
  }

  const leave = (list: OpenList) => {
    clearTimeout(closing.current);
    closing.current = setTimeout(() => setOpen((now) => (now === list ? null : now)), BLUR_MS);
  };
  const choose = (place: Place) => {
    haptic.tick();
    onChange(place);
    setQuery('');
    setOpen(null);
  };
  const type = (text: string) => {
    const typed = text.replace(/\s+/g, ' ').slice(0, CITY_MAX);
    onChange({ city: typed, state: state ?? stateForCity(typed) });
  };

  const found = open === 'city' ? cityChoices(city, state) : null;
  const typed = city.trim();
  return (
    <View style={styles.picker}>
      <View style={styles.field}>
        <Label tone={tone}>📍 City</Label>
        <Field
          tone={tone}
          open={open === 'city'}
          value={city}
          onChangeText={type}
          onFocus={() => setOpen('city')}
          onBlur={() => leave('city')}
          placeholder={state ? `A city in ${state}` : 'Try HYD, Bangalore, Madras…'}
          autoCapitalize="words"
          returnKeyType="done"
          aria-label="City"
          accessibilityHint="Type a city name or short code like HYD, then pick from the suggestions"
        >
          {city !== '' && (
            <Pressable onPress={() => onChange({ city: '', state })} role="button" aria-label="Clear city" hitSlop={14}>
              <IconClose size={18} color={t.faint} />
            </Pressable>
          )}
        </Field>
        {found && showCityList(true, found) && (
          <Suggestions tone={tone}>
            {found.hits.map((hit) => (
              <Row
                key={hit.city}
                tone={tone}
                title={hit.city}
                aside={hit.state}
                label={`${hit.city}, ${hit.state}`}
                onPress={() => choose({ city: hit.city, state: hit.state })}
              />
            ))}
            {found.offerTyped && (
              <Row
                tone={tone}
                title={`Use “${typed}”`}
                under={state ?? 'then pick the state'}
                label={`Use ${typed} as typed`}
                onPress={() => choose({ city: typed, state })}
              />
            )}
          </Suggestions>
        )}
      </View>

      <View style={styles.field}>
        <Label tone={tone}>🗺️ State / UT</Label>
        {open === 'state' ? (
          <>
            <Field
              tone={tone}
              open
              autoFocus
              value={query}
              onChangeText={setQuery}
              onBlur={() => leave('state')}
              placeholder="Type TN, Orissa, Bengal…"
              aria-label="Search state"
            />
            <StateRows query={query} chosen={state} tone={tone} onPick={(name) => choose({ city: cityInState(city, name), state: name })} />
          </>
        ) : (
          <Pressable
            onPress={() => {
              setQuery('');
              setOpen('state');
            }}
            role="button"
            aria-label={state ? `State: ${state}. Change` : 'Pick your state'}
            style={[styles.box, { backgroundColor: t.field, borderColor: t.border }]}
          >
            <Text numberOfLines={1} style={[styles.value, { color: state ? t.text : t.faint }]}>
              {state ?? 'Pick your state'}
            </Text>
            <Text {...dense} style={[styles.action, { color: t.action }]}>
              {state ? 'Change' : 'Pick'}
            </Text>
          </Pressable>
        )}
      </View>
    </View>
  );
}

interface StateRowsProps {
  query: string;
  chosen: string | null;
  tone: PickerTone;
  onPick: (state: string) => void;
}

function StateRows({ query, chosen, tone, onPick }: StateRowsProps) {
  const t = usePickerColors(tone);
  const states = stateSuggestions(query);
  return (
    <Suggestions tone={tone}>
      {states.map((name) => (
        <Row key={name} tone={tone} title={name} label={name} selected={name === chosen} onPress={() => onPick(name)} />
      ))}
      {states.length === 0 && <Text style={[styles.none, { color: t.faint }]}>No state matches “{query}”</Text>}
    </Suggestions>
  );
}

const Label = ({ tone, children }: { tone: PickerTone; children: string }) => (
  <Text style={[styles.label, { color: usePickerColors(tone).text }]}>{children}</Text>
);

interface FieldProps extends TextInputProps {
  tone: PickerTone;
  open: boolean;
}

function Field({ tone, open, children, ...input }: FieldProps) {
  const t = usePickerColors(tone);
  const { keyboard } = useTheme().ui;
  return (
    <View style={[styles.box, { backgroundColor: t.field, borderColor: open ? t.chosen : t.border }]}>
      <TypingInput
        role="combobox"
        aria-expanded={open}
        autoCorrect={false}
        placeholderTextColor={t.faint}
        keyboardAppearance={tone === 'dark' ? 'dark' : keyboard}
        {...input}
        style={[styles.value, styles.input, { color: t.text }]}
      />
      {children}
    </View>
  );
}

const appearing = FadeIn.duration(120);

/** On a phone the form makes room as the keyboard comes up; a browser only has to scroll. */
const bringIntoView = (list: unknown) =>
  (list as Partial<HTMLElement> | null)?.scrollIntoView?.({ block: 'nearest', behavior: 'smooth' });

function Suggestions({ tone, children }: { tone: PickerTone; children: ReactNode }) {
  const t = usePickerColors(tone);
  return (
    <Animated.View ref={bringIntoView} entering={appearing} style={[styles.list, { backgroundColor: t.panel, borderColor: t.border }]}>
      <ScrollView nestedScrollEnabled keyboardShouldPersistTaps="always" style={styles.rows}>
        {children}
      </ScrollView>
    </Animated.View>
  );
}

interface RowProps {
  tone: PickerTone;
  title: string;
  aside?: string;
  under?: string;
  label: string;
  selected?: boolean;
  onPress: () => void;
}

function Row({ tone, title, aside, under, label, selected, onPress }: RowProps) {
  const t = usePickerColors(tone);
  return (
    <Pressable
      onPress={onPress}
      role="option"
      aria-label={label}
      aria-selected={selected}
      style={({ pressed }) => [styles.row, (pressed || selected) && { backgroundColor: t.pressed }]}
    >
      <View style={styles.words}>
        <Text numberOfLines={1} style={[styles.title, { color: t.text }]}>
          {title}
        </Text>
        {under && <Text style={[styles.aside, { color: t.faint }]}>{under}</Text>}
      </View>
      {aside && (
        <Text numberOfLines={1} style={[styles.aside, { color: t.faint }]}>
          {aside}
        </Text>
      )}
      {selected && <IconCheck size={18} color={t.text} />}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  picker: { gap: 14 },
  field: { gap: 6 },
  label: { fontFamily: F.bold, fontSize: 13 },
  box: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingHorizontal: 14,
    borderWidth: 1.5,
    borderRadius: radius.md,
  },
  value: { flex: 1, minWidth: 0, fontFamily: F.semi, fontSize: 16 },
  input: { minHeight: 48, outlineStyle: 'solid', outlineWidth: 0 },
  action: { fontFamily: F.heavy, fontSize: 14 },
  list: { borderWidth: 1.5, borderRadius: radius.md, overflow: 'hidden' },
  rows: { maxHeight: PLACE_LIST_MAX_H },
  row: { minHeight: PLACE_ROW_H, flexDirection: 'row', alignItems: 'center', gap: 10, paddingHorizontal: 14, paddingVertical: 6 },
  words: { flex: 1, minWidth: 0 },
  title: { fontFamily: F.bold, fontSize: 15 },
  aside: { flexShrink: 1, fontFamily: F.semi, fontSize: 13 },
  none: { padding: 14, fontFamily: F.semi, fontSize: 14 },
});
