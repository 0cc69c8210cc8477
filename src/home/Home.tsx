import type { FlashListRef } from '@shopify/flash-list';
import { useCallback, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { type LayoutChangeEvent, RefreshControl, useWindowDimensions, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { FEED_DRAW_DISTANCE, postItemType } from '@/core/posts/postCardRules';
import { feedKey } from '@/core/posts/reroastFeed';
import type { Post } from '@/core/records/post';
import { useSession } from '@/core/session/SessionProvider';
import { AnimatedRecyclingList } from '@/feed/AnimatedRecyclingList';
import { PostCard } from '@/feed/PostCard';
import { expandTabBar } from '@/nav/chrome';
import { topIds, warmTopPosts } from '@/nav/prepare';
import { useTabChrome } from '@/nav/tabChrome';
import { registerInnerPager, TAB_PAGE_SPRING } from '@/nav/tabSwipe';
import { useNavContent } from '@/nav/useNavContent';
import { useTabBarSpace } from '@/nav/useTabBarSpace';
import { FocusScreen } from '@/ui/activity';
import { InnerPagerCtx } from '@/ui/HRail';
import { useColors } from '@/ui/theme';
import { FeedEnd, NoPosts } from './FeedRest';
import { feedSelectionKey, selectFeed, useFeedState } from './feedState';
import { FeedTabs, TABS_H } from './FeedTabsRow';
import { homeTabs } from './feedTabs';
import { HomeHeader } from './HomeHeader';
import { PagerItem } from './PagerItem';
import { barShown, ROW_H, StickyBar } from './StickyBar';
import { useCrossed } from './useCrossed';
import { useFeedPages } from './useFeedPages';
import { useHomeScroll } from './useHomeScroll';
import { useSwipePages } from './useSwipePages';
import { WriteButton } from './WriteButton';

const TAB = 'index';

/** The first tab: who is here, and the feeds side by side. */
export function Home() {
  const { me } = useSession();
  const { top } = useSafeAreaInsets();
  const { width, height } = useWindowDimensions();
  const { primary } = useColors();
  const list = useRef<FlashListRef<Post>>(null);

  const { filter, topic, jump } = useFeedState();
  const chosen = feedSelectionKey({ filter, topic });
  const tabs = homeTabs(me?.roast_tags ?? [], chosen);
  const index = Math.max(0, tabs.findIndex(({ key }) => key === chosen));
  const feed = tabs[index]!;
  const select = (to: number) => selectFeed(tabs[to]!.filter, tabs[to]!.topic);

  // The list asks from the frame thread, for whichever feed is on show by then.
  const loadMore = useRef(() => {});
  const askMore = useCallback(() => loadMore.current(), []);
  const { onScroll, y, postsY, handoff, floating, near } = useHomeScroll(askMore);
  const below = useCrossed(() => {
    'worklet';
    return y.get() >= handoff.get();
  });
  const { posts, error, refreshing, refresh, reload, status, more } = useFeedPages(feed, () => y.get() >= handoff.get());
  useEffect(() => {
    loadMore.current = () => void more().then(() => near.set(false));
  });

  const pos = useSharedValue(index);
  const drag = useSharedValue(0);
  const atRest = useSharedValue(index);
  const cameFrom = useRef<1 | -1 | 0>(0);
  const { gesture, moveTo } = useSwipePages({
    count: tabs.length,
    index: atRest,
    pos,
    drag,
    spring: TAB_PAGE_SPRING,
    opensDrawer: true,
    mayStart: (screenY) => {
      'worklet';
      return y.get() + screenY >= postsY.get();
    },
    onPage: (to, direction) => {
      cameFrom.current = direction;
      select(to);
    },
  });

  const latest = useRef({ width, moveTo });
  useLayoutEffect(() => {
    latest.current = { width, moveTo };
  });
  useLayoutEffect(() => {
    if (atRest.get() === index) return;
    atRest.set(index);
    latest.current.moveTo(pos, index);
  }, [index, atRest, pos]);

  const shown = useRef({ chosen, jump });
  useLayoutEffect(() => {
    if (shown.current.chosen === chosen && shown.current.jump === jump) return;
    shown.current = { chosen, jump };
    // The new page follows the old one in from the side.
    if (cameFrom.current !== 0 && drag.get() !== 0) drag.set(drag.get() + cameFrom.current * latest.current.width);
    cameFrom.current = 0;
    latest.current.moveTo(drag, 0);
    expandTabBar();
    if (y.get() > handoff.get()) list.current?.scrollToOffset({ offset: handoff.get(), animated: false });
  }, [chosen, jump, drag, handoff, y]);

  useTabChrome(TAB, list, y, () => void refresh());
  useEffect(() => registerInnerPager(TAB, { page: () => atRest.get(), reset: () => selectFeed('for_you') }), [atRest]);
  useNavContent('home', posts !== undefined);
  const next = topIds(posts?.slice(0, 3).map(({ id }) => id) ?? []);
  useEffect(() => warmTopPosts(next).cancel, [next]);

  const [headH, setHeadH] = useState(0);
  const measured = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    postsY.set(layout.height);
    handoff.set(layout.height - TABS_H - top - ROW_H);
    setHeadH(layout.height);
  };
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
              renderItem={({ item }) => (
                <PagerItem drag={drag}>
                  <PostCard post={item} />
                </PagerItem>
              )}
              onScroll={onScroll}
              scrollEventThrottle={16}
              showsVerticalScrollIndicator={false}
              // Fresh posts push nobody down who reads further below.
              maintainVisibleContentPosition={{ disabled: !below }}
              refreshControl={
                <RefreshControl refreshing={refreshing} onRefresh={() => void refresh()} tintColor={primary} colors={[primary]} progressViewOffset={top} />
              }
              ListHeaderComponent={
                <View onLayout={measured}>
                  <HomeHeader me={me} headStyle={headStyle} />
                  <FeedTabs tabs={tabs} index={index} pos={pos} onSelect={select} />
                </View>
              }
              ListEmptyComponent={
                <PagerItem drag={drag}>
                  <NoPosts feed={feed} known={posts !== undefined} error={error} onRetry={() => void reload()} />
                </PagerItem>
              }
              ListFooterComponent={<FeedEnd status={status} />}
              // However short a feed is, its tabs can stay where they are.
              contentContainerStyle={{ paddingBottom: bottom, minHeight: headH + height - TABS_H - top - ROW_H }}
            />
          </View>
        </GestureDetector>
      </InnerPagerCtx>
      <StickyBar me={me} top={top} y={y} handoff={handoff} tabs={tabs} index={index} pos={pos} onSelect={select} />
      <WriteButton shown={floating} />
    </FocusScreen>
  );
}
