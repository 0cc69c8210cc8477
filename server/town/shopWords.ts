/*
 * Holds what the town's shop sells and raffles, as plain data with the types that shape it. The
 * list of products is read by position as well as by content, and lists inside a product, such as
 * the counts of a size and the colours, belong together by position too. Money is in rupees and
 * times are in days from today; the code that fills the shop turns both into what the tables need.
 */
import type { ProductDetails } from '@/core/records/productDetails';

/**
 * One size of a product, with a count for each colour. `left` must be as long as the product's
 * `colors`, or hold one number when there are none: a missing count means no variant for that
 * colour, and a count too many becomes a variant without a colour.
 */
interface Size {
  size: string;
  /** Left of each colour, in their order; of all when there are none. */
  left: number[];
  /** Rupees on top of the price. */
  extra?: number;
}

/**
 * One thing on the shelf, as it is written here before the shop gives it an id and a date. It is
 * stocked either through `sizes` or through the plain `left`, never through both.
 */
export interface TownProduct {
  name: string;
  /**
   * May hold Markdown, such as the bold line and the list of the tee or the heading of the sticker
   * pack.
   */
  description: string;
  /**
   * `digital` has an effect of its own: the product is stored as not physical. The other three are
   * stored as physical.
   */
  category: 'apparel' | 'accessory' | 'digital' | 'other';
  /** Rupees. */
  price: number;
  /**
   * Rupees, like `price`, and above it wherever it is given. Products that leave it out have no
   * second price.
   */
  mrp?: number;
  tags: string[];
  /** Drawn in `products/`. */
  pictures: string[];
  /**
   * `picture` is a file name without its ending, the same as in `pictures`. The order counts,
   * because the counts in `sizes` follow it.
   */
  colors?: { name: string; hex: string; picture: string }[];
  /**
   * When this is given, the product's own `left` isn't read. Leaving both out stocks a single
   * variant with 0.
   */
  sizes?: Size[];
  /**
   * Each row is named after a size and holds its values in the order of `columns`.
   */
  sizeChart?: { unit: string; columns: string[]; rows: Record<string, string[]> };
  /** Of what comes in one kind. */
  left?: number;
  /**
   * Copied into each order of the product as well, whatever the price: the tee brings 2, the
   * wallpapers 0.
   */
  tickets: number;
  details: ProductDetails;
}

/**
 * The usual terms of delivery. Products either share this one object or spread it into a new one
 * with changes, as the socks do with `returnDays: 0`, so it must not be changed in place.
 */
const POST = { dispatchMinDays: 2, dispatchMaxDays: 4, shippingCharge: 49, freeAbove: 799, returnDays: 7, cod: false };
/**
 * Both charts are in centimetres with the same two columns, so only the rows differ: `S: ['96',
 * '68']` is a chest of 96 and a length of 68.
 */
const chart = (rows: Record<string, string[]>) => ({ unit: 'cm', columns: ['Chest', 'Length'], rows });

/**
 * The position is the product's identity. Orders name positions 0 to 4 and 6, and giveaways name
 * 0, 1, 3, 4, 5 and 6, so a product put in at the front or taken out would move them all to a
 * neighbour. One added at the end leaves the earlier ones as they are.
 */
export const PRODUCTS: TownProduct[] = [
  {
    name: '“Bas 5 minute” tee',
    description: '**For people who are already on the way.** Soft enough to fall asleep in, which is how it started.\n\n- Heavy cotton, washed once\n- The print survives Sunday laundry\n- Looks punctual from far away',
    category: 'apparel',
    price: 499,
    mrp: 999,
    tags: ['tee', 'late', 'cotton'],
    pictures: ['tees', 'tee-near'],
    colors: [
      { name: 'Charcoal', hex: '#263238', picture: 'tee-charcoal' },
      { name: 'Chilli', hex: '#E8303A', picture: 'tee-chilli' },
      { name: 'Haldi', hex: '#FFC21A', picture: 'tee-haldi' },
    ],
    sizes: [
      { size: 'S', left: [12, 8, 0] },
      { size: 'M', left: [24, 3, 0] },
      { size: 'L', left: [18, 11, 0] },
      { size: 'XL', left: [2, 0, 0] },
      { size: 'XXL', left: [6, 5, 0], extra: 50 },
    ],
    sizeChart: chart({ S: ['96', '68'], M: ['102', '71'], L: ['108', '74'], XL: ['114', '76'], XXL: ['122', '78'] }),
    tickets: 2,
    details: {
      specs: [
        { label: 'Material', value: '100% cotton, 220 gsm' },
        { label: 'Fit', value: 'Relaxed' },
        { label: 'Care', value: 'Cold wash, inside out. Or ask your mother.' },
        { label: 'Country of origin', value: 'India' },
      ],
      delivery: { ...POST, returns: 'Unworn and unwashed, in the bag it came in. We pay the way back.' },
    },
  },
  {
    name: 'Flame plushie',
    description: 'Listens to everything. Laughs at most of it. Thirty centimetres of moral support.',
    category: 'other',
    price: 699,
    mrp: 899,
    tags: ['flame', 'soft', 'gift'],
    pictures: ['plushie', 'plushie-near'],
    left: 4,
    tickets: 3,
    details: { specs: [{ label: 'Height', value: '30 cm' }, { label: 'Material', value: 'Recycled plush' }], delivery: POST },
  },
  {
    name: 'Kucch bhi sticker pack',
    description: '## Twelve ways to end a chat\nThey land in your sticker tray at once.',
    category: 'digital',
    price: 49,
    tags: ['stickers', 'flame', 'late'],
    pictures: ['stickers'],
    left: 5000,
    tickets: 1,
    details: {},
  },
  {
    name: 'Roast me gently hoodie',
    description: 'Armour for open mics and family functions. The pocket fits two samosas. Tested.',
    category: 'apparel',
    price: 1299,
    mrp: 1799,
    tags: ['hoodie', 'cotton', 'winter'],
    pictures: ['hoodie', 'hoodie-near'],
    sizes: [
      { size: 'S', left: [9] },
      { size: 'M', left: [14] },
      { size: 'L', left: [1] },
      { size: 'XL', left: [0] },
    ],
    sizeChart: chart({ S: ['104', '66'], M: ['110', '69'], L: ['116', '72'], XL: ['122', '74'] }),
    tickets: 5,
    details: { specs: [{ label: 'Material', value: 'Brushed fleece' }, { label: 'Fit', value: 'Oversized' }], delivery: POST },
  },
  {
    name: 'Two-minute chai mug',
    description: 'Holds 330 ml of chai and about an hour of gossip.',
    category: 'other',
    price: 349,
    mrp: 399,
    tags: ['chai', 'gift'],
    pictures: ['mug', 'mug-near'],
    left: 62,
    tickets: 1,
    details: { specs: [{ label: 'Material', value: 'Stoneware' }, { label: 'Care', value: 'Microwave safe' }], delivery: { ...POST, instructions: 'Packed in straw. The straw is not a snack.' } },
  },
  {
    name: '74% attendance cap',
    description: 'One per cent short, as always.',
    category: 'accessory',
    price: 299,
    tags: ['cap', 'college', 'late'],
    pictures: ['cap'],
    left: 0,
    tickets: 1,
    details: { specs: [{ label: 'Fit', value: 'One size, adjustable' }], delivery: POST },
  },
  {
    name: 'Last momo socks',
    description: 'Nobody will ask you for these.',
    category: 'accessory',
    price: 199,
    mrp: 249,
    tags: ['momo', 'cotton', 'gift'],
    pictures: ['socks'],
    left: 38,
    tickets: 1,
    details: { specs: [{ label: 'Material', value: 'Combed cotton' }], delivery: { ...POST, returnDays: 0 } },
  },
  {
    name: 'Sabzi & secrets tote, for everything that you promised to bring and then forgot at home',
    description: 'Carries 12 kg of vegetables and one thing about your cousin.',
    category: 'accessory',
    price: 249.5,
    tags: ['bag', 'cotton'],
    pictures: ['tote'],
    left: 27,
    tickets: 1,
    details: { specs: [{ label: 'Dimensions', value: '38 × 42 cm' }], delivery: POST },
  },
  {
    name: 'Low battery, high drama wallpapers',
    description: 'Three wallpapers that explain you before you do.',
    category: 'digital',
    price: 29,
    tags: ['flame', 'phone'],
    pictures: ['wallpapers'],
    left: 5000,
    tickets: 0,
    details: { delivery: { returnDays: 0 } },
  },
];

/** Days from today. */
export const DROPS = [
  { title: 'The weekend drop', prize: 'Hoodie, mug and plushie in one big box', picture: 'hoodie', opens: -2, closes: 3.2 },
  { title: 'Chai for a year', prize: 'A mug, and a kilo of chai every month', picture: 'mug', opens: 3.5, closes: 10 },
  { title: 'The soft launch', prize: 'The very first flame plushie', picture: 'plushie', opens: -16, closes: -9, winner: 'riya' },
];
