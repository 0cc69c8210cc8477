import { FlashList, type FlashListProps, type FlashListRef } from '@shopify/flash-list';
import type { Ref } from 'react';
import { safeRows } from './safeRows';

interface RecyclingListProps<Item> extends FlashListProps<Item> {
  ref?: Ref<FlashListRef<Item>>;
}

/** A list that reuses its rows by type. One broken record costs only its own row. */
export function RecyclingList<Item>({ renderItem, ...list }: RecyclingListProps<Item>) {
  return <FlashList {...list} renderItem={renderItem && safeRows(renderItem)} />;
}
