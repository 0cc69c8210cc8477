import { act, render } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { AppState, type AppStateStatus } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { OverlayPortalHost } from '@/ui/layers/overlay';

const phone = { frame: { x: 0, y: 0, width: 360, height: 640 }, insets: { top: 24, right: 0, bottom: 0, left: 0 } };

/** For tests: shows things as a phone's screen does. */
export const onPhone = (children: ReactNode) =>
  render(
    <SafeAreaProvider initialMetrics={phone}>
      <GestureHandlerRootView>
        {children}
        <OverlayPortalHost />
      </GestureHandlerRootView>
    </SafeAreaProvider>,
  );

/** For tests, between two taps: until the next one is no longer the second half of a double tap. */
export const unhurried = () => act(() => new Promise((resolve) => setTimeout(resolve, 320)));

/** For tests, before anything is shown: what it returns leaves the app, and comes back to it. */
export function appSwitcher(): (state: AppStateStatus) => Promise<void> {
  AppState.currentState = 'active';
  const watching = jest.spyOn(AppState, 'addEventListener');
  return (state) =>
    act(() => {
      AppState.currentState = state;
      for (const [, listener] of watching.mock.calls) (listener as (now: AppStateStatus) => void)(state);
    });
}
