import { navigationRef } from 'expo-router/build/global-state/navigationRef';
import { IsFocusedContext } from 'expo-router/build/react-navigation/core/useIsFocused';
import { type ReactNode, useSyncExternalStore } from 'react';
import { useKeyedState } from '@/ui/useKeyedState';
import { sameScreen } from './sameScreen';

const onMove = (listener: () => void) => navigationRef.addListener('state', listener);

/** What a global host opens belongs to the screen that is on show then, and waits under another one as that screen's own layers do. */
export function OverScreen({ opened, children }: { opened: object; children: ReactNode }) {
  const [still] = useKeyedState<() => boolean>(opened, sameScreen);
  return <IsFocusedContext value={useSyncExternalStore(onMove, still, still)}>{children}</IsFocusedContext>;
}
