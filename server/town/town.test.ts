/*
 * Starts a town three times, twice from one name and once from another, and compares what zoya
 * sees in her feed and her list of friends.
 */
import { startTown } from '../testing';

test('the same name gives the same town, another name another one', async () => {
  const seen = async (seed: string) => {
    const town = await startTown({ seed });
    const { posts } = await town.ask('zoya', 'GET', '/v1/feed?');
    const { friends } = await town.ask('zoya', 'GET', '/v1/friends');
    await town.close();
    // Only content, names, reactions and friends' ids are compared, so times may differ between
    // two starts.
    return JSON.stringify([posts.map((post: any) => [post.content, post.username, post.reactions]), friends.map((friend: any) => friend.id)]);
  };
  const first = await seen('pune');
  expect((await seen('pune')) === first).toBe(true);
  expect((await seen('indore')) === first).toBe(false);
});
