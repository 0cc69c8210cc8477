import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

/** Where every live game shows how it ended: clear of the status bar, and scrolled only if texts are very large. */
export function ResultScroll({ children }: { children: ReactNode }) {
  const { top } = useSafeAreaInsets();
  return <ScrollView contentContainerStyle={[styles.page, { paddingTop: top + 6 }]}>{children}</ScrollView>;
}

const styles = StyleSheet.create({ page: { flexGrow: 1, gap: 8, paddingHorizontal: 10 } });
