import { playNote } from './playNote';

const room = (more: object = {}, hostOnline = true) => ({
  bogeys: 0, maxBogeys: 3, paused: false, settings: { auto: true, intervalMs: 5000 }, hostId: 'zoya',
  seats: [{ id: 'zoya', name: 'zoya', ready: true, online: hostOnline }], ...more,
}); // prettier-ignore
const byHand = { settings: { auto: false, intervalMs: 5000 } };

test.each([
  ['nothing while numbers come', room({}, false), 'kabir', null],
  ['that the host has dropped out who calls by hand', room(byHand, false), 'kabir', /dropped out/],
  ['that the host has paused', room({ paused: true }), 'kabir', /^The host has paused/],
  ['how to go on, as the host', room({ paused: true }), 'zoya', /menu/],
])('one reads %s', (_, seen, me, words) => {
  const note = playNote(seen, me);
  if (words) expect(note).toMatch(words);
  else expect(note).toBeNull();
});
