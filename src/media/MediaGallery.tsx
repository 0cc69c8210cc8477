/*
 * Shows pictures full screen as pages to swipe through, with a close button, a counter and an
 * optional footer. Two shared values drive the look: one runs from 0 to 1 as the gallery comes in
 * and back as it goes, the other follows a picture being pulled away. The pages, the backdrop and
 * the controls read them, so they move together. Closing runs the motion backwards first and only
 * then tells the owner.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { FlatList, StyleSheet, Text, View, useWindowDimensions } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withSpring, withTiming } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { scheduleOnRN } from 'react-native-worklets';
import { useCalm } from '@/ui/calm';
import { knowsCalm } from '@/ui/ease';
import { useInFront } from '@/ui/layers/overlay';
import { haptic } from '@/ui/touch/haptic';
import { useKeyedState } from '@/ui/useKeyedState';
import { FullscreenLayer } from './FullscreenLayer';
import { RoundButton } from './RoundButton';
import { GALLERY_SPRING, type GalleryPicture, ZoomPage } from './zoom/ZoomPage';
import { counterLabel } from './mediaLabels';
import { backdropLeft, controlsLeft } from './pullAway';
import { useQuietBelow } from './video/useQuietBelow';
import { vc } from './videoStyles';

interface MediaGalleryProps {
  images: readonly GalleryPicture[];
  /** The picture to open at. */
  index: number;
  visible: boolean;
  onClose: () => void;
  /** Stands in a bar along the bottom. */
  footer?: ReactNode;
}

/**
 * Used for every closing, and for coming in when calm is asked for.
 */
const FADE = { duration: 160, ...knowsCalm };
/**
 * With full-width pages no two can pass 60 percent at once: at a width of 400, a page counts from
 * 240 on.
 */
const VIEWABLE = { itemVisiblePercentThreshold: 60 };

/** Several pictures over everything else, side by side. */
export function MediaGallery({ images, index, visible, onClose, footer }: MediaGalleryProps) {
  useQuietBelow(useInFront() && visible);
  // Without pictures nothing opens, so the start index below cannot become -1. An index past the
  // end is held to the last picture: 5 out of 3 gives 2. The pages are mounted only while open, so
  // a new opening starts with fresh state.
  const open = visible && images.length > 0;
  return (
    <FullscreenLayer open={open} onClose={onClose}>
      {open && <Pages images={images} start={Math.min(index, images.length - 1)} onClose={onClose} footer={footer} />}
    </FullscreenLayer>
  );
}

interface PagesProps extends Pick<MediaGalleryProps, 'images' | 'onClose' | 'footer'> {
  start: number;
}

function Pages({ images, start, onClose, footer }: PagesProps) {
  const { width, height } = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  const calm = useCalm();
  const [page, setPage] = useState(start);
  // While a picture is zoomed the list does not scroll, which leaves the drag to the picture. The
  // key is the width, the same as the list's.
  const [zoomed, setZoomed] = useKeyedState(width, false);
  // Handed to the pages as well, so that picture and backdrop come and go on the same value.
  const enter = useSharedValue(0);
  const pulled = useSharedValue(0);
  useEffect(() => {
    enter.set(calm ? withTiming(1, FADE) : withSpring(1, GALLERY_SPRING));
  }, [enter, calm]);

  // The layer has no motion of its own, so the owner may hide it only after the fade; telling it
  // at once would cut the fade off.
  const close = () =>
    enter.set(
      withTiming(0, FADE, (gone) => {
        // False when another animation cut this one short, and then the gallery stays. The
        // callback runs on the UI thread, so onClose has to be scheduled back to the JS side.
        if (gone) scheduleOnRN(onClose);
      }),
    );
  // The list takes no other callback once it is built.
  const [onViewable] = useState(() => ({ viewableItems: [first] }: { viewableItems: { index?: number | null }[] }) => {
    // Between two pages neither may reach the threshold and the list is empty; the counter then
    // keeps the last page.
    if (typeof first?.index !== 'number') return;
    setPage(first.index);
    haptic.tick();
  });

  // Multiplied, so both motions count: half way in, with 0.8 left by the pull, the backdrop stands
  // at 0.4.
  const backdrop = useAnimatedStyle(() => ({ opacity: enter.get() * backdropLeft(pulled.get()) }));
  const controls = useAnimatedStyle(() => ({ opacity: enter.get() * controlsLeft(pulled.get()) }));
  const count = images.length;
  // The page is also where a newly built list begins after a turn. The fixed layout lets it start
  // there without measuring the pages before: page 2 at a width of 400 lies at 800.
  return (
    <View accessibilityViewIsModal aria-modal style={vc.cover}>
      <Animated.View style={[vc.cover, styles.backdrop, backdrop]} />
      <FlatList
        // Turning the phone lays the pages out anew, on the same picture.
        key={width}
        horizontal
        pagingEnabled
        data={images}
        keyExtractor={({ url }, i) => `${i}:${url}`}
        renderItem={({ item }) => (
          <ZoomPage picture={item} width={width} height={height} enter={enter} pulled={pulled} onZoom={setZoomed} onClose={close} />
        )}
        initialScrollIndex={page}
        getItemLayout={(_, i) => ({ length: width, offset: width * i, index: i })}
        scrollEnabled={!zoomed && count > 1}
        showsHorizontalScrollIndicator={false}
        viewabilityConfig={VIEWABLE}
        onViewableItemsChanged={onViewable}
        style={vc.cover}
      />
      <Animated.View pointerEvents="box-none" style={[styles.bar, { top: top + 10 }, controls]}>
        <RoundButton icon="close" label="Close" size={40} onPress={close} />
        {count > 1 && (
          <View accessible accessibilityLabel={`Photo ${page + 1} of ${count}`} style={[styles.counter, vc.glass]}>
            <Text style={[vc.text, vc.digits]}>{counterLabel(page, count)}</Text>
          </View>
        )}
        <View style={styles.balance} />
      </Animated.View>
      {footer && <Animated.View style={[styles.footer, vc.glass, { paddingBottom: bottom + 12 }, controls]}>{footer}</Animated.View>}
    </View>
  );
}

/**
 * The width of balance has to equal the close button's size of 40, or the counter moves off
 * centre.
 */
const styles = StyleSheet.create({
  backdrop: { backgroundColor: 'black' },
  bar: {
    position: 'absolute',
    left: 16,
    right: 16,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  counter: { paddingHorizontal: 12, paddingVertical: 5, borderRadius: 999 },
  /** Keeps the counter in the middle. */
  balance: { width: 40 },
  footer: { position: 'absolute', left: 0, right: 0, bottom: 0, paddingTop: 12, paddingHorizontal: 20 },
});
