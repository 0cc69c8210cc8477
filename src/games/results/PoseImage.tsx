/*
 * Shows the picture of one pose whole within a square box, without a fade, and caches it in memory
 * and on disk. A given style comes after the size and can override it.
 */
import { memo } from 'react';
import type { ImageStyle, StyleProp } from 'react-native';
import { HIDDEN_ART } from '@/art/hiddenArt';
import { Image } from '@/platform/image';
import { POSE_SRC } from './poseArt';
import type { PoseName } from './resultRecord';

interface PoseImageProps {
  pose: PoseName;
  size: number;
  onLoad?: () => void;
  style?: StyleProp<ImageStyle>;
}

export const PoseImage = memo(function PoseImage({ pose, size, onLoad, style }: PoseImageProps) {
  return (
    <Image
      source={POSE_SRC[pose]}
      contentFit="contain"
      cachePolicy="memory-disk"
      transition={0}
      onLoad={onLoad}
      style={[{ width: size, height: size }, style]}
      {...HIDDEN_ART}
    />
  );
});
