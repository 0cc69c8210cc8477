/*
 * A tab navigator that keeps the main tabs as pages in one wide row and moves the row to the
 * focused one. Other routes lie as layers over the row, and the tab bar is drawn above both. The
 * position lives in shared values from tabSwipe: effects here write it when the navigator's state
 * changes, and the row's style reads it. Pages are mounted when first visited, or a little later
 * as neighbours, and then stay mounted.
 */
import { createStandardRouterNavigator, TabRouter, useNavigation, type NavigatorContentProps } from 'expo-router';
import { memo, useEffect, useLayoutEffect, useRef, useState, type ComponentType, type ReactNode } from 'react';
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
import { MAIN_TABS } from './tabs';

type TabEvents = {
  tabPress: { data: undefined; canPreventDefault: true };
  tabLongPress: { data: undefined; canPreventDefault: false };
};
type ContentProps = NavigatorContentProps<object, TabEvents, { tabBar: ComponentType<TabBarProps> }>;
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
    // A page that is off is still laid out in the row, so touches and screen readers have to be
    // kept away from it. The comparison below ignores render: an off page shows new content only
    // once it is turned on, resized or mounted.
    return (
      <View
        style={{ width, height: '100%' }}
        pointerEvents={on ? 'auto' : 'none'}
        aria-hidden={!on}
        importantForAccessibility={on ? 'auto' : 'no-hide-descendants'}
      >
        {mounted && render()}
      </View>
    );
  },
  (before, now) =>
    !now.on && !before.on && before.width === now.width && before.mounted === now.mounted,
);

/** Mounts the pages beside the current one once the screen has settled. */
function useNeighbours(current: number, keys: string[], mount: (key: string) => void): void {
  // Keys and mount are new on each render. Reading them through the ref lets the effect below
  // depend on the page alone; otherwise each render would start its timers again.
  const latest = useRef({ keys, mount });
  useEffect(() => {
    latest.current = { keys, mount };
  });
  useEffect(() => {
    if (current < 0) return;
    let settle: { cancel(): void } | undefined;
    const add = (page: number) => {
      const key = latest.current.keys[page];
      // Past either end there is no key, so on the first page the step to -1 does nothing.
      if (key) latest.current.mount(key);
    };
    // From page 2, page 3 is mounted after 650 ms and a settle, then page 1 after another 350 ms
    // and a settle. Drawing them apart spreads the work.
    let timer = setTimeout(() => {
      settle = afterSettle(() => {
        add(current + 1);
        timer = setTimeout(() => {
          settle = afterSettle(() => add(current - 1));
        }, SECOND_NEIGHBOUR_MS);
      });
    }, NEIGHBOUR_MS);
    // Both variables are reassigned along the way, so this stops whichever step is pending when
    // the page changes.
    return () => {
      clearTimeout(timer);
      settle?.cancel();
    };
  }, [current]);
}

function SwipeTabNavigator({ state, descriptors, actions, emitter, tabBar: TabBar }: ContentProps) {
  const { width } = useWindowDimensions();
  const calm = useCalm();
  const parent = useNavigation();

  // Ordered by MAIN_TABS, not by the navigator, because a page's index here is also its place in
  // the row. Tabs without a route are skipped.
  const mainRoutes = MAIN_TABS.flatMap((name) => state.routes.find((route) => route.name === name) ?? []);
  const layers = state.routes.filter((route) => !MAIN_TABS.includes(route.name));
  const focusedKey = state.routes[state.index]?.key ?? '';
  // This is -1 while a layer has the focus; the effects below then leave the row where it is.
  const current = mainRoutes.findIndex((route) => route.key === focusedKey);

  const [visited, setVisited] = useState<ReadonlySet<string>>(() => new Set([focusedKey]));
  // Set while rendering, so React renders again at once and the focused page is never shown empty.
  // The check ends the loop.
  if (!visited.has(focusedKey)) setVisited(new Set([...visited, focusedKey]));
  useNeighbours(
    current,
    mainRoutes.map((route) => route.key),
    (key) => setVisited((keys) => (keys.has(key) ? keys : new Set([...keys, key]))),
  );

  const placed = useRef(false);
  useLayoutEffect(() => {
    if (current < 0) return;
    tabIdx.set(current);
    // The first placement and calm mode jump straight to the page; later changes go through
    // tabSettle.
    if (!placed.current || calm) {
      placed.current = true;
      tabPos.set(current);
      tabPage.set(current);
      return;
    }
    tabSettle(current);
    // Once the movement has had its time, the values are set to the page again, in case it was cut
    // short. A further change of page cancels this.
    const exact = setTimeout(() => tabSync(current), TAB_FADE_MS + 700);
    return () => clearTimeout(exact);
  }, [current, calm]);

  useEffect(() => {
    tabCalm.set(calm);
    tabPagerShown.set(current >= 0);
  }, [calm, current]);

  // Lets the pager and listeners below be bound once per parent and still act on the newest routes
  // and page.
  const latest = useRef({ mainRoutes, actions, current });
  useEffect(() => {
    latest.current = { mainRoutes, actions, current };
  });
  useEffect(() => {
    bindTabPager((index) => {
      const route = latest.current.mainRoutes[index];
      if (route) latest.current.actions.navigate(route.name, route.params);
    });
    // Coming back to the tabs or to the app puts the row on the current page, whatever state the
    // animation was left in.
    const resync = () => {
      if (latest.current.current >= 0) tabSync(latest.current.current);
    };
    const stopFocus = parent.addListener('focus', resync);
    const stopState = onAppState((appState) => {
      if (appState === 'active') resync();
    });
    return () => {
      bindTabPager(null);
      stopFocus();
      stopState();
    };
  }, [parent]);

  // The row moves left by whole widths: page 2 on a 400 wide window gives -800.
  const row = useAnimatedStyle(() => ({
    opacity: safeTabFade(tabFade.get()),
    transform: [{ translateX: -safeTabPage(tabPage.get(), tabIdx.get(), MAIN_TABS.length) * width }],
  }));

  // A visited layer that loses focus is hidden, not unmounted, so it keeps its state.
  return (
    <View style={styles.frame}>
      <Animated.View style={[styles.row, { width: width * Math.max(1, mainRoutes.length) }, row]}>
        {mainRoutes.map((route, index) => (
          <Page
            key={route.key}
            width={width}
            on={index === current}
            mounted={visited.has(route.key)}
            render={() => descriptors[route.key]?.render()}
          />
        ))}
      </Animated.View>
      {layers.map(
        (route) =>
          visited.has(route.key) && (
            <View
              key={route.key}
              style={[StyleSheet.absoluteFill, route.key !== focusedKey && styles.hidden]}
              pointerEvents={route.key === focusedKey ? 'auto' : 'none'}
            >
              {descriptors[route.key]?.render()}
            </View>
          ),
      )}
      <TabBar state={state} actions={actions} emitter={emitter} />
    </View>
  );
}

/** The tab pages side by side in one row that moves by navigation alone. */
export const SwipeTabs = createStandardRouterNavigator(SwipeTabNavigator, TabRouter);

const styles = StyleSheet.create({
  frame: { flex: 1, overflow: 'hidden' },
  row: { flex: 1, flexDirection: 'row' },
  hidden: { display: 'none' },
});
