/**
 * Offers two card sizes, by squares per side, with labels.
 */
export const CARD_SIZES = [
  { value: 3, label: '3 × 3 · Easy' },
  { value: 5, label: '5 × 5 · Longer' },
];
