import type { ReactNode } from 'react';
import { type StyleProp, Text, type TextStyle } from 'react-native';
import { fittedSize } from './cardLayout';

interface CardTextProps {
  children: string;
  /** Card units, as all that follows. */
  size: number;
  line?: number;
  k: number;
  /** Shrinks the text to fit this width, down to `least` of its size. */
  width?: number;
  lines?: number;
  least?: number;
  font: string;
  color: string;
  /** Between letters. */
  spacing?: number;
  style?: StyleProp<TextStyle>;
  /** More text on the same line. */
  more?: ReactNode;
}

/** A text of a card: it never follows the phone's font size. */
export function T({ children, size, line = size * 1.25, k, width, lines = 1, least, font, color, spacing = 0, style, more }: CardTextProps) {
  const fitted = width === undefined ? size : fittedSize(children, size, width - spacing * children.length, lines, least);
  const type: TextStyle = {
    fontFamily: font,
    fontSize: fitted * k,
    lineHeight: (lines > 1 ? (line * fitted) / size : line) * k,
    letterSpacing: spacing * k,
    color,
    includeFontPadding: false,
  };
  return (
    <Text allowFontScaling={false} numberOfLines={lines} ellipsizeMode="clip" style={[type, style]}>
      {children}
      {more}
    </Text>
  );
}
