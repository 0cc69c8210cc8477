/*
 * Shows friend requests on two pages side by side, received and sent, which turn by swipe or by
 * tab. Two loads feed it, the friend list and the anonymous leaderboard requests; `requestPages`
 * sorts them into rows, and polling keeps both up to date while the screen is in use. The React
 * state `page` says which page counts as open, while the shared value `pos` carries the sliding
 * position for the animation. A tab press has to set both, along with `atRest`, or the tabs and
 * the pages would disagree.
 */
import { useState } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useLoad } from '@/core/cache/useLoad';
import { useFriendList } from '@/core/people/friendList';
import { Leaderboard } from '@/core/play/leaderboard';
import { useSwipePages } from '@/nav/useSwipePages';
import { FocusScreen } from '@/ui/activity';
import { clipped } from '@/ui/clipped';
import { GlassHeader, useHeaderSpace } from '@/ui/GlassHeader';
import { haptic } from '@/ui/touch/haptic';
import { outOfReach } from '@/ui/layers/outOfReach';
import { sfx } from '@/ui/sound/sfx';
import { makeStyles, useColors } from '@/ui/theme';
import { usePoll } from '@/ui/usePoll';
import { RequestPage } from './RequestPage';
import { REQUEST_TABS, requestPages } from './requestRules';
import { RequestTabs } from './RequestTabs';

/** Nothing tells of a request while somebody waits here for it. */
const ASK_MS = 8000;
/**
 * Critical damping for this stiffness and mass is 2·√(300·1) ≈ 34.6. At 26 a spring is slightly
 * underdamped, so it runs a little past its target before it settles.
 */
const SEG_SPRING = { damping: 26, stiffness: 300, mass: 1 };

/** Who wants to be friends, and who was asked. */
export function Requests() {
  const styles = useStyles();
  const { surface } = useColors();
  const top = useHeaderSpace();
  const { bottom } = useSafeAreaInsets();
  const { width } = useWindowDimensions();
  const friends = useFriendList();
  const anonymous = useLoad('lb:sent', Leaderboard.sent);
  usePoll(() => Promise.all([friends.silent(), anonymous.silent()]), ASK_MS);
  // Either list may still be absent, and then it counts as empty. An error of the leaderboard load
  // is not read anywhere here, so its rows are simply missing while the friend rows still show.
  const pages = requestPages(friends.data?.friends ?? [], anonymous.data ?? []);

  const [page, setPage] = useState(0);
  // `atRest` is the page the swipe starts from and `pos` is where the pages are right now, which
  // may be a fraction in mid-swipe. Both are shared values, so movement needs no React render.
  const atRest = useSharedValue(0);
  const pos = useSharedValue(0);
  // Gives the feedback and changes the React state, but does not move the pages. The swipe hook
  // calls it through `onPage`, and `select` calls it for a tab press.
  const turnTo = (to: number) => {
    haptic.tick();
    sfx.play('swipe', 0.5);
    setPage(to);
  };
  const { gesture, moveTo } = useSwipePages({ count: REQUEST_TABS.length, index: atRest, pos, spring: SEG_SPRING, onPage: turnTo });
  // Pressing the tab that is already open gives no tick or sound, yet still sends `pos` to that
  // page, so pages standing in between are brought back into line.
  const select = (to: number) => {
    if (to !== page) turnTo(to);
    atRest.set(to);
    moveTo(pos, to);
  };
  // On a screen 390 wide, `pos` 0 shifts the row by 0, 0.5 by -195 and 1 by -390, which puts the
  // second page in view.
  const moving = useAnimatedStyle(() => ({ transform: [{ translateX: -pos.get() * width }] }));

  const [refreshing, setRefreshing] = useState(false);
  // Both lists load side by side, so the spinner stays until the slower one is done.
  const refresh = async () => {
    haptic.tick();
    setRefreshing(true);
    await Promise.all([friends.refresh(), anonymous.refresh()]);
    setRefreshing(false);
  };

  // The row is as wide as all pages together, and both stay mounted; the one not open goes through
  // `outOfReach`. A friend-list error is handed down only when there is no list to show, so a
  // failed poll does not replace rows already on screen. `onCancelled` takes a leaderboard row out
  // of its own load, because those requests are not in the friend list.
  return (
    <FocusScreen style={[styles.screen, { paddingTop: top }]}>
      <GlassHeader title="Requests" subtitle="Friend requests in and out" scrim={surface} />
      <RequestTabs counts={{ received: pages.received.length, sent: pages.sent.length }} page={page} pos={pos} onSelect={select} />
      <GestureDetector gesture={gesture}>
        <Animated.View style={[styles.pages, { width: width * REQUEST_TABS.length }, moving]}>
          {REQUEST_TABS.map(({ key }, i) => (
            <View key={key} {...outOfReach(i !== page)} style={{ width }}>
              <RequestPage
                tab={key}
                items={pages[key]}
                loading={friends.loading}
                error={friends.data ? null : friends.error}
                onRetry={() => void friends.reload()}
                refreshing={refreshing}
                onRefresh={() => void refresh()}
                onCancelled={(handle) => anonymous.mutate((sent) => sent.filter((request) => request.handle !== handle))}
                bottom={bottom + 24}
              />
            </View>
          ))}
        </Animated.View>
      </GestureDetector>
    </FocusScreen>
  );
}

const useStyles = makeStyles((c) => ({
  screen: { backgroundColor: c.surface, ...clipped },
  pages: { flex: 1, flexDirection: 'row' },
}));
