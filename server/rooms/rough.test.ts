import { createChance } from '@/core/chance';
import { type Fields, firstOf } from '@/games/rooms/fields';
import { roomFrames } from '@/games/rooms/frames';
import type { Frame } from '../live/live';
import { entryOf, LIVE_GAMES, mixed } from './games';
import { createLobby } from './lobby';
import { newRoom } from './room';
import { hostInMemory } from './testing';

const FRAMES = 300;
const NONSENSE = [undefined, null, '', 'constructor', '__proto__', 'x'.repeat(5000), -1, 1.5, 1e9, true, {}, [], [null], { length: 3 }, ['__proto__']];
const people = ['ada', 'bea', 'cem', 'dee'].map((id) => ({ id, name: id, avatar: null }));
/** With these the next frame would find an empty room. */
const ENDS = ['kick', 'leave', 'close', 'end'];

const MATCHES = Object.entries(LIVE_GAMES)
  .filter(([game]) => game !== 'couples')
  .flatMap(([game, entry]) => ('modes' in entry ? Object.keys(entry.modes).map((mode) => [game, mode]) : [[game, '']])) as [string, string][];

beforeEach(() => jest.useFakeTimers({ now: 1e12 }));
afterEach(() => jest.useRealTimers());

test.each(MATCHES)('%s %s: broken, late and doubled frames in any order neither stop a match nor spoil what is stored', (game, mode) => {
  const chance = createChance(7);
  const { host, complaints } = hostInMemory();
  const hear = createLobby(host);
  const { rules, bank } = entryOf(game, { mode });
  const deck = { id: 'd', title: 'Deck', emoji: '☕', kind: 'quiz', cards: Array.from({ length: 5 }, (_, i) => ({ t: 'mcq', prompt: `Card ${i}`, options: ['a', 'b'], answer: 0 })) };
  const settings = { ...mixed(game, {}, { mode, industry: 'tollywood', actorId: 'prabhas' }), ...(game === 'deck' && { deck }) };
  const place = host.open(newRoom({ code: 'ABCDEF', game, hostId: 'ada', settings, solo: false }));
  const states = new Map<string, any>();
  for (const person of people.slice(0, rules.players[1])) {
    host.join(place, person);
    const send = (frame: Frame) => {
      if (frame.type === 'state') states.set(person.id, frame.state);
    };
    host.opened(place, { person: person.id, path: '', pieces: {}, close() {}, send });
  }

  const shapes = Object.entries<Fields>({ ...roomFrames, ...rules.frames }).filter(([type]) => !ENDS.includes(type));
  for (let i = 0; i < FRAMES; i += 1) {
    if (place.room.status !== 'in_progress') {
      hear(place, { person: place.room.hostId }, { type: 'start' });
      expect(place.room.status).toBe('in_progress');
      jest.advanceTimersByTime(3100);
    }
    const who = chance.pick([...states.keys()]);
    const view = states.get(who);
    const at = { players: view.players, settings: view.settings, hostId: view.hostId, bank, chance, now: Date.now(), seen: new Set<string>(), event() {}, tell() {}, refuse: () => undefined as never };
    const good = place.room.status === 'in_progress' && chance.next() < 0.4 && rules.bot?.(view, who, at);
    const [type, shape] = chance.pick(shapes);
    const frame = { turn: view.turnSeq, type, ...(chance.next() < 0.5 ? firstOf(shape) : Object.fromEntries(Object.keys(shape).map((field) => [field, chance.pick(NONSENSE)]))), ...good };
    for (let times = 1 + chance.below(3); times > 0; times -= 1) hear(place, { person: who }, JSON.parse(JSON.stringify(frame)));
    if (!rules.steady && i % 5 === 0) expect(JSON.parse(JSON.stringify(place.room.state))).toEqual(place.room.state);
    jest.advanceTimersByTime(chance.pick([0, 300, 3000]));
  }
  expect(complaints.filter((line) => !line.includes("that can't be read"))).toEqual([]);
});
