/** By the kind of food. The result looks counts up under these names. */
export const FOOD_NAMES = ['Chai', 'Fries', 'Cola', 'Coffee', 'Onion rings', 'Ice cream', 'Biryani', 'Film ticket', 'Golden ticket', 'Osmania biscuit'] as const;

/** Its main colour, for what flies off when it is caught. */
export const FOOD_TINT = ['#E9A25C', '#FFD65A', '#B5622A', '#3FB6F2', '#FFC65A', '#FF8FB1', '#FFB52E', '#FF7FB0', '#FFD84A', '#F2BE6A'] as const;

/** By the kind of power-up. */
export const POWER_NAMES = ['Snack magnet', 'Trip shield', 'Skate boost'] as const;
