/*
 * Ties each mascot pose to its bundled picture, and holds the outline of a sparkle.
 */
import type { PoseName } from './resultRecord';

/**
 * The paths must stay literal, because Metro resolves `require` while bundling. A new `PoseName`
 * without a picture here fails the type check.
 */
export const POSE_SRC: Record<PoseName, number> = {
  champ: require('../../../assets/brand/share/champ.webp'),
  veera: require('../../../assets/brand/share/veera.webp'),
  comeback: require('../../../assets/brand/share/comeback.webp'),
  cheeky: require('../../../assets/brand/share/cheeky.webp'),
  hasya: require('../../../assets/brand/share/hasya.webp'),
  adbhuta: require('../../../assets/brand/share/adbhuta.webp'),
  shringara: require('../../../assets/brand/share/shringara.webp'),
  karuna: require('../../../assets/brand/share/karuna.webp'),
  raudra: require('../../../assets/brand/share/raudra.webp'),
  bhayanaka: require('../../../assets/brand/share/bhayanaka.webp'),
};

/** A four-pointed sparkle in a box of 100. */
export const STAR_PATH = 'M50 0 C55 35 65 45 100 50 C65 55 55 65 50 100 C45 65 35 55 0 50 C35 45 45 35 50 0 Z';
