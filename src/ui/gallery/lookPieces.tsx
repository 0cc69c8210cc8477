/*
 * Prints the design tokens as they are: type styles, colours, font families, corner radii and
 * match tiers. The demos walk over the token objects themselves, so a new colour, family, radius
 * or tier turns up without a change here. Type styles are the exception, as they need a sample
 * text each. Everything is static, and the theme only supplies the colours around the samples and
 * the palette of the scheme.
 */
import { Text, View } from 'react-native';
import { makeStyles, useTheme } from '../theme';
import { C, F, TIERS, levelFor, postType, radius, typo } from '../tokens';
import { Row } from './Row';
import type { Piece } from './piece';

/**
 * Takes any flat record of names and colour strings, which lets the scheme's palette and the fixed
 * one share it. Each swatch has a border, so a colour equal to the page still shows its edge, and
 * long names are cut to one line.
 */
function Swatches({ colors }: { colors: Readonly<Record<string, string>> }) {
  const styles = useStyles();
  return (
    <View style={styles.swatches}>
      {Object.entries(colors).map(([name, color]) => (
        <View key={name} style={styles.swatch}>
          <View style={[styles.color, { backgroundColor: color }]} />
          <Text numberOfLines={1} style={styles.swatchName}>
            {name}
          </Text>
        </View>
      ))}
    </View>
  );
}

/**
 * The keys are looked up in `typo`, so a key without a style there fails to compile. A style in
 * `typo` that has no sample here just isn't shown.
 */
const SAMPLES = {
  title3: 'Who started it?',
  headline: 'Section inside a card',
  caption: 'Seen by 12 friends',
  captionStrong: '1.2k roasts',
  overline: 'TODAY’S PICK',
};
/**
 * The same arrangement for `postType`. The body mixes Devanagari and Latin, so both scripts can be
 * judged on one line.
 */
const POST_SAMPLES = { name: 'Meher Kapoor', meta: '@meher.k · 12m', body: 'मज़ाक भी प्यार है. Bhai, from which planet?' };

function TypeStyles() {
  const styles = useStyles();
  return (
    <View style={styles.lines}>
      {(Object.keys(SAMPLES) as (keyof typeof SAMPLES)[]).map((name) => (
        <Text key={name} style={[styles.ink, typo[name]]}>
          {SAMPLES[name]}
        </Text>
      ))}
      {(Object.keys(POST_SAMPLES) as (keyof typeof POST_SAMPLES)[]).map((name) => (
        <Text key={name} style={[styles.ink, postType[name]]}>
          {POST_SAMPLES[name]}
        </Text>
      ))}
    </View>
  );
}

/**
 * Sample words for the families shown in an Indian script. A family without an entry falls back to
 * a Latin line that starts with its own name.
 */
const WORDS: Partial<Record<keyof typeof F, string>> = { wmHi: 'हिंदी सिनेमा', wmTe: 'తెలుగు సినిమా', wmTa: 'தமிழ் சினிமா' };

function Families() {
  const styles = useStyles();
  return (
    <View style={styles.lines}>
      {(Object.keys(F) as (keyof typeof F)[]).map((name) => (
        <Text key={name} style={[styles.ink, { fontFamily: F[name], fontSize: 18 }]}>
          {WORDS[name] ?? `${name}: roast with love 0123`}
        </Text>
      ))}
    </View>
  );
}

/**
 * The value is named `borderRadius` so that it can go into the style as it is. The box is 48 high,
 * so from a radius of 24 on its short sides are fully round.
 */
function Corners() {
  const styles = useStyles();
  return (
    <Row>
      {Object.entries(radius).map(([name, borderRadius]) => (
        <View key={name} style={[styles.corner, { borderRadius }]}>
          <Text style={styles.swatchName}>{name}</Text>
        </View>
      ))}
    </Row>
  );
}

function Tiers() {
  // The label is the React key, so no two tiers can have the same one. The XP samples hold the
  // neighbours 99 and 100, where a level step between them would show.
  const styles = useStyles();
  return (
    <View style={styles.lines}>
      {Object.values(TIERS).map(({ label, emoji, colors }) => (
        <Text key={label} style={[styles.ink, typo.captionStrong]}>
          {emoji} {label} · {colors.join(' ')}
        </Text>
      ))}
      <Text style={[styles.ink, typo.caption]}>
        {[0, 99, 100, 1234].map((xp) => `${xp} XP is level ${levelFor(xp).level}`).join(' · ')}
      </Text>
    </View>
  );
}

/**
 * The scheme's colours are read inside the Demo, when it is rendered, so they follow a change of
 * theme; `C` is the same in every scheme.
 */
export const lookPieces: readonly Piece[] = [
  { name: 'Type', Demo: TypeStyles },
  { name: 'Colours of the scheme', Demo: () => <Swatches colors={useTheme().colors} /> },
  { name: 'Colours that stay', Demo: () => <Swatches colors={C} /> },
  { name: 'Families', Demo: Families },
  { name: 'Corners', Demo: Corners },
  { name: 'Match tiers and levels', Demo: Tiers },
];

const useStyles = makeStyles((c) => ({
  ink: { color: c.text },
  lines: { gap: 6 },
  swatches: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  swatch: { width: 72, gap: 4 },
  color: { height: 40, borderRadius: radius.sm, borderWidth: 1, borderColor: c.border },
  swatchName: { fontFamily: F.semi, fontSize: 11, color: c.textMuted },
  corner: {
    width: 64,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: c.borderStrong,
    backgroundColor: c.surface,
  },
}));
