import { type ReactNode, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ResultWindow } from '@/games/results/resultWindow';

/** As much as a result can spare. */
const SPARE = 40;

/** Where every live game shows how it ended: clear of the status bar, and scrolled only if texts are very large. */
export function ResultScroll({ children }: { children: ReactNode }) {
  const { top } = useSafeAreaInsets();
  const [height, setHeight] = useState(Infinity);
  const [page, setPage] = useState(0);
  // What stands under the result would be cut. Once that has made room, it stays so.
  const [cut, setCut] = useState(false);
  if (!cut && page > height + 1 && page <= height + SPARE) setCut(true);
  return (
    <ScrollView
      onLayout={({ nativeEvent: { layout } }) => setHeight(layout.height)}
      onContentSizeChange={(_, tall) => setPage(tall)}
      contentContainerStyle={[styles.page, { paddingTop: top + 6 }]}
    >
      <ResultWindow value={cut ? 0 : height}>{children}</ResultWindow>
    </ScrollView>
  );
}

const styles = StyleSheet.create({ page: { flexGrow: 1, gap: 8, paddingHorizontal: 10 } });
