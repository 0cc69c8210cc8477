import { memo } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export const QZ_ICON_NAMES = ['flame'] as const;

export interface QZIconProps {
  name?: string;
  size?: number;
  style?: StyleProp<ViewStyle>;
  accessibilityLabel?: string;
}

export const QZIcon = memo(function QZIcon(_: QZIconProps) {
  return null;
});

export function qzIconFor(_e: string): string | null {
  return null;
}
