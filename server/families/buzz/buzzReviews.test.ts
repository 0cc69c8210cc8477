/*
 * Drives the phone's own API modules against a test server, as two people, to check reviews, votes
 * and credits from end to end. The tests share one town, so they compare with what was there
 * before and don't expect an empty film.
 */
import { phoneOf, startTown, type TestServer } from '../../testing';

const apis = async () => ({
  ...(await import('@/buzz/page/reviews/ReviewsApi')),
  ...(await import('@/buzz/page/credits/CreditsApi')),
  ...(await import('@/buzz/BuzzApi')),
});
type Phone = Awaited<ReturnType<typeof apis>>;

let town: TestServer;
let zoya: Phone;
let kabir: Phone;
beforeAll(async () => {
  town = await startTown();
  [zoya, kabir] = [await phoneOf(town, 'zoya', apis), await phoneOf(town, 'kabir', apis)];
});
afterAll(() => town.close());
afterEach(() => expect(town.complaints).toEqual([]));

const FILM = 'gravity-garu';

test('two people review a film: both see the same stars, each their own review apart', async () => {
  // Clears what these two may have left on the film, so that `before` counts other people's stars
  // alone.
  await Promise.all([zoya, kabir].map(({ ReviewsApi }) => ReviewsApi.remove(FILM)));
  const { summary: before } = await zoya.ReviewsApi.list(FILM, 'top');
  const { review } = await zoya.ReviewsApi.save(FILM, { rating: 5, text: ' He  lands \n', tags: ['plot', 'wifi'], spoiler: true });
  expect(review).toMatchObject({ text: 'He lands', tags: ['plot'], spoiler: true, edited: false });
  await kabir.ReviewsApi.save(FILM, { rating: 1, text: '', tags: [], spoiler: true });
  // Saving again replaces the first review: one star gives way to two, and the review counts as
  // edited.
  await kabir.ReviewsApi.save(FILM, { rating: 2, text: '', tags: [], spoiler: true });

  const [seen, other] = await Promise.all([zoya.ReviewsApi.list(FILM, 'new'), kabir.ReviewsApi.list(FILM, 'new')]);
  // Index 4 is zoya's five stars, index 1 kabir's two. From [0, 0, 1, 0, 2] this expects [0, 1, 1,
  // 0, 3].
  const dist = before.dist.map((n, i) => n + Number(i === 4) + Number(i === 1));
  expect([seen.summary.dist, other.summary.dist, (await kabir.BuzzApi.entity(FILM)).reviews!.dist]).toEqual([dist, dist, dist]);
  expect([seen.mine?.id, other.mine]).toEqual([review!.id, expect.objectContaining({ rating: 2, edited: true, spoiler: false })]);
  // Your own review comes as `mine` and not among the items, so each sees the other's first.
  expect([seen.items[0]!.user.username, other.items[0]!.user.username]).toEqual(['kabir', 'zoya']);

  const vote = (on: boolean) => kabir.ReviewsApi.vote(review!.id, 'helpful', on);
  // The awaits run in order: a repeated vote still counts once, and taking it back gives 0.
  expect([await vote(true), await vote(true), await vote(false)].map(({ helpful }) => helpful)).toEqual([1, 1, 0]);
  // A save that wrongly succeeds would give an object here, not a message, and fail the
  // comparison.
  const refused = (rating: number, text: string) => zoya.ReviewsApi.save(FILM, { rating, text, tags: [], spoiler: false }).catch(({ message }) => message);
  expect([await refused(0, ''), await refused(1, 'Only for a gandu')]).toEqual(['Pick 1 to 5', 'That breaks our community rules. Put it another way.']);
});

test('a film has a cast, whose pages know the film', async () => {
  const { credits, details } = await zoya.CreditsApi.of(FILM);
  const [hero] = credits;
  expect([hero, details]).toMatchObject([{ type: 'person', role: 'Actor', credit: 'Garu' }, { year: 2025, genres: ['Action'], runtime_min: 164 }]);
  expect((await zoya.CreditsApi.of(hero!.slug)).known_for.map(({ slug }) => slug)).toEqual([FILM]);
  await zoya.CreditsApi.report(hero!.slug, 'Duplicate page');
  await expect(zoya.CreditsApi.report('no-such-page', 'Duplicate page')).rejects.toMatchObject({ status: 404 });
});
