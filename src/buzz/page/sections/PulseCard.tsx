/*
 * Sums up the verdicts on a page as a headline, a heat bar and reaction tiles. A single mode,
 * worked out from the total and the hot share, steers both what is drawn and what is spoken: no
 * verdicts, too few, a percentage or a mixed result. The first two show an invitation in place of
 * the headline and bar. The tiles are computed once and shared by the spoken text and the picture.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { memo } from 'react';
import { Text, View } from 'react-native';
import { BuzzIcon, REACTION_ICON } from '@/art/BuzzIcon';
import { clamp } from '@/core/clamp';
import { dense, fitOne } from '@/ui/fitText';
import { makeStyles } from '@/ui/theme';
import { F, radius, typo } from '@/ui/tokens';
import { ORANGE } from '../../board/boardColors';
import { kCount } from '../../board/kCount';
import { heatWord, pulseHeadline, type PulseTile, pulseTiles } from '../../board/pulse';
import type { BuzzVerdict } from '../../buzzEntityPage';
import { buzzWarm } from '../../buzzWarm';

/**
 * Runs from left to right under the knob, so a low share sits on the red end and a high one on the
 * purple.
 */
const HEAT = ['#EF4444', ORANGE, '#A855F7'] as const;

const verdicts = (total: number) => (total === 1 ? 'verdict' : 'verdicts');

/**
 * Adds the case of no verdicts to the modes that pulseHeadline returns.
 */
type Mode = 'empty' | ReturnType<typeof pulseHeadline>;

/**
 * The card is one accessible element with this as its label, so what the children show is not read
 * out separately. Anything new that is drawn has to be worded here as well.
 */
function spoken(mode: Mode, { hot_pct, total }: BuzzVerdict, tiles: readonly PulseTile[]): string {
  if (mode === 'empty') return 'Quipzy Pulse. No verdicts yet';
  // Tile percentages are left out while it is early, as they are on the tiles themselves.
  if (mode === 'early') return `Quipzy Pulse. ${total} ${verdicts(total)} so far. Be one of the first to react`;
  // The early returns leave two kinds of headline: a percentage, or mixed for whatever remains.
  const headline = mode === 'pct' ? `${hot_pct} percent ${heatWord(hot_pct)}` : 'Mixed reviews';
  // The total is spoken in full, while the card shortens it with kCount. A total of 1 reads "1
  // verdict", and the tiles follow in the order they are drawn.
  return `Quipzy Pulse. ${headline}. ${total} ${verdicts(total)}. ${tiles.map(({ label, pct }) => `${label} ${pct} percent`).join(', ')}`;
}

/** What everybody together thinks of a page. */
export const PulseCard = memo(function PulseCard(verdict: BuzzVerdict) {
  const styles = useStyles();
  const { hot_pct: hot, total, opinions } = verdict;
  const tiles = pulseTiles(opinions);
  // Zero is tested first, so pulseHeadline is never asked about a page without verdicts.
  const mode = total === 0 ? 'empty' : pulseHeadline(hot, total);
  return (
    <View accessible aria-label={spoken(mode, verdict, tiles)} style={styles.card}>
      <View style={styles.head}>
        <Text {...dense} style={styles.kicker}>
          QUIPZY PULSE
        </Text>
        {total > 0 && (
          <Text {...dense} style={styles.total}>
            {kCount(total)} {verdicts(total)}
          </Text>
        )}
      </View>
      {mode === 'empty' || mode === 'early' ? (
        <View style={styles.invite}>
          <Text maxFontSizeMultiplier={1.3} style={styles.inviteText}>
            {mode === 'empty' ? 'No verdicts yet. Be the first to call it' : 'Early days. Be one of the first to react'}
          </Text>
          <BuzzIcon name="arrow-down" size={16} color={ORANGE} />
        </View>
      ) : (
        <>
          <Text {...fitOne(0.7, 1.3)} style={styles.headline}>
            {mode === 'pct' ? (
              <>
                <Text style={styles.hot}>{hot}%</Text> {heatWord(hot)}
              </>
            ) : (
              'Mixed reviews'
            )}
          </Text>
          <HeatBar hot={hot ?? 0} />
        </>
      )}
      {tiles.length > 0 && (
        <View style={styles.tiles}>
          {tiles.map(({ reaction, label, pct, soft }) => (
            <View key={reaction} style={[styles.tile, soft && styles.softTile]}>
              <BuzzIcon name={REACTION_ICON[reaction] ?? 'r-love'} size={30} style={soft && styles.softIcon} />
              <Text {...fitOne(0.7)} style={[styles.tileLabel, soft && styles.softText]}>
                {label}
              </Text>
              {mode !== 'early' && (
                <Text {...dense} style={[styles.pct, soft && styles.softText]}>
                  {pct}%
                </Text>
              )}
            </View>
          ))}
        </View>
      )}
    </View>
  );
});

/**
 * Places the knob by percentage but keeps its centre between 2 and 98, so it does not hang half
 * over an end. On a bar 300 wide, 0 lands at 6 and 100 at 294, while 55 stays at 165. The caller
 * turns a null share into 0, which also lands at 6.
 */
function HeatBar({ hot }: { hot: number }) {
  const styles = useStyles();
  return (
    <View style={styles.bar}>
      <LinearGradient colors={HEAT} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={styles.heat} />
      <View style={[styles.knob, { left: `${clamp(hot, 2, 98)}%` }]} />
    </View>
  );
}

/**
 * The knob is 18 wide, and its left margin of -9 puts its middle, not its edge, on the percentage.
 * Card and tiles swap roles with the scheme: surface tiles on cream in the light one, tinted tiles
 * on surface otherwise. The soft styles come later in their arrays and so override the plain tile.
 */
const useStyles = makeStyles((c, scheme) => {
  const warm = buzzWarm(scheme, c);
  return {
    card: { gap: 12, padding: 16, borderRadius: radius.lg, backgroundColor: scheme === 'light' ? warm.creamBg : c.surface },
    head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
    kicker: { ...typo.overline, color: warm.hotInk },
    total: { ...typo.caption, color: c.textMuted },
    invite: { flexDirection: 'row', alignItems: 'center', gap: 6 },
    inviteText: { flexShrink: 1, fontFamily: F.heavy, fontSize: 16, lineHeight: 22, color: c.text },
    headline: { fontFamily: F.display, fontSize: 32, lineHeight: 38, letterSpacing: -0.8, color: c.text },
    hot: { color: warm.hotInk },
    bar: { height: 18, justifyContent: 'center' },
    heat: { height: 10, borderRadius: 5 },
    knob: { position: 'absolute', width: 18, height: 18, marginLeft: -9, borderRadius: 9, borderWidth: 3, borderColor: c.text, backgroundColor: c.surface },
    tiles: { flexDirection: 'row', gap: 6 },
    tile: {
      flex: 1,
      minWidth: 0,
      alignItems: 'center',
      gap: 4,
      paddingVertical: 10,
      borderRadius: radius.sm,
      backgroundColor: scheme === 'light' ? c.surface : warm.hotBg,
    },
    softTile: { backgroundColor: warm.softBg },
    softIcon: { opacity: 0.75 },
    tileLabel: { fontFamily: F.heavy, fontSize: 12, color: c.text },
    softText: { color: c.textMuted },
    pct: { fontFamily: F.black, fontSize: 14, color: warm.hotInk },
  };
});
