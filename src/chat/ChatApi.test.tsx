import { get, post } from '@/core/rest/calls';
import { ChatApi } from './ChatApi';

jest.mock('@/core/rest/calls', () => ({ get: jest.fn(), post: jest.fn() }));
const answer = (call: unknown, value: object) => (call as jest.Mock).mockResolvedValueOnce(value);

test('reads who reacted, however little the server says', async () => {
  answer(get, { users: [{ user_id: 'a', username: null, me: 'yes' }, { user_id: 7 }, null] });
  const nameless = { user_id: 'a', username: 'roaster', avatar_url: null, verified: false, emoji: '', me: false };
  expect(await ChatApi.reactors('c', 'm')).toEqual({ users: [nameless] });
  answer(get, { users: 'none' });
  expect(await ChatApi.reactors('c', 'm')).toEqual({ users: [] });
});

test('a vote gives the tally of every option', async () => {
  answer(post, { poll: { counts: [3], total: 3, mine: 9 } });
  expect(await ChatApi.vote('c', 'm', 1, 2)).toMatchObject({ counts: [3, 0], mine: null, closed: false });
  expect(post).toHaveBeenCalledWith('/v1/channels/c/messages/m/vote', { option: 1 });
});
