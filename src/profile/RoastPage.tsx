/*
 * Builds a profile as one recycling list: the header on top, the rows of the active tab below it,
 * and a footer for what the rows don't show. The tab bar is not in the list but floats over it,
 * placed from the scroll offset and the measured height of the header. Tab contents live in a
 * store made once for each mounted page, and the active tab's slice is filtered by the feed
 * controls before it becomes rows. Swipes and taps on the bar both go through the pager, which
 * reports the new tab back here.
 */
import type { FlashListRef } from '@shopify/flash-list';
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, useWindowDimensions, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useStore } from 'zustand';
import { FEED_DRAW_DISTANCE } from '@/core/posts/postCardRules';
import type { Profile } from '@/core/records/profile';
import { useSession } from '@/core/session/SessionProvider';
import { AnimatedRecyclingList } from '@/ui/AnimatedRecyclingList';
import { visiblePosts } from '@/feed/controls/feedControlRules';
import { useFeedControls } from '@/feed/controls/feedControls';
import { PostCard } from '@/feed/PostCard';
import { PostSurfaceContext } from '@/feed/controls/usePostGate';
import { useTabBarScroll } from '@/nav/tabChrome';
import { clipped } from '@/ui/clipped';
import { InnerPagerCtx } from '@/ui/HRail';
import { RefreshControl } from '@/ui/RefreshControl';
import { useReturn } from '@/ui/useReturn';
import { FriendsSheet } from './friends/FriendsSheet';
import { Header } from './header/Header';
import { MediaCell } from './tabs/MediaCell';
import { profileCoverHeight, TAB_H } from './profileGeometry';
import { ProfileTabBar } from './tabs/ProfileTabBar';
import { TAB_KEYS, tabsFor } from './profileRules';
import { createProfileTabs } from './tabs/profileTabs';
import { ProfileTopBar, TOP_BAR_H } from './ProfileTopBar';
import { rowsOf, rowType, type TabRow } from './tabs/tabRows';
import { TabRest } from './tabs/TabRest';
import { useTabPager } from './tabs/useTabPager';

interface RoastPageProps {
  /** Nothing loads while it is missing. */
  username: string | null;
  own: boolean;
  /** Missing while it loads, and when it failed. */
  profile: Profile | undefined;
  /**
   * When set while the tab has no rows, it hides the tab bar and the footer too.
   */
  profileError: string | null;
  onRetry: () => void;
  /** Stands inside the ring of XP. */
  avatar: ReactNode;
  actions?: ReactNode;
  extras?: ReactNode;
  /** `BarButton`s. */
  topRight?: ReactNode;
  /**
   * Runs together with the reload of the active tab; if it rejects, the spinner still ends.
   */
  onRefresh: () => Promise<unknown>;
  onLeague?: () => void;
  leagueNote?: string;
  /** The tab of the shell that the page fills. */
  tab?: string;
  onCompose?: () => void;
  onSayHi?: () => void;
  /**
   * Added to the bottom safe area below the end of the list.
   */
  bottomPad?: number;
  onEditCover?: () => void;
  onCoverSaved?: () => void;
}

/**
 * Space between media tiles, used both across a row and beneath it; the width of a tile is worked
 * out from it.
 */
const GAP = 2;

/** Somebody's page: who they are, and below it all that they posted. */
export const RoastPage = (props: RoastPageProps) => <Page key={props.username} {...props} />;

/**
 * The wrapper keys this by `username`, so another name, or the first one after null, mounts it
 * anew with a fresh store, tab and scroll state.
 */
function Page({ username, own, profile, onRefresh, tab, bottomPad = 0, topRight, ...rest }: RoastPageProps) {
  const { me } = useSession();
  const { top, bottom } = useSafeAreaInsets();
  const { width, height } = useWindowDimensions();
  const list = useRef<FlashListRef<TabRow>>(null);
  const { onScroll, scrollY } = useTabBarScroll(tab, list);
  const [friendsOpen, setFriendsOpen] = useState(false);
  const [refreshing, setRefreshing] = useState(false);

  // Height of the whole list header, with room for the tab bar at its bottom. It is 0 until the
  // first layout, and meanwhile the floating bar stays invisible and no swipe may start.
  const headH = useSharedValue(0);
  // The initialiser runs once per mount, so the store and its loaders stay the same and the effect
  // below doesn't run again for their sake.
  const [{ store, load, renew, retry }] = useState(() => createProfileTabs(username ?? ''));
  const [active, setActive] = useState(0);
  const key = TAB_KEYS[active]!;
  // Picks the active tab alone, so a change in another tab's slice doesn't render the page.
  const loaded = useStore(store, (tabs) => tabs[key]);
  const controls = useFeedControls();
  // A filtered copy; the store keeps the full list. Rows and footer both get this copy and so
  // agree on what is there.
  const shown = { ...loaded, posts: visiblePosts(loaded.posts, controls, 'profile') };
  // Runs on mount and at each change of tab.
  useEffect(() => void load(key, 'first'), [load, key]);
  useReturn(() => {
    // What the user has posted meanwhile shows, unless they are reading further down.
    if (own && scrollY.get() <= headH.get()) void renew(key);
  });

  const [minHeight, setMinHeight] = useState(0);
  // Where the top bar ends, and the highest place the tab bar may rise to.
  const pinnedAt = top + TOP_BAR_H;
  // Say the header is 600 high, the window 800, `TAB_H` 48 and `pinnedAt` 97: `minHeight` becomes
  // 1255. A list as high as the window can then scroll by 455, which is just the offset where the
  // tab bar gets pinned (600 - 48 - 97).
  const measured = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    headH.set(layout.height);
    // However short a tab is, the bar above it can stay where it is.
    setMinHeight(layout.height + height - TAB_H - pinnedAt);
  };

  const { gesture, pos, select, dragged } = useTabPager({
    active,
    // Past the pinning point, the list goes back to it so that the new tab starts at its first
    // row; above that point the offset stays as it is.
    onPage: (to) => {
      // Before the rows change: a browser that has to cut the offset short gives it back later.
      const topOfTabs = headH.get() - TAB_H - pinnedAt;
      if (scrollY.get() > topOfTabs) list.current?.scrollToOffset({ offset: topOfTabs, animated: false });
      setActive(to);
    },
    mayStart: (screenY) => {
      'worklet';
      // Touch plus offset gives a place in the content, and only from the tab bar downwards may a
      // swipe turn the tabs. With a header of 600, a `TAB_H` of 48 and an offset of 100, touches
      // from 452 down count.
      return headH.get() > 0 && screenY + scrollY.get() >= headH.get() - TAB_H;
    },
  });

  const refresh = async () => {
    setRefreshing(true);
    // `allSettled` never rejects, so the spinner is taken away even when one of the two fails.
    await Promise.allSettled([onRefresh(), load(key, 'reload')]);
    setRefreshing(false);
  };
  // Three tiles and two gaps fill a row: a width of 390 gives (390 - 4) / 3, about 128.7.
  const tile = (width - 2 * GAP) / 3;
  // The bar moves up with the header, then stops. With the same 600, 48 and 97 it stands at 552 at
  // offset 0, at 97 from offset 455 on, and no higher.
  const pinned = useAnimatedStyle(() => ({
    opacity: headH.get() > 0 ? 1 : 0,
    transform: [{ translateY: Math.max(pinnedAt, headH.get() - TAB_H - scrollY.get()) }],
  }));
  // The header and the top bar both work from this height, so the bar begins to turn solid just as
  // the cover passes beneath it.
  const bannerH = profileCoverHeight(height, width, top);
  const rows = rowsOf(key, shown);
  // One failure is told once, by the header.
  const lost = rest.profileError !== null && rows.length === 0;

  // Rows and footer wear the `dragged` style but the header doesn't, so it stays put while a swipe
  // moves the tab. After an error, reaching the end loads nothing more; the footer's retry has to
  // do that.
  return (
    <View style={styles.page}>
      <ProfileTopBar
        title={username ? `@${username}` : ''}
        withBack={tab === undefined}
        right={topRight}
        scrollY={scrollY}
        solidAt={bannerH - pinnedAt}
      />
      <InnerPagerCtx value={gesture}>
        <GestureDetector gesture={gesture}>
          <View style={styles.fill}>
            <AnimatedRecyclingList
              ref={list}
              data={rows}
              keyExtractor={({ key: row }) => row}
              getItemType={rowType}
              drawDistance={FEED_DRAW_DISTANCE}
              renderItem={({ item }) => (
                <Animated.View style={dragged}>
                  {'post' in item ? (
                    <PostSurfaceContext value="profile">
                      <PostCard post={item.post} />
                    </PostSurfaceContext>
                  ) : (
                    <View style={styles.tiles}>
                      {item.tiles.map((cell) => (
                        <MediaCell key={`${cell.postId}:${cell.index}`} tile={cell} width={tile} />
                      ))}
                    </View>
                  )}
                </Animated.View>
              )}
              onScroll={onScroll}
              scrollEventThrottle={16}
              onEndReached={() => shown.error === null && void load(key, 'more')}
              onEndReachedThreshold={1.5}
              showsVerticalScrollIndicator={false}
              refreshControl={<RefreshControl refreshing={refreshing} onRefresh={() => void refresh()} progressViewOffset={top} />}
              ListHeaderComponent={
                <View onLayout={measured}>
                  <Header
                    p={profile}
                    own={own}
                    bannerH={bannerH}
                    scrollY={scrollY}
                    avatar={rest.avatar}
                    actions={rest.actions}
                    extras={rest.extras}
                    onFriends={() => setFriendsOpen(true)}
                    onLeague={rest.onLeague}
                    error={rest.profileError}
                    onRetry={rest.onRetry}
                    leagueNote={rest.leagueNote}
                    onEditCover={rest.onEditCover}
                    onCoverSaved={rest.onCoverSaved}
                    myTags={me?.roast_tags ?? []}
                  />
                </View>
              }
              ListFooterComponent={
                <Animated.View style={[dragged, lost && styles.hidden]}>
                  <TabRest
                    tab={key}
                    state={shown}
                    own={own}
                    username={username ?? ''}
                    tile={tile}
                    onRetry={(unasked) => void retry(key, unasked)}
                    onCompose={rest.onCompose}
                    onSayHi={rest.onSayHi}
                  />
                </Animated.View>
              }
              contentContainerStyle={{ paddingBottom: bottom + bottomPad, minHeight }}
            />
            <Animated.View style={[styles.pinned, pinned, lost && styles.hidden]}>
              <ProfileTabBar tabs={tabsFor(profile?.counts)} active={active} pos={pos} onSelect={select} />
            </Animated.View>
          </View>
        </GestureDetector>
      </InnerPagerCtx>
      {username && (
        <FriendsSheet
          username={username}
          own={own}
          count={profile?.counts.friends ?? 0}
          visible={friendsOpen}
          onClose={() => setFriendsOpen(false)}
        />
      )}
    </View>
  );
}

/**
 * `hidden` takes a view out of the layout, so a hidden footer leaves no gap.
 */
const styles = StyleSheet.create({
  page: { flex: 1, ...clipped },
  fill: { flex: 1 },
  tiles: { flexDirection: 'row', gap: GAP, paddingBottom: GAP },
  hidden: { display: 'none' },
  pinned: { position: 'absolute', top: 0, right: 0, left: 0 },
});
