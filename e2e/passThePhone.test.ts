import { tap, wordsOn } from './support/hands';
import { newTown } from './support/town';

const town = newTown();

test('an evening of charades on one phone, from the search to the scores, and the game is pinned on every phone', async () => {
  const phone = await town.visit({ as: 'zoya', open: '/play-search' });
  // Letter by letter: the list moves with each, and the field stays in hand.
  await phone.getByLabel('Search games').pressSequentially('dum sharas', { delay: 50 });
  await phone.getByText('1 game', { exact: true }).waitFor();
  await phone.getByLabel(/^Hindi Movie Charades/).click();
  await tap(phone, 'Pin Hindi Movie Charades to Home');
  await tap(phone, 'Start the show ▶');

  // Two teams and six rounds: the first one wins all of its own.
  for (const done of ['Got it', 'Skip', 'Got it', 'Skip', 'Got it', 'Skip']) {
    await tap(phone, 'Action! Start timer');
    await tap(phone, done);
  }
  await wordsOn(phone, 'WINNER').waitFor();
  await wordsOn(phone, '🌶️ MASALA wins').waitFor();
  await tap(phone, 'Play 3 more rounds');
  await wordsOn(phone, 'Round 7 of 9').waitFor();

  const other = await town.visit({ as: 'zoya', open: '/games/dumsharas' });
  await other.getByLabel('Unpin Hindi Movie Charades from Home').waitFor();
});
