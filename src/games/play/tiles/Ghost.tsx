import { View } from 'react-native';

/** The pale disc behind a tile's drawing. */
export const Ghost = ({ size }: { size: number }) => (
  <View
    aria-hidden
    style={{
      position: 'absolute',
      top: -0.16 * size,
      right: -0.16 * size,
      width: 0.72 * size,
      height: 0.72 * size,
      borderRadius: 0.36 * size,
      backgroundColor: 'rgba(255,255,255,0.16)',
      pointerEvents: 'none',
    }}
  />
);
