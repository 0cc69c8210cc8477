import { LinearGradient } from 'expo-linear-gradient';
import { type ReactNode, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { IconChevronDown } from '@/art/glyphs';
import { P } from './stageLook';

/** More than a margin: something to read lies below the edge. */
const HIDDEN = 16;

interface BoardPageProps {
  /** What round it is and how long it lasts: always at the top, however short the board. */
  head?: ReactNode;
  children: ReactNode;
  /** In the thumb's reach, whatever is scrolled. */
  dock?: ReactNode;
  /** Shakes with the board. */
  style?: React.ComponentProps<typeof Animated.View>['style'];
  /** Over everything. */
  effects?: ReactNode;
}

/** How every party board is laid out: what is played above, what one does about it below. */
export function BoardPage({ head, children, dock, style, effects }: BoardPageProps) {
  const [height, setHeight] = useState(Infinity);
  const [page, setPage] = useState(0);
  const [atEnd, setAtEnd] = useState(false);
  return (
    <Animated.View style={[styles.fill, style]}>
      {head && <View style={styles.head}>{head}</View>}
      <View style={styles.fill}>
        <ScrollView
          style={styles.fill}
          contentContainerStyle={styles.page}
          keyboardShouldPersistTaps="handled"
          scrollEventThrottle={32}
          onLayout={({ nativeEvent: { layout } }) => setHeight(layout.height)}
          onContentSizeChange={(_, tall) => {
            setPage(tall);
            if (tall > page) setAtEnd(false);
          }}
          onScroll={({ nativeEvent: { contentOffset, contentSize, layoutMeasurement } }) =>
            setAtEnd(contentOffset.y + layoutMeasurement.height > contentSize.height - HIDDEN)
          }
        >
          {children}
        </ScrollView>
        {page > height + HIDDEN && !atEnd && (
          <LinearGradient colors={['rgba(14,26,31,0)', P.bg]} style={styles.more}>
            <IconChevronDown size={20} color="#FFFFFF" />
          </LinearGradient>
        )}
      </View>
      {dock && <View style={styles.dock}>{dock}</View>}
      {effects}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  head: { gap: 8, paddingHorizontal: 12, paddingTop: 4, paddingBottom: 4 },
  // On a tall phone a short round sits in the middle, nearer to the thumb.
  page: { flexGrow: 1, justifyContent: 'center', gap: 8, paddingHorizontal: 12, paddingTop: 4, paddingBottom: 8 },
  more: { position: 'absolute', right: 0, bottom: 0, left: 0, height: 36, alignItems: 'center', justifyContent: 'flex-end', pointerEvents: 'none' },
  dock: { gap: 6, paddingHorizontal: 12, paddingTop: 4 },
});
