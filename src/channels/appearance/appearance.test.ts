/*
 * Checks the reading of the looks document, the tests for emoji and icon names, and the pacing of
 * requests to the server. The last test works on the store's module state, so it counts on nothing
 * before it having asked the server.
 */
import { normalizeAppearance, validateAppearance } from './appearanceConfig';
import { lookIcon } from './appearanceIcons';
import { refreshAppearance, useAppearanceStore } from './appearanceStore';
import { isEmoji } from './isEmoji';
import { parseSections } from './sectionLooks';

/**
 * Serves as both a group's id and a picture's id, since both have the same shape.
 */
const IMAGE = 'a1d894ef-a30f-43e8-a232-37d54b4b6c3f';

test('a document is taken as far as it is valid, and each fault is named', () => {
  const document = {
    games: { movie: { color: '#ff8800', gradient: ['#000000', '#ffffff'], label: ' Films ' }, ludo: { emoji: '🎲' } },
    channels: { [IMAGE]: { imageId: IMAGE, emoji: 'x' } },
    regions: [],
    sections: { puzzles: { emoji: '🧩' } },
  };
  expect(normalizeAppearance(document)).toEqual({
    games: { movie: { color: '#FF8800', label: 'Films' } },
    channels: { [IMAGE]: { imageId: IMAGE } },
    channelTypes: {},
    regions: {},
    sections: { daily: { emoji: '🧩' } },
    updatedAt: null,
  });
  // The check for groups refuses the id here, so its look isn't read and the bad emoji 'x' brings
  // no error of its own.
  expect(validateAppearance(document, () => false)).toEqual({
    ok: false,
    errors: ['games.movie.gradient is not allowed', 'games.ludo is not a known id', `channels.${IMAGE} is not a known id`, 'regions must be an object'],
  });
  // The picture is used twice but listed once, because the ids are gathered in a set.
  expect(validateAppearance({ regions: { all: { imageId: IMAGE } }, sections: { mine: { imageId: IMAGE } } })).toMatchObject({ ok: true, imageIds: [IMAGE] });
  expect(validateAppearance([])).toEqual({ ok: false, errors: ['config must be an object'] });
  expect(parseSections({ puzzles: { color: '#f80', emoji: ' ' }, daily: { emoji: '🧩' } })).toEqual({ puzzles: { color: '#f80' } });
});

test('emoji and icons are told by what they are', () => {
  // The keycap fails for its plain digit, and three flames for being more than two graphemes.
  expect(['🇮🇳', '👍🏽', '💕💕', '🔥🔥🔥', '🔥a', '1️⃣', '', 7].map(isEmoji)).toEqual([true, true, true, false, false, false, false, false]);
  expect(['heart-outline', 'cafe', 'planet', ''].map(lookIcon)).toEqual(['heart', 'coffee', null, null]);
});

test('the server is asked once a minute, and a bad answer changes nothing', async () => {
  jest.useFakeTimers();
  const ask = jest.spyOn(globalThis, 'fetch').mockImplementation(async () => Response.json({ channelTypes: { chat: { emoji: '🫖' } } }));
  // The second call comes while the first is under way and shares its request.
  await Promise.all([refreshAppearance(), refreshAppearance()]);
  const first = useAppearanceStore.getState();
  expect(first.config.channelTypes).toEqual({ chat: { emoji: '🫖' } });
  jest.advanceTimersByTime(59_000);
  await refreshAppearance();
  expect(ask).toHaveBeenCalledTimes(1);
  // The status is fine but the body isn't JSON, so the fault arises in parsing.
  ask.mockImplementation(async () => new Response('<html>'));
  // Brings the clock to exactly 60,000 ms after the first request, the earliest moment at which a
  // new one goes out.
  jest.advanceTimersByTime(1000);
  await refreshAppearance();
  expect([ask.mock.calls.length, useAppearanceStore.getState()]).toEqual([2, first]);
  jest.useRealTimers();
});
