import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { type Mark, SPOKEN_MARK } from './letterMarks';
import { LetterTile } from './LetterTile';

interface LetterRowProps {
  /** A guess, or what has been typed of it. */
  letters: string;
  length: number;
  /** Of a tile. */
  size: number;
  /** What each letter was worth. */
  marks?: readonly Mark[];
  /** The next letter goes here. */
  current: boolean;
  won: boolean;
  /** In place of the letters and their marks. */
  spoken?: string;
  style?: ComponentProps<typeof Animated.View>['style'];
  /** Beside the letters. */
  children?: ReactNode;
}

/** One guess at something hidden, letter by letter. */
export function LetterRow({ letters, length, size, marks, current, won, spoken, style, children }: LetterRowProps) {
  const said = marks ? letters.split('').map((letter, i) => `${letter} ${SPOKEN_MARK[marks[i]!]}`).join(', ') : letters;
  return (
    <Animated.View accessible={letters !== ''} accessibilityLabel={spoken ?? said} style={[styles.row, style]}>
      {Array.from({ length }, (_, i) => (
        <LetterTile key={i} ch={letters[i] ?? ''} mark={marks?.[i]} index={i} size={size} next={current && i === letters.length} win={won} />
      ))}
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: 7 } });
