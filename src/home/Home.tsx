/*
 * Puts the header, the feed tabs and the posts of the chosen feed into one recycling list, with a
 * pager gesture around it and a sticky bar above it. The scroll offset `y` and two measured marks
 * tie these together: `postsY`, where the posts begin, and `handoff`, where the list's own tabs
 * reach the place of the bar's. Both marks are set when the header is laid out, and worklets read
 * them without a render. `useHomeTabs` says which feed is on show, and `useFeedPages` supplies its
 * posts.
 */
import type { FlashListRef } from '@shopify/flash-list';
import { useCallback, useEffect, useEffectEvent, useRef, useState } from 'react';
import { type LayoutChangeEvent, useWindowDimensions, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import { useAnimatedStyle } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { FEED_DRAW_DISTANCE, postItemType } from '@/core/posts/postCardRules';
import { feedKey } from '@/core/posts/reroastFeed';
import type { Post } from '@/core/records/post';
import { useSession } from '@/core/session/SessionProvider';
import { AnimatedRecyclingList } from '@/ui/AnimatedRecyclingList';
import { gateFor, visiblePosts } from '@/feed/controls/feedControlRules';
import { useFeedControls } from '@/feed/controls/feedControls';
import { PostCard } from '@/feed/PostCard';
import { expandTabBar } from '@/nav/chrome';
import { topIds, warmTopPosts } from '@/nav/prepare';
import { useTabChrome } from '@/nav/tabChrome';
import { useNavContent } from '@/nav/useNavContent';
import { useTabBarSpace } from '@/nav/useTabBarSpace';
import { FocusScreen, useNavFocused } from '@/ui/activity';
import { InnerPagerCtx } from '@/ui/HRail';
import { RefreshControl } from '@/ui/RefreshControl';
import { FeedEnd, NoPosts } from './tabs/FeedRest';
import { FeedTabs, TABS_H } from './tabs/FeedTabsRow';
import { HomeHeader } from './HomeHeader';
import { HomeShelves, POSTS_BEFORE_SHELVES } from './HomeShelves';
import { PagerItem } from './tabs/PagerItem';
import { barShown, ROW_H, StickyBar } from './StickyBar';
import { useCrossed } from '@/ui/useCrossed';
import { useFeedPager } from './tabs/useFeedPager';
import { useFeedPages, useWarmFeed } from './tabs/useFeedPages';
import { useFreshFeed } from './tabs/useFreshFeed';
import { UNKNOWN, useHomeScroll } from './useHomeScroll';
import { useHomeTabs } from './tabs/useHomeTabs';
import { WriteButton } from './WriteButton';

const TAB = 'index';

/** The first tab: who is here, and the feeds side by side. */
export function Home() {
  const { me } = useSession();
  const { top } = useSafeAreaInsets();
  const { height } = useWindowDimensions();
  const list = useRef<FlashListRef<Post>>(null);

  const { tabs, index, feed, jump, selectTab } = useHomeTabs();

  // The list asks from the frame thread, for whichever feed is on show by then.
  const loadMore = useRef(() => {});
  // Keeps one identity for the life of the screen and looks the loader up only when called.
  const askMore = useCallback(() => loadMore.current(), []);
  const { onScroll, landAt, y, postsY, handoff, floating, near } = useHomeScroll(askMore);
  // Turns the scroll position into a plain boolean for rendering; it decides whether the list
  // holds its visible content in place.
  const below = useCrossed(() => {
    'worklet';
    return y.get() >= handoff.get();
  });
  const { posts: loaded, error, refreshing, refresh, reload, silent, status, more } = useFeedPages(feed, () => y.get() >= handoff.get());
  useFreshFeed(() => void silent(), () => y.get() <= 0);
  const controls = useFeedControls();
  // Stays undefined until the feed has loaded, which differs from a loaded feed whose posts are
  // all filtered out.
  const posts = loaded && visiblePosts(loaded, controls, 'feed');
  // The row after which the shelves stand. Five posts give row 1 and a single post gives row 0;
  // with none it is -1, no row matches, and the empty state brings the shelves instead.
  const lastBeforeShelves = Math.min(POSTS_BEFORE_SHELVES, posts?.length ?? 0) - 1;
  // Has no dependency list on purpose: after each render the ref gets the current feed's `more`.
  // `near` is cleared once that load has finished.
  useEffect(() => {
    loadMore.current = () => void more().then(() => near.set(false));
  });

  // The last `jump` that was dealt with, by which a choice made elsewhere is told from an ordinary
  // turn.
  const jumped = useRef(jump);
  const { gesture, pos, drag } = useFeedPager({
    tab: TAB,
    count: tabs.length,
    index,
    showing: `${feed.key} ${jump}`,
    selectTab,
    // Scrolls only if the head has been measured and the reader is past it or `jump` has changed;
    // an ordinary turn higher up leaves the head in view. `jumped` is updated last, because the
    // test needs its old value.
    onTurn: () => {
      expandTabBar();
      // A feed that was chosen elsewhere is shown from its top, below the shelves.
      const start = handoff.get();
      if (start !== UNKNOWN && (y.get() > start || jumped.current !== jump)) {
        landAt(start);
        list.current?.scrollToOffset({ offset: start, animated: false });
      }
      jumped.current = jump;
    },
    // Adds the scroll offset to the finger's height on the screen to get a place in the content.
    // With posts beginning at 600 and a scroll of 200, a touch at 300 lies at 500, still in the
    // header, and gives false; one at 450 gives true.
    mayStart: (screenY) => {
      'worklet';
      return y.get() + screenY >= postsY.get();
    },
  });

  useTabChrome(TAB, list, y, () => void refresh());
  useNavContent('home', loaded !== undefined);
  const next = topIds(posts?.slice(0, 3).map(({ id }) => id) ?? []);
  // The cleanup cancels the warming when the top three change or the screen goes.
  useEffect(() => warmTopPosts(next).cancel, [next]);
  useWarmFeed(tabs[index + 1]);

  // All that its author wrote above it goes with a muted post: the way back stays in sight.
  const focused = useNavFocused();
  // -1 when no post is muted; indexing with it below gives undefined, so the effect does nothing.
  const mutedAt = posts?.findIndex((post) => gateFor(controls, post, 'feed') === 'placeholder:mute') ?? -1;
  // An effect event reads the current focus, layout and insets without making the effect run again
  // when those change.
  const justMuted = useEffectEvent(() => {
    const row = focused && list.current?.getLayout(mutedAt);
    if (!row) return;
    // The offset that puts the muted row right under the status bar, the bar's row and its tabs.
    // If items begin at 500, the row lies at 300, `top` is 50 and `TABS_H` were 44, that is 800 -
    // 50 - 52 - 44 = 654.
    const start = list.current!.getFirstItemOffset() + row.y - top - ROW_H - TABS_H;
    // Only ever scrolls back up; a row already at or below that line needs no move.
    if (start >= y.get()) return;
    landAt(start);
    list.current!.scrollToOffset({ offset: start, animated: false });
  });
  // Watched by id and not by index, so posts arriving above it don't set off another scroll.
  const muted = posts?.[mutedAt]?.id;
  useEffect(() => {
    if (muted) justMuted();
  }, [muted]);

  const [headH, setHeadH] = useState(0);
  const measured = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    postsY.set(layout.height);
    // The tabs are the last part of the header, so they begin `TABS_H` above its end, and the bar
    // shows its own at `top + ROW_H`. The difference is the scroll at which the two coincide.
    handoff.set(layout.height - TABS_H - top - ROW_H);
    // Kept as state as well, because the list's `minHeight` is set in a render. That height comes
    // to `handoff` plus the window's height, which lets even an empty feed scroll as far as
    // `handoff`.
    setHeadH(layout.height);
  };
  // Falls twice as fast as the bar fades in, so the identity row is gone when the bar is half
  // visible.
  const headStyle = useAnimatedStyle(() => ({ opacity: 1 - 2 * barShown(y.get(), handoff.get()) }));
  const bottom = useTabBarSpace();

  return (
    <FocusScreen>
      <InnerPagerCtx value={gesture}>
        <GestureDetector gesture={gesture}>
          <View style={{ flex: 1 }}>
            <AnimatedRecyclingList
              ref={list}
              data={posts ?? []}
              keyExtractor={feedKey}
              getItemType={postItemType}
              drawDistance={FEED_DRAW_DISTANCE}
              renderItem={({ item, index: place }) => (
                <>
                  <PagerItem drag={drag}>
                    <PostCard post={item} />
                  </PagerItem>
                  {place === lastBeforeShelves && <HomeShelves />}
                </>
              )}
              onScroll={onScroll}
              scrollEventThrottle={16}
              showsVerticalScrollIndicator={false}
              // Fresh posts push nobody down who reads further below.
              maintainVisibleContentPosition={{ disabled: !below }}
              refreshControl={<RefreshControl refreshing={refreshing} onRefresh={() => void refresh()} progressViewOffset={top} />}
              ListHeaderComponent={
                <View onLayout={measured}>
                  <HomeHeader me={me} headStyle={headStyle} />
                  <FeedTabs tabs={tabs} index={index} pos={pos} onSelect={selectTab} />
                </View>
              }
              ListEmptyComponent={
                <>
                  <PagerItem drag={drag}>
                    <NoPosts feed={feed} known={loaded !== undefined} error={error} onRetry={() => void reload()} />
                  </PagerItem>
                  {loaded !== undefined && <HomeShelves />}
                </>
              }
              ListFooterComponent={<FeedEnd status={status} />}
              // However short a feed is, its tabs can stay where they are.
              contentContainerStyle={{ paddingBottom: bottom, minHeight: headH + height - TABS_H - top - ROW_H }}
            />
          </View>
        </GestureDetector>
      </InnerPagerCtx>
      <StickyBar me={me} top={top} y={y} handoff={handoff} tabs={tabs} index={index} pos={pos} onSelect={selectTab} />
      <WriteButton shown={floating} y={y} postsY={postsY} />
    </FocusScreen>
  );
}
