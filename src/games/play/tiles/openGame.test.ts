/**
 * Checks that openGame pushes once for two quick taps, and that the wait goes by uptime and not by
 * the wall clock.
 */
const push = jest.fn();
jest.mock('expo-router', () => ({ router: { push: (href: string) => push(href) } }));

const { openGame } = require('./openGame') as typeof import('./openGame');
const { loadRecent } = require('../../catalogue/recentPlays') as typeof import('../../catalogue/recentPlays');

test('a double tap opens one table, and a clock that is set back keeps no game shut', () => {
  // Both clocks stay out of the fake timers so that the spies can move them apart.
  jest.useFakeTimers({ doNotFake: ['performance', 'Date'] });
  const uptime = jest.spyOn(performance, 'now').mockReturnValue(5000);
  const tap = () => openGame('/ludo', { title: 'Ludo', emoji: '🎲', color: '#58CC02' });
  tap();
  uptime.mockReturnValue(5200);
  tap();
  jest.runAllTimers();
  expect(push).toHaveBeenCalledTimes(1);

  // The date goes back an hour while uptime moves on to 9000, four seconds after the first tap, so
  // the game must open again.
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() - 3_600_000);
  uptime.mockReturnValue(9000);
  tap();
  expect(push).toHaveBeenCalledTimes(2);
  expect(loadRecent().map(({ href }) => href)).toEqual(['/ludo']);
});
