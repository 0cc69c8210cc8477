/*
 * Lays the main tab pages side by side in one wide row and shifts that row until the focused page
 * fills the window. The navigator's state leads: the name of its focused route becomes an index
 * into MAIN_TABS, an effect hands that index to the shared tab values, and the animated row style
 * reads them back. In the other direction, the bound pager callback turns an index into a
 * navigation. Routes outside MAIN_TABS make that index -1 and are drawn as layers over the row.
 */
import { createStandardRouterNavigator, TabRouter, useNavigation, type NavigatorContentProps } from 'expo-router';
import { memo, useEffect, useEffectEvent, useLayoutEffect, useRef, type ComponentType, type ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { afterSettle } from '@/nav/afterSettle';
import {
  bindTabPager,
  TAB_FADE_MS,
  tabCalm,
  tabFade,
  tabIdx,
  tabPage,
  tabPagerShown,
  tabPos,
  tabSettle,
  tabSync,
} from '@/nav/tabSwipe';
import { safeTabFade, safeTabPage } from '@/nav/tabSyncCore';
import { onAppState } from '@/platform/appState';
import { useCalm } from '@/ui/calm';
import { clipped } from '@/ui/clipped';
import { outOfReach } from '@/ui/layers/outOfReach';
import { ErrorBoundary } from '../ErrorBoundary';
import { MAIN_TABS } from './tabs';

type TabEvents = {
  tabPress: { data: undefined; canPreventDefault: true };
  tabLongPress: { data: undefined; canPreventDefault: false };
};
interface Preloading {
  /** Mounts a tab that nobody has opened yet. */
  preload: (name: string) => void;
}
type ContentProps = NavigatorContentProps<object, TabEvents, { tabBar: ComponentType<TabBarProps> }, Preloading>;
export type TabBarProps = Pick<ContentProps, 'state' | 'actions' | 'emitter'>;

const NEIGHBOUR_MS = 650;
const SECOND_NEIGHBOUR_MS = 350;

interface PageProps {
  width: number;
  on: boolean;
  mounted: boolean;
  render: () => ReactNode;
}

/** Off pages keep their last drawing, so that a change in the navigator draws one page. */
const Page = memo(
  function Page({ width, on, mounted, render }: PageProps) {
    // The comparison under this component leaves out `render`, which is a new closure on every
    // draw. A page that stays off may therefore hold an old one, and gets the current one when it
    // turns on.
    return (
      <View
        style={{ width, height: '100%' }}
        pointerEvents={on ? 'auto' : 'none'}
        {...outOfReach(!on)}
      >
        {mounted && <ErrorBoundary name="tab">{render()}</ErrorBoundary>}
      </View>
    );
  },
  (before, now) =>
    !now.on && !before.on && before.width === now.width && before.mounted === now.mounted,
);

/** Mounts the pages beside the current one once the screen has settled. */
function useNeighbours(current: number, preload: Preloading['preload']): void {
  // An effect event reads the newest `preload` without being a dependency, so the waiting restarts
  // when the tab changes and not on every draw.
  const mount = useEffectEvent((page: number) => {
    // The first and last tab lack one neighbour: with five tabs, page 4 asks for 5 and page 0 for
    // -1. Both give no name and mount nothing.
    const name = MAIN_TABS[page];
    if (name) preload(name);
  });
  useEffect(() => {
    if (current < 0) return;
    let settle: { cancel(): void } | undefined;
    let timer = setTimeout(() => {
      settle = afterSettle(() => {
        mount(current + 1);
        // Both stages reuse `timer` and `settle`, so the cleanup reaches whichever one is still
        // waiting.
        timer = setTimeout(() => {
          settle = afterSettle(() => mount(current - 1));
        }, SECOND_NEIGHBOUR_MS);
      });
    }, NEIGHBOUR_MS);
    return () => {
      clearTimeout(timer);
      settle?.cancel();
    };
  }, [current]);
}

function SwipeTabNavigator({ state, descriptors, actions, emitter, preload, tabBar: TabBar }: ContentProps) {
  const { width } = useWindowDimensions();
  const calm = useCalm();
  const parent = useNavigation();

  // The router has a route for a tab once somebody has opened it, or it was preloaded.
  const focused = state.routes[state.index];
  const current = MAIN_TABS.indexOf(focused?.name ?? '');
  const layers = state.routes.filter((route) => !MAIN_TABS.includes(route.name));
  useNeighbours(current, preload);

  const placed = useRef(false);
  // The first placement, and every one in calm mode, writes the position directly. Later changes
  // leave the movement to tabSettle.
  useLayoutEffect(() => {
    if (current < 0) return;
    tabIdx.set(current);
    if (!placed.current || calm) {
      placed.current = true;
      tabPos.set(current);
      tabPage.set(current);
      return;
    }
    tabSettle(current);
    // A late sync to the exact index, in case the row has not ended there. A further tab change
    // cancels it first, so an old index is not applied.
    const exact = setTimeout(() => tabSync(current), TAB_FADE_MS + 700);
    return () => clearTimeout(exact);
  }, [current, calm]);

  useEffect(() => {
    tabCalm.set(calm);
    tabPagerShown.set(current >= 0);
  }, [calm, current]);

  // Hands over the params the route already has; a tab without a route gets undefined.
  const open = useEffectEvent((index: number) => {
    const name = MAIN_TABS[index];
    if (name) actions.navigate(name, state.routes.find((route) => route.name === name)?.params);
  });
  const resync = useEffectEvent(() => {
    if (current >= 0) tabSync(current);
  });
  // The binding lasts as long as `parent`, yet both callbacks go through effect events and so see
  // the newest state.
  useEffect(() => {
    bindTabPager((index) => open(index));
    const stopFocus = parent.addListener('focus', () => resync());
    const stopState = onAppState((appState) => {
      if (appState === 'active') resync();
    });
    return () => {
      bindTabPager(null);
      stopFocus();
      stopState();
    };
  }, [parent]);

  // Page 2 in a window 400 wide puts the row at -800.
  const row = useAnimatedStyle(() => ({
    opacity: safeTabFade(tabFade.get()),
    transform: [{ translateX: -safeTabPage(tabPage.get(), tabIdx.get(), MAIN_TABS.length) * width }],
  }));

  return (
    <View style={styles.frame}>
      <Animated.View style={[styles.row, { width: width * MAIN_TABS.length }, row]}>
        {MAIN_TABS.map((name, index) => {
          // A tab without a route still takes up its full width as an empty page, otherwise the
          // pages after it would slide out of place.
          const route = state.routes.find((each) => each.name === name);
          return (
            <Page
              key={name}
              width={width}
              on={index === current}
              mounted={route !== undefined}
              render={() => route && descriptors[route.key]?.render()}
            />
          );
        })}
      </Animated.View>
      {layers.map(({ key }) => (
        <View
          key={key}
          {...outOfReach(key !== focused?.key)}
          style={[StyleSheet.absoluteFill, key !== focused?.key && styles.hidden]}
        >
          {descriptors[key]?.render()}
        </View>
      ))}
      <TabBar state={state} actions={actions} emitter={emitter} />
    </View>
  );
}

/** The tab pages side by side in one row that moves by navigation alone. */
export const SwipeTabs = createStandardRouterNavigator(SwipeTabNavigator, TabRouter, {
  createProps: ({ dispatch }): Preloading => ({ preload: (name) => dispatch({ type: 'PRELOAD', payload: { name } }) }),
});

/**
 * `hidden` takes an unfocused layer out of the layout without unmounting it, so its state
 * survives.
 */
const styles = StyleSheet.create({
  frame: { flex: 1, ...clipped },
  row: { flex: 1, flexDirection: 'row' },
  hidden: { display: 'none' },
});
