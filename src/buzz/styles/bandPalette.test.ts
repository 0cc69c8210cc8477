/*
 * Checks that the inks derived for bands reach a readable contrast, and which ink another team's
 * button gets.
 */
import { contrast } from '@/ui/theme/contrast';
import { PALETTES } from '@/ui/theme/palettes';
import { bandInks, bandPalette, rivalPill } from './bandPalette';
import { CRICKET_ENTITIES } from './cricketTeams';
import { REVIEW_CONFIG } from '../page/reviews/reviewConfig';
import type { BuzzStyle } from './entityStyles';

test('every band can be read, in every scheme and kit', () => {
  const styles = Object.keys(REVIEW_CONFIG) as BuzzStyle[];
  // Each scheme is paired with every style and with all 17 kits, so a new team or style is tested
  // without a change here.
  const bands = (['light', 'dark', 'night'] as const).flatMap((scheme) => [
    ...styles.map((style) => bandPalette(style, scheme, PALETTES[scheme])),
    ...CRICKET_ENTITIES.map(({ crest }) => bandPalette('cricket', scheme, PALETTES[scheme], crest)),
  ]);
  for (const { bg, chipBg, chipInk, label, accentText, btnBg, btnInk } of bands.map(bandInks)) {
    for (const [ink, ground] of [[chipInk, chipBg], [label, bg], [accentText, bg], [btnInk, btnBg]] as const) {
      expect(contrast(ink, ground)).toBeGreaterThanOrEqual(4.5);
    }
  }
  expect(bandPalette('generic', 'light', PALETTES.light)).toMatchObject({ bg: '#FFFFFF', dark: false, line: null });
});

test('a rival’s own ink stays unless another reads better', () => {
  // Black mixed towards black stays black, and the kit's white wins its tie with the built-in
  // white because it comes first.
  expect(rivalPill({ fill: '#000000', band: '', trim: '', ink: '#FFFFFF', ball: '' })).toEqual({ border: '#000000', ink: '#FFFFFF' });
  expect(rivalPill({ fill: '#FFFFFF', band: '', trim: '', ink: '#FFC21A', ball: '' }).ink).toBe('#000000');
});
