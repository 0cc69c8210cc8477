/*
 * Turns a request for a product into a pending order, and takes the goods off the shelf when it is
 * paid. The handler finds product and variant, checks the stock, works out the total and stores
 * the choice as JSON through `placeOrder`. The function registered with `sells` reads that JSON
 * back when `settleOrder` calls it. Ordering reserves nothing; the stock changes on payment.
 */
import { objectOf, text } from '@/core/records/readers';
import { ordersPath } from '@/core/rest/routes';
import type { ShippingAddress } from '@/core/session/shippingAddress';
import { MAX_QUANTITY, orderTotal } from '@/shop/prices';
import { addressErrors } from '@/shop/product/addressRules';
import { sql } from '../../database';
import { type Input, readInput } from '../../input';
import { badInput, Refusal } from '../../refusal';
import { asker, type Services } from '../../services';
import { placeOrder, sells } from './orders';
import { findProduct, rupees, SELLER, type VariantRow } from './products';

/**
 * Cuts each field to 120 characters before the rules see it, and reports the first broken rule.
 */
function readAddress(input: Input): ShippingAddress {
  const sent = objectOf(input.raw('shipping'));
  const read = (field: keyof ShippingAddress) => text(sent[field]).slice(0, 120);
  const address = { name: read('name'), phone: read('phone'), line1: read('line1'), line2: read('line2'), city: read('city'), state: read('state'), pincode: read('pincode') };
  const [error] = Object.values(addressErrors(address));
  if (error) throw badInput(`${error}.`);
  return address;
}

interface Bought {
  product: string;
  variant: string;
  quantity: number;
}

/** How products are ordered, and what leaves the shelf once they are paid for. */
export function productOrders({ app, db }: Services): void {
  app.post(ordersPath.pattern, async (c) => {
    const input = await readInput(c);
    const product = findProduct(db, input.id('productId'));
    const quantity = input.has('quantity') ? input.number('quantity', { min: 1, max: MAX_QUANTITY, whole: true }) : 1;
    // Variants without a size or colour hold null, and a missing field would not equal that under
    // `===`.
    const [size, color] = [input.raw('size') ?? null, input.raw('color') ?? null];
    const variant = db.all<VariantRow>(sql`select * from variants where product = ${product.id}`).find((each) => each.size === size && each.color === color);
    if (!variant) throw badInput('Pick a size and a colour first.');
    // An early answer for the buyer. Two people can both pass here with one left; the update on
    // payment decides between them.
    if (variant.stock < quantity) {
      throw new Refusal(409, 'sold_out', variant.stock > 0 ? `Only ${variant.stock} left. Take fewer.` : 'Somebody was quicker: that one is sold out.');
    }
    const { total } = orderTotal(rupees(product.price + variant.extra), quantity, JSON.parse(product.details).delivery, product.physical === 1);
    // An equal pending order is reused when its JSON text matches, so the order of the keys in
    // `item` matters. The total comes back in rupees and is rounded to whole paise, since 19.99 *
    // 100 gives 1998.9999999999998.
    const orderId = placeOrder(db, {
      buyer: asker(c),
      seller: SELLER,
      title: `${product.name}${quantity > 1 ? ` × ${quantity}` : ''}`,
      item: { product: product.id, variant: variant.id, quantity, shipping: product.physical ? readAddress(input) : null },
      amount: Math.round(total * 100),
    });
    return c.json({ orderId }, 201);
  });

  sells(SELLER, (_, { item }) => {
    const { product, variant, quantity } = JSON.parse(item) as Bought;
    // Check and subtraction are one statement, so the stock cannot drop below zero. With 1 left
    // and 2 wanted no row changes, and the refusal makes `settleOrder` mark the order failed.
    const taken = db.run(sql`update variants set stock = stock - ${quantity} where id = ${variant} and stock >= ${quantity}`);
    if (!taken) throw new Refusal(409, 'sold_out', 'Somebody was quicker: that one is sold out.');
    return quantity * db.get<{ tickets: number }>(sql`select tickets from products where id = ${product}`)!.tickets;
  });
}
