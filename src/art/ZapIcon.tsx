import type { StyleProp, ViewStyle } from 'react-native';
import { Icon, type IconName } from './Icon';

export interface ZapIconProps {
  name?: IconName;
  size?: number;
  color?: string;
  /** 2.4 and more draw the bold weight. */
  strokeWidth?: number;
  focused?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** An icon with the props that tab bars and rows pass. */
export function ZapIcon({ name, size, color, strokeWidth = 0, focused, style }: ZapIconProps) {
  const weight = focused ? 'fill' : strokeWidth >= 2.4 ? 'bold' : 'regular';
  return <Icon name={name} size={size} color={color} weight={weight} style={style} />;
}
