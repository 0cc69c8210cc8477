import { FlashList, type FlashListProps, type FlashListRef } from '@shopify/flash-list';
import { type ComponentProps, type Ref, startTransition, useLayoutEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { DISMISS_ON_DRAG } from './dismissOnDrag';
import { safeRows } from './safeRows';

interface RecyclingListProps<Item> extends FlashListProps<Item> {
  ref?: Ref<FlashListRef<Item>>;
}

/** Other rows begin at their top: followed to where the first one went, they would lead away from it. */
const FROM_THE_TOP = { disabled: true };

/** A list that reuses its rows by type. One broken record costs only its own row. */
export function RecyclingList<Item>({ renderItem, keyboardDismissMode, drawDistance, onLoad, ...list }: RecyclingListProps<Item>) {
  // Until the first rows are measured all count as low ones, and far too many would be drawn ahead at once.
  const [measured, setMeasured] = useState(false);
  return (
    <FlashList
      CellRendererComponent={Cell}
      maintainVisibleContentPosition={FROM_THE_TOP}
      {...list}
      drawDistance={measured || drawDistance === undefined ? drawDistance : 0}
      onLoad={(info) => {
        startTransition(() => setMeasured(true));
        onLoad?.(info);
      }}
      keyboardDismissMode={keyboardDismissMode === 'on-drag' ? DISMISS_ON_DRAG : keyboardDismissMode}
      renderItem={renderItem && safeRows(renderItem)}
    />
  );
}

/** A measure arrives a moment late. When the list has become shorter meanwhile, it would speak of a place that is gone, and the list would throw. */
function Cell({ onLayout, ...view }: ComponentProps<typeof View>) {
  const place = useRef<typeof onLayout>(undefined);
  useLayoutEffect(() => {
    place.current = onLayout;
    return () => {
      place.current = undefined;
    };
  }, [onLayout]);
  return <View {...view} onLayout={(event) => place.current?.(event)} />;
}
