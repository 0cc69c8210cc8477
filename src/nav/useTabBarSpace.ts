import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { tabBarSpace } from './tabBarSpace';

export const useTabBarSpace = (extra?: number): number => tabBarSpace(useSafeAreaInsets().bottom, 0, extra);
