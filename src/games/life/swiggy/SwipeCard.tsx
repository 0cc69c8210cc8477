/*
 * Draws one day's card and turns a horizontal drag into 'cook' (left) or 'order' (right). The pan
 * callbacks run as worklets and share x, the card's offset, which also drives the tilt and the two
 * stamps. A release that is far or fast enough sets flying, calls onCommit at once and onDecide
 * when the card has left; a weaker one lets the card return to the middle.
 */
import { useState } from 'react';
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import Animated, { Easing, interpolate, useAnimatedStyle, useSharedValue, withSpring, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { juice } from '@/motion/juice';
import { dense, fitLines, fitOne } from '@/ui/fitText';
import { F } from '@/ui/tokens';
import { withTouchAction } from '@/ui/touch/touchAction';
import { flingMs, LIFE_SETTLE, LIFE_TILT, lifeCardIn } from '../lifeMotion';
import { CookDeliveryArt } from './CookDeliveryArt';
import { rupees, type Side, signed, type SwiggyCard } from './swiggy';

/**
 * A release counts beyond 100 points of travel or 900 points per second; exactly 100 or 900 isn't
 * enough.
 */
const FAR = 100;
const FAST = 900;
/**
 * Added to the window's width so the tilted card clears the edge: 390 wide means a flight to 470
 * or -470.
 */
const BEYOND = 80;
/** Less height than this, and the card keeps to its words. */
const LOW = 290;
const TALL = 440;

/**
 * Plain functions of the RN thread, which the worklets can hand to scheduleOnRN by reference.
 */
const select = () => juice.select();
const deal = () => juice.deal();

interface SwipeCardProps {
  card: SwiggyCard;
  calm: boolean;
  disabled: boolean;
  /** Shows what each side does to the mood. */
  reveal: boolean;
  /** The card is on its way out; its day is decided when it is gone. */
  onCommit: () => void;
  onDecide: (side: Side) => void;
}

export function SwipeCard({ card, calm, disabled, reveal, onCommit, onDecide }: SwipeCardProps) {
  const { width } = useWindowDimensions();
  // Stays 0 until the first layout, so the first render uses the low sizes.
  const [height, setHeight] = useState(0);
  const x = useSharedValue(0);
  // Once true it stays true and x stays off screen, so the next card needs a new mount of
  // SwipeCard.
  const flying = useSharedValue(false);

  // The pan starts after 12 points sideways and gives up after 20 up or down, which leaves
  // vertical swipes alone.
  const drag = usePanGesture(
    withTouchAction('pan-y', {
      enabled: !disabled,
      activeOffsetX: [-12, 12] as [number, number],
      failOffsetY: [-20, 20] as [number, number],
      onActivate: () => {
        'worklet';
        if (!flying.get()) scheduleOnRN(select);
      },
      onUpdate: ({ translationX }: { translationX: number }) => {
        'worklet';
        if (!flying.get()) x.set(translationX);
      },
      // Runs before onFinalize, so flying is already set there and the card isn't pulled back. A
      // flick at x = 60 with a speed of 1200 passes, since speed alone is enough.
      onDeactivate: ({ canceled, velocityX }: { canceled: boolean; velocityX: number }) => {
        'worklet';
        if (canceled || flying.get() || (Math.abs(x.get()) <= FAR && Math.abs(velocityX) <= FAST)) return;
        // The side comes from where the card is; the velocity's sign is used only when x is
        // exactly 0.
        const right = (x.get() || velocityX) > 0;
        const away = (width + BEYOND) * (right ? 1 : -1);
        flying.set(true);
        scheduleOnRN(onCommit);
        scheduleOnRN(deal);
        // onDecide waits for the end of the flight, and a cancelled animation reports no decision.
        // Calm swaps the speed-based duration for 120 ms.
        x.set(
          withTiming(away, { duration: calm ? 120 : flingMs(away - x.get(), velocityX), easing: Easing.out(Easing.quad) }, (finished) => {
            if (finished) scheduleOnRN(onDecide, right ? 'order' : 'cook');
          }),
        );
      },
      // Also runs for a touch that ended without a valid swipe, so this is the one place that
      // brings the card home.
      onFinalize: () => {
        'worklet';
        if (!flying.get()) x.set(calm ? withTiming(0, { duration: 120 }) : withSpring(0, LIFE_SETTLE));
      },
    }),
  );
  const moving = useAnimatedStyle(() => ({
    transform: [{ translateX: x.get() }, { rotate: `${calm ? 0 : interpolate(x.get(), [-200, 200], [-LIFE_TILT, LIFE_TILT], 'clamp')}deg` }],
  }));
  // Fades in from 20 to 120 points of leftward travel: x = -70 gives 0.5. The other stamp mirrors
  // it.
  const cooking = useAnimatedStyle(() => ({ opacity: interpolate(x.get(), [-120, -20], [1, 0], 'clamp') }));
  const ordering = useAnimatedStyle(() => ({ opacity: interpolate(x.get(), [20, 120], [0, 1], 'clamp') }));

  const low = height < LOW;
  const option = (side: Side) => {
    const { label, spend, mood } = card[side];
    return (
      <View style={[styles.option, side === 'cook' ? styles.cook : styles.order]}>
        <Text {...dense} style={[styles.way, side === 'order' && styles.wayOrder]}>
          {side === 'cook' ? '← COOK' : 'ORDER →'}
        </Text>
        <Text {...fitLines(3, 0.7)} style={[styles.label, side === 'order' && styles.right]}>
          {label}
        </Text>
        <Text {...fitOne(0.65)} style={[styles.price, side === 'order' && styles.right]}>
          {rupees(spend)}
          {reveal && `  ·  ${signed(mood)} mood`}
        </Text>
      </View>
    );
  };
  // The height is measured on the outer view, which the drag doesn't move. The art takes half of
  // it up to 300, so 400 gives 200. One label reads out both options for the whole card.
  return (
    <Animated.View entering={lifeCardIn(calm)} onLayout={({ nativeEvent: { layout } }) => setHeight(layout.height)} style={styles.place}>
      <GestureDetector gesture={drag}>
        <Animated.View style={[styles.card, moving]}>
          <View
            accessible
            accessibilityLabel={`${card.text}. Cook: ${card.cook.label}, ${rupees(card.cook.spend)}. Order: ${card.order.label}, ${rupees(card.order.spend)}.`}
            style={styles.inside}
          >
            <CookDeliveryArt size={low ? 104 : Math.min(300, 0.5 * height)} />
            <View style={styles.middle}>
              <Text {...fitLines(4, 0.7)} style={[styles.text, low && styles.smaller, height > TALL && styles.larger]}>
                {card.text}
              </Text>
            </View>
            <View style={styles.options}>
              {option('cook')}
              {option('order')}
            </View>
          </View>
          <Animated.View aria-hidden style={[styles.stamp, styles.cookStamp, cooking]}>
            <Text style={[styles.stampText, { color: '#2F7D12' }]}>COOK</Text>
          </Animated.View>
          <Animated.View aria-hidden style={[styles.stamp, styles.orderStamp, ordering]}>
            <Text style={[styles.stampText, { color: '#C4400A' }]}>ORDER</Text>
          </Animated.View>
        </Animated.View>
      </GestureDetector>
    </Animated.View>
  );
}

/**
 * The stamps keep their fixed rotation because their animated styles set opacity alone.
 */
const styles = StyleSheet.create({
  place: { flex: 1 },
  card: { flex: 1, borderRadius: 24, backgroundColor: '#FFF9EE' },
  inside: { flex: 1, alignItems: 'center', gap: 6, padding: 10 },
  middle: { flex: 1, minHeight: 0, justifyContent: 'center' },
  text: { fontFamily: F.display, fontSize: 22, lineHeight: 27, letterSpacing: -0.3, textAlign: 'center', color: '#0E1A1F' },
  larger: { fontSize: 28, lineHeight: 34 },
  smaller: { fontSize: 18, lineHeight: 22 },
  options: { alignSelf: 'stretch', flexDirection: 'row', gap: 8 },
  option: { flex: 1, minWidth: 0, minHeight: 88, padding: 9, borderRadius: 16 },
  cook: { backgroundColor: '#DDF3CF' },
  order: { alignItems: 'flex-end', backgroundColor: '#FFE1CC' },
  way: { fontFamily: F.black, fontSize: 11.5, lineHeight: 15, letterSpacing: 0.5, color: '#2F6B12' },
  wayOrder: { color: '#A63A08' },
  label: { flex: 1, fontFamily: F.heavy, fontSize: 13.5, lineHeight: 17, color: '#0E1A1F' },
  price: { fontFamily: F.black, fontSize: 15, lineHeight: 19, color: '#0E1A1F' },
  right: { textAlign: 'right' },
  stamp: { position: 'absolute', top: 20, paddingHorizontal: 10, borderWidth: 4, borderRadius: 12, backgroundColor: '#FFF9EE', pointerEvents: 'none' },
  cookStamp: { left: 14, borderColor: '#2F7D12', transform: [{ rotate: '-12deg' }] },
  orderStamp: { right: 14, borderColor: '#C4400A', transform: [{ rotate: '12deg' }] },
  stampText: { fontFamily: F.display, fontSize: 26, lineHeight: 34 },
});
