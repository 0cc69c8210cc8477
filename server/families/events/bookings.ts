import type { Context } from 'hono';
import { checkBirthDate } from '@/core/people/birthDate';
import { attendeesPath, checkinPath, planCheckoutPath, rsvpPath } from '@/events/planRoutes';
import { ticketCode } from '@/events/planWords';
import { type Database, sql } from '../../database';
import { readInput } from '../../input';
import { absolute } from '../../media/media';
import { notYours, Refusal } from '../../refusal';
import { asker, type Env, type Services } from '../../services';
import { type Person, personById, reachable } from '../people/people';
import { placeOrder, sells } from '../shop/orders';
import { endOfEvent, eventById, type EventRow } from './eventRecords';

const SELLER = 'ticket';
const QR = 'quipzy:ticket:';

interface GuestRow extends Pick<Person, 'username' | 'avatar_url'> {
  ticket: string;
  checked_in: number;
}

const ticketOf = (db: Database, event: string, person: string) =>
  db.get<{ ticket: string }>(sql`select ticket from guests where event = ${event} and person = ${person}`)?.ticket;

function refuseOver({ status, starts_at }: EventRow): void {
  if (status === 'cancelled') throw new Refusal(410, 'cancelled', 'This plan was cancelled.');
  if (Date.parse(starts_at) <= Date.now()) throw new Refusal(410, 'started', 'This plan has already started.');
}

/** The door asks whoever has told nobody how old they are. */
function refuseMinor({ age_min }: EventRow, { birth_date }: Person): void {
  const birth = checkBirthDate(birth_date);
  if (birth.ok && birth.age < age_min) throw new Refusal(403, 'too_young', `This plan is for people of ${age_min} and older.`);
}

/** A spot, if there is one left; whoever has a ticket keeps it. */
function book(db: Database, event: string, person: string): string {
  db.run(sql`insert or ignore into guests (event, person) select id, ${person} from events where id = ${event} and status = 'approved'
    and (capacity = 0 or capacity > (select count(*) from guests where event = ${event}))`);
  const ticket = ticketOf(db, event, person);
  if (!ticket) throw new Refusal(409, 'sold_out', 'Sold out. The last spot just went.');
  return ticket;
}

/** Who comes to a plan: spots, tickets, and the door. */
export function bookings({ app, db }: Services): void {
  const asked = (person: string, id: string) => eventById(db, person, id);

  /** The plan that the path names, if the asker may still come. */
  function openTo(c: Context<Env>): EventRow {
    const plan = asked(asker(c), c.req.param('planId')!);
    refuseOver(plan);
    refuseMinor(plan, personById(db, asker(c))!);
    return plan;
  }

  app.post(rsvpPath.pattern, (c) => {
    const plan = openTo(c);
    if (plan.price > 0) throw new Refusal(402, 'paid', 'This plan needs a paid ticket.');
    return c.json({ ticketId: book(db, plan.id, asker(c)) });
  });

  app.delete(rsvpPath.pattern, (c) => {
    const plan = asked(asker(c), c.req.param('planId')!);
    refuseOver(plan);
    if (plan.price > 0) throw new Refusal(409, 'paid', `Ask @${plan.username} for your money back: paid tickets can't be given back in the app.`);
    db.run(sql`delete from guests where event = ${plan.id} and person = ${asker(c)}`);
    return c.json({});
  });

  app.post(planCheckoutPath.pattern, (c) => {
    const [me, plan] = [asker(c), openTo(c)];
    const ticketId = ticketOf(db, plan.id, me) ?? (plan.price === 0 ? book(db, plan.id, me) : null);
    if (ticketId) return c.json({ ticketId });
    if (plan.capacity > 0 && plan.booked >= plan.capacity) throw new Refusal(409, 'sold_out', 'Sold out. The last spot just went.');
    const orderId = placeOrder(db, { buyer: me, seller: SELLER, title: plan.title, item: { event: plan.id }, amount: plan.price * 100 });
    return c.json({ orderId }, 201);
  });

  sells(SELLER, (services, { item, buyer }) => {
    const { event } = JSON.parse(item) as { event: string };
    refuseOver(eventById(services.db, buyer, event));
    book(services.db, event, buyer);
    return 0;
  });

  function hosted(person: string, id: string): EventRow {
    const plan = asked(person, id);
    if (plan.host !== person) throw notYours();
    return plan;
  }

  const guestsOf = (me: string, event: string) =>
    db.all<GuestRow>(sql`select username, avatar_url, ticket, checked_in from guests join people on people.id = person
      where event = ${event} and ${reachable(me, sql`person`)} order by checked_in, username`);

  app.get(attendeesPath.pattern, (c) => {
    const guests = guestsOf(asker(c), hosted(asker(c), c.req.param('planId')!).id);
    return c.json({
      attendees: guests.map(({ username, avatar_url, ticket, checked_in }) => ({ ticket_id: ticket, username, avatar_url: absolute(c, avatar_url), qr_verified: checked_in === 1 })),
      checked_in: guests.filter((guest) => guest.checked_in).length,
      total: guests.length,
    });
  });

  app.post(checkinPath.pattern, async (c) => {
    const plan = hosted(asker(c), c.req.param('planId')!);
    if (endOfEvent(plan) < Date.now()) throw new Refusal(410, 'ended', 'This plan is over.');
    const code = (await readInput(c)).text('code', { min: 1, max: 100 }).replace(QR, '').trim();
    const guests = guestsOf(asker(c), plan.id);
    const guest = guests.find(({ ticket }) => ticket === code || ticketCode(ticket) === code.toUpperCase());
    if (!guest) throw new Refusal(404, 'not_found', 'Nobody on the list has that ticket.');
    if (guest.checked_in) throw new Refusal(409, 'already_in', `@${guest.username} is in already.`);
    db.run(sql`update guests set checked_in = 1 where event = ${plan.id} and ticket = ${guest.ticket}`);
    const { username, avatar_url } = guest;
    return c.json({ attendee: { username, avatar_url: absolute(c, avatar_url) }, checked_in: guests.filter((each) => each.checked_in).length + 1 });
  });
}
