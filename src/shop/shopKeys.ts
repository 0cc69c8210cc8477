/** Under which the response cache keeps the shop's answers. */
export const SHOP_KEY = 'shop:products';
export const FRIENDS_KEY = 'shop:friends';
export const DROPS_KEY = 'drops:daily';
export const REFERRAL_KEY = 'shop:referral';
