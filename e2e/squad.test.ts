/*
 * Plays a squad's evening on two phones: zoya starts it, kabir joins by its code and votes, and
 * both land in the same game room. Kabir then loses his network, and must find the squad and its
 * running game again.
 */
import { newTown } from './support/town';

const town = newTown();

test('friends form a squad, vote, sit down together and find back to it after a broken line', async () => {
  const zoya = await town.visit({ as: 'zoya', open: '/play' });
  await zoya.getByLabel('Start a squad').click();
  await zoya.getByText('Invite your friends').waitFor();
  const spelled = (await zoya.getByLabel(/^Room code/).getAttribute('aria-label'))!;
  // The label spells the code out with spaces: "Room code A B 2." gives "AB2".
  const code = /code ([\w ]+)\./.exec(spelled)![1]!.replaceAll(' ', '');

  // Lower case on purpose: a link typed that way must open the squad too.
  const kabir = await town.visit({ as: 'kabir', open: `/squad/${code.toLowerCase()}` });
  await kabir.getByLabel("Join zoya's squad").click();
  await kabir.getByLabel('You. Online.').waitFor();
  await kabir.getByLabel('Vote Snakes & Ladders up next').click();
  await zoya.getByLabel('Start Snakes & Ladders, the squad\'s top vote').click();
  await kabir.getByLabel(/^Join Snakes & Ladders$/).first().click();
  await zoya.getByText('2 joined · 1 ready').waitFor();
  const room = new URL(zoya.url()).pathname;
  // Equal paths show that both sit in one room, not in two games of the same kind.
  expect(new URL(kabir.url()).pathname).toBe(room);

  await kabir.context().setOffline(true);
  await kabir.getByText('Reconnecting…').first().waitFor();
  await kabir.context().setOffline(false);
  await kabir.getByLabel('Leave game').click();
  await kabir.getByText('NOW PLAYING').waitFor();
  await kabir.getByLabel('@zoya, host. In Snakes & Ladders.').waitFor();
});
