/*
 * Holds the state of the whole Buzz tab and joins its pager, its header and the app's tab bar. The
 * category, sub-filter, trend and topic live here and go down to the pages, whose callbacks change
 * them. Each page writes its scroll offset into its own shared value, and from these the header's
 * collapse is derived without a React render. Pages also register a handle with their list and
 * refresh, through which the tab bar reaches the page on show.
 */
import { useFocusEffect } from 'expo-router';
import { useCallback, useEffect, useRef, useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { useDerivedValue, useSharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { expandTabBar } from '@/nav/chrome';
import { blendCollapse } from '@/nav/pagerMaths';
import { useTabChrome } from '@/nav/tabChrome';
import { registerInnerPager } from '@/nav/tabSwipe';
import { FocusScreen } from '@/ui/activity';
import { haptic } from '@/ui/touch/haptic';
import { useTheme } from '@/ui/theme';
import type { BrowseTile } from '../board/boardChoices';
import { trackBuzz } from '../buzzEvents';
import { HOME_TABS } from '../buzzLabels';
import { SegmentPager } from '../SegmentPager';
import { useHeaderScroll } from '../useHeaderScroll';
import type { BoardHandle } from './BoardList';
import { BuzzHeader } from './BuzzHeader';
import { BuzzSegPage } from './BuzzSegPage';

const TAB = 'buzz';
/**
 * These are positions in HOME_TABS and have to follow if its order changes.
 */
const FOR_YOU = 0;
const TRENDING = 1;
const COUNT = HOME_TABS.length;

/**
 * Stands in for the header's height until the first layout, with the status bar added: an inset of
 * 47 makes a spacer of 283.
 */
const UNMEASURED_H = 236;
/** The search box rests so far below the status bar when the header is pushed up. */
const RESTS_AT = 8;

/** What everybody talks about: pages for the reader, the trends, and all topics. */
export function Buzz() {
  const { scheme, colors } = useTheme();
  const { top } = useSafeAreaInsets();

  const [index, setIndex] = useState(FOR_YOU);
  // Holds the same page as `index`, but can be read by callbacks that outlive a render. `select`
  // is the one place that writes them, so they stay in step.
  const current = useRef(FOR_YOU);
  const [{ category, subFilter }, setShelf] = useState<{ category: string | null; subFilter: string }>({ category: null, subFilter: 'all' });
  const [trend, setTrend] = useState('all');
  const [topic, setTopic] = useState('all');

  const select = (to: number) => {
    // Picking the page already on show gives no haptic tick, and steps to -1 or COUNT are dropped.
    if (to === current.current || to < 0 || to >= COUNT) return;
    haptic.tick();
    current.current = to;
    setIndex(to);
    expandTabBar();
  };
  const pickCategory = (id: string | null) => setShelf({ category: id, subFilter: 'all' });
  const browse = (tile: BrowseTile) => {
    haptic.tap();
    // A tile with a category and a chip counts as a category. A chip alone changes the topic and
    // leaves the pager where it is.
    if (tile.category) {
      pickCategory(tile.category);
      select(FOR_YOU);
    } else if (tile.chip) {
      setTopic(tile.chip);
    }
  };

  const pos = useSharedValue(FOR_YOU);
  const shown = useSharedValue(FOR_YOU);
  // One offset for each page, picked by index further down. Another tab in HOME_TABS needs another
  // value here and in `collapse`.
  const y0 = useSharedValue(0);
  const y1 = useSharedValue(0);
  const y2 = useSharedValue(0);
  const scrollY = useSharedValue(0);
  // The furthest that the header may move up, set once the search box is laid out. A box at 175
  // under an inset of 47 gives 175 - 47 - 8 = 120.
  const dist = useSharedValue(0);
  const collapse = useDerivedValue(() => blendCollapse(shown.get(), COUNT, y0.get(), y1.get(), y2.get(), 0, dist.get()));

  const [headerH, setHeaderH] = useState(0);
  // With 300 held, 301 is ignored and 302 is taken.
  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    const height = Math.round(layout.height);
    // A pixel more or less would only make header and pages push each other about.
    setHeaderH((held) => (Math.abs(height - held) > 1 ? height : held));
  };

  const pages = useRef(new Map<number, BoardHandle>());
  // BoardList calls this after each of its renders, so the map holds its latest refresh.
  const register = (page: number, handle: BoardHandle) => void pages.current.set(page, handle);
  const shownPage = () => pages.current.get(current.current);
  // Looks up the page at the moment of the call, so one lasting ref serves whichever page is on
  // show. Before that page has registered, a call does nothing.
  const list = useRef({ scrollToOffset: (to: { offset: number; animated?: boolean }) => shownPage()?.list.current?.scrollToOffset(to) });
  const drag = useHeaderScroll([y0, y1, y2][index]!, (to) => list.current.scrollToOffset(to));
  useTabChrome(TAB, list, scrollY, () => shownPage()?.refresh());
  // The pager is registered once, but `select` is made anew on each render. The effect below keeps
  // the newest one here for `reset` to call.
  const reset = useRef(() => {});
  useEffect(() => {
    reset.current = () => select(FOR_YOU);
  });
  useEffect(() => registerInnerPager(TAB, { page: () => current.current, reset: () => reset.current() }), []);
  // The callback changes with `index`, so the event is sent when the tab gains focus and again at
  // each change of page while it has it.
  useFocusEffect(
    useCallback(() => trackBuzz('buzz_open', { props: { source: 'tab', tab: HOME_TABS[index]?.id ?? 'for_you' } }), [index]),
  );

  return (
    <FocusScreen style={{ backgroundColor: scheme === 'light' ? colors.surface : colors.bg }}>
      <SegmentPager
        count={COUNT}
        index={index}
        onIndex={select}
        pos={pos}
        shownPos={shown}
        renderPage={(page, active) => (
          <BuzzSegPage
            tab={HOME_TABS[page]!.id}
            index={page}
            active={active}
            y={[y0, y1, y2][page]!}
            scrollY={scrollY}
            spacer={headerH || top + UNMEASURED_H}
            register={register}
            category={category}
            onCategory={pickCategory}
            subFilter={subFilter}
            onSubFilter={(id) => setShelf({ category, subFilter: id })}
            trend={trend}
            onTrend={setTrend}
            topic={topic}
            onTopic={setTopic}
            onBrowse={browse}
            onSeeAllTrending={() => select(TRENDING)}
          />
        )}
      />
      <BuzzHeader
        index={index}
        pos={pos}
        onSelect={select}
        collapse={collapse}
        dist={dist}
        drag={drag}
        onLayout={measure}
        onSearchLayout={({ nativeEvent: { layout } }) => dist.set(Math.max(0, layout.y - top - RESTS_AT))}
      />
    </FocusScreen>
  );
}
