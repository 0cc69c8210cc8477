/*
 * Shows a user's picture as a circle, with a gradient ring around it on request. Picture settles
 * on an address and draws bundled art instead when that address is a generated one or when loading
 * has failed for good. Ring wraps whatever Picture gives and adds its own width outside it, so a
 * ringed avatar takes more room than its size says.
 */
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { PixelRatio, View } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withRepeat, withSequence, withTiming } from 'react-native-reanimated';
import { isLegacyDefaultAvatarUrl, localAvatarForUrl, localAvatarSource, mascotDpLocal } from '@/art/avatars/avatars';
import { avatarFor } from '@/core/rest/Api';
import { Image } from '@/platform/image';
import { MascotDisc } from './MascotDisc';
import { avatarRenderUrl } from './avatarRenderUrl';
import { useColors } from './theme';
import { useImageRetry } from './useImageRetry';
import { useLoop } from './useLoop';

type RingColors = readonly [string, string, ...string[]];

interface AvatarProps {
  /** The name or chosen seed: it picks the art that stands in for a missing picture. */
  seed: string;
  url?: string | null;
  size?: number;
  ring?: RingColors | null;
  /** Lets the ring breathe. */
  pulse?: boolean;
}

/** A user's picture in a circle; never a broken one. */
export function Avatar({ seed, url, size = 44, ring, pulse = false }: AvatarProps) {
  const picture = <Picture seed={seed} url={url} size={size} />;
  if (!ring) return picture;
  return (
    <Ring colors={ring} size={size} pulse={pulse}>
      {picture}
    </Ring>
  );
}

function Picture({ seed, url, size }: { seed: string; url?: string | null; size: number }) {
  // The address is chosen for the pixels really needed, so size and pixel ratio both count.
  const uri = avatarRenderUrl(avatarFor(seed, url), size, PixelRatio.get());
  const fallback = mascotDpLocal(seed);
  // A generated address is never loaded: its own art is used, or that of the seed if it has none.
  // For other addresses this is null.
  const local = isLegacyDefaultAvatarUrl(uri) ? (localAvatarForUrl(uri) ?? fallback) : null;
  // Hooks cannot be skipped, so null tells this one that there is nothing to load. Its key goes to
  // the image, where a new key mounts it afresh for another try.
  const retry = useImageRetry(local ? null : uri);

  if (local || retry.failed) return <MascotDisc avatar={local ?? fallback} size={size} />;
  return (
    <Image
      key={retry.key}
      source={uri}
      recyclingKey={uri}
      contentFit="cover"
      placeholder={localAvatarSource(fallback, size, PixelRatio.get())}
      placeholderContentFit="contain"
      transition={180}
      cachePolicy="memory-disk"
      onError={retry.onError}
      accessibilityIgnoresInvertColors
      style={{ width: size, height: size, borderRadius: size / 2, backgroundColor: fallback.tint }}
    />
  );
}

interface RingProps {
  colors: RingColors;
  size: number;
  pulse: boolean;
  children: ReactNode;
}

/**
 * One direction only; in and out together take 1.4 seconds.
 */
const breath = { duration: 700, easing: Easing.out(Easing.quad) };
const TOP_LEFT = { x: 0, y: 0 };
const BOTTOM_RIGHT = { x: 1, y: 1 };

function Ring({ colors, size, pulse, children }: RingProps) {
  const { avatarRing } = useColors();
  const t = useSharedValue(0);
  useLoop(
    () => {
      // -1 repeats without end. Without pulse nothing is started, and t stays at 0 unless it was
      // already moving.
      if (pulse) t.set(withRepeat(withSequence(withTiming(1, breath), withTiming(0, breath)), -1));
    },
    [t],
    [pulse],
  );
  // Grows from 1 to 1.08 and back. A transform leaves the layout alone, so neighbours do not move.
  const breathing = useAnimatedStyle(() => ({ transform: [{ scale: 1 + 0.08 * t.get() }] }));

  // Used twice on each side, for the coloured band and for the gap inside it, hence size + 4 *
  // padding. A size of 50 gives 3 and a total of 62; a size of 24 would give 1.44, is raised to 2
  // and totals 32. Each radius is half of its own layer's width, which keeps the circles
  // concentric.
  const padding = Math.max(2, size * 0.06);
  return (
    <Animated.View style={[{ width: size + 4 * padding }, breathing]}>
      <LinearGradient
        colors={colors}
        start={TOP_LEFT}
        end={BOTTOM_RIGHT}
        style={{ padding, borderRadius: (size + 4 * padding) / 2 }}
      >
        <View style={{ padding, borderRadius: (size + 2 * padding) / 2, backgroundColor: avatarRing }}>{children}</View>
      </LinearGradient>
    </Animated.View>
  );
}
