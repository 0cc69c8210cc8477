/*
 * Asks for a city and a state that help each other: a picked city brings its state, and a chosen
 * state goes into the search for cities. The parent owns the place, while the open list and the
 * state search live here. Typing reports each change at once, so a city counts without a pick from
 * the list. Leaving a field closes its list only after a short delay, which gives a tap on a row
 * time to land.
 */
import { useEffect, useRef, useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { IconClose } from '@/art/glyphs';
import { dense } from '@/ui/fitText';
import { haptic } from '@/ui/touch/haptic';
import { useKeyboardState } from '@/ui/keyboard';
import { F } from '@/ui/tokens';
import { type PickerTone, usePickerColors } from './pickerTone';
import { boxStyle, Field, Label, Row, Suggestions } from './placePieces';
import { cityChoices, cityInState, showCityList, spelledCity, stateForCity, stateSuggestions } from './places';

/**
 * Applies to typed text, after its spaces have been joined.
 */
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

/**
 * One value for both lists, so they can't be open together.
 */
type OpenList = 'city' | 'state' | null;

/** Where somebody is from: a city as they like to call it, and its state. */
export function PlacePicker({ city, state, onChange, tone = 'dark' }: PlacePickerProps) {
  const t = usePickerColors(tone);
  const [open, setOpen] = useState<OpenList>(null);
  // The text of the state search. It is kept apart from `state`, which changes only with a pick.
  const [query, setQuery] = useState('');
  const closing = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Stops a close that is still waiting when the picker goes away.
  useEffect(() => () => clearTimeout(closing.current), []);

  const keyboardShown = useKeyboardState((keyboard) => keyboard.isVisible);
  const [wasShown, setWasShown] = useState(keyboardShown);
  // Closes the lists when the keyboard goes, because a field can keep its focus then and send no
  // blur. Comparing with the last seen value limits this to the moment of change.
  if (wasShown !== keyboardShown) {
    setWasShown(keyboardShown);
    if (!keyboardShown) setOpen(null);
  }

  // Closes `list` only if it is still the open one. When the user goes from the city to the state,
  // the delayed close of 'city' finds 'state' open and leaves it alone.
  const leave = (list: OpenList) => {
    clearTimeout(closing.current);
    closing.current = setTimeout(() => setOpen((now) => (now === list ? null : now)), BLUR_MS);
  };
  // City and state go out in one call, so the parent doesn't see a new city with an old state. The
  // list closes at once, without the delay of a blur.
  const choose = (place: Place) => {
    haptic.tick();
    onChange(place);
    setQuery('');
    setOpen(null);
  };
  const type = (text: string) => {
    // A single space at the end survives, or a second word could not be typed.
    const typed = text.replace(/\s+/g, ' ').slice(0, CITY_MAX);
    // Typing fills in a state only where none is set; picking a suggestion replaces it.
    onChange({ city: typed, state: state ?? stateForCity(typed) });
    // The field may have kept the focus since the list closed.
    setOpen('city');
  };

  // Suggestions are looked up only while the city list is open.
  const found = open === 'city' ? cityChoices(city, state) : null;
  // For the row that offers the text as typed; the field itself shows `city` with its spaces.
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
          onBlur={() => {
            leave('city');
            // Tidies the spelling on leaving and reports it only if it differs. If the blur came
            // from a tap on a row, that row's place is sent afterwards and has the last word.
            const spelled = spelledCity(city);
            if (spelled !== city) onChange({ city: spelled, state });
          }}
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
              // Each opening starts with an empty search, also when the last one was left without
              // a pick.
              setQuery('');
              setOpen('state');
            }}
            role="button"
            aria-label={state ? `State: ${state}. Change` : 'Pick your state'}
            style={[boxStyle, { backgroundColor: t.field, borderColor: t.border }]}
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

/**
 * Mounted only while the state list is open, so the search runs only then. A query without matches
 * gets a line saying so instead of an empty box.
 */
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

const styles = StyleSheet.create({
  picker: { gap: 14 },
  field: { gap: 6 },
  value: { flex: 1, minWidth: 0, fontFamily: F.semi, fontSize: 16 },
  action: { fontFamily: F.heavy, fontSize: 14 },
  none: { padding: 14, fontFamily: F.semi, fontSize: 14 },
});
