const answers: Record<string, object> = {};
const sent: [string, unknown][] = [];
jest.mock('@/core/rest/request', () => ({
  api: async (path: string, { body }: RequestInit = {}) => {
    sent.push([path, typeof body === 'string' ? JSON.parse(body) : undefined]);
    const answer = answers[path] ?? { code: 'AB2CDE' };
    if (answer instanceof Error) throw answer;
    return answer;
  },
}));

let createRoom: typeof import('./createRoom').createRoom;
let startRematch: typeof import('./startRematch').startRematch;
let ApiError: typeof import('@/core/rest/ApiError').ApiError;
beforeAll(async () => {
  ({ createRoom } = await import('./createRoom'));
  ({ startRematch } = await import('./startRematch'));
  ({ ApiError } = await import('@/core/rest/ApiError'));
});
beforeEach(() => {
  sent.length = 0;
  for (const path in answers) delete answers[path];
});

test.each([
  ['boxes', '', { size: '12' }, '/v1/boxes/rooms', { size: 9, name: '', emoji: '' }],
  ['bingo', '', { deckId: 'desi', size: 4 }, '/v1/bingo/rooms', { deckId: 'desi', fullHouse: false }],
  ['ludo', '', { mode: 'quick', secs: 15 }, '/v1/ludo/rooms', { mode: 'quick', secs: 15 }],
  ['ludo', 'classic', { mode: 'quick' }, '/v1/ludo/rooms', { mode: 'classic' }],
  ['deck', '', { deckId: 'd1' }, '/v1/deck-rooms/rooms', { deckId: 'd1', name: '', emoji: '' }],
  ['xox', 'nonsense', {}, '/v1/xox/rooms', { variant: 'classic', name: '', emoji: '' }],
])('a room of %s in the mode "%s" with %j asks %s for %j', async (game, mode, settings, path, body) => {
  expect(await createRoom(game, mode, settings)).toBe('AB2CDE');
  expect(sent).toEqual([[path, body]]);
});

test.each([['squad', ''], ['couples', ''], ['bingo', ''], ['cricket', 'tap'], ['constructor', '']])(
  'no room of %s in the mode "%s" can be opened from here',
  async (game, mode) => {
    expect(await createRoom(game, mode, {})).toBeNull();
    expect(sent).toEqual([]);
  },
);

test('a group has one court: whoever wants to open another one joins it', async () => {
  answers['/v1/court/rooms'] = new ApiError(409, 'Court is in session');
  answers['/v1/court/channels/7/live'] = { live: { code: 'QQ2QQQ' } };
  expect(await createRoom('court', '', { channelId: '7' })).toBe('QQ2QQQ');
  expect(sent.at(-1)![0]).toBe('/v1/court/rooms/QQ2QQQ/join');
});

test('whoever asks for a rematch second joins the room of the first', async () => {
  answers['/v1/rematch/m1/start'] = { game: 'ludo', code: 'ZZ2ZZZ' };
  expect(await startRematch('m1')).toEqual({ game: 'ludo', code: 'ZZ2ZZZ', existing: true, invited: 0 });
  expect(sent).toHaveLength(1);
  answers['/v1/rematch/m2/start'] = { game: 'cricket', mode: 'tap', settings: {} };
  expect(await startRematch('m2')).toEqual({ game: 'cricket', code: null });
});
