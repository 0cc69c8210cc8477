import { memo } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface BuzzIconProps {
  name?: string | null;
  size?: number;
  color?: string;
  ink?: string;
  style?: StyleProp<ViewStyle>;
  accessibilityLabel?: string;
}

export const BuzzIcon = memo(function BuzzIcon(_: BuzzIconProps) {
  return null;
});

export interface IconGlyphProps {
  e?: string | null;
  size?: number;
  color?: string;
  ink?: string;
  style?: StyleProp<ViewStyle>;
}

export const IconGlyph = memo(function IconGlyph(_: IconGlyphProps) {
  return null;
});

export function hasIconFor(_emoji?: string | null): boolean {
  return false;
}
