/*
 * Draws the single pieces that the reaction bursts throw about: a square laid by its centre,
 * holding a picture or filled with a colour. It doesn't move by itself; the caller's animated
 * style does that.
 */
import type { ReactNode } from 'react';
import { StyleSheet, type ViewStyle } from 'react-native';
import Animated, { type AnimatedStyle } from 'react-native-reanimated';
import { HIDDEN_ART } from '@/art/hiddenArt';
import { Image, type ImageRef } from '@/platform/image';

/**
 * The bursts pick from these by fixed indexes up to 2, so removing a colour would leave a spark
 * without one.
 */
export const SPARKS = ['#FF7A00', '#FFC800', '#FF4B8B'] as const;

export type Sticker = ImageRef | number;

export const StickerPicture = ({ src, size }: { src: Sticker; size: number }) => (
  <Image source={src} contentFit="contain" cachePolicy="memory" style={{ width: size, height: size }} {...HIDDEN_ART} />
);

interface BurstPieceProps {
  /** Where its centre lies before it moves. */
  x: number;
  y: number;
  w: number;
  /**
   * Left out for pictures, which then have no background.
   */
  color?: string;
  style: AnimatedStyle<ViewStyle>;
  children?: ReactNode;
}

/** A bit that flies off: a picture, or a spark of one colour. */
export const BurstPiece = ({ x, y, w, color, style, children }: BurstPieceProps) => (
  <Animated.View
    style={[styles.piece, { left: x - w / 2, top: y - w / 2, width: w, height: w, backgroundColor: color }, style]}
  >
    {children}
  </Animated.View>
);

const styles = StyleSheet.create({ piece: { position: 'absolute', borderRadius: 2 } });
