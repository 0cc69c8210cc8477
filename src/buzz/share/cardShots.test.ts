/*
 * Checks the store of finished card pictures: one comes back for the same card and format while
 * its file can be read, and a ninth pushes out the oldest together with its file. Blob URLs stand
 * for files, so revoking one deletes it.
 */
import type { CardShot } from '@/media/cardShots/cardShot';
import { buildBuzzCard } from './buzzCard';
import { knownShot, rememberShot } from './cardShots';

/**
 * Builds a new object each time, so a hit proves that cards are matched by content.
 */
const card = (slug: string, mine: string | null = null) =>
  buildBuzzCard(
    {
      kind: 'entity',
      entity: { slug, name: slug, type: 'food', emoji: null, region: null, image_url: null, cover_url: null, dp_url: null },
      pulse: { hot_pct: null, total: 1, opinions: [{ reaction: 'love', label: 'Love it', emoji: '', count: 1, pct: 100 }], mine },
      rating: null,
    },
    null,
  );
const shot = (): CardShot => ({ uri: URL.createObjectURL(new Blob(['picture'])), w: 1080, h: 1350, mime: 'image/png' });

test('a picture is used again while it shows what the card says and its file is there', async () => {
  const picture = shot();
  rememberShot(card('chai'), 'card', picture);
  expect(await knownShot(card('chai'), 'card')).toBe(picture);
  expect(await knownShot(card('chai'), 'story')).toBeNull();
  // The viewer's own choice alone makes it a different picture.
  expect(await knownShot(card('chai', 'love'), 'card')).toBeNull();
  URL.revokeObjectURL(picture.uri);
  expect(await knownShot(card('chai'), 'card')).toBeNull();
});

test('the ninth picture takes the place of the oldest, whose file goes', async () => {
  const oldest = shot();
  rememberShot(card('0'), 'card', oldest);
  for (let i = 1; i <= 8; i++) rememberShot(card(String(i)), 'card', shot());
  expect(await Promise.all(['0', '1', '8'].map(async (slug) => (await knownShot(card(slug), 'card')) !== null))).toEqual([false, true, true]);
  // Fetching a revoked blob URL fails, which shows that the file went along with the entry.
  await expect(fetch(oldest.uri)).rejects.toThrow();
});
