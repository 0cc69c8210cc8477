import { useEffect, useState } from 'react';
import { ActivityIndicator, type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedReaction, useAnimatedStyle, useDerivedValue, useSharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { scheduleOnRN } from 'react-native-worklets';
import { type LoadResult, useLoad } from '@/core/cache/responseCache';
import { useRecovery } from '@/core/rest/useRecovery';
import { blendCollapseN } from '@/nav/pagerMaths';
import { useTransitionDone } from '@/nav/useTransitionDone';
import { FocusScreen } from '@/ui/activity';
import { ORANGE } from '../board/boardColors';
import { BuzzApi } from '../BuzzApi';
import type { BuzzEntityPage } from '../buzzEntityPage';
import { cardStats } from '../buzzLabels';
import { SegmentPager } from '../SegmentPager';
import { EntityList } from './EntityList';
import { leavePage } from './header/BackCircle';
import { HeroImpl } from './header/Hero';
import { StickyHeaderImpl, TOP_H } from './header/StickyHeader';
import { overviewSections } from './overviewSections';
import { openPageMenu } from './pageMenu';
import { PageRow } from './PageRow';
import { type BuzzPageRow, fanRows, feedRows, roastRows } from './pageRows';
import { toggleFollow } from './pageWishes';
import { createRoastLists, ROAST_SORTS, type RoastSort } from './roastLists';
import { EntityTabs } from './sections/EntityTabs';
import { ENTITY_TABS, tabIndex } from './sections/entityTabList';
import { SortChips } from './sections/SortChips';
import { sharePage } from './sharePage';

const COLLAPSED_BEFORE = 40;

interface EntityScreenProps {
  page: BuzzEntityPage;
  load: LoadResult<BuzzEntityPage>;
}

/** A page that has loaded: its header over one list a tab. */
export function EntityScreen({ page, load }: EntityScreenProps) {
  const { slug, name } = page.entity;
  const { top, bottom } = useSafeAreaInsets();
  const arrived = useTransitionDone();

  const [tab, setTab] = useState(0);
  const [seen, setSeen] = useState<ReadonlySet<string>>(new Set());
  const shown = ENTITY_TABS[tab]!.id;
  if (!seen.has(shown)) setSeen(new Set([...seen, shown]));

  const people = useLoad(`buzz:people:${slug}`, () => BuzzApi.people(slug));
  const [{ useRoasts, first, more }] = useState(() => createRoastLists(slug));
  const [sort, setSort] = useState<RoastSort>('top');
  const roasts = useRoasts((lists) => lists[sort]);
  const wantsRoasts = seen.has('roasts') && roasts.posts === null && !roasts.failed;
  useEffect(() => {
    if (wantsRoasts) void first(sort);
  }, [wantsRoasts, first, sort]);
  useRecovery(roasts.failed, () => (roasts.posts ? more(sort) : first(sort)));

  const refresh = () => {
    void load.refresh();
    void people.refresh();
    if (seen.has('roasts')) void first(sort);
  };

  const pos = useSharedValue(0);
  const shownPos = useSharedValue(0);
  const [y0, y1, y2] = [useSharedValue(0), useSharedValue(0), useSharedValue(0)];
  const heroH = useSharedValue(0);
  const barH = top + TOP_H;
  const collapse = useDerivedValue(() => blendCollapseN(shownPos.get(), [y0.get(), y1.get(), y2.get()], Math.max(0, heroH.get() - barH)));
  const rising = useAnimatedStyle(() => ({ transform: [{ translateY: -collapse.get() }] }));
  const [collapsed, setCollapsed] = useState(false);
  useAnimatedReaction(
    () => heroH.get() > 0 && collapse.get() > heroH.get() - barH - COLLAPSED_BEFORE,
    (now, before) => {
      if (now !== before) scheduleOnRN(setCollapsed, now);
    },
  );
  const [spacer, setSpacer] = useState(0);

  const rows: Record<(typeof ENTITY_TABS)[number]['id'], () => BuzzPageRow[]> = {
    overview: () => [...overviewSections({ page, arrived, onOpenPeople: () => setTab(tabIndex('fans')) }), ...feedRows(page.latest.posts)],
    fans: () => fanRows(people.data, people.error !== null, name),
    roasts: () => roastRows(roasts, name),
  };
  const renderTab = (index: number) => {
    const { id } = ENTITY_TABS[index]!;
    const onRoasts = id === 'roasts';
    return (
      <EntityList
        y={[y0, y1, y2][index]!}
        spacer={spacer}
        bottom={bottom + 24}
        items={rows[id]()}
        renderItem={(row) => <PageRow row={row} onSeeAllRoasts={() => setTab(tabIndex('roasts'))} />}
        top={onRoasts ? <SortChips items={ROAST_SORTS} value={sort} onPick={setSort} /> : undefined}
        footer={onRoasts && roasts.loading && roasts.posts ? <ActivityIndicator color={ORANGE} style={styles.spinner} /> : null}
        onEnd={onRoasts ? () => void more(sort) : undefined}
        refreshing={load.refreshing}
        onRefresh={refresh}
      />
    );
  };

  const { following } = page.me;
  const follow = () => toggleFollow(page);
  return (
    <FocusScreen statusBar="light">
      <SegmentPager count={ENTITY_TABS.length} index={tab} onIndex={setTab} pos={pos} shownPos={shownPos} renderPage={renderTab} />
      <Animated.View
        onLayout={({ nativeEvent: { layout } }: LayoutChangeEvent) => setSpacer(layout.height)}
        style={[styles.header, rising]}
      >
        <View onLayout={({ nativeEvent: { layout } }) => heroH.set(layout.height)} style={styles.through}>
          <HeroImpl
            d={page}
            top={top}
            meta={cardStats({ ...page.entity, followers: page.pulse.followers }).slice(-2).join(' · ')}
            following={following}
            onFollow={follow}
            onShare={() => void sharePage(page)}
          />
        </View>
        <EntityTabs value={shown} pos={pos} onPick={(id) => setTab(tabIndex(id))} />
      </Animated.View>
      <StickyHeaderImpl
        d={page}
        top={top}
        scrollY={collapse}
        heroH={heroH}
        collapsed={collapsed}
        following={following}
        onFollow={follow}
        onBack={leavePage}
        onMenu={() => openPageMenu(page)}
      />
    </FocusScreen>
  );
}

const styles = StyleSheet.create({
  header: { position: 'absolute', top: 0, right: 0, left: 0, pointerEvents: 'box-none' },
  through: { pointerEvents: 'box-none' },
  spinner: { paddingVertical: 20 },
});
