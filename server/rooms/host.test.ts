import { mixed } from './games';
import { newRoom, PACE } from './room';
import { hostInMemory } from './testing';

const person = (id: string) => ({ id, name: id, avatar: null });

/** A match of that game between two, over its countdown. */
function matchOf(game: string, wanted: Record<string, unknown>) {
  const { host } = hostInMemory();
  const place = host.open(newRoom({ code: 'ABCDEF', game, hostId: 'ada', settings: mixed(game, {}, wanted), solo: false }));
  const guests = ['ada', 'bea'].map((id) => ({ person: id, path: '', pieces: {}, send() {}, close() {} }));
  for (const guest of guests) {
    host.join(place, person(guest.person));
    host.opened(place, guest);
  }
  host.start(place);
  jest.advanceTimersByTime(PACE.countdown);
  return { host, place, guests };
}

beforeEach(() => jest.useFakeTimers({ now: 1e12 }));
afterEach(() => jest.useRealTimers());

test('the bomb goes on from the hands of somebody whose phone is gone', () => {
  const { host, place, guests } = matchOf('party', { mode: 'bomb', secs: 45 });
  const holder = () => (place.room.state as unknown as { holder: string }).holder;
  const lost = holder();
  host.closed(place, guests.find((guest) => guest.person === lost)!);
  jest.advanceTimersByTime(PACE.standIn + 6 * PACE.thought);
  expect(holder()).not.toBe(lost);
});
