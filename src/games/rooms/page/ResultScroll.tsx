import { type ReactNode, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ResultWindow } from '@/games/results/resultWindow';

/** Where every live game shows how it ended: clear of the status bar, and scrolled only if texts are very large. */
export function ResultScroll({ children }: { children: ReactNode }) {
  const { top } = useSafeAreaInsets();
  const [height, setHeight] = useState(Infinity);
  return (
    <ScrollView onLayout={({ nativeEvent: { layout } }) => setHeight(layout.height)} contentContainerStyle={[styles.page, { paddingTop: top + 6 }]}>
      <ResultWindow value={height}>{children}</ResultWindow>
    </ScrollView>
  );
}

const styles = StyleSheet.create({ page: { flexGrow: 1, gap: 8, paddingHorizontal: 10 } });
