import type { StyleProp, TextStyle } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSquashPop } from './useSquashPop';

/** A text that pops whenever it says something new. */
export function PopText({ value, style }: { value: string | number; style?: StyleProp<TextStyle> }) {
  return <Animated.Text style={[style, useSquashPop(value, 1.22)]}>{value}</Animated.Text>;
}
