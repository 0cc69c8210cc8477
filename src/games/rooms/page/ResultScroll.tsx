import { type ReactNode, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { IconChevronDown } from '@/art/glyphs';
import { ResultWindow } from '@/games/results/resultWindow';

/** As much as a result can spare. */
const SPARE = 40;

/** More than a margin: something to read lies below the edge. */
const HIDDEN = 48;

/** Where every live game shows how it ended: clear of the status bar, and scrolled only if texts are very large. */
export function ResultScroll({ children }: { children: ReactNode }) {
  const { top } = useSafeAreaInsets();
  const [height, setHeight] = useState(Infinity);
  const [page, setPage] = useState(0);
  // What stands under the result would be cut. Once that has made room, it stays so.
  const [cut, setCut] = useState(false);
  const [scrolled, setScrolled] = useState(false);
  if (!cut && page > height + 1 && page <= height + SPARE) setCut(true);
  return (
    <View style={styles.fill}>
      <ScrollView
        style={styles.fill}
        scrollEventThrottle={32}
        onScroll={({ nativeEvent: { contentOffset } }) => setScrolled(contentOffset.y > 8)}
        onLayout={({ nativeEvent: { layout } }) => setHeight(layout.height)}
        onContentSizeChange={(_, tall) => setPage(tall)}
        contentContainerStyle={[styles.page, { paddingTop: top + 6 }]}
      >
        <ResultWindow value={cut ? 0 : height}>{children}</ResultWindow>
      </ScrollView>
      {page > height + HIDDEN && !scrolled && (
        <View style={styles.more}>
          <IconChevronDown size={18} color="#FFFFFF" />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  page: { flexGrow: 1, gap: 8, paddingHorizontal: 10 },
  more: { position: 'absolute', bottom: 0, alignSelf: 'center', width: 28, height: 28, alignItems: 'center', justifyContent: 'center', borderRadius: 14, borderWidth: 1, borderColor: 'rgba(255,255,255,0.35)', backgroundColor: '#081216', pointerEvents: 'none' },
});
