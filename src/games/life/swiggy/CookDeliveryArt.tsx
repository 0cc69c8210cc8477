/*
 * Shows one of three bundled pictures for cooking, ordering or both.
 */
import { Image } from '@/platform/image';

const PICTURES = {
  both: require('../../../../assets/games/swiggy/both.webp') as number,
  cook: require('../../../../assets/games/swiggy/cook.webp') as number,
  order: require('../../../../assets/games/swiggy/order.webp') as number,
};

/**
 * Height follows width at 0.73, so size 100 is 73 high. Touches pass through it.
 */
export const CookDeliveryArt = ({ size = 100, side = 'both' }: { size?: number; side?: keyof typeof PICTURES }) => (
  <Image source={PICTURES[side]} cachePolicy="memory-disk" style={{ width: size, height: 0.73 * size, pointerEvents: 'none' }} />
);
