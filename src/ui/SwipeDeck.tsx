/*
 * Shows a stack of cards whose top one is dragged or sent to the left or right. The gesture writes
 * the position to shared values, which the cards, their stamps and the tick at the threshold
 * follow on the UI thread. A drag, the handle and the accessibility actions all lead to `flyOut`;
 * when the flight is finished it moves `top` on and has `land` report the swipe and advance
 * `shown` in React. For a moment `top` is therefore ahead of `shown`, and the cards place
 * themselves by `top`.
 */
import { type ReactNode, type Ref, useCallback, useEffect, useImperativeHandle, useLayoutEffect, useRef, useState } from 'react';
import { type AccessibilityActionEvent, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { GestureDetector, type PanGestureConfig, usePanGesture } from 'react-native-gesture-handler';
import Animated, {
  Easing,
  type SharedValue,
  useAnimatedReaction,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN, scheduleOnUI } from 'react-native-worklets';
import { useCalm } from './calm';
import { knowsCalm } from './ease';
import { haptic } from './touch/haptic';
import { outOfReach } from './layers/outOfReach';
import { sfx } from './sound/sfx';
import { makeStyles } from './theme';
import { F, radius } from './tokens';
import { withTouchAction } from './touch/touchAction';

export type SwipeDirection = 'left' | 'right';

export interface SwipeDeckHandle {
  /** Flies the top card out, as a finger would. */
  swipe: (direction: SwipeDirection) => void;
}

interface SwipeDeckProps<Item> {
  items: readonly Item[];
  keyOf: (item: Item) => string;
  render: (item: Item, isTop: boolean) => ReactNode;
  onSwipe: (item: Item, direction: SwipeDirection) => void;
  /** On the stamps, and for a screen reader. */
  likeLabel?: string;
  nopeLabel?: string;
  height?: number;
  /** Read once, when the deck is dealt. */
  startIndex?: number;
  ref?: Ref<SwipeDeckHandle>;
}

/**
 * The top card, the one that shows behind it, and a third that is still transparent. The third is
 * mounted already, so it can take the second place as soon as `top` moves on.
 */
const MOUNTED = 3;
const FLING_SPEED = 900;
/**
 * Degrees of tilt at a distance of one window width; a flight to 1.3 widths reaches 14.3.
 */
const MAX_TILT = 11;
const out = Easing.out(Easing.cubic);
const returning = { duration: 180, easing: out, ...knowsCalm };
const sinking = { duration: 180, ...knowsCalm };

/** How far a card must go to be decided. */
const thresholdFor = (width: number) => Math.min(width, 480) / 4;

/** One function for the frame thread to call, whatever the last render passed. */
function useNewest<Args extends unknown[]>(action: (...args: Args) => void): (...args: Args) => void {
  const newest = useRef(action);
  // Runs after every render, so a flight that began before a render still lands with the newest
  // `items` and `onSwipe`, while the returned function stays the same.
  useLayoutEffect(() => {
    newest.current = action;
  });
  return useCallback((...args) => newest.current(...args), []);
}

/** A stack of cards to like or skip. */
export function SwipeDeck<Item>({
  items,
  keyOf,
  render,
  onSwipe,
  likeLabel = 'LIKE',
  nopeLabel = 'NOPE',
  height = 440,
  startIndex = 0,
  ref,
}: SwipeDeckProps<Item>) {
  const calm = useCalm();
  const { width } = useWindowDimensions();
  // A window 400 wide needs 100 points; from 480 on it stays at 120.
  const threshold = thresholdFor(width);
  const count = items.length;
  const [shown, setShown] = useState(startIndex);
  const x = useSharedValue(0);
  const y = useSharedValue(0);
  const top = useSharedValue(startIndex);
  // A lock for the length of a flight: it holds off a second flight, the finger's updates and the
  // return to the middle.
  const flying = useSharedValue(false);

  useEffect(() => sfx.warm(['swipe', 'ui_toggle']), []);

  const land = useNewest((direction: SwipeDirection, index: number) => {
    const item = items[index];
    // The list may have become shorter during the flight; then there is nothing to report.
    if (item === undefined) return;
    haptic.tick();
    if (direction === 'right') sfx.play('ui_toggle', 0.5);
    else sfx.play('swipe', 0.35);
    onSwipe(item, direction);
    // Set from the index that flew, not counted up, so that it meets the value `top` already has.
    setShown(index + 1);
  });

  const flyOut = (direction: SwipeDirection) => {
    'worklet';
    const index = top.get();
    if (flying.get() || index >= count) return;
    flying.set(true);
    // 520 points at a width of 400, which leaves some room beyond the edge for the tilt.
    const away = 1.3 * width * (direction === 'right' ? 1 : -1);
    x.set(
      withTiming(away, { duration: calm ? 150 : 220, easing: out, ...knowsCalm }, (finished) => {
        // The next card takes over here, before React has drawn it as the top one.
        if (finished) {
          // `top` has to move together with the reset of `x`. The card that flew then counts as -1
          // and turns transparent, where otherwise it would be seen back in the middle.
          top.set(index + 1);
          x.set(0);
          y.set(0);
        }
        // Released after an interrupted flight too, or the deck would take no more swipes.
        flying.set(false);
        if (finished) scheduleOnRN(land, direction, index);
      }),
    );
  };

  const config: PanGestureConfig = {
    testID: 'deck',
    activeOffsetX: [-12, 12],
    failOffsetY: [-16, 16],
    onUpdate: ({ translationX, translationY }) => {
      'worklet';
      if (flying.get()) return;
      x.set(translationX);
      y.set(0.15 * translationY);
    },
    // Runs before `onFinalize`. When it starts a flight, `flying` is set by then and keeps
    // `onFinalize` from pulling the card back.
    onDeactivate: ({ canceled, velocityX }) => {
      'worklet';
      if (canceled || flying.get()) return;
      const far = Math.abs(x.get()) > threshold;
      // Past the threshold the card's side decides, else the direction of the flick: 125 points
      // with a speed of -2000 goes right, 20 points with -950 goes left.
      if (far || Math.abs(velocityX) > FLING_SPEED) flyOut((far ? x.get() : velocityX) > 0 ? 'right' : 'left');
    },
    onFinalize: () => {
      'worklet';
      if (flying.get()) return;
      x.set(calm ? 0 : withTiming(0, returning));
      y.set(calm ? 0 : withTiming(0, sinking));
    },
  };
  const drag = usePanGesture(withTouchAction('pan-y', config));

  // The lock is read and set on the UI thread in one go, so two quick calls can't both start a
  // flight.
  const swipe = (direction: SwipeDirection) => scheduleOnUI(flyOut, direction);
  // Without a dependency list the handle is renewed on each render, and `swipe` knows the current
  // count and width.
  useImperativeHandle(ref, () => ({ swipe }));

  const tick = haptic.tick;
  useAnimatedReaction(
    () => (Math.abs(x.get()) > threshold ? Math.sign(x.get()) : 0),
    (zone, before) => {
      // Ticks on entering a side, not on coming back to the middle. `before` is null on the first
      // run, which must stay silent.
      if (zone !== 0 && before !== null && zone !== before) scheduleOnRN(tick);
    },
  );

  const act = ({ nativeEvent }: AccessibilityActionEvent) => swipe(nativeEvent.actionName === 'like' ? 'right' : 'left');
  // Past the last item this is empty, and the deck loses its hint and actions as well. The cards
  // are drawn in reverse, which puts the top one over the others.
  const dealt = items.slice(shown, shown + MOUNTED);
  const speaking = dealt.length > 0 && {
    accessible: true,
    accessibilityHint: 'Swipe right to like, left to skip',
    accessibilityActions: [
      { name: 'like', label: likeLabel },
      { name: 'nope', label: nopeLabel },
    ],
    onAccessibilityAction: act,
  };

  return (
    <GestureDetector gesture={drag}>
      <View style={[layout.deck, { height }]} {...speaking}>
        {dealt
          .map((item, behind) => (
            <DeckCard
              key={keyOf(item)}
              index={shown + behind}
              behind={behind > 0}
              {...{ x, y, top, calm, width, threshold, likeLabel, nopeLabel }}
              height={height - 16}
            >
              {render(item, behind === 0)}
            </DeckCard>
          ))
          .reverse()}
      </View>
    </GestureDetector>
  );
}

interface DeckCardProps {
  index: number;
  behind: boolean;
  x: SharedValue<number>;
  y: SharedValue<number>;
  top: SharedValue<number>;
  calm: boolean;
  width: number;
  threshold: number;
  height: number;
  likeLabel: string;
  nopeLabel: string;
  children: ReactNode;
}

function DeckCard(props: DeckCardProps) {
  const { index, behind, x, y, top, calm, width, threshold, height, likeLabel, nopeLabel, children } = props;
  const styles = useStyles();

  const placed = useAnimatedStyle(() => {
    // Counted from `top`, unlike the prop of the same name, so it is right even before React has
    // rendered the next card as the top one.
    const behind = index - top.get();
    if (behind === 0) {
      const tilt = calm ? 0 : (x.get() / width) * MAX_TILT;
      return { opacity: 1, transform: [{ translateX: x.get() }, { translateY: y.get() }, { rotate: `${tilt}deg` }, { scale: 1 }] };
    }
    if (behind === 1) {
      // With a threshold of 100 and the top card at 50 this is 0.5: opacity 0.775, 5 points low,
      // scale 0.975. At 1 the card looks just like a resting top card, so it takes over without a
      // jump.
      const near = Math.min(1, Math.abs(x.get()) / threshold);
      return {
        opacity: 0.55 + 0.45 * near,
        transform: [{ translateX: 0 }, { translateY: calm ? 0 : 10 * (1 - near) }, { rotate: '0deg' }, { scale: 0.95 + 0.05 * near }],
      };
    }
    return { opacity: 0, transform: [{ translateX: 0 }, { translateY: 0 }, { rotate: '0deg' }, { scale: 0.96 }] };
  });
  const stamped = (side: 1 | -1) => {
    'worklet';
    if (index !== top.get()) return 0;
    // Nothing shows for the first 20 points, and the stamp is full at the threshold: with a
    // threshold of 100, 60 points give 0.5. A negative `side` mirrors this for the left.
    return Math.min(1, Math.max(0, (side * x.get() - 20) / (threshold - 20)));
  };
  const liked = useAnimatedStyle(() => ({ opacity: stamped(1) }));
  const noped = useAnimatedStyle(() => ({ opacity: stamped(-1) }));

  return (
    <Animated.View {...outOfReach(behind)} style={[layout.card, { height }, placed]}>
      <View style={styles.face}>{children}</View>
      <Animated.View aria-hidden style={[styles.stamp, styles.like, liked]}>
        <Text style={[styles.word, styles.likeWord]}>{likeLabel}</Text>
      </Animated.View>
      <Animated.View aria-hidden style={[styles.stamp, styles.nope, noped]}>
        <Text style={[styles.word, styles.nopeWord]}>{nopeLabel}</Text>
      </Animated.View>
    </Animated.View>
  );
}

/**
 * The cards take no touches themselves; these go to the deck around them, which carries the
 * gesture.
 */
const layout = StyleSheet.create({
  deck: { width: '100%', alignItems: 'center', justifyContent: 'center' },
  card: { position: 'absolute', width: '100%', pointerEvents: 'none' },
});

const useStyles = makeStyles((c, scheme) => {
  const light = scheme === 'light';
  return {
    face: {
      flex: 1,
      borderRadius: 30,
      overflow: 'hidden',
      backgroundColor: c.surface,
      ...(light ? { boxShadow: '0px 6px 16px rgba(14,26,31,0.12)' } : { borderWidth: 1, borderColor: c.border }),
    },
    stamp: {
      position: 'absolute',
      top: 18,
      paddingHorizontal: 14,
      paddingVertical: 7,
      borderWidth: 2,
      borderRadius: radius.pill,
      backgroundColor: light ? '#FFFDFC' : c.elevated,
    },
    like: { left: 18, borderColor: c.green, transform: [{ rotate: '-9deg' }] },
    nope: { right: 18, borderColor: c.red, transform: [{ rotate: '8deg' }] },
    word: { fontFamily: F.black, fontSize: 13, letterSpacing: 1 },
    likeWord: { color: c.onGreenSoft },
    nopeWord: { color: c.onDangerSoft },
  };
});
