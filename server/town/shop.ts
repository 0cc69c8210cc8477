/*
 * Fills the shop of a new town: products with their variants, paid orders, drops with their
 * entries, and giveaways at the end. Products are known by their position in PRODUCTS, from which
 * `idOf` makes the same id each time, so orders and giveaways can point at them without a query.
 * Times are counted back from now, and prices turn from rupees into paise on the way into the
 * tables. The first resident is left without orders and entries.
 */
import { readFileSync } from 'node:fs';
import path from 'node:path';
import { DAY_MS } from '@/core/time';
import { type Database, sql } from '../database';
import type { Media } from '../media/media';
import { indiaDay } from '../indiaDays';
import { openGiveaways } from './giveaways';
import type { Random } from './random';
import { DROPS, PRODUCTS, type TownProduct } from './shopWords';

const FOLDER = path.join(__dirname, 'products');
const OWNER = 'shop';
/**
 * Position 0 gets the id that ends in 000000000001, position 8 the one that ends in 000000000009.
 */
const idOf = (n: number) => `0a000000-0000-4000-8000-${String(n + 1).padStart(12, '0')}`;
/**
 * Rounding removes what floating point leaves over, so that whole paise are stored: 249.5 becomes
 * 24950.
 */
const toPaise = (rupees: number) => Math.round(rupees * 100);

/** Stocks the shop, opens its drops, and lets some residents buy. */
export function fillShop(db: Database, random: Random, residents: readonly { id: string; username: string }[], media: Media): void {
  // Takes negative days for the future, which the drops use: `daysAgo(-3.2)` is 3.2 days ahead.
  const daysAgo = (days: number) => new Date(Date.now() - days * DAY_MS).toISOString();
  const picture = (name: string) => media.keep(OWNER, 'post', readFileSync(path.join(FOLDER, `${name}.webp`)), 'image/webp');

  function stock({ colors, sizes, sizeChart, left = 0, ...product }: TownProduct, n: number): void {
    const id = idOf(n);
    // Pictures of the colours come first and carry the colour's name, then those of the whole
    // product. The tee has three and two, so five in all.
    const gallery = [...(colors ?? []).map(({ name, picture: file }) => ({ url: picture(file), color: name, alt: `${product.name} in ${name}` })), ...product.pictures.map((file) => ({ url: picture(file), alt: product.name }))];
    // Spreading `undefined` adds nothing, so a product without sizes, colours and chart is stored
    // with `{}`.
    const options = {
      ...(sizes && { sizes: sizes.map(({ size }) => size) }),
      ...(colors && { colors: colors.map(({ name, hex, picture: file }) => ({ name, hex, image: picture(file) })) }),
      ...(sizeChart && { sizeChart }),
    };
    // Without an `mrp` the `&&` hands on `undefined` instead of calculating with it. The later a
    // product stands in the list, the older it is: the first was added one day ago, the ninth 25.
    db.run(sql`insert into products (id, name, description, category, price, mrp, tags, gallery, options, details, physical, tickets, low_stock, created_at)
      values (${id}, ${product.name}, ${product.description}, ${product.category}, ${toPaise(product.price)}, ${product.mrp && toPaise(product.mrp)}, ${JSON.stringify(product.tags)},
        ${JSON.stringify(gallery)}, ${JSON.stringify(options)}, ${JSON.stringify(product.details)}, ${product.category !== 'digital'}, ${product.tickets}, 5, ${daysAgo(n * 3 + 1)})`);
    const add = (size: string | null, color: string | null, count: number, extra = 0) =>
      db.run(sql`insert into variants values (${random.id()}, ${id}, ${size}, ${color}, ${count}, ${toPaise(extra)})`);
    if (!sizes) add(null, null, left);
    // Counts match colours by position. The tee's S has 12, 8 and 0, so 12 in Charcoal, 8 in
    // Chilli and a row with 0 for Haldi. The hoodie has no colours, so its single count per size
    // goes in with a null colour.
    for (const { size, left: counts, extra } of sizes ?? []) counts.forEach((count, i) => add(size, colors?.[i]?.name ?? null, count, extra));
  }

  function buy(): void {
    for (const { id } of residents.slice(1, 14)) db.run(sql`insert or replace into preferences values (${id}, 'shop', ${JSON.stringify({ sharePurchases: true })})`);
    // 23 residents buy one thing each, the newest order 0.1 days ago and the oldest 17.7. The
    // pattern of seven names the tee twice, so it sells more often than the others. The counts in
    // `variants` stay as they were stocked.
    residents.slice(1, 24).forEach(({ id }, i) => {
      const n = [0, 1, 0, 4, 2, 6, 3][i % 7]!;
      const { name, price, tickets } = PRODUCTS[n]!;
      const at = daysAgo(0.1 + i * 0.8);
      db.run(sql`insert into orders (id, buyer, seller, title, item, amount, status, tickets, created_at, settled_at)
        values (${random.id()}, ${id}, 'shop', ${name}, ${JSON.stringify({ product: idOf(n), quantity: 1 })}, ${toPaise(price)}, 'paid', ${tickets}, ${at}, ${at})`);
    });
  }

  function openDrops(): void {
    for (const { title, prize, picture: file, opens, closes, winner } of DROPS) {
      const id = random.id();
      // The winner has to be a resident's username, as the `!` takes for granted.
      const won = winner ? residents.find(({ username }) => username === winner)!.id : null;
      db.run(sql`insert into drops values (${id}, ${title}, ${prize}, ${picture(file)}, ${daysAgo(-opens)}, ${daysAgo(-closes)}, 50, 10, ${won}, ${won && daysAgo(-closes)})`);
      if (opens > 0) continue;
      for (const person of residents.slice(1)) {
        // Whole days up to yesterday or the last one before the close. The weekend drop, from -2
        // to 3.2, gets days -2 and -1; the soft launch, from -16 to -9, gets -16 to -10.
        for (let day = Math.ceil(opens); day < Math.min(0, closes); day += 1) {
          if (random.next() < 0.45) db.run(sql`insert into drop_entries values (${id}, ${person.id}, ${indiaDay() + day})`);
        }
      }
    }
  }

  // Giveaways look up a drop by its title, so they come after the drops. All steps share one
  // `random`, so another order would also give other ids and entries.
  PRODUCTS.forEach(stock);
  buy();
  openDrops();
  openGiveaways(db, random, residents, idOf, picture);
}
