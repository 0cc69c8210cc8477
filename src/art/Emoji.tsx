import { memo } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface EmojiProps {
  e: string;
  size?: number;
  animate?: boolean;
  style?: StyleProp<ViewStyle>;
}

export const Emoji = memo(function Emoji(_: EmojiProps) {
  return null;
});
