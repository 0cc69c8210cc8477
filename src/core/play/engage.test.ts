/*
 * Feeds badly typed answers to the three readers and checks that each still gives a complete
 * record.
 */
import { toLeague, toQuests, toStreak } from './engage';

test('records read what the server meant and fill what it left out', () => {
  // The numeric text `3` counts as 3, a target of -3 rises to 1, and `yes` isn't `true`; `null`
  // and `x` are no objects, so they vanish.
  const quests = [{ id: 'q', target: -3, progress: '3', done: 'yes' }, null, 'x', { target: 'x', progress: true, emoji: 4 }];
  expect(toQuests({ quests })).toEqual({
    day: '',
    resetsInHours: 0,
    quests: [
      { id: 'q', title: '', emoji: '⭐', target: 1, progress: 3, done: false, xp: 0 },
      { id: '', title: '', emoji: '⭐', target: 1, progress: 0, done: false, xp: 0 },
    ],
    chest: { xp: 0, ready: false, claimed: false },
  });
  expect(toStreak({ streak: '4', atRisk: true })).toMatchObject({ streak: 4, atRisk: true, playedToday: false });
  expect(toLeague({ tier: 'Gold', rank: 'first', members: [null, { zone: 'up' }] })).toMatchObject({
    tier: 'bronze',
    daysLeft: 7,
    rank: 0,
    members: [{ username: 'player', zone: 'stay' }],
  });
  // An absent rank stays `null`, unlike the unreadable `first` above, which gives 0.
  expect(toLeague({ tier: 'gold' })).toMatchObject({ tier: 'gold', rank: null });
});
