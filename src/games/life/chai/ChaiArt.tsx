/*
 * Draws the menu picture for an id as a square that lets touches through.
 */
import { Image } from '@/platform/image';
import { MENU_PICTURES } from './chaiPictures';

export const ChaiArt = ({ id, size = 48 }: { id: string; size?: number }) => (
  <Image source={MENU_PICTURES.get(id)} cachePolicy="memory-disk" style={{ width: size, height: size, pointerEvents: 'none' }} />
);
