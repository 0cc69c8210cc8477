/*
 * Lays photos side by side on a strip, moves it by gestures and keeps React in step. The current
 * page lives twice: as kept, which React draws from, and as the shared value page, which the
 * gestures read on the frame thread. A drag sets page first and reports through commit, a screen
 * reader's step moves the strip and then calls commit, and a new post, width or count puts the
 * strip in place with jump. The two copies must move together, or a tap would open a different
 * photo from the one on show.
 */
import { memo, useCallback, useEffect, useEffectEvent, useLayoutEffect } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import {
  GestureDetector,
  type TapGestureConfig,
  useCompetingGestures,
  useExclusiveGestures,
  useTapGesture,
} from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withDelay, withSequence, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import type { PostReaction } from '@/core/records/reactionKinds';
import type { PostMedia } from '@/core/records/post';
import { useReactionBurst } from '@/feed/reactions/ReactionBurst';
import { prefetchImages } from '@/platform/image';
import { useCalm } from '@/ui/calm';
import { knowsCalm } from '@/ui/ease';
import { haptic } from '@/ui/touch/haptic';
import { TAP_MAX_MOVE, TAP_MAX_MS, acceptTap } from '@/ui/touch/tapGuard';
import { withTouchAction } from '@/ui/touch/touchAction';
import { useKeyedState } from '@/ui/useKeyedState';
import type { FeedBox } from '../mediaBoxes';
import { MediaFrame } from '../MediaFrame';
import { a11yMediaLabel, counterLabel } from '../mediaLabels';
import { pagerWindow, prefetchIndices } from '../pagerRules';
import { vc } from '../videoStyles';
import { PageDots } from './PageDots';
import { pagerAccess } from './pagerAccess';
import { Slide } from './Slide';
import { useCarouselDrag } from './useCarouselDrag';

export interface MediaCarouselProps {
  images: readonly PostMedia[];
  box: FeedBox;
  radius: number;
  onOpen: (index: number) => void;
  /** A photo was tapped twice; returns the reaction to celebrate. */
  onLike?: () => PostReaction | null | undefined | void;
  /** What is shown; by default the first photo's address. */
  resetKey?: string;
}

const DOUBLE_TAP = { numberOfTaps: 2, maxDelay: 240, maxDistance: 12 };
const SINGLE_TAP = { maxDuration: TAP_MAX_MS, maxDistance: TAP_MAX_MOVE };
const BURST_SIZE = 92;

const COUNTER_IN = { duration: 120, ...knowsCalm };
const COUNTER_OUT = { duration: 400, ...knowsCalm };
const COUNTER_HOLD_MS = 2500;

/** A post's photos one at a time: drag for the next, tap to open, tap twice to like, pinch to look closer. */
export const MediaCarousel = memo(function MediaCarousel({
  images,
  box: { width, height },
  radius,
  onOpen,
  onLike,
  resetKey,
}: MediaCarouselProps) {
  // With a resetKey, an edit of the photos leaves the reader on the same page; without one, a new
  // first photo counts as a new post.
  const shown = resetKey ?? images[0]?.url;
  const calm = useCalm();
  const count = images.length;
  const [kept, setKept] = useKeyedState(shown, 0);
  // An edit may have taken photos away.
  const index = Math.min(kept, count - 1);
  const [zoomed, setZoomed] = useKeyedState(shown, false);
  const burst = useReactionBurst(BURST_SIZE);

  const counter = useSharedValue(0);
  const flashCounter = useCallback(() => {
    // Fades in for 120 ms, waits 2380 ms and fades out for 400 ms, so the fade out starts 2.5
    // seconds after the page turned. Another turn meanwhile starts the sequence anew.
    counter.set(
      withSequence(
        withTiming(1, COUNTER_IN),
        withDelay(COUNTER_HOLD_MS - COUNTER_IN.duration, withTiming(0, COUNTER_OUT), knowsCalm.reduceMotion),
      ),
    );
  }, [counter]);

  const commit = (next: number) => {
    setKept(next);
    haptic.tick();
    flashCounter();
  };
  const page = useSharedValue(0);
  // A single photo has nowhere to go, and a zoomed one keeps its fingers to itself.
  const drag = useCarouselDrag({ count, width, enabled: count > 1 && !zoomed, page, onPage: commit });

  // A recycled carousel stands on its first photo, and a resized one on the same photo, before it is drawn.
  const place = useEffectEvent(() => drag.jump(index));
  // The index is left out of the list on purpose: a jump at each page turn would cut short the
  // animation that drag.settle has just started. At index 2, a width going from 360 to 400 moves
  // the strip from -720 to -800.
  useLayoutEffect(() => place(), [shown, width, count]);
  useEffect(flashCounter, [shown, flashCounter]);

  useEffect(() => {
    const near = prefetchIndices(index, count, 1, 1).map((i) => images[i]!.url);
    // A failed prefetch costs nothing but time, since each slide loads its own picture.
    if (near.length) prefetchImages(near).catch(() => {});
  }, [index, count, images]);

  // The burst starts where the fingers tapped. A null or missing answer from onLike is passed on
  // as undefined.
  const like = (x: number, y: number) => burst.fire(x, y, onLike?.() ?? undefined);
  const twice: TapGestureConfig = withTouchAction('pan-y', {
    ...DOUBLE_TAP,
    testID: 'photo-like',
    onActivate: ({ x, y }) => {
      'worklet';
      scheduleOnRN(like, x, y);
    },
  });
  // Where the finger went down, both on the photo and on the screen. Comparing both with the end
  // shows whether the photo moved under a still finger, which is a scroll and not a tap.
  const start = useSharedValue({ x: 0, y: 0, absoluteX: 0, absoluteY: 0 });
  const once: TapGestureConfig = withTouchAction('pan-y', {
    ...SINGLE_TAP,
    testID: 'photo-open',
    onBegin: ({ x, y, absoluteX, absoluteY }) => {
      'worklet';
      start.set({ x, y, absoluteX, absoluteY });
    },
    onActivate: (end) => {
      'worklet';
      // Reads the shared page and not index, which may lag behind until React has drawn the last
      // turn.
      if (acceptTap(start.get(), end)) scheduleOnRN(onOpen, page.get());
    },
  });
  // The order matters: the single tap waits until the double tap has failed, so two taps don't
  // open the photo as well.
  const taps = useExclusiveGestures(useTapGesture(twice), useTapGesture(once));
  // The first to activate cancels the other, so a drag doesn't end in a tap.
  const gesture = useCompetingGestures(drag.gesture, taps);

  const access = pagerAccess({
    label: a11yMediaLabel('image', index, count),
    pages: count,
    open: () => onOpen(index),
    step: (by) => {
      // Steps stop at both ends without wrapping round. Neither jump nor settle reports the page,
      // so commit has to be called here.
      const next = index + by;
      if (next < 0 || next >= count) return;
      if (calm) drag.jump(next);
      else drag.settle(next);
      commit(next);
    },
  });

  // All of the drag would be copied to the frame thread with its gesture, which can't go there.
  const { offset, drag: pulled } = drag;
  // Slide i lies at i times the width, so a resting offset of -720 shows index 2 at a width of
  // 360. The finger's pull is added on top: pulled by -50, the strip stands at -770.
  const rail = useAnimatedStyle(() => ({ transform: [{ translateX: offset.get() + pulled.get() }] }));
  const counterStyle = useAnimatedStyle(() => ({ opacity: counter.get() }));
  return (
    <View>
      <GestureDetector gesture={gesture}>
        <MediaFrame width={width} height={height} radius={radius} {...access}>
          <Animated.View style={[vc.cover, rail]}>
            {pagerWindow(index, count, 1, 1).map((i) => (
              <Slide
                key={`${i} ${images[i]!.url}`}
                m={images[i]!}
                left={i * width}
                w={width}
                h={height}
                radius={radius}
                onZoom={setZoomed}
              />
            ))}
          </Animated.View>
          {count > 1 && (
            <Animated.View style={[styles.counter, vc.glass, vc.untouched, counterStyle]}>
              <Text style={[vc.text, vc.digits]}>{counterLabel(index, count)}</Text>
            </Animated.View>
          )}
          {burst.node}
        </MediaFrame>
      </GestureDetector>
      <PageDots index={index} count={count} />
    </View>
  );
});

const styles = StyleSheet.create({
  counter: { position: 'absolute', top: 10, right: 10, paddingHorizontal: 9, paddingVertical: 3, borderRadius: 999 },
});
