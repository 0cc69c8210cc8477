/*
 * Feeds the bottom inset and the dock's height to tabBarSpace; an omitted extra becomes 28 there.
 */
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDockSpace } from './dockSpace';
import { tabBarSpace } from './tabBarSpace';

export const useTabBarSpace = (extra?: number): number => {
  const dock = useDockSpace(({ height }) => height);
  return tabBarSpace(useSafeAreaInsets().bottom, dock, extra);
};
