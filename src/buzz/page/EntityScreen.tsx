/*
 * Lays a collapsing header over a pager that holds one list a tab. The header's measured height
 * becomes the `spacer` of the lists, each list writes its scroll into its own entry of `offsets`,
 * and the header is moved up by the `collapse` that comes back from the same hook. The tab's index
 * is React state shared by the pager, the tab bar and the tabs themselves, while `pos` and
 * `shownPos` carry the pager's position as shared values. Following, sharing and picture editing
 * are set up once here and handed to both the large header and the sticky one.
 */
import type { FlashListRef } from '@shopify/flash-list';
import { useRef, useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { LoadResult } from '@/core/cache/useLoad';
import { useMeLite } from '@/core/session/SessionProvider';
import { FocusScreen } from '@/ui/activity';
import { goBack } from '@/ui/goBack';
import type { BuzzEntityPage } from '../buzzEntityPage';
import { cardStats } from '../buzzLabels';
import { toggleFollow } from '../follows';
import { useBuzzImageEditor } from '../pictures/useBuzzImageEditor';
import { SegmentPager } from '../SegmentPager';
import type { BuzzShareCard } from '../share/buzzCard';
import { BuzzShareHost } from '../share/BuzzShareHost';
import { useHeaderScroll } from '../useHeaderScroll';
import { HeroImpl } from './header/Hero';
import { StickyHeaderImpl, TOP_H } from './header/StickyHeader';
import { openPageMenu } from './pageMenu';
import type { BuzzPageRow } from './pageRows';
import { EntityTabs } from './sections/EntityTabs';
import { ENTITY_TABS, tabIndex } from './sections/entityTabList';
import { sharePage } from './sharePage';
import { TABS } from './tabs/tabs';
import { useCollapse } from './useCollapse';

const back = () => goBack('/');

interface EntityScreenProps {
  page: BuzzEntityPage;
  load: LoadResult<BuzzEntityPage>;
}

/** A page that has loaded: its header over one list a tab. */
export function EntityScreen({ page, load }: EntityScreenProps) {
  const { top, bottom } = useSafeAreaInsets();
  const [tab, setTab] = useState(0);
  const pos = useSharedValue(0);
  const { shownPos, heroH, offsets, collapse, collapsed } = useCollapse(top + TOP_H);
  // The sign turns a collapsed distance into a move upwards: a `collapse` of 120 puts the header
  // 120 points above its place.
  const rising = useAnimatedStyle(() => ({ transform: [{ translateY: -collapse.get() }] }));
  // Zero until the header's first layout. It takes the height of the hero and the tab bar
  // together, whereas `heroH` takes the hero's alone.
  const [spacer, setSpacer] = useState(0);
  // One slot a tab, at the tab's index. React passes null to the callback ref when a list goes
  // away, so a slot can be empty and is read with `?.`.
  const lists = useRef<(FlashListRef<BuzzPageRow> | null)[]>([]);
  // The gesture over the header gets the offset and the list of the current tab, so it must be
  // given both anew when `tab` changes.
  const dragged = useHeaderScroll(offsets[tab]!, (to) => lists.current[tab]?.scrollToOffset(to));

  // The index is a place in `ENTITY_TABS`, and the same number picks the component, the list's
  // slot and the scroll offset. Reordering the tabs is harmless as long as all of these go by that
  // one array.
  const renderTab = (index: number) => {
    const Tab = TABS[ENTITY_TABS[index]!.id];
    const list = (ref: FlashListRef<BuzzPageRow> | null) => void (lists.current[index] = ref);
    // The bottom room is the safe area and 24 points more, so an inset of 34 gives 58.
    const frame = { list, y: offsets[index]!, spacer, bottom: bottom + 24, refreshing: load.refreshing, onRefresh: () => void load.refresh() };
    return <Tab page={page} frame={frame} onTab={(id) => setTab(tabIndex(id))} onChanged={() => void load.silent()} />;
  };

  const { following } = page.me;
  // The page's present state goes along, both the flag and the follower count, since the toggle
  // starts from these.
  const follow = () => toggleFollow(page.entity.slug, { following, followers: page.pulse.followers });
  const editor = useBuzzImageEditor(page, load.silent);
  const username = useMeLite()?.username ?? null;
  // Null means that no card is up. `sharePage` gets the setter and so can put a card here, and
  // closing the host sets it back to null.
  const [shared, setShared] = useState<BuzzShareCard | null>(null);
  const share = () => void sharePage(page, username, setShared);
  return (
    <FocusScreen statusBar="light">
      <SegmentPager count={ENTITY_TABS.length} index={tab} onIndex={setTab} pos={pos} shownPos={shownPos} renderPage={renderTab} />
      <GestureDetector gesture={dragged}>
        <Animated.View
          // As a style it gets lost on an animated view in a browser.
          pointerEvents="box-none"
          onLayout={({ nativeEvent: { layout } }: LayoutChangeEvent) => setSpacer(layout.height)}
          style={[styles.header, rising]}
        >
          <View onLayout={({ nativeEvent: { layout } }) => heroH.set(layout.height)} style={styles.through}>
            <HeroImpl
              d={page}
              top={top}
              meta={cardStats({ ...page.entity, followers: page.pulse.followers }).join(' · ') || null}
              following={following}
              onFollow={follow}
              onShare={share}
              editor={editor}
            />
          </View>
          <EntityTabs value={ENTITY_TABS[tab]!.id} pos={pos} onPick={(id) => setTab(tabIndex(id))} />
        </Animated.View>
      </GestureDetector>
      <StickyHeaderImpl
        d={page}
        top={top}
        scrollY={collapse}
        heroH={heroH}
        collapsed={collapsed}
        following={following}
        onFollow={follow}
        onBack={back}
        onMenu={() => openPageMenu(page, share, editor)}
      />
      {editor.element}
      <BuzzShareHost card={shared} onClose={() => setShared(null)} />
    </FocusScreen>
  );
}

/**
 * The header is out of the layout's flow, which is why the lists need the spacer. With `box-none`
 * a view takes no touches itself but its children do, so a touch on an empty part of the hero can
 * reach what lies below.
 */
const styles = StyleSheet.create({
  header: { position: 'absolute', top: 0, right: 0, left: 0 },
  through: { pointerEvents: 'box-none' },
});
