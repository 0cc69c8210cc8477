/**
 * Picks the emoji and the two gradient colours for a product, trying the words of its name, then
 * its category, then a gift that fits anything.
 */
interface ProductArt {
  /** One emoji. */
  e: string;
  colors: readonly [string, string];
}

/**
 * The first match wins, so order matters: "Sweatshirt" fits the first two rows and gets the coat.
 * Patterns also match inside words, in either case.
 */
const BY_NAME: [RegExp, ProductArt][] = [
  [/hoodie|jacket|sweat/i, { e: '🧥', colors: ['#FF4B4B', '#FF9600'] }],
  [/tee|t-shirt|shirt/i, { e: '👕', colors: ['#1CB0F6', '#58CC02'] }],
  [/sticker/i, { e: '🌈', colors: ['#CE82FF', '#1CB0F6'] }],
  [/mug|cup|chai|coffee/i, { e: '☕', colors: ['#FFC800', '#FF9600'] }],
  [/cap|hat/i, { e: '🧢', colors: ['#2B70C9', '#1CB0F6'] }],
];

/**
 * Looked up by the exact category, so "Digital" with a capital would miss and fall through to the
 * gift.
 */
const BY_CATEGORY = new Map<string, ProductArt>([
  ['apparel', { e: '👕', colors: ['#FF4B4B', '#FF9600'] }],
  ['accessory', { e: '🎒', colors: ['#CE82FF', '#1CB0F6'] }],
  ['digital', { e: '✨', colors: ['#58CC02', '#1CB0F6'] }],
]);

const ANYTHING: ProductArt = { e: '🎁', colors: ['#FFC800', '#FF4B4B'] };

/** What stands for a product without a picture. */
export const productArt = (name: string, category: string): ProductArt =>
  BY_NAME.find(([pattern]) => pattern.test(name))?.[1] ?? BY_CATEGORY.get(category) ?? ANYTHING;
