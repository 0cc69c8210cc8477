/*
 * Pins down which picture a name, an old default address or a disc size leads to. The expected
 * values are fixed results, so a change to the hash or the table shows up here.
 */
import { avatarFor } from '@/core/rest/Api';
import { settings } from '@/platform/settings';
import { isLegacyDefaultAvatarUrl, mascotForAvatarUrl, mascotImageUrl, mascotSizeFor } from './avatarRules';
import { mascotAvatar, mascotDpFor } from './avatarSeeds';

test.each([
  ['Zoya', '01'],
  ['  Zoya ', '01'],
  ['zoya', '13'],
  ['ZOYA', '13'],
  ['', '14'],
  [undefined, '14'],
  ['roaster', '22'],
  ['abc', '12'],
])('%j is drawn with picture %s on every phone', (seed, file) => {
  expect(mascotDpFor(seed).file).toBe(file);
});

test('only an exact seed names an avatar', () => {
  expect(mascotAvatar('Zoya')?.tint).toBe('#FCEFD6');
  expect(mascotAvatar(' Zoya')).toBeNull();
});

/**
 * The address without its query, so that the cases below can write their own.
 */
const service = avatarFor('').split('?')[0]!;
// An expected undefined means that no mascot was found. The seed "%E0%A4%A" is cut off within an
// escape, so decoding throws and the lookup must turn that into null.
test.each([
  [avatarFor('Kabir'), '04'],
  [`${service}?size=90&seed=Kabir&flip=1`, '04'],
  [avatarFor('kabir'), undefined],
  [service, undefined],
  [`${service}?seed=%E0%A4%A`, undefined],
  [avatarFor('Kabir').replace('fun-emoji', 'shapes'), undefined],
])('the old default avatar %s', (url, file) => {
  expect(mascotForAvatarUrl(url)?.file).toBe(file);
  expect(isLegacyDefaultAvatarUrl(url)).toBe(true);
});

test('an uploaded picture is nobody’s default avatar', () => {
  expect(isLegacyDefaultAvatarUrl('https://cdn.example/me.webp?seed=Kabir')).toBe(false);
  expect(isLegacyDefaultAvatarUrl(null)).toBe(false);
});

// The inset of -0.02 widens the disc by 1.04: 44 × 1.04 × 3 = 137.28 stays under the limit of 140,
// while 45 gives 140.4 and passes it.
test.each([
  [44, 3, 128],
  [45, 3, 512],
  [67, undefined, 128],
  [68, undefined, 512],
])('a disc of %i points at %s pixels a point takes the %i picture', (size, ratio, picture) => {
  expect(mascotSizeFor(size, ratio)).toBe(picture);
});

test('the web site shows the same pictures', () => {
  expect(mascotImageUrl(mascotAvatar('Zoya')!)).toBe(`${settings.siteUrl}/avatars/512/01.webp`);
});
