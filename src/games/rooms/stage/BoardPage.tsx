import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';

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
  return (
    <Animated.View style={[styles.fill, style]}>
      {head && <View style={styles.head}>{head}</View>}
      <ScrollView style={styles.fill} contentContainerStyle={styles.page} keyboardShouldPersistTaps="handled">
        {children}
      </ScrollView>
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
  dock: { gap: 6, paddingHorizontal: 12, paddingTop: 4 },
});
