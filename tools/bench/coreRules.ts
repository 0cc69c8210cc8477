/*
 * Benches for rules that run while somebody types, scrolls or gets an answer. Each pairs the work
 * with a baseline on related data, and its promise limits the ratio of the two, not the
 * milliseconds. Posts, answers and search entries are made once on import, so making them is not
 * timed.
 */
import { sameData } from '@/core/cache/equality';
import { findLinks } from '@/core/posts/links';
import { toPost } from '@/core/records/post';
import { makeEntry, norm, rankEntries } from '@/games/catalogue/search/searchScore';
import { SECTIONS, sectionGames } from '@/games/catalogue/sections';
import type { Bench } from './measure';

const POSTS = 200;

const rawPost = (n: number) => ({
  id: `post-${n}`,
  type: 'image',
  content: `Roast number ${n}: my hostel's dal has its own postcode. #hostel`,
  tags: ['hostel', 'food'],
  created_at: '2026-01-01T10:00:00.000Z',
  user_id: `user-${n % 40}`,
  username: `roaster${n % 40}`,
  display_name: 'Asha',
  reactions: { love: n, laugh: 2 * n, like: 3, savage: 1 },
  mine: n % 3 ? [] : ['laugh'],
  media: [{ type: 'image', url: `https://pictures/${n}.webp`, width: 1080, height: 1350, th: 'x'.repeat(28) }],
  comment_count: n,
  reactors_preview: [{ username: 'ravi' }, { username: 'meera' }],
  entities: [{ id: 'e', slug: 'hostel-dal', name: 'Hostel dal', type: 'food' }],
});

const text = JSON.stringify(Array.from({ length: POSTS }, (_, n) => rawPost(n)));
/**
 * Gives new objects at each call, and is itself the baseline of toPost: turning posts into records
 * may cost at most twice what reading their JSON does.
 */
const parse = (): ReturnType<typeof rawPost>[] => JSON.parse(text);
const raw = parse();
const page = { posts: raw.map(toPost) };

/** Fresh objects each time, as an answer brings them. */
const answers = Array.from({ length: 100 }, () => ({ posts: parse().map(toPost) }));
let next = 0;

/** Texts that make a careless pattern look back again and again. */
const HARD_TO_READ = ['a.', 'www.', 'https://', 'x@y.', '(((', 'a-'];

const games = SECTIONS.flatMap((section) => sectionGames(section).map((game) => makeEntry(game, section.id, section.name, [section.name], [])));

export const coreRules: Bench[] = [
  {
    name: `a letter typed in the search, ${games.length} games`,
    run: () => rankEntries(games, 'lud'),
    baseline: () => games.map(({ name }) => norm(name)),
    promise: 10,
  },
  { name: `toPost, ${POSTS} posts`, run: () => raw.map(toPost), baseline: parse, promise: 2 },
  {
    name: `sameData, an unchanged page of ${POSTS}`,
    // Goes round the hundred answers, so the page meets equal data in other objects and has to be
    // compared by content.
    run: () => sameData(page, answers[next++ % answers.length]),
    baseline: () => JSON.stringify(page),
    promise: 2,
  },
  ...HARD_TO_READ.map((piece): Bench => {
    // A count with a fraction is cut off: 20,000 / 3 repeats "(((" 6,666 times, which makes 19,998
    // characters.
    const hard = (length: number) => piece.repeat(length / piece.length);
    // Half the text is the baseline: work that grows evenly with length comes to about 2 times,
    // work that grows with its square to about 4, and the promise of 3 lies between.
    const [long, half] = [hard(20_000), hard(10_000)];
    return { name: `findLinks, 20,000 characters of "${piece}"`, run: () => findLinks(long), baseline: () => findLinks(half), promise: 3 };
  }),
];
