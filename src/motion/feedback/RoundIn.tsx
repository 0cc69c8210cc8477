import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';
import { useCalm } from '@/ui/calm';
import { roundIn, roundInCalm } from './entrances';

/** Brings its children in anew, as a new round, whenever `k` changes. */
export function RoundIn({ k, style, children }: { k: string | number; style?: StyleProp<ViewStyle>; children?: ReactNode }) {
  return (
    <Animated.View key={k} entering={useCalm() ? roundInCalm : roundIn} style={style}>
      {children}
    </Animated.View>
  );
}
