/*
 * Shows a prize's photos as a horizontal pager with dots, and opens the tapped one in a
 * full-screen gallery. The stage is measured first and the list appears only then, because each
 * page is exactly as wide as the stage. Scrolling moves `page` and with it the dots; `opened` is
 * independent of that and holds the photo shown full screen. Without photos a mascot fills a stage
 * of the same height.
 */
import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { Mascot } from '@/art/mascot/Mascot';
import { MediaGallery } from '@/media/MediaGallery';
import { Image } from '@/platform/image';
import { haptic } from '@/ui/touch/haptic';
import { PressScale } from '@/ui/touch/PressScale';
import { C, radius } from '@/ui/tokens';

interface PrizeGalleryProps {
  images: readonly string[];
  title: string;
  height?: number;
}

/** A prize from all sides. */
export function PrizeGallery({ images, title, height = 260 }: PrizeGalleryProps) {
  // 0 means not measured yet. The list waits for more, since its layout, its images and the
  // division in `follow` all need a real width.
  const [width, setWidth] = useState(0);
  const [page, setPage] = useState(0);
  // Null means closed. The first photo has index 0, so `visible` compares with null instead of
  // testing for truth.
  const [opened, setOpened] = useState<number | null>(null);
  // This return has to stay below the hooks, so that their order holds when photos arrive later.
  if (images.length === 0) {
    return (
      <View style={[styles.stage, styles.empty, { height }]}>
        <Mascot rasa="adbhuta" size={Math.min(180, 0.75 * height)} />
      </View>
    );
  }
  const follow = (x: number) => {
    // The page changes half way, and the clamp absorbs the bounce past either end. With a width of
    // 300 and 3 photos, x 160 gives page 1, x -40 gives 0 and x 800 gives 2 instead of 3.
    const reached = Math.min(images.length - 1, Math.max(0, Math.round(x / width)));
    // Many scroll events fall on one page; without this each of them would tick.
    if (reached === page) return;
    setPage(reached);
    haptic.tick();
  };
  return (
    <View style={[styles.stage, { height }]} onLayout={({ nativeEvent }) => setWidth(Math.round(nativeEvent.layout.width))}>
      {width > 0 && (
        <FlatList
          horizontal
          pagingEnabled
          data={images}
          keyExtractor={(url, i) => `${i} ${url}`}
          showsHorizontalScrollIndicator={false}
          initialNumToRender={2}
          windowSize={3}
          getItemLayout={(_, index) => ({ length: width, offset: width * index, index })}
          onScroll={({ nativeEvent }) => follow(nativeEvent.contentOffset.x)}
          scrollEventThrottle={32}
          renderItem={({ item, index }) => (
            <PressScale feedback="none" scaleTo={0.99} aria-label={`${title}, photo ${index + 1} of ${images.length}. Open full screen`} onPress={() => setOpened(index)}>
              <Image source={item} contentFit="cover" cachePolicy="memory-disk" transition={180} style={{ width, height }} />
            </PressScale>
          )}
        />
      )}
      {images.length > 1 && (
        <View style={styles.dots}>
          {images.map((url, i) => (
            <View key={`${i} ${url}`} style={[styles.dot, i === page && styles.current]} />
          ))}
        </View>
      )}
      <MediaGallery images={images.map((url) => ({ url }))} index={opened ?? 0} visible={opened !== null} onClose={() => setOpened(null)} />
    </View>
  );
}

const styles = StyleSheet.create({
  stage: { overflow: 'hidden', borderRadius: radius.xl, backgroundColor: 'rgba(255,255,255,0.06)' },
  empty: { alignItems: 'center', justifyContent: 'center' },
  dots: { position: 'absolute', bottom: 10, alignSelf: 'center', flexDirection: 'row', gap: 5, padding: 6, borderRadius: radius.pill, backgroundColor: 'rgba(8,18,22,0.6)', pointerEvents: 'none' },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: 'rgba(255,255,255,0.5)' },
  current: { width: 16, backgroundColor: C.white },
});
