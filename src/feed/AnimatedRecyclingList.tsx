import { FlashList } from '@shopify/flash-list';
import Animated from 'react-native-reanimated';

/** A list that reuses its rows by type and takes scroll handlers of the frame thread. */
export const AnimatedRecyclingList = Animated.createAnimatedComponent(FlashList) as unknown as typeof FlashList;
