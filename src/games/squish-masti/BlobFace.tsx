import { Image } from '@/platform/image';
import { HIDDEN_ART } from '@/art/hiddenArt';

/** By size. */
const SNACKS = [
  require('../../../assets/games/squish/0.webp'),
  require('../../../assets/games/squish/1.webp'),
  require('../../../assets/games/squish/2.webp'),
  require('../../../assets/games/squish/3.webp'),
  require('../../../assets/games/squish/4.webp'),
  require('../../../assets/games/squish/5.webp'),
  require('../../../assets/games/squish/6.webp'),
  require('../../../assets/games/squish/7.webp'),
  require('../../../assets/games/squish/8.webp'),
  require('../../../assets/games/squish/9.webp'),
  require('../../../assets/games/squish/10.webp'),
] as number[];

/** One of the snacks, outside the jar. */
export const BlobFace = ({ tier, size }: { tier: number; size: number }) => (
  <Image source={SNACKS[tier]!} contentFit="contain" transition={0} style={{ width: size, height: size }} {...HIDDEN_ART} />
);
