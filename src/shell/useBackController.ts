/*
 * Decides what the system back button does while tabs are in play. Each press reads the navigation
 * state afresh, asks decideBack and carries out the answer; true means the press is used up, false
 * leaves it to the router.
 */
import { useNavigationContainerRef, useRouter } from 'expo-router';
import { useEffect } from 'react';
import { closeDrawer, drawerProgress } from '@/nav/drawer';
import { innerPageOf, resetInnerPager } from '@/nav/tabSwipe';
import { exitApp, onBackButton } from '@/platform/backButton';
import { haptic } from '@/ui/touch/haptic';
import { toast } from '@/ui/layers/toast';
import { decideBack, locateFocus, type NavStateLike } from './backRules';
import { OWN_BACK_ROUTES } from './wiring';

/** For the first moments the press is left to the router's own handling. */
const START_MS = 400;

export function useBackController(): void {
  const container = useNavigationContainerRef();
  const router = useRouter();
  useEffect(() => {
    // Lives in the effect's closure, since a change must not draw anything.
    let armedAt: number | null = null;
    let release: (() => void) | undefined;

    const onBack = (): boolean => {
      if (!container.isReady()) return false;
      const { tabsFocused, tabsAvailable, tab, path } = locateFocus(container.getRootState() as NavStateLike);
      // Away from the tabs, the router keeps the press when no tabs are available or a route on
      // the path handles back itself.
      if (!tabsFocused && (!tabsAvailable || path.some((name) => OWN_BACK_ROUTES.includes(name)))) return false;
      const now = Date.now();
      const decision = decideBack({
        drawerOpen: tabsFocused && drawerProgress.get() > 0.01,
        tabsFocused,
        canGoBack: container.canGoBack(),
        tab,
        innerPage: tabsFocused ? innerPageOf(tab) : 0,
        armedAt,
        now,
      });
      // Every other decision disarms, so the two exit presses must follow each other directly.
      armedAt = decision === 'arm' ? now : null;
      switch (decision) {
        case 'closeDrawer':
          closeDrawer();
          return true;
        case 'pop':
          return false;
        case 'innerFirst':
          return resetInnerPager(tab);
        case 'deepHome':
          router.replace('/');
          return true;
        case 'homeTab':
          router.navigate('/');
          return true;
        case 'arm':
          haptic.tap();
          toast.info('Press back again to exit', '👋');
          return true;
        case 'exit':
          exitApp();
          return true;
      }
    };
    const timer = setTimeout(() => {
      release = onBackButton(onBack);
    }, START_MS);
    // Covers both cases: leaving before the handler was registered, and after.
    return () => {
      clearTimeout(timer);
      release?.();
    };
  }, [container, router]);
}
