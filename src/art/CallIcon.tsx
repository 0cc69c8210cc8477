import { memo } from 'react';
import Svg from 'react-native-svg';

export const CALL_ICON_NAMES = ['mic', 'mic-off', 'video', 'video-off', 'flip-camera', 'speaker', 'earpiece', 'bluetooth', 'headset', 'phone', 'phone-end', 'accept', 'minimise', 'message', 'hd', 'check'] as const;
export type CallIconName = (typeof CALL_ICON_NAMES)[number];

export interface CallIconProps {
  name?: CallIconName;
  size?: number;
  color?: string;
}

export const CallIcon = memo(function CallIcon({ size = 26 }: CallIconProps) {
  return <Svg width={size} height={size} viewBox="0 0 24 24" />;
});
