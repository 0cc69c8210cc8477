/*
 * Draws the rows of one tab and writes how far they have scrolled into `y`, a shared value that
 * the caller owns. The page's header lies over the list, so a blank block as high as `spacer`
 * comes first in the list's own header, and the refresh spinner is pushed down by the same amount.
 * The rows, what stands above and below them and the loading of more all come from the tab through
 * the props.
 */
import type { FlashListRef } from '@shopify/flash-list';
import type { ReactElement, Ref } from 'react';
import { View } from 'react-native';
import { type SharedValue, useAnimatedScrollHandler } from 'react-native-reanimated';
import { FEED_DRAW_DISTANCE } from '@/core/posts/postCardRules';
import { AnimatedRecyclingList } from '@/ui/AnimatedRecyclingList';
import { RefreshControl } from '@/ui/RefreshControl';
import { useTheme } from '@/ui/theme';
import { ORANGE } from '../board/boardColors';
import { PageRow } from './PageRow';
import { type BuzzPageRow, itemTypeOf, keyOf } from './pageRows';

export interface EntityListProps {
  list?: Ref<FlashListRef<BuzzPageRow>>;
  /** How far the list has scrolled. */
  y: SharedValue<number>;
  /** The room above the rows, over which the page's header lies. */
  spacer: number;
  bottom: number;
  /**
   * Left out, this is an empty list, which still draws the spacer, `top` and `footer`.
   */
  items?: readonly BuzzPageRow[];
  /**
   * Left out, `PageRow` draws the row without any callbacks, so a tab that must hear of changed
   * posts has to pass its own.
   */
  renderItem?: (row: BuzzPageRow) => ReactElement | null;
  top?: ReactElement;
  footer?: ReactElement | null;
  onEnd?: () => void;
  refreshing: boolean;
  /** Loads the page itself again. */
  onRefresh: () => void;
  /** Loads again what this tab shows. */
  onReload: () => void;
}

const plainRow = (row: BuzzPageRow) => <PageRow row={row} />;

/** One tab of a Buzz page. */
export function EntityList({ list, y, spacer, bottom, items = [], renderItem = plainRow, top, footer, onEnd, refreshing, onRefresh, onReload }: EntityListProps) {
  const { colors, scheme } = useTheme();
  // One pull starts both loads and waits for neither; the spinner follows `refreshing`, which the
  // caller sets.
  const refreshAll = () => {
    onRefresh();
    onReload();
  };
  // Reanimated runs this on the UI thread, so whatever is styled from `y` follows the finger
  // without a React render.
  const onScroll = useAnimatedScrollHandler(({ contentOffset }) => {
    y.set(contentOffset.y);
  });
  return (
    <AnimatedRecyclingList
      ref={list}
      data={items}
      keyExtractor={keyOf}
      getItemType={itemTypeOf}
      renderItem={({ item }) => renderItem(item)}
      drawDistance={FEED_DRAW_DISTANCE}
      onScroll={onScroll}
      scrollEventThrottle={16}
      showsVerticalScrollIndicator={false}
      ListHeaderComponent={
        <View>
          <View style={{ height: spacer }} />
          {top}
        </View>
      }
      ListFooterComponent={footer}
      onEndReached={onEnd}
      onEndReachedThreshold={0.85}
      contentContainerStyle={{ paddingBottom: bottom }}
      style={{ backgroundColor: scheme === 'light' ? colors.surface : colors.bg }}
      refreshControl={<RefreshControl refreshing={refreshing} onRefresh={refreshAll} color={ORANGE} progressViewOffset={spacer} />}
    />
  );
}
