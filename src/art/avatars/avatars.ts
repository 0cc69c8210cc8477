/*
 * Gives the bundled pictures for a seed, an old default address or any name, and passes on the
 * rules and seeds so that callers can import from one place. Each lookup first finds a row of
 * MASCOT_DPS, then artOf joins that row's tint with its two bundled images. localAvatarSource
 * finally picks the image that suits the disc.
 */
import { mascotForAvatarUrl, mascotSizeFor } from './avatarRules';
import { type MascotAvatar, mascotAvatar, mascotDpFor } from './avatarSeeds';

export {
  AVATAR_INSET,
  MASCOT_AVATAR_ORIGIN,
  isLegacyDefaultAvatarUrl,
  mascotForAvatarUrl,
  mascotImageUrl,
  mascotSizeFor,
} from './avatarRules';
export { AVATAR_SEEDS, MASCOT_DPS, MORE_SEEDS, mascotAvatar, mascotDpFor } from './avatarSeeds';
export type { MascotAvatar } from './avatarSeeds';

/** What a drawing needs: the small picture, the large one and the colour of the disc behind. */
export type LocalAvatar = { sm: number; lg: number; tint: string };

/**
 * The paths are written out because the bundler resolves require from literal strings and can't
 * follow a computed one. Every file in MASCOT_DPS needs a key here.
 */
const PICTURES: Record<string, { sm: number; lg: number }> = {
  '01': { sm: require('../../../assets/art/avatars/128/01.webp'), lg: require('../../../assets/art/avatars/512/01.webp') },
  '02': { sm: require('../../../assets/art/avatars/128/02.webp'), lg: require('../../../assets/art/avatars/512/02.webp') },
  '03': { sm: require('../../../assets/art/avatars/128/03.webp'), lg: require('../../../assets/art/avatars/512/03.webp') },
  '04': { sm: require('../../../assets/art/avatars/128/04.webp'), lg: require('../../../assets/art/avatars/512/04.webp') },
  '05': { sm: require('../../../assets/art/avatars/128/05.webp'), lg: require('../../../assets/art/avatars/512/05.webp') },
  '06': { sm: require('../../../assets/art/avatars/128/06.webp'), lg: require('../../../assets/art/avatars/512/06.webp') },
  '07': { sm: require('../../../assets/art/avatars/128/07.webp'), lg: require('../../../assets/art/avatars/512/07.webp') },
  '08': { sm: require('../../../assets/art/avatars/128/08.webp'), lg: require('../../../assets/art/avatars/512/08.webp') },
  '09': { sm: require('../../../assets/art/avatars/128/09.webp'), lg: require('../../../assets/art/avatars/512/09.webp') },
  '10': { sm: require('../../../assets/art/avatars/128/10.webp'), lg: require('../../../assets/art/avatars/512/10.webp') },
  '11': { sm: require('../../../assets/art/avatars/128/11.webp'), lg: require('../../../assets/art/avatars/512/11.webp') },
  '12': { sm: require('../../../assets/art/avatars/128/12.webp'), lg: require('../../../assets/art/avatars/512/12.webp') },
  '13': { sm: require('../../../assets/art/avatars/128/13.webp'), lg: require('../../../assets/art/avatars/512/13.webp') },
  '14': { sm: require('../../../assets/art/avatars/128/14.webp'), lg: require('../../../assets/art/avatars/512/14.webp') },
  '15': { sm: require('../../../assets/art/avatars/128/15.webp'), lg: require('../../../assets/art/avatars/512/15.webp') },
  '16': { sm: require('../../../assets/art/avatars/128/16.webp'), lg: require('../../../assets/art/avatars/512/16.webp') },
  '17': { sm: require('../../../assets/art/avatars/128/17.webp'), lg: require('../../../assets/art/avatars/512/17.webp') },
  '18': { sm: require('../../../assets/art/avatars/128/18.webp'), lg: require('../../../assets/art/avatars/512/18.webp') },
  '19': { sm: require('../../../assets/art/avatars/128/19.webp'), lg: require('../../../assets/art/avatars/512/19.webp') },
  '20': { sm: require('../../../assets/art/avatars/128/20.webp'), lg: require('../../../assets/art/avatars/512/20.webp') },
  '21': { sm: require('../../../assets/art/avatars/128/21.webp'), lg: require('../../../assets/art/avatars/512/21.webp') },
  '22': { sm: require('../../../assets/art/avatars/128/22.webp'), lg: require('../../../assets/art/avatars/512/22.webp') },
  '23': { sm: require('../../../assets/art/avatars/128/23.webp'), lg: require('../../../assets/art/avatars/512/23.webp') },
  '24': { sm: require('../../../assets/art/avatars/128/24.webp'), lg: require('../../../assets/art/avatars/512/24.webp') },
};

/** One object an avatar, so that equal pictures don't redraw. */
const LOCAL = new Map<MascotAvatar, LocalAvatar>();
/**
 * Builds the art on first use and hands out the same object from then on, so callers must not
 * change it. The cache goes by object identity, which works because the lookups return the rows of
 * MASCOT_DPS themselves; a copied row would get a second entry.
 */
function artOf(avatar: MascotAvatar): LocalAvatar {
  let art = LOCAL.get(avatar);
  // The assertion hides a missing key: spreading undefined doesn't throw, it would just leave the
  // art without sm and lg.
  if (!art) LOCAL.set(avatar, (art = { ...PICTURES[avatar.file]!, tint: avatar.tint }));
  return art;
}

/**
 * Null for anything but an exact seed; mascotDpLocal is the one that always finds a picture.
 */
export const localAvatar = (seed: string): LocalAvatar | null => {
  const avatar = mascotAvatar(seed);
  return avatar && artOf(avatar);
};

/**
 * Null when the address isn't an old default one or its seed isn't in the table, so the caller can
 * go on to load the address itself.
 */
export const localAvatarForUrl = (url: unknown): LocalAvatar | null => {
  const avatar = mascotForAvatarUrl(url);
  return avatar && artOf(avatar);
};

export const mascotDpLocal = (seed: string | number | null | undefined): LocalAvatar => artOf(mascotDpFor(seed));

/**
 * Pass the screen's real pixel ratio for a sharp result: a disc of 96 needs about 100 pixels at
 * ratio 1 and takes sm, but about 200 at ratio 2 and takes lg.
 */
export const localAvatarSource = (avatar: LocalAvatar, size: number, pixelRatio = 2): number =>
  mascotSizeFor(size, pixelRatio) === 512 ? avatar.lg : avatar.sm;
