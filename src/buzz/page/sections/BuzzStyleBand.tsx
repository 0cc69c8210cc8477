/*
 * Draws the coloured band that presents a page in the look of its style. The page is first reduced
 * to facts, then a palette is picked from the style, the scheme, the theme colours and a club's
 * crest, and the inks are worked out from that palette, so these steps depend on their order. The
 * row helpers below hold no state and take their inks as a prop. Taps leave in two ways: a rival's
 * slug goes to the caller, and a trailer's address goes to openUrl.
 */
import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { BuzzIcon } from '@/art/BuzzIcon';
import { HIDDEN_ART } from '@/art/hiddenArt';
import { openUrl } from '@/platform/browser';
import { dense } from '@/ui/fitText';
import { HRail } from '@/ui/HRail';
import { PressScale } from '@/ui/touch/PressScale';
import { useTheme } from '@/ui/theme';
import { F, radius, typo } from '@/ui/tokens';
import type { BuzzEntityPage } from '../../buzzEntityPage';
import { bandInks, bandPalette, rivalPill } from '../../styles/bandPalette';
import type { CricketTeam } from '../../styles/cricketTeams';
import { STYLE_KICKER } from '../../styles/styleWords';
import { bandFacts } from './bandFacts';
import { BandHead } from './BandHead';

/**
 * One dot for each level, compared with the page's own: at spice 3 the dots 1, 2 and 3 take the
 * accent and 4 and 5 the track colour. The spoken label says "of 5" in its own text, so a longer
 * scale has to change in both places.
 */
const SPICES = [1, 2, 3, 4, 5];

/**
 * Taken from what bandInks returns, so the helpers follow when an ink is added or renamed there.
 */
type Inks = ReturnType<typeof bandInks>;

interface BuzzStyleBandProps {
  d: BuzzEntityPage;
  /**
   * Called from the rivals row alone; a page without rivals never uses it.
   */
  onOpenSlug: (slug: string) => void;
}

/** Who a page is, dressed as its kind: a film in the dark of a cinema, a team in its kit. */
export const BuzzStyleBand = memo(function BuzzStyleBand({ d, onOpenSlug }: BuzzStyleBandProps) {
  const { scheme, colors } = useTheme();
  const facts = bandFacts(d);
  // Without facts there is no band at all, not an empty box. The return sits below useTheme
  // because hooks must run in the same order on every render.
  if (!facts) return null;

  const { style, entity } = d;
  // The lists are hidden by their length but spice by a null test, so a level of 0 would still
  // draw its row, with five unlit dots.
  const { club, chips, stats, rivals, cast, mustTry, spice, trailer } = facts;
  // The club is optional: a page without one passes undefined for the crest and also gets no
  // stripe.
  const palette = bandPalette(style, scheme, colors, club?.crest);
  const inks = bandInks(palette);
  // Shared by the stat pills and the trailer button. Chips builds the same pair from its k prop,
  // so a change of look has to be made there too.
  const chip = { backgroundColor: inks.chipBg };
  const chipInk = { color: inks.chipInk };
  // The dashed border stands last in the style array, so for these two styles its width of 2 and
  // accent colour win over the plain line of 1 that the palette may ask for.
  const dashed = style === 'restaurant' || style === 'shopping';
  return (
    <View
      renderToHardwareTextureAndroid
      role="group"
      aria-label={`${STYLE_KICKER[style]}: ${entity.name}`}
      style={[
        styles.band,
        { backgroundColor: palette.bg },
        palette.line !== null && { borderWidth: 1, borderColor: palette.line },
        dashed && { borderWidth: 2, borderStyle: 'dashed', borderColor: palette.accent },
      ]}
    >
      {style === 'music' && <Wave color={palette.accent} />}
      {club && <View style={[styles.stripe, { backgroundColor: club.crest.band }]} />}
      <BandHead style={style} entity={entity} facts={facts} palette={palette} inks={inks} />
      {chips.length > 0 && <Chips items={chips.map(({ label }) => label)} k={inks} />}
      {stats.length > 0 && (
        <View style={styles.chips}>
          {stats.map(({ key, value }) => (
            <Text key={key} {...dense} numberOfLines={1} style={[styles.chip, chip, chipInk]}>
              <Text style={styles.value}>{value}</Text> {key}
            </Text>
          ))}
        </View>
      )}
      {cast.length > 0 && <Row label="Cast & crew" items={cast} k={inks} />}
      {mustTry.length > 0 && <Row label="Must try" items={mustTry} k={inks} />}
      {spice !== null && (
        <View accessible aria-label={`Spice level ${spice} of 5`} style={styles.spice}>
          <Text {...dense} style={[styles.spiceText, { color: palette.ink }]}>
            Spice level
          </Text>
          {SPICES.map((n) => (
            <View key={n} style={[styles.dot, { backgroundColor: n <= spice ? palette.accent : inks.track }]} />
          ))}
        </View>
      )}
      {rivals.length > 0 && <Rivals clubs={rivals} k={inks} onOpenSlug={onOpenSlug} />}
      {trailer && (
        <PressScale role="link" aria-label="Watch the trailer" onPress={() => void openUrl(trailer)} style={[styles.trailer, chip]}>
          <BuzzIcon name="live" size={16} color={inks.chipInk} />
          <Text {...dense} style={[styles.trailerText, chipInk]}>
            Trailer
          </Text>
        </PressScale>
      )}
    </View>
  );
});

/**
 * The text doubles as the React key, so the strings within one list have to differ. Serves the
 * band's own chips and, through Row, the cast and the must-try items.
 */
const Chips = ({ items, k }: { items: readonly string[]; k: Inks }) => (
  <View style={styles.chips}>
    {items.map((text) => (
      <Text key={text} {...dense} numberOfLines={1} style={[styles.chip, { color: k.chipInk, backgroundColor: k.chipBg }]}>
        {text}
      </Text>
    ))}
  </View>
);

/**
 * Capitals are made here, so callers pass ordinary case: "Must try" is shown as "MUST TRY".
 */
const Label = ({ text, k }: { text: string; k: Inks }) => (
  <Text {...dense} style={[styles.label, { color: k.label }]}>
    {text.toUpperCase()}
  </Text>
);

/**
 * Draws its label even when there are no items, which is why the band checks the length before
 * using it.
 */
const Row = ({ label, items, k }: { label: string; items: readonly string[]; k: Inks }) => (
  <View style={styles.row}>
    <Label text={label} k={k} />
    <Chips items={items} k={k} />
  </View>
);

/**
 * The pills wear the colours of the rival's own crest, not the band's palette; k reaches just the
 * label above them. A pill shows the short code while its spoken label uses the full name, and a
 * press hands over the slug.
 */
const Rivals = ({ clubs, k, onOpenSlug }: { clubs: readonly CricketTeam[]; k: Inks; onOpenSlug: (slug: string) => void }) => (
  <View style={styles.row}>
    <Label text="Rivals" k={k} />
    <HRail style={styles.rivals}>
      {clubs.map(({ slug, name, code, crest }) => {
        const { border, ink } = rivalPill(crest);
        return (
          <PressScale
            key={slug}
            aria-label={`Open ${name}`}
            feedback="none"
            onPress={() => onOpenSlug(slug)}
            style={[styles.rival, { borderColor: border, backgroundColor: crest.fill }]}
          >
            <Text {...dense} style={[styles.code, { color: ink }]}>
              {code}
            </Text>
          </PressScale>
        );
      })}
    </HRail>
  </View>
);

/** Behind the band of a song. */
const Wave = ({ color }: { color: string }) => (
  <View style={styles.wave} {...HIDDEN_ART}>
    <Svg width="100%" height={56} viewBox="0 0 320 56" preserveAspectRatio="none">
      <Path d="M0 40 Q20 20 40 40 T80 40 T120 40 T160 40 T200 40 T240 40 T280 40 T320 40" fill="none" stroke={color} strokeWidth={2} opacity={0.25} />
      <Path d="M0 48 Q20 32 40 48 T80 48 T120 48 T160 48 T200 48 T240 48 T280 48 T320 48" fill="none" stroke={color} strokeWidth={2} opacity={0.15} />
    </Svg>
  </View>
);

/**
 * The stripe and the wave are absolute, so they take no part in the band's gap, and the band's
 * hidden overflow cuts them to its rounded corners. The wave also lets touches through, since it
 * spans the top of the band.
 */
const styles = StyleSheet.create({
  band: { gap: 12, padding: 14, borderRadius: radius.lg, overflow: 'hidden' },
  stripe: { position: 'absolute', top: 0, right: 0, left: 0, height: 4 },
  wave: { position: 'absolute', top: 0, right: 0, left: 0, pointerEvents: 'none' },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  chip: { ...typo.caption, maxWidth: '100%', paddingHorizontal: 10, paddingVertical: 5, borderRadius: radius.pill, overflow: 'hidden' },
  value: { fontFamily: F.black },
  row: { gap: 6 },
  label: typo.overline,
  spice: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  spiceText: { ...typo.captionStrong, marginRight: 5 },
  dot: { width: 14, height: 8, borderRadius: 4 },
  rivals: { gap: 8 },
  rival: { minWidth: 56, minHeight: 44, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 12, borderWidth: 1.5, borderRadius: radius.sm },
  code: { fontFamily: F.black, fontSize: 14 },
  trailer: { alignSelf: 'flex-start', minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 7, paddingHorizontal: 16, borderRadius: radius.pill },
  trailerText: { fontFamily: F.heavy, fontSize: 14 },
});
