/*
 * Draws a photo at its place on the carousel's strip and lets two fingers lift it out. The pinch
 * hook works on the animated view through its ref and reports to onZoom, which the carousel uses
 * to switch its own drag off meanwhile.
 */
import { GestureDetector } from 'react-native-gesture-handler';
import Animated from 'react-native-reanimated';
import type { PostMedia } from '@/core/records/post';
import { Image } from '@/platform/image';
import { useImageRetry } from '@/ui/useImageRetry';
import { vc } from '../videoStyles';
import { usePinchZoom } from '../zoom/usePinchZoom';

interface SlideProps {
  m: PostMedia;
  /**
   * Measured from the start of the strip, not of the screen.
   */
  left: number;
  w: number;
  h: number;
  radius: number;
  /** Two fingers lifted the photo out of its place, or it is back. */
  onZoom: (active: boolean) => void;
}

/** One photo of a carousel. */
export function Slide({ m, left, w, h, radius, onZoom }: SlideProps) {
  // The key goes to the image below: when it changes, React mounts a new image, which loads
  // afresh.
  const { key, onError } = useImageRetry(m.url);
  const { ref, gesture } = usePinchZoom(m.url, { radius, fit: 'cover', onActive: onZoom });
  return (
    <GestureDetector gesture={gesture}>
      <Animated.View ref={ref} style={{ position: 'absolute', left, width: w, height: h }}>
        <Image
          key={key}
          source={m.url}
          placeholder={m.th ? { thumbhash: m.th } : m.thumb}
          placeholderContentFit="cover"
          recyclingKey={m.url}
          contentFit="cover"
          cachePolicy="memory-disk"
          transition={180}
          onError={onError}
          style={vc.cover}
        />
      </Animated.View>
    </GestureDetector>
  );
}
