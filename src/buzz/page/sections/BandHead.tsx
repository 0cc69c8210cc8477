/*
 * Draws the head of a page's band: a crest, a kicker with the club line or the name, and a label
 * for the scale. BandHead reckons how much width the words need and lets the row wrap around that,
 * while BandCrest chooses between a plain style icon and a coloured crest. Colours come in
 * ready-made through `palette` and `inks`, so neither part reads the theme.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Icon, type IconName } from '@/art/Icon';
import { HIDDEN_ART } from '@/art/hiddenArt';
import { dense, DENSE_MAX_SCALE, fitOne, labelWidth } from '@/ui/fitText';
import { F, radius, typo } from '@/ui/tokens';
import { BrandLogoOr } from '../../BrandLogoTile';
import type { BuzzCardData } from '../../buzzRecords';
import { buzzLogoFor } from '../../pickBuzzArt';
import type { BandPalette, bandInks } from '../../styles/bandPalette';
import { mixHex, onColor, pickInk } from '../../styles/buzzColors';
import type { BuzzStyle } from '../../styles/entityStyles';
import { STYLE_KICKER } from '../../styles/styleWords';
import { REVIEW_CONFIG } from '../reviews/reviewConfig';
import type { BandFacts } from './bandFacts';

const CREST = 48;
const CORNER = 14;
const ICON = 26;
const TITLE_SIZE = 18;
const POSTER_SIZE = 28;
/**
 * The least width in points that the words ask for before the row wraps.
 */
const WORDS_MIN = 108;

/** A name is never broken inside a word to make room for the scale, which then gets a line of its own. */
function widthForWords(name: string, fontSize: number): number {
  // Measured at the largest text scale of dense labels, so that enlarged text is allowed for. A
  // longest word of 150 asks for 150; one of 90 still gets 108.
  const longest = Math.max(...name.split(/\s+/).map((word) => labelWidth(word, fontSize, 0, DENSE_MAX_SCALE)));
  return Math.max(WORDS_MIN, longest);
}

/**
 * Typed as a full record, so a new style doesn't compile until it has an icon here.
 */
const STYLE_ICON: Record<BuzzStyle, IconName> = {
  cinema: 'movies',
  cricket: 'cricket',
  music: 'music',
  restaurant: 'restaurant',
  dish: 'food',
  brand: 'brand',
  shopping: 'shopping',
  skincare: 'skincare',
  fashion: 'fashion',
  college: 'college',
  generic: 'topic',
};

interface BandHeadProps {
  style: BuzzStyle;
  entity: BuzzCardData;
  facts: BandFacts;
  palette: BandPalette;
  inks: ReturnType<typeof bandInks>;
}

/** Whose band it is, and on which scale people rate it. */
export function BandHead({ style, entity, facts, palette, inks }: BandHeadProps) {
  const ink = { color: palette.ink };
  const { clubLine } = facts;
  const poster = style === 'fashion';
  // A club line is fitted to one line, so the minimum will do. A name may take two lines and needs
  // room for its longest word, at the larger size when it is set as a poster.
  const flexBasis = clubLine ? WORDS_MIN : widthForWords(entity.name, poster ? POSTER_SIZE : TITLE_SIZE);
  return (
    <View style={styles.head}>
      <BandCrest style={style} entity={entity} facts={facts} palette={palette} inks={inks} />
      <View style={[styles.words, { flexBasis }]}>
        <Text {...fitOne(0.7, 1)} style={[styles.kicker, { color: inks.accentText }]}>
          {STYLE_KICKER[style].toUpperCase()}
        </Text>
        {clubLine ? (
          <Text {...fitOne()} style={[styles.title, ink]}>
            {clubLine}
          </Text>
        ) : (
          <Text numberOfLines={2} maxFontSizeMultiplier={1.2} style={[styles.title, ink, poster && styles.poster]}>
            {poster ? entity.name.toUpperCase() : entity.name}
          </Text>
        )}
      </View>
      {style === 'shopping' ? (
        <Text {...dense} style={[styles.tag, { color: inks.btnInk, backgroundColor: inks.btnBg }]}>
          DEAL CHECK
        </Text>
      ) : (
        <Text {...dense} style={[styles.scale, { color: inks.chipInk, backgroundColor: inks.chipBg }]}>
          {REVIEW_CONFIG[style].label}
        </Text>
      )}
    </View>
  );
}

/**
 * Without a club, styles other than college get their icon on the chip colour and no logo is
 * looked up. A club or a college gets a crest on a ground of its own, with letters if the facts
 * have them and the style's icon if not.
 */
function BandCrest({ style, entity, facts: { club, crest }, palette, inks }: BandHeadProps) {
  // A function, because the ink depends on which of the two crests is drawn.
  const icon = (color: string) => <Icon name={STYLE_ICON[style]} size={ICON} color={color} weight="fill" />;
  if (style !== 'college' && !club) return <View style={[styles.crest, { backgroundColor: inks.chipBg }]}>{icon(inks.accentText)}</View>;

  const ground = club ? club.crest.band : palette.accent;
  // A club's ink is picked from its own crest colours against the band they lie on.
  const ink = club ? pickInk(ground, [club.crest.ink, club.crest.fill, club.crest.trim]) : onColor(mixHex(ground, ground, 0, inks.bg));
  // Takes the same width and corner radius as the crest style, so a logo and a drawn crest fill
  // the same space.
  return (
    <BrandLogoOr url={buzzLogoFor(entity)} w={CREST} r={CORNER}>
      <View style={[styles.crest, { backgroundColor: ground }]} {...HIDDEN_ART}>
        {crest ? (
          <Text {...fitOne(0.5, 1)} style={[styles.letters, crest.length > 3 && styles.manyLetters, { color: ink }]}>
            {crest}
          </Text>
        ) : (
          icon(ink)
        )}
      </View>
    </BrandLogoOr>
  );
}

/**
 * `head` has to wrap for the words' flexBasis to push the scale onto a second line. `poster` and
 * `manyLetters` change just the size and line height, so they must come after `title` and
 * `letters` in the style arrays. The labels hide their overflow because iOS would otherwise paint
 * a Text background past its rounded corners.
 */
const styles = StyleSheet.create({
  head: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 12, rowGap: 8 },
  crest: { width: CREST, height: CREST, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 2, borderRadius: CORNER },
  letters: { fontFamily: F.black, fontSize: 16 },
  manyLetters: { fontSize: 13 },
  words: { flexGrow: 1, flexShrink: 1, gap: 1 },
  kicker: typo.overline,
  title: { fontFamily: F.display, fontSize: TITLE_SIZE, lineHeight: 23, letterSpacing: -0.3 },
  poster: { fontSize: POSTER_SIZE, lineHeight: 31 },
  scale: { ...typo.captionStrong, fontSize: 12, paddingHorizontal: 10, paddingVertical: 4, borderRadius: radius.pill, overflow: 'hidden' },
  tag: {
    ...typo.overline,
    paddingHorizontal: 9,
    paddingVertical: 6,
    borderRadius: 6,
    overflow: 'hidden',
    transform: [{ rotate: '-4deg' }],
  },
});
