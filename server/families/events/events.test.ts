import { DAY_MS, HOUR_MS } from '@/core/time';
import { startTown, type TestServer } from '../../testing';

let town: TestServer;
beforeAll(async () => {
  town = await startTown();
});
afterAll(() => town.close());
afterEach(() => jest.useRealTimers());

/** Only dates change: the server's own timers go on. */
const travel = (ms: number) =>
  jest.useFakeTimers({
    now: Date.now() + ms,
    advanceTimers: true,
    doNotFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval', 'setImmediate', 'clearImmediate', 'nextTick', 'queueMicrotask', 'performance'],
  });

test('an online plan is found before it begins, and its link goes to those who come', async () => {
  const startsAt = new Date(Date.now() + 3 * HOUR_MS).toISOString();
  const plan = { title: 'Bad poetry on a call', description: 'Bring a poem that nobody should hear.', category: 'open_mic', isOnline: true, city: 'Online', startsAt, link: 'https://meet.example/poems' };
  await town.ask('zoya', 'POST', '/v1/events', plan);
  travel(2 * 60_000);
  await town.ask('zoya', 'GET', '/v1/events/mine');
  const { events } = await town.ask('kabir', 'GET', '/v1/events?q=bad+poetry');
  expect(events).toMatchObject([{ title: plan.title, is_online: true, link: null }]);
  expect(await town.ask('kabir', 'POST', `/v1/events/${events[0].id}/rsvp`)).toMatchObject({ status: 200 });
  expect((await town.ask('kabir', 'GET', `/v1/events/${events[0].id}`)).event.link).toBe(plan.link);
});

test('a pay page that was left open sells no ticket once the plan has begun', async () => {
  const people = ['kabir', 'zoya', 'meher', 'arjun', 'riya', 'dev'];
  const lists = await Promise.all(people.map(async (who) => ({ who, ...(await town.ask(who, 'GET', '/v1/events')) })));
  const isOpen = ({ price, my_ticket, spots_left, starts_at }: any) => price > 0 && !my_ticket && spots_left !== 0 && Date.parse(starts_at) > Date.now();
  const { who, events } = lists.find((list) => list.events.some(isOpen))!;
  const paid = events.find(isOpen);
  const { orderId } = await town.ask(who, 'POST', `/v1/events/${paid.id}/checkout`);
  travel(Date.parse(paid.starts_at) - Date.now() + DAY_MS);
  const body = new URLSearchParams({ return: 'quipzy://checkout', end: 'paid' });
  const left = await fetch(`${town.url}/pay/${orderId}`, { method: 'POST', body, redirect: 'manual' });
  expect(left.headers.get('location')).toBe('quipzy://checkout?status=failed');
});

test('a plan for grown-ups takes nobody who is known to be younger', async () => {
  const startsAt = new Date(Date.now() + 3 * HOUR_MS).toISOString();
  await town.ask('zoya', 'POST', '/v1/events', { title: 'Late night open mic', description: 'Jokes for tired people.', city: 'Pune', venueName: 'Roof', startsAt, ageMin: 18 });
  travel(2 * 60_000);
  await town.ask('zoya', 'GET', '/v1/events/mine');
  const [{ id }] = (await town.ask('dev', 'GET', '/v1/events?q=late+night+open')).events;
  await town.ask('dev', 'PATCH', '/v1/me', { birthDate: `${new Date().getFullYear() - 15}-01-01` });
  for (const way of ['rsvp', 'checkout']) expect(await town.ask('dev', 'POST', `/v1/events/${id}/${way}`)).toMatchObject({ status: 403, code: 'too_young' });
  expect(await town.ask('kabir', 'POST', `/v1/events/${id}/rsvp`)).toMatchObject({ status: 200 });
});

test('what lasts for days is found until it ends, but not by whoever has blocked its host', async () => {
  travel(3 * DAY_MS);
  const [fest] = (await town.ask('tara', 'GET', '/v1/events?q=fest+warm-up')).events;
  const onPage = async () => (await town.ask('tara', 'GET', `/v1/buzz/e/${fest.buzz.slug}/live/state`)).events.map(({ id }: any) => id);
  expect(await onPage()).toContain(fest.id);
  await town.ask('tara', 'POST', `/v1/users/${fest.host_username}/block`);
  expect(await onPage()).not.toContain(fest.id);
});
