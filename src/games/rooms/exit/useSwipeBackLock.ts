import { useNavigation } from 'expo-router';
import { useEffect } from 'react';

/** While it is locked, a swipe from the edge doesn't leave the screen: the game needs that finger. */
export function useSwipeBackLock(locked: boolean): void {
  const navigation = useNavigation();
  useEffect(() => {
    if (!locked) return;
    navigation.setOptions({ gestureEnabled: false });
    return () => navigation.setOptions({ gestureEnabled: true });
  }, [locked, navigation]);
}
