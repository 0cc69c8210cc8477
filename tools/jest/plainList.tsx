/*
 * Draws a whole list in a plain ScrollView, so tests find rows that a recycling list would leave
 * out.
 */
import type { FlashListProps } from '@shopify/flash-list';
import { Fragment, isValidElement, type ReactElement } from 'react';
import { type RefreshControlProps, ScrollView } from 'react-native';

/**
 * Headers and the like are drawn only when given as elements; a component passed by itself gives
 * nothing.
 */
const part = (piece: unknown) => (isValidElement(piece) ? piece : null);

/** For tests: the recycling list's stand-in draws every row at once. */
export function FlashList<Item>(props: FlashListProps<Item>) {
  const { data, renderItem, keyExtractor, refreshControl, onEndReached } = props;
  // Missing data counts as an empty list, which brings up ListEmptyComponent.
  const rows = (data ?? []).map((item, index) => (
    <Fragment key={keyExtractor?.(item, index) ?? index}>{renderItem?.({ item, index, target: 'Cell' })}</Fragment>
  ));
  return (
    <ScrollView
      testID={props.testID ?? 'list'}
      refreshControl={refreshControl as ReactElement<RefreshControlProps>}
      {...{ onEndReached }}
    >
      {part(props.ListHeaderComponent)}
      {rows.length > 0 ? rows : part(props.ListEmptyComponent)}
      {part(props.ListFooterComponent)}
    </ScrollView>
  );
}
