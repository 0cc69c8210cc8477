import type { ComponentType } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

interface HeartProps {
  gameKey?: string;
  tone: 'glass' | 'glassDark';
  style: StyleProp<ViewStyle>;
}

/** The games bring their heart at start-up; it finds the game of the route and hides where there is none. */
export const headerHeart: { Heart: ComponentType<HeartProps> | null } = { Heart: null };
