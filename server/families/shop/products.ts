/*
 * Holds the tables of products and variants and answers the shop's reading requests: the list,
 * cards for shared products, one product in full, related ones and what friends bought. Rows come
 * through the `PRODUCTS` subquery, which adds the stock of all variants, and are then shaped by
 * `listRecord`, `cardOf` or the product handler. Amounts stay in paise in the database and become
 * rupees on the way out. Ordering and sharing look products up through `findProduct` too.
 */
import type { Context } from 'hono';
import { discountPct } from '@/core/records/productPrice';
import { isProductId, PRODUCT_SHARE_LIMITS, unavailableCard } from '@/core/records/productShare';
import { friendPurchasesPath, productPath, relatedProductsPath, shopPath } from '@/core/rest/routes';
import { shapeFriendActivity } from '@/shop/friendPurchases';
import { stockStatus } from '@/shop/product/choices';
import { rankRelated } from '@/shop/product/productTags';
import { shapeProductCard } from '@/shop/share/productCardRules';
import { productCardsPath } from '@/shop/shopRoutes';
import { type Database, sql } from '../../database';
import { absolute } from '../../media/media';
import { notFound } from '../../refusal';
import { asker, type Services } from '../../services';
import { reachable } from '../people/people';
import { switchesOf } from '../settings';
import { openDrop, ticketsInPlay } from './drops';
import { dropOf } from './giveawayRecords';

/** Money is paise. What comes without sizes and colours has one variant, without a name. */
const TABLES = `
  create table products (
    id text primary key, name text not null, description text, category text not null, price integer not null, mrp integer,
    tags text not null, gallery text not null, options text not null, details text not null, physical integer not null,
    tickets integer not null, low_stock integer not null, active integer not null default 1, created_at text not null
  ) strict;
  create table variants (
    id text primary key, product text not null references products on delete cascade, size text, color text, stock integer not null,
    extra integer not null default 0
  ) strict;
  create index variants_of on variants (product);
`;

/**
 * Stored with each product order and used to find its hand-over on payment. With another value,
 * pending orders would no longer find theirs, and earlier purchases would vanish from what friends
 * see.
 */
export const SELLER = 'shop';

/**
 * The columns of `products` plus the summed `stock`. `tags`, `gallery`, `options` and `details`
 * are JSON text, `physical` and `active` are 0 or 1, and `price` and `mrp` are paise.
 */
interface ProductRow {
  id: string;
  name: string;
  description: string | null;
  category: string;
  price: number;
  mrp: number | null;
  tags: string;
  gallery: string;
  options: string;
  details: string;
  physical: number;
  tickets: number;
  low_stock: number;
  active: number;
  created_at: string;
  stock: number;
}

/**
 * `extra` is in paise and comes on top of the product's price. Size and colour are null where
 * there is nothing to choose.
 */
export interface VariantRow {
  id: string;
  size: string | null;
  color: string | null;
  stock: number;
  extra: number;
}

/**
 * The parsed `options` column. The exact text `{}` marks a product without choices, so an object
 * with empty lists would not count as one.
 */
interface Options {
  sizes?: string[];
  colors?: { name: string; hex: string; image?: string }[];
  sizeChart?: object;
}

/**
 * `url` is kept as stored; `galleryOf` makes it absolute and adds the small version.
 */
interface Picture {
  url: string;
  alt?: string;
  color?: string;
}

/**
 * Named `products` again so that queries can filter on the plain column names. The sum over no
 * rows is null, so a product needs at least one variant for `stock` to be a number.
 */
const PRODUCTS = sql`(select products.*, (select sum(stock) from variants where product = products.id) as stock from products) as products`;
/**
 * Gives a fraction where paise are left over: 129950 becomes 1299.5.
 */
export const rupees = (paise: number) => paise / 100;

/** Its pictures as the asker reaches them; lists show the small ones. */
const galleryOf = (c: Context, { gallery }: ProductRow) =>
  (JSON.parse(gallery) as Picture[]).map(({ url, ...picture }) => ({ ...picture, url: absolute(c, url), thumb: absolute(c, `${url}/640`) }));

/** Products without sizes and colours have nothing to choose from. */
const choicesOf = (db: Database, { id, options }: ProductRow): VariantRow[] =>
  options === '{}' ? [] : db.all<VariantRow>(sql`select * from variants where product = ${id} order by rowid`);

/**
 * `price` goes out as text but `mrp` as a number: 49900 paise become "499". A missing `mrp` stays
 * null, and `variants` is empty for products without choices.
 */
function listRecord(c: Context, db: Database, row: ProductRow) {
  const [price, mrp] = [rupees(row.price), row.mrp && rupees(row.mrp)];
  return {
    id: row.id,
    name: row.name,
    description: row.description,
    price: String(price),
    mrp,
    discountPct: discountPct(price, mrp),
    category: row.category,
    stock: row.stock,
    ticket_count: row.tickets,
    gallery: galleryOf(c, row),
    variants: choicesOf(db, row).map(({ id }) => ({ id })),
  };
}

/**
 * The row is spread first so that the fields after it win; otherwise the card would show paise as
 * rupees. An empty gallery leaves `image` undefined.
 */
export const cardOf = (c: Context, row: ProductRow) =>
  shapeProductCard({
    ...row,
    is_active: row.active === 1,
    price: rupees(row.price),
    mrp: row.mrp && rupees(row.mrp),
    low_stock_threshold: row.low_stock,
    image: galleryOf(c, row)[0]?.thumb,
    has_options: row.options !== '{}',
  });

/**
 * Ids are matched in lower case. An inactive product is refused just like an unknown one, so it
 * can be neither opened, ordered nor shared.
 */
export function findProduct(db: Database, id: string): ProductRow {
  const row = db.get<ProductRow>(sql`select * from ${PRODUCTS} where id = ${id.toLowerCase()} and active = 1`);
  if (!row) throw notFound('That product');
  return row;
}

/** What is sold, and what friends see of each other's purchases. */
export function products({ app, db }: Services): void {
  db.tables(TABLES);
  // Queries anew at each call, so every request sees the current stock.
  const all = () => db.all<ProductRow>(sql`select * from ${PRODUCTS} where active = 1 order by created_at desc`);

  app.get(shopPath.pattern, (c) => {
    return c.json({ products: all().map((row) => listRecord(c, db, row)), draw: null, myTickets: ticketsInPlay(db, asker(c)) });
  });

  app.get(productCardsPath.pattern, (c) => {
    // The cap counts repeated ids too; they fall together later, when the cards are keyed by id.
    const ids = (c.req.query('ids') ?? '').toLowerCase().split(',').filter(isProductId).slice(0, PRODUCT_SHARE_LIMITS.maxCards);
    // Inactive products are not filtered out here: their card is still built, with `is_active`
    // false. Ids without a row get the unavailable card.
    const found = new Map(db.all<ProductRow>(sql`select * from ${PRODUCTS} where id in (${ids})`).map((row) => [row.id, row]));
    return c.json({ cards: Object.fromEntries(ids.map((id) => [id, found.has(id) ? cardOf(c, found.get(id)!) : unavailableCard(id)])) });
  });

  app.get(productPath.pattern, (c) => {
    const row = findProduct(db, c.req.param('productId')!);
    // Colours are taken out because their pictures need absolute addresses; the other options pass
    // through as stored.
    const { colors, ...options } = JSON.parse(row.options) as Options;
    const variants = choicesOf(db, row).map((variant) => {
      // Each variant's own stock is measured against the threshold of the whole product.
      const { status, label } = stockStatus(variant.stock, row.low_stock);
      return { id: variant.id, size: variant.size, color: variant.color, stock: variant.stock, priceDelta: rupees(variant.extra), availability: status, label };
    });
    return c.json({
      product: {
        id: row.id,
        name: row.name,
        description: row.description,
        price: rupees(row.price),
        mrp: row.mrp && rupees(row.mrp),
        category: row.category,
        gallery: galleryOf(c, row),
        options: { ...options, colors: colors?.map((color) => ({ ...color, image: absolute(c, color.image) })) },
        stock: row.stock,
        ticketCount: row.tickets,
        physical: row.physical === 1,
        details: JSON.parse(row.details),
        lowStockThreshold: row.low_stock,
      },
      variants,
      liveDrop: openDrop(db),
      drop: dropOf(c, db, row.id, asker(c)),
    });
  });

  app.get(relatedProductsPath.pattern, (c) => {
    // Carries the original row along so that the ranked result can go through `listRecord`.
    // `active` can be fixed to true because both sources select active products.
    const toCandidate = (row: ProductRow) => ({ ...row, tags: JSON.parse(row.tags) as string[], createdAt: row.created_at, inStock: row.stock > 0, active: true, row });
    const product = toCandidate(findProduct(db, c.req.param('productId')!));
    // A missing limit, one that is no number, and 0 all become undefined.
    const related = rankRelated(product, all().map(toCandidate), Number(c.req.query('limit')) || undefined);
    return c.json({ products: related.map(({ row }) => listRecord(c, db, row)) });
  });

  app.get(friendPurchasesPath.pattern, (c) => {
    const me = asker(c);
    const rows = db.all<{ userId: string; username: string; avatar: string | null; productId: string; at: string }>(sql`
      select buyer as userId, username, avatar_url as avatar, item ->> 'product' as productId, settled_at as at
      from orders join friends on person = ${me} and friend = buyer join people on people.id = buyer
      where seller = ${SELLER} and status = 'paid' and ${reachable(me, sql`buyer`)}`);
    // `shares` is true only if the friend's switch is exactly true; an unset one counts as not
    // sharing.
    const { byProduct, recent } = shapeFriendActivity(
      rows.map((row) => ({ ...row, status: 'paid', avatarUrl: absolute(c, row.avatar), shares: switchesOf(db, row.userId, 'shop').sharePurchases === true })),
    );
    const shown = new Map(all().map((row) => [row.id, row]));
    return c.json({
      byProduct,
      recent: recent.flatMap((purchase) => {
        // A purchase whose product is no longer active drops out of `recent`, because its name and
        // picture come from this map.
        const product = shown.get(purchase.productId);
        return product ? [{ ...purchase, productName: product.name, productImage: galleryOf(c, product)[0]?.thumb }] : [];
      }),
    });
  });
}
