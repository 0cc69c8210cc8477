/** What the stall serves, by its id in the menus. */
export const MENU_PICTURES: ReadonlyMap<string, number> = new Map([
  ['cutting', require('../../../../assets/games/chai/cutting.webp')],
  ['kulhad', require('../../../../assets/games/chai/kulhad.webp')],
  ['irani', require('../../../../assets/games/chai/irani.webp')],
  ['sulaimani', require('../../../../assets/games/chai/sulaimani.webp')],
  ['noon', require('../../../../assets/games/chai/noon.webp')],
  ['matcha', require('../../../../assets/games/chai/matcha.webp')],
  ['adrak', require('../../../../assets/games/chai/adrak.webp')],
  ['elaichi', require('../../../../assets/games/chai/elaichi.webp')],
  ['masala', require('../../../../assets/games/chai/masala.webp')],
  ['tulsi', require('../../../../assets/games/chai/tulsi.webp')],
  ['gud', require('../../../../assets/games/chai/gud.webp')],
  ['plain', require('../../../../assets/games/chai/plain.webp')],
  ['none', require('../../../../assets/games/chai/none.webp')],
  ['bunmaska', require('../../../../assets/games/chai/bunmaska.webp')],
  ['samosa', require('../../../../assets/games/chai/samosa.webp')],
  ['parleg', require('../../../../assets/games/chai/parleg.webp')],
  ['rusk', require('../../../../assets/games/chai/rusk.webp')],
  ['vadapav', require('../../../../assets/games/chai/vadapav.webp')],
  ['osmania', require('../../../../assets/games/chai/osmania.webp')],
]);

/** In the order of the customers. */
export const CUSTOMER_PICTURES: readonly number[] = [
  require('../../../../assets/games/chai/customer-0.webp'),
  require('../../../../assets/games/chai/customer-1.webp'),
  require('../../../../assets/games/chai/customer-2.webp'),
  require('../../../../assets/games/chai/customer-3.webp'),
  require('../../../../assets/games/chai/customer-4.webp'),
  require('../../../../assets/games/chai/customer-5.webp'),
  require('../../../../assets/games/chai/customer-6.webp'),
  require('../../../../assets/games/chai/customer-7.webp'),
  require('../../../../assets/games/chai/customer-8.webp'),
  require('../../../../assets/games/chai/customer-9.webp'),
  require('../../../../assets/games/chai/customer-10.webp'),
  require('../../../../assets/games/chai/customer-11.webp'),
  require('../../../../assets/games/chai/customer-12.webp'),
  require('../../../../assets/games/chai/customer-13.webp'),
  require('../../../../assets/games/chai/customer-14.webp'),
  require('../../../../assets/games/chai/customer-15.webp'),
  require('../../../../assets/games/chai/customer-16.webp'),
  require('../../../../assets/games/chai/customer-17.webp'),
  require('../../../../assets/games/chai/customer-18.webp'),
  require('../../../../assets/games/chai/customer-19.webp'),
  require('../../../../assets/games/chai/customer-20.webp'),
  require('../../../../assets/games/chai/customer-21.webp'),
  require('../../../../assets/games/chai/customer-22.webp'),
  require('../../../../assets/games/chai/customer-23.webp'),
];

/**
 * In React Native a required image comes back as a numeric asset id, hence the type: it is meant
 * for an image source and is no path or size. Metro resolves the file while bundling, so the path
 * has to stay a literal string and the file has to exist.
 */
export const STALL_BACK: number = require('../../../../assets/games/chai/stall-back.webp');
/**
 * A separate picture from STALL_BACK, so the two can be drawn as different layers.
 */
export const STALL_FRONT: number = require('../../../../assets/games/chai/stall-front.webp');
