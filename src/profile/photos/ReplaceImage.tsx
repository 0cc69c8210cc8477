/*
 * Keeps two picture slots, `a` below and `b` above, and swaps between them by changing the opacity
 * of `b`. A new address goes into the slot out of sight; when its load is recorded, an effect
 * starts the fade, and the end of the fade makes that slot the front. Local files also get a
 * blurred copy on top that fades away.
 */
import { memo, useEffect, useEffectEvent, useState } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import Animated, { cancelAnimation, Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { isLocalUri } from '@/core/session/ownProfile';
import { Image } from '@/platform/image';
import { useCalm } from '@/ui/calm';
import { knowsCalm } from '@/ui/ease';
import { useReplaceMotion } from './useReplaceMotion';

type Slot = 'a' | 'b';

interface Slots {
  /** The picture below and the one above it. */
  uris: { a: string; b: string | null };
  /**
   * Holds the address that loaded and not a flag, so that a late load of an earlier address does
   * not count for the one now in the slot.
   */
  loaded: Record<Slot, string | null>;
  /** The one on show. */
  front: Slot;
}

interface ReplaceImageProps {
  uri: string;
  /** What to load for an address, for example a size of it. */
  render?: (uri: string) => string;
  /** When a change last succeeded or failed, in ms. */
  doneAt?: number;
  failedAt?: number;
  style?: StyleProp<ViewStyle>;
  onError?: (uri: string) => void;
}

const BLUR = 14;
const easing = Easing.out(Easing.cubic);
const fading = { duration: 240, easing, ...knowsCalm };
const fadingCalmly = { ...fading, duration: 140 };
/**
 * Has no calm setting, since the blur is skipped altogether in calm mode.
 */
const clearing = { duration: 600, easing };

const itself = (uri: string) => uri;

/** Fills its parent with a picture. Another one fades in over it once it has loaded, a photo just picked out of a blur. */
export const ReplaceImage = memo(function ReplaceImage({
  uri,
  render = itself,
  doneAt,
  failedAt,
  style,
  onError,
}: ReplaceImageProps) {
  const calm = useCalm();
  const motion = useReplaceMotion(doneAt, failedAt);
  const [slots, setSlots] = useState<Slots>({ uris: { a: uri, b: null }, loaded: { a: null, b: null }, front: 'a' });
  const { uris, loaded, front } = slots;
  const back = front === 'a' ? 'b' : 'a';
  // Sets state during render, so React renders again before showing anything. The test against
  // both slots ends the loop, and lets an address that was taken back reuse its slot.
  if (uri !== uris[front] && uri !== uris[back]) setSlots({ ...slots, uris: { ...uris, [back]: uri } });

  // The back slot takes over once this very address has loaded; until then the front stays on
  // show.
  const shown = uri !== uris[front] && uri === loaded[back] ? back : front;
  const top = useSharedValue(0);
  const blur = useSharedValue(0);
  const comesIntoFocus = isLocalUri(uri) && !calm;

  // Runs when a fade has ended. With `b` in front, `a` stays mounted underneath, out of sight.
  // With `a` in front, `b` is emptied along with its loaded mark, so the next change starts with a
  // free slot.
  const settle = (slot: Slot) =>
    setSlots((now) => {
      if (slot === now.front) return now;
      if (slot === 'b') return { ...now, front: 'b' };
      return { front: 'a', uris: { ...now.uris, b: null }, loaded: { ...now.loaded, b: null } };
    });
  // An effect event sees the current front and calm setting without making them dependencies, so a
  // fade starts just when `shown` changes.
  const reveal = useEffectEvent((slot: Slot) => {
    if (slot !== front && comesIntoFocus) {
      blur.set(1);
      blur.set(withTiming(0, clearing));
    } else blur.set(0);
    top.set(
      withTiming(slot === 'b' ? 1 : 0, calm ? fadingCalmly : fading, (finished) => {
        'worklet';
        // A fade cut short by another one reports false and must not settle, or the wrong slot
        // would become the front.
        if (finished) scheduleOnRN(settle, slot);
      }),
    );
  });
  useEffect(() => reveal(shown), [shown]);
  // Stops both animations on unmount.
  useEffect(
    () => () => {
      cancelAnimation(top);
      cancelAnimation(blur);
    },
    [top, blur],
  );

  const topStyle = useAnimatedStyle(() => ({ opacity: top.get() }));
  const blurStyle = useAnimatedStyle(() => ({ opacity: blur.get() }));
  const picture = (slot: Slot, address: string) => (
    <Image
      source={render(address)}
      contentFit="cover"
      cachePolicy="memory-disk"
      accessibilityIgnoresInvertColors
      onLoad={() => setSlots((now) => ({ ...now, loaded: { ...now.loaded, [slot]: address } }))}
      onError={() => onError?.(address)}
      style={StyleSheet.absoluteFill}
    />
  );

  return (
    <Animated.View style={[styles.fill, style, motion]}>
      {picture('a', uris.a)}
      {uris.b !== null && <Animated.View style={[styles.fill, topStyle]}>{picture('b', uris.b)}</Animated.View>}
      {comesIntoFocus && (
        <Animated.View style={[styles.fill, blurStyle]}>
          <Image
            source={uri}
            blurRadius={BLUR}
            contentFit="cover"
            accessibilityIgnoresInvertColors
            style={StyleSheet.absoluteFill}
          />
        </Animated.View>
      )}
    </Animated.View>
  );
});

/**
 * Lets touches through to the parent, such as the button around an avatar.
 */
const styles = StyleSheet.create({ fill: { ...StyleSheet.absoluteFill, pointerEvents: 'none' } });
