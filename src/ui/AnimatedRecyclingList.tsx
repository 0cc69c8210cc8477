import Animated from 'react-native-reanimated';
import { RecyclingList } from '@/ui/RecyclingList';

/** A recycling list that takes scroll handlers of the frame thread. */
export const AnimatedRecyclingList = Animated.createAnimatedComponent(RecyclingList) as unknown as typeof RecyclingList;
