/** A region's empty thali, and its dishes side by side in the order of its list. */
export const THALI_PICTURES: ReadonlyMap<string, { plate: number; dishes: number }> = new Map([
  ['gujarati', { plate: require('../../../../assets/games/thali/plate-gujarati.webp'), dishes: require('../../../../assets/games/thali/gujarati.webp') }],
  ['punjabi', { plate: require('../../../../assets/games/thali/plate-punjabi.webp'), dishes: require('../../../../assets/games/thali/punjabi.webp') }],
  ['rajasthani', { plate: require('../../../../assets/games/thali/plate-rajasthani.webp'), dishes: require('../../../../assets/games/thali/rajasthani.webp') }],
  ['bengali', { plate: require('../../../../assets/games/thali/plate-bengali.webp'), dishes: require('../../../../assets/games/thali/bengali.webp') }],
  ['tamil', { plate: require('../../../../assets/games/thali/plate-tamil.webp'), dishes: require('../../../../assets/games/thali/tamil.webp') }],
  ['kerala', { plate: require('../../../../assets/games/thali/plate-kerala.webp'), dishes: require('../../../../assets/games/thali/kerala.webp') }],
  ['andhra', { plate: require('../../../../assets/games/thali/plate-andhra.webp'), dishes: require('../../../../assets/games/thali/andhra.webp') }],
  ['karnataka', { plate: require('../../../../assets/games/thali/plate-karnataka.webp'), dishes: require('../../../../assets/games/thali/karnataka.webp') }],
  ['maharashtrian', { plate: require('../../../../assets/games/thali/plate-maharashtrian.webp'), dishes: require('../../../../assets/games/thali/maharashtrian.webp') }],
  ['kashmiri', { plate: require('../../../../assets/games/thali/plate-kashmiri.webp'), dishes: require('../../../../assets/games/thali/kashmiri.webp') }],
  ['assamese', { plate: require('../../../../assets/games/thali/plate-assamese.webp'), dishes: require('../../../../assets/games/thali/assamese.webp') }],
  ['goan', { plate: require('../../../../assets/games/thali/plate-goan.webp'), dishes: require('../../../../assets/games/thali/goan.webp') }],
]);

/**
 * The empty bowl that ThaliPlateArt draws in a spot with no dish, at 32 hundredths of the plate's
 * size. Like the pictures in the map, it is required by a literal path, because Metro finds assets
 * when it bundles and can't follow a path built at run time. The map's keys must cover the ids in
 * REGIONS: ThaliArt reads the dishes picture for each region while it loads, so a missing key
 * would throw there. A new or moved dish also needs its row picture redrawn, since the position in
 * the list picks the part shown.
 */
export const KATORI: number = require('../../../../assets/games/thali/katori.webp');
