/*
 * Lays a post's photos side by side on a strip and pages through them with a horizontal pan. The
 * strip's position is the sum of offset, where it rests or is heading, and drag, what the finger
 * adds. The UI thread keeps the page in idx so that the gesture never waits for a render, and
 * commit then carries the change to the current state. Zooming in a photo turns the pager off, and
 * a firm pull after the last photo calls onPastEnd and turns no page.
 */
import { memo, useEffect, useEffectEvent, useLayoutEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withSpring, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import type { PostMedia } from '@/core/records/post';
import type { PostReaction } from '@/core/records/reactionKinds';
import { useReactionBurst } from '@/feed/reactions/ReactionBurst';
import { prefetchImages } from '@/platform/image';
import { useCalm } from '@/ui/calm';
import { knowsCalm } from '@/ui/ease';
import { haptic } from '@/ui/touch/haptic';
import { DENSE_MAX_SCALE } from '@/ui/textScale';
import { C } from '@/ui/tokens';
import { a11yMediaLabel, counterLabel } from '../mediaLabels';
import { dotWindow, pagerWindow, prefetchIndices, snapPage } from '../pagerRules';
import { vc } from '../videoStyles';
import { PHOTO_SPRING, ZoomImage } from './ZoomImage';
import { mediaTapBlocked } from './chromeClaim';

interface PhotoPageProps {
  images: readonly PostMedia[];
  width: number;
  height: number;
  startIndex?: number;
  /** Where the counter stands. */
  top: number;
  /** Whether the viewer's words and buttons show. */
  chrome: boolean;
  onTap: () => void;
  /** Returns the reaction to celebrate. */
  onLike: () => PostReaction | null | undefined | void;
  onZoom: (zoomed: boolean) => void;
  /** Swiped on after the last photo. */
  onPastEnd: () => void;
  onPhoto?: (index: number) => void;
}

const CALM = { duration: 150, ...knowsCalm };
const SNAP = { ...PHOTO_SPRING, ...knowsCalm };
const BURST_SIZE = 110;
/**
 * Beyond the ends the strip follows only in part: a finger moving 100 shifts it 25 before the
 * first photo and 45 after the last.
 */
const FIRST_GIVES = 0.25;
const LAST_GIVES = 0.45;
/**
 * Measured on the damped pull. On a page 400 wide the limit is 64, which takes about 142 of finger
 * travel at 0.45.
 */
const PAST_END_SHARE = 0.16;
const PAST_END_SPEED = 900;
const DOT = { lg: 6, md: 4.5, sm: 3 };

/** A post's photos over the whole page: swipe for the next, pinch to look closer, tap twice to like. */
export const PhotoPage = memo(function PhotoPage({
  images,
  width,
  height,
  startIndex = 0,
  top,
  chrome,
  onTap,
  onLike,
  onZoom,
  onPastEnd,
  onPhoto,
}: PhotoPageProps) {
  const calm = useCalm();
  const count = images.length;
  // Kept within the photos: a start of 7 among 3 photos gives 2, and an empty list gives 0.
  const [current, setCurrent] = useState(() => Math.max(0, Math.min(count - 1, startIndex)));
  const [zoomed, setZoomed] = useState(false);
  const burst = useReactionBurst(BURST_SIZE);

  // Must agree with current whenever the strip is at rest; the gesture changes it first and commit
  // follows.
  const idx = useSharedValue(current);
  const offset = useSharedValue(-current * width);
  const drag = useSharedValue(0);
  // An effect event reads the latest page without making it a dependency. Were current a
  // dependency, each page turn would set the offset at once and cut its spring short.
  const place = useEffectEvent(() => offset.set(-current * width));
  // A new width, as after a rotation, moves the resting place before the next paint; photo 2 at
  // width 400 rests at -800.
  useLayoutEffect(() => place(), [width]);

  // Loads neighbouring photos ahead of a swipe. A failed prefetch is ignored, since it does not
  // affect what is on the page.
  useEffect(() => {
    const near = prefetchIndices(current, count, 2, 1).map((i) => images[i]!.url);
    if (near.length) prefetchImages(near).catch(() => {});
  }, [current, count, images]);

  // Scheduled only when the page really changes, so a pull that falls back gives neither a tick
  // nor an onPhoto call.
  const commit = (next: number) => {
    haptic.tick();
    setCurrent(next);
    onPhoto?.(next);
  };
  // Off while zoomed, so that one finger can move about in the enlarged photo. A vertical move of
  // 14 before a horizontal one of 12 makes it fail and leaves the drag to other gestures.
  const pager = usePanGesture({
    testID: 'photo-pager',
    enabled: !zoomed,
    maxPointers: 1,
    activeOffsetX: [-12, 12],
    failOffsetY: [-14, 14],
    onUpdate: ({ translationX: dx }) => {
      'worklet';
      // A single photo is both first and last: pulled right it gives a quarter, pulled left 0.45.
      if (idx.get() === 0 && dx > 0) drag.set(dx * FIRST_GIVES);
      else if (idx.get() === count - 1 && dx < 0) drag.set(dx * LAST_GIVES);
      else drag.set(dx);
    },
    onDeactivate: ({ velocityX }) => {
      'worklet';
      const from = idx.get();
      const pulled = drag.get();
      // Distance or speed will do. Only the drag springs back here; offset and idx stay, so the
      // last photo is in place again behind whatever onPastEnd does.
      if (from === count - 1 && (pulled < -PAST_END_SHARE * width || velocityX < -PAST_END_SPEED)) {
        drag.set(withSpring(0, SNAP));
        scheduleOnRN(onPastEnd);
        return;
      }
      const next = snapPage(from, pulled, velocityX, width, count);
      // Moving the drag into the offset keeps their sum, so the strip doesn't jump. From photo 1
      // at width 400, a pull of -150 makes the offset -550 and the drag 0, and the animation then
      // runs from -550 to -800 if photo 2 is next.
      offset.set(offset.get() + pulled);
      drag.set(0);
      idx.set(next);
      // The spring takes over the finger's speed; with calm on, a short timing replaces it.
      offset.set(calm ? withTiming(-next * width, CALM) : withSpring(-next * width, { ...SNAP, velocity: velocityX }));
      if (next !== from) scheduleOnRN(commit, next);
    },
  });

  const tap = () => {
    if (!mediaTapBlocked()) onTap();
  };
  // onLike runs while the burst's arguments are worked out, so a blocked tap neither likes nor
  // celebrates. A null reaction is passed on as undefined.
  const like = (x: number, y: number) => {
    if (!mediaTapBlocked()) burst.fire(x, y, onLike() ?? undefined);
  };
  const zoom = (now: boolean) => {
    setZoomed(now);
    onZoom(now);
  };

  const strip = useAnimatedStyle(() => ({ transform: [{ translateX: offset.get() + drag.get() }] }));
  // Only the photos in the pager's window are mounted. Each stands at its index times the width,
  // so mounting or dropping a neighbour doesn't shift the others.
  return (
    <View style={[styles.page, { width, height }]}>
      <GestureDetector gesture={pager}>
        {/* As wide as all photos: a finger beside the strip wouldn't be felt. */}
        <Animated.View style={[styles.strip, { width: count * width }, strip]}>
          {pagerWindow(current, count, 1, 1).map((i) => (
            <View key={`${i} ${images[i]!.url}`} style={{ position: 'absolute', left: i * width }}>
              <ZoomImage
                m={images[i]!}
                width={width}
                height={height}
                active={i === current}
                onZoom={zoom}
                onTap={tap}
                onLike={like}
                label={a11yMediaLabel('image', i, count)}
              />
            </View>
          ))}
        </Animated.View>
      </GestureDetector>
      {chrome && count > 1 && <Whereabouts current={current} count={count} top={top} />}
      {burst.node}
    </View>
  );
});

/**
 * The dots are hidden from screen readers because the counter already says the position in words.
 * They come from dotWindow, which also picks one of three sizes for each.
 */
function Whereabouts({ current, count, top }: { current: number; count: number; top: number }) {
  return (
    <View style={[styles.whereabouts, { top }]}>
      <View style={styles.counter}>
        <Text maxFontSizeMultiplier={DENSE_MAX_SCALE} style={[vc.text, vc.digits]}>
          {counterLabel(current, count)}
        </Text>
      </View>
      <View aria-hidden style={styles.dots}>
        {dotWindow(current, count).dots.map(({ i, size, active }) => (
          <View key={i} style={[styles.dot, active && styles.here, { width: DOT[size], height: DOT[size] }]} />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { overflow: 'hidden', backgroundColor: 'black' },
  strip: { position: 'absolute', top: 0, bottom: 0, left: 0 },
  whereabouts: { position: 'absolute', left: 0, right: 0, alignItems: 'center', gap: 8, pointerEvents: 'none' },
  counter: { paddingHorizontal: 12, paddingVertical: 5, borderRadius: 999, backgroundColor: 'rgba(255,255,255,0.18)' },
  dots: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  dot: { borderRadius: 3, backgroundColor: 'rgba(255,255,255,0.45)' },
  here: { backgroundColor: C.white },
});
