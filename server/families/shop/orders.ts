import { randomUUID } from 'node:crypto';
import { orderPath } from '@/core/rest/routes';
import { type Database, sql } from '../../database';
import { notFound, Refusal } from '../../refusal';
import { asker, type Services } from '../../services';

/**
 * `amount` is in paise, `item` says in the seller's own words (JSON) what was chosen. The books keep what has been paid for
 * when the buyer leaves, without a name or an address.
 */
const TABLES = `
  create table orders (
    id text primary key, buyer text references people on delete set null, seller text not null, title text not null,
    item text not null, amount integer not null, status text not null default 'pending', tickets integer not null default 0,
    created_at text not null, settled_at text
  ) strict;
  create index orders_of on orders (buyer, status);
  create trigger buyer_left after update of buyer on orders when new.buyer is null begin
    delete from orders where id = new.id and status <> 'paid';
    update orders set item = json_remove(item, '$.shipping') where id = new.id;
  end;
`;

export interface Order {
  id: string;
  buyer: string;
  seller: string;
  title: string;
  item: string;
  amount: number;
  status: 'pending' | 'paid' | 'failed';
  tickets: number;
  created_at: string;
  settled_at: string | null;
}

/**
 * Hands over what has been paid for, in the same transaction, and gives its tickets for the draw. Refuses when it is gone:
 * then no money is taken.
 */
type HandOver = (services: Services, order: Order) => number;

const sellers = new Map<string, HandOver>();

/** Each area that sells something registers once, before anybody orders. */
export const sells = (seller: string, handOver: HandOver): void => void sellers.set(seller, handOver);

/** The order's id. While the same order waits to be paid it is carried on, so that nobody pays for it twice. */
export function placeOrder(db: Database, { buyer, seller, title, item, amount }: Pick<Order, 'buyer' | 'seller' | 'title' | 'amount'> & { item: object }): string {
  const chosen = JSON.stringify(item);
  const waiting = db.get<Order>(sql`select * from orders
    where buyer = ${buyer} and seller = ${seller} and item = ${chosen} and amount = ${amount} and status = 'pending'`);
  if (waiting) return waiting.id;
  const id = randomUUID();
  db.run(sql`insert into orders (id, buyer, seller, title, item, amount, created_at)
    values (${id}, ${buyer}, ${seller}, ${title}, ${chosen}, ${amount}, ${new Date().toISOString()})`);
  return id;
}

export const findOrder = (db: Database, id: string): Order | undefined =>
  db.get<Order>(sql`select * from orders where id = ${id} and buyer is not null`);

/** Ends an order once; a second try changes nothing. */
export function settleOrder(services: Services, id: string, pays: boolean): Order['status'] {
  const { db } = services;
  const settle = (status: Order['status'], tickets = 0) => {
    db.run(sql`update orders set status = ${status}, tickets = ${tickets}, settled_at = ${new Date().toISOString()} where id = ${id}`);
    return status;
  };
  const order = findOrder(db, id);
  if (!order) throw notFound('That order');
  if (order.status !== 'pending') return order.status;
  if (!pays) return settle('failed');
  try {
    return db.together(() => settle('paid', sellers.get(order.seller)!(services, order)));
  } catch (error) {
    if (error instanceof Refusal) return settle('failed');
    throw error;
  }
}

export function orders({ app, db }: Services): void {
  db.tables(TABLES);

  app.get(orderPath.pattern, (c) => {
    const order = findOrder(db, c.req.param('orderId')!);
    if (order?.buyer !== asker(c)) throw notFound('That order');
    return c.json({ status: order.status, tickets: order.tickets });
  });
}
