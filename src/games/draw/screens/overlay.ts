import type { ViewStyle } from 'react-native';

/** Lies over the play area between two drawings. */
export const overlay: ViewStyle = {
  position: 'absolute',
  inset: 0,
  zIndex: 4,
  alignItems: 'center',
  justifyContent: 'center',
  gap: 12,
  padding: 24,
  backgroundColor: 'rgba(10,18,21,0.94)',
};
