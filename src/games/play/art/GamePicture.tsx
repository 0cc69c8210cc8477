import { Image } from '@/platform/image';
import { TILE_PICTURES } from './tilePictures';

/** The drawing of that name; a party popper where there is none. */
export const GamePicture = ({ name, size }: { name: string; size: number }) => (
  <Image
    source={TILE_PICTURES.get(name) ?? TILE_PICTURES.get('party')}
    cachePolicy="memory-disk"
    style={{ width: size, height: size, pointerEvents: 'none' }}
  />
);
