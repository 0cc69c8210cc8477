/*
 * Wraps RecyclingList with what the tabs have in common: keys taken from each item's id, room for
 * the bottom inset, keyboard handling and a spinner while there is no data. Null data means
 * loading, an empty array means loaded with nothing in it, and only the latter shows the caller's
 * ListEmptyComponent.
 */
import type { FlashListProps } from '@shopify/flash-list';
import { ActivityIndicator, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { RecyclingList } from '@/ui/RecyclingList';
import { useColors } from '@/ui/theme';
import { DOUBLE_TAP_MS, useArrivalTouch } from '@/ui/touch/useArrivalTouch';

type ManageListProps<Item> = Omit<FlashListProps<Item>, 'data' | 'keyExtractor'> & {
  /** Null while it loads. */
  data: readonly Item[] | null;
};

/** The list of one tab. */
export function ManageList<Item extends { id: string }>({ data, ListEmptyComponent, ...list }: ManageListProps<Item>) {
  const { primary } = useColors();
  const { bottom } = useSafeAreaInsets();
  // The next entry moves up under the finger that has dealt with one.
  const pointerEvents = useArrivalTouch(String(data?.length), DOUBLE_TAP_MS);
  // The touch key is the length as text: "undefined" while loading, then say "3", and "2" once a
  // row is dropped. A caller's props are spread after the padding and keyboard defaults, so they
  // can replace those, but before data and keyExtractor.
  return (
    <View style={{ flex: 1, pointerEvents }}>
      <RecyclingList
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode="on-drag"
        contentContainerStyle={{ paddingTop: 4, paddingBottom: bottom + 24 }}
        {...list}
        data={data}
        keyExtractor={({ id }) => id}
        ListEmptyComponent={data ? ListEmptyComponent : <ActivityIndicator color={primary} style={{ padding: 40 }} />}
      />
    </View>
  );
}
