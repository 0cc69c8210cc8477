/*
 * Shows a tile's photos as pages that are swiped sideways, with a row of dots for the current one.
 * The scroll offset is turned into a page number, and the dots alone depend on it. Without photos
 * it renders nothing, and for a single photo it falls back to a plain image with no list, gesture
 * or dots.
 */
import { memo, useState } from 'react';
import { FlatList, Pressable, StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import { clamp } from '@/core/clamp';
import { Image } from '@/platform/image';
import { useRailGesture } from '@/ui/HRail';
import type { Shot } from './productShots';

interface TileCarouselProps {
  shots: readonly Shot[];
  /** Of its square. */
  width: number;
  /**
   * Pages are pressable themselves and take the touches that land on them, so the tile's handlers
   * are passed in.
   */
  onPress: () => void;
  onLongPress: () => void;
  /**
   * Read out with the position, as in "Mug, photo 2 of 3".
   */
  label: string;
}

/**
 * In milliseconds. The tile uses it as well, so a hold takes equally long on a photo, the name or
 * the card.
 */
export const HOLD_MS = 350;

/** The photos of a tile, a page each. */
export const TileCarousel = memo(function TileCarousel({ shots, width, onPress, onLongPress, label }: TileCarouselProps) {
  // Hooks stand before the early returns, because React needs them in the same order at each
  // render.
  const rail = useRailGesture();
  const [page, setPage] = useState(0);
  const [first] = shots;
  if (!first) return null;
  // This image is not pressable, so touches on it go to the card around it.
  if (shots.length === 1 || width <= 0) {
    return <Image source={first.thumb} recyclingKey={first.thumb} contentFit="cover" cachePolicy="memory-disk" transition={200} style={StyleSheet.absoluteFill} />;
  }
  // The page nearest to the offset: at a width of 173, an offset of 80 gives 0 and 100 gives 1.
  // The clamp is for lists that bounce past their ends, where -100 would round to page -1.
  const settle = (x: number) => setPage(clamp(Math.round(x / Math.max(1, width)), 0, shots.length - 1));
  return (
    <>
      <GestureDetector gesture={rail}>
        <FlatList
          horizontal
          pagingEnabled
          nestedScrollEnabled
          showsHorizontalScrollIndicator={false}
          data={shots}
          keyExtractor={({ thumb }, i) => `${i} ${thumb}`}
          getItemLayout={(_, index) => ({ length: width, offset: width * index, index })}
          initialNumToRender={1}
          maxToRenderPerBatch={1}
          windowSize={3}
          scrollEventThrottle={32}
          onScroll={({ nativeEvent }) => settle(nativeEvent.contentOffset.x)}
          renderItem={({ item: { thumb }, index }) => (
            <Pressable
              accessibilityRole="button"
              aria-label={`${label}, photo ${index + 1} of ${shots.length}`}
              delayLongPress={HOLD_MS}
              onPress={onPress}
              onLongPress={onLongPress}
            >
              <Image source={thumb} recyclingKey={thumb} contentFit="cover" cachePolicy="memory-disk" transition={160} style={{ width, height: width }} />
            </Pressable>
          )}
        />
      </GestureDetector>
      <View style={styles.dots}>
        {shots.map(({ thumb }, i) => (
          <View key={`${i} ${thumb}`} style={[styles.dot, i === page && styles.current]} />
        ))}
      </View>
    </>
  );
});

const styles = StyleSheet.create({
  dots: {
    position: 'absolute',
    right: 8,
    bottom: 8,
    flexDirection: 'row',
    gap: 3,
    paddingHorizontal: 5,
    paddingVertical: 4,
    borderRadius: 6,
    backgroundColor: 'rgba(8,18,22,0.5)',
    pointerEvents: 'none',
  },
  dot: { width: 4, height: 4, borderRadius: 2, backgroundColor: 'rgba(255,255,255,0.6)' },
  current: { width: 10, backgroundColor: '#FFFFFF' },
});
