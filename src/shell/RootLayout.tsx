/*
 * Sets up the app as it starts and builds the tree around its screens. The calls at module level
 * run once, when this module is loaded, before the layout first draws. The layout then nests the
 * providers, puts the screens inside an error boundary, and lays the app-wide hosts beside it.
 * Small components that draw nothing hold the hooks that follow the path, the preferences and the
 * back key.
 */
import { router, usePathname } from 'expo-router';
import { StatusBar } from 'expo-status-bar';
import { type ReactNode, useMemo } from 'react';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { ReducedMotionConfig, ReduceMotion } from 'react-native-reanimated';
import { SafeAreaInsetsContext, SafeAreaProvider, useSafeAreaInsets } from 'react-native-safe-area-context';
import { isInCall } from '@/calls/callStore';
import { SessionProvider } from '@/core/session/SessionProvider';
import { flushPendingCrashes, installCrashHandler } from '@/core/telemetry/crash';
import { Confetti, confettiRef } from '@/motion/Confetti';
import { afterSettle } from '@/nav/afterSettle';
import { instrumentRouter, nav } from '@/nav/navMarks';
import { useTopStrip } from '@/nav/topStrip';
import { holdPage } from '@/platform/fixedPage';
import { keepHiddenScreens } from '@/platform/hiddenScreens';
import { keepFetchingCode } from '@/platform/lateCode';
import { lockPortrait } from '@/platform/orientation';
import { fadeSplash } from '@/platform/splash';
import { KeyboardProvider } from '@/ui/keyboard';
import { OverlayPortalHost, UnderOverlays } from '@/ui/layers/overlay';
import { usePrefs } from '@/ui/prefs';
import { ThemeProvider, useTheme } from '@/ui/theme';
import { ToastHost } from '@/ui/layers/toast';
import { DoubleTapGuard, noteTouch } from '@/ui/touch/DoubleTapGuard';
import { ErrorBoundary } from './ErrorBoundary';
import { Gate } from './Gate';
import { GlobalHosts } from './GlobalHosts';
import { isGamePath, useGameMode } from './gameMode';
import { NetBanner } from './NetBanner';
import { ScreenTracker } from './ScreenTracker';
import { HOSTS_ABOVE_NOTICES, HOSTS_UNDER_OVERLAYS } from './wiring';
import { useBackController } from './useBackController';

void lockPortrait();
keepHiddenScreens();
holdPage();
// Handed over as a function, so that the state of the call can be asked at the time it matters
// rather than once at startup.
keepFetchingCode(isInCall);
installCrashHandler();
// Sending crashes kept from before can wait until the start has settled; it must not compete with
// the first screen.
afterSettle(() => void flushPendingCrashes(), { minMs: 3000 });
fadeSplash(250);
instrumentRouter(router, nav.tap);

const ThemedStatusBar = () => <StatusBar style={useTheme().ui.statusBar} />;

function MotionConfig() {
  const reduce = usePrefs((prefs) => prefs.reduceMotion);
  // The app's own switch can only add to the phone's setting: on, it reduces motion everywhere;
  // off, the phone decides, so its own reduced motion still holds.
  return <ReducedMotionConfig mode={reduce ? ReduceMotion.Always : ReduceMotion.System} />;
}

/**
 * A component of its own, so that a new path renders this one again and not the whole layout.
 */
function GameModeTracker() {
  useGameMode(isGamePath(usePathname()));
  return null;
}

function BackController() {
  useBackController();
  return null;
}

function BelowStrip({ children }: { children: ReactNode }) {
  const insets = useSafeAreaInsets();
  const strip = useTopStrip(({ height }) => height);
  // Screens read the strip as part of the top inset: an inset of 47 and a strip of 30 give 77. The
  // memo keeps the same object while neither changes; a new one would render each reader of the
  // insets again.
  const below = useMemo(() => ({ ...insets, top: insets.top + strip }), [insets, strip]);
  return <SafeAreaInsetsContext value={below}>{children}</SafeAreaInsetsContext>;
}

/**
 * Stands outside BelowStrip, so it gets the plain inset: with 47 on top the toasts start at 57,
 * whether or not a strip shows.
 */
const Toasts = () => <ToastHost top={useSafeAreaInsets().top + 10} />;

/** Providers and hosts of the whole app; later hosts draw above earlier ones. */
export function RootLayout() {
  // The boundary holds the screens and trackers but not the hosts, so toasts, overlays and the
  // banner stay up when a screen fails. An error in a host isn't caught by it and goes further up.
  return (
    <GestureHandlerRootView style={{ flex: 1 }} onTouchStart={noteTouch}>
      <SafeAreaProvider>
        <ThemeProvider>
          <KeyboardProvider>
            <SessionProvider>
              <ThemedStatusBar />
              <MotionConfig />
              <ErrorBoundary name="root">
                <ScreenTracker />
                <GameModeTracker />
                <BackController />
                <UnderOverlays>
                  <BelowStrip>
                    <Gate />
                  </BelowStrip>
                </UnderOverlays>
              </ErrorBoundary>
              <Confetti ref={confettiRef} />
              <GlobalHosts hosts={HOSTS_UNDER_OVERLAYS} />
              <OverlayPortalHost />
              <Toasts />
              <NetBanner />
              <GlobalHosts hosts={HOSTS_ABOVE_NOTICES} />
              <DoubleTapGuard />
            </SessionProvider>
          </KeyboardProvider>
        </ThemeProvider>
      </SafeAreaProvider>
    </GestureHandlerRootView>
  );
}
