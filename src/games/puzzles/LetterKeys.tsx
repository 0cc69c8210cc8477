/*
 * Draws an on-screen letter keyboard coloured by the marks of past guesses, and listens to a
 * hardware keyboard as well. Touches and typed keys end in the same three callbacks, so a puzzle
 * handles both alike. It keeps no letters or marks of its own: the caller passes `states` and sees
 * the changes through on the next render.
 */
import { type ComponentRef, useRef } from 'react';
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { C, F } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import { type KeyStates, type Mark, SPOKEN_MARK } from './letterMarks';
import { MARK_COLOR, MARK_EDGE, MARK_INK } from './markColors';
import { useTypedKeys } from './useTypedKeys';

export const QWERTY = ['QWERTYUIOP', 'ASDFGHJKL', 'ZXCVBNM'] as const;

interface LetterKeysProps {
  /**
   * Letters must be capitals, since typed keys are compared in capitals. Each row's text also
   * serves as its React key, so no two rows may be equal.
   */
  rows?: readonly string[];
  states: KeyStates;
  onKey: (letter: string) => void;
  onEnter: () => void;
  onDelete: () => void;
  enterLabel?: string;
}

/** A keyboard that remembers what every letter was worth. */
export function LetterKeys({ rows = QWERTY, states, onKey, onEnter, onDelete, enterLabel = 'ENTER' }: LetterKeysProps) {
  // Shorter windows get lower keys, which saves 27 over three rows.
  const height = useWindowDimensions().height > 760 ? 54 : 45;
  const board = useRef<ComponentRef<typeof View>>(null);
  useTypedKeys(board, (key) => {
    // Typing 'a' finds 'A'. Named keys such as 'Shift' become 'SHIFT', which equals no single
    // letter of a row and is ignored; splitting the row keeps a longer text from matching as a
    // part of it.
    const letter = key.toUpperCase();
    if (key === 'Enter') onEnter();
    else if (key === 'Backspace') onDelete();
    else if (rows.some((row) => row.split('').includes(letter))) onKey(letter);
  });
  return (
    <View ref={board} style={styles.keys}>
      {rows.map((row, i) => {
        // The last row carries Enter and Delete, and rows between the first and the last are
        // inset. A single row is both first and last: it gets the two wide keys and no inset.
        const last = i === rows.length - 1;
        return (
          <View key={row} style={[styles.row, !last && i > 0 && styles.inset]}>
            {last && <Key label={enterLabel} height={height} wide onPress={onEnter} />}
            {row.split('').map((letter) => (
              <Key key={letter} label={letter} mark={states[letter]} height={height} onPress={() => onKey(letter)} />
            ))}
            {last && <Key label="Delete" height={height} wide onPress={onDelete} />}
          </View>
        );
      })}
    </View>
  );
}

interface KeyProps {
  /**
   * Shown and spoken, but for 'Delete', which is drawn as an icon and keeps the word for screen
   * readers.
   */
  label: string;
  mark?: Mark;
  height: number;
  wide?: boolean;
  onPress: () => void;
}

function Key({ label, mark, height, wide = false, onPress }: KeyProps) {
  // Undefined for a letter without a mark, which leaves the white face and sand edge of
  // `styles.key`. It stands last in the style list to cover them.
  const face = mark && { backgroundColor: MARK_COLOR[mark], borderBottomColor: MARK_EDGE[mark] };
  return (
    <PressScale
      accessibilityLabel={mark ? `${label}, ${SPOKEN_MARK[mark]}` : label}
      feedback="tick"
      scaleTo={0.96}
      onPress={onPress}
      style={[styles.key, { height }, wide && styles.wide, face]}
    >
      {label === 'Delete' ? (
        <Svg width={22} height={16}>
          <Path
            d="M7 1h12a2 2 0 0 1 2 2v10a2 2 0 0 1-2 2H7L1 8Zm4 4 6 6m0-6-6 6"
            fill="none"
            stroke={C.ink}
            strokeWidth={2.2}
            strokeLinecap="round"
            strokeLinejoin="round"
          />
        </Svg>
      ) : (
        <Text allowFontScaling={false} numberOfLines={1} style={[styles.label, wide && styles.small, mark && { color: MARK_INK[mark] }]}>
          {label}
        </Text>
      )}
    </PressScale>
  );
}

/**
 * Keys share the width by flex: the default last row has 7 letters and two wide keys, 7 + 2 × 1.6
 * = 10.2 shares, so its letters come out nearly as wide as those in the top row of 10.
 */
const styles = StyleSheet.create({
  keys: { gap: 5, width: '100%', maxWidth: 520, alignSelf: 'center' },
  row: { flexDirection: 'row', gap: 4 },
  inset: { paddingHorizontal: '5%' },
  key: {
    flex: 1,
    minWidth: 0,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 9,
    borderBottomWidth: 3,
    borderBottomColor: '#D9CBA6',
    backgroundColor: C.white,
  },
  wide: { flex: 1.6 },
  label: { fontFamily: F.black, fontSize: 19, color: C.ink },
  small: { fontSize: 13 },
});
