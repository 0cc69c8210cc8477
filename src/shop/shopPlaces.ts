
/**
 * Names the shop tab's route once for those who navigate there.
 */
export const SHOP_TAB = '/(tabs)/shop';
