/*
 * Shows the average rating beside a bar for each star. The content is built once as whole and then
 * wrapped in one of two ways: a single button when onPress is given and stars can't be picked,
 * otherwise a labelled group. With onPickStar the rows become buttons themselves.
 */
import { StyleSheet, Text, View } from 'react-native';
import { dense, fitOne } from '@/ui/fitText';
import { PressScale } from '@/ui/touch/PressScale';
import { F, radius, typo } from '@/ui/tokens';
import { kCount } from '../../board/kCount';
import type { RatingSummary } from '../../ratingSummary';
import type { BuzzStyle } from '../../styles/entityStyles';
import type { StylePalette } from '../../styles/stylePalettes';
import { ratingVerdictWord } from '../reviews/reviewRules';
import { Stars } from '../reviews/Stars';

/**
 * Top row first. The values also index dist, where one star is at 0 and five stars at 4.
 */
const STARS = [5, 4, 3, 2, 1] as const;
/** A single review among hundreds still shows, in percent of the track. */
const BAR_MIN = 6;

interface RatingMiniProps {
  r: RatingSummary;
  p: StylePalette;
  /**
   * Affects just the verdict word.
   */
  style?: BuzzStyle;
  /** The reviews on show gave so many stars. */
  activeStar?: number | null;
  onPickStar?: (star: number) => void;
  /** Presses the whole, where the stars can't be picked. */
  onPress?: () => void;
}

const reviews = (count: number) => (count === 1 ? 'review' : 'reviews');

/** What a page's stars come to, and how they are spread. */
export function RatingMini({ r: { avg, count, dist }, p, style = 'generic', activeStar, onPickStar, onPress }: RatingMiniProps) {
  const verdict = ratingVerdictWord(style, avg);
  // The floor of 1 keeps the bar widths from dividing by zero when there are no reviews.
  const most = Math.max(1, ...dist);
  // Speaks the average as it comes, while the visible figure is cut to one decimal: 4.25 is spoken
  // whole. A null average shows "-" and empty stars.
  const label = avg === null ? 'No reviews yet' : `Rated ${avg} out of 5 from ${count} ${reviews(count)}`;
  const whole = (
    <>
      <View style={styles.sum}>
        <Text {...dense} style={[styles.avg, { color: p.ink }]}>
          {avg?.toFixed(1) ?? '-'}
          <Text style={[styles.of, { color: p.muted }]}>/5</Text>
        </Text>
        <Stars value={avg ?? 0} size="sm" empty={p.muted} />
        {verdict && (
          <Text {...fitOne()} style={[styles.verdict, { color: p.accent, backgroundColor: p.chip }]}>
            {verdict.word}
          </Text>
        )}
        <Text {...dense} style={[styles.count, { color: p.muted }]}>
          {kCount(count)} {reviews(count)}
        </Text>
      </View>
      <View style={styles.bars}>
        {STARS.map((star) => {
          const given = dist[star - 1] ?? 0;
          // The number is a share of all reviews, but the bar is measured against the fullest row.
          // With 200 reviews and 120 at five stars, that row says 60% and fills its track. Two
          // reviews at one star say 1%, and their bar of 1.7 is raised to 6.
          const pct = count === 0 ? 0 : Math.round((100 * given) / count);
          const active = star === activeStar;
          // Rows fade when another star is active; with none active they all keep full strength.
          const faded = !!activeStar && !active;
          const row = (
            <>
              <Text {...dense} style={[styles.star, { color: active ? p.accent : p.muted }]}>
                {star}★
              </Text>
              <View style={styles.track}>
                <View
                  style={[
                    styles.bar,
                    { width: `${given === 0 ? 0 : Math.max(BAR_MIN, (100 * given) / most)}%`, backgroundColor: p.accent },
                    faded && styles.faded,
                  ]}
                />
              </View>
              <Text {...dense} style={[styles.pct, { color: active ? p.ink : p.muted }]}>
                {pct}%
              </Text>
            </>
          );
          const look = [styles.row, active && styles.active];
          if (!onPickStar) {
            return (
              <View key={star} style={look}>
                {row}
              </View>
            );
          }
          // Pressing the active star reports it again, so clearing the filter is up to the caller.
          return (
            <PressScale
              key={star}
              aria-label={`Filter ${star} star reviews (${pct}%)`}
              aria-selected={active}
              feedback="tick"
              onPress={() => onPickStar(star)}
              style={[look, styles.pickable]}
            >
              {row}
            </PressScale>
          );
        })}
      </View>
    </>
  );
  // When both handlers are given, onPress is not used, which avoids buttons inside a button.
  if (onPress && !onPickStar) {
    return (
      <PressScale aria-label={label} onPress={onPress} style={styles.mini}>
        {whole}
      </PressScale>
    );
  }
  // Grouping into one accessible element would hide the star buttons from screen readers, so it is
  // done just when there are none.
  return (
    <View role="group" accessible={!onPickStar} aria-label={label} style={styles.mini}>
      {whole}
    </View>
  );
}

/**
 * Minimum widths on the star and percentage columns help the tracks line up from row to row. The
 * taller pickable row comes after the plain one in its array and so wins.
 */
const styles = StyleSheet.create({
  mini: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  sum: { minWidth: 78, alignItems: 'center', gap: 5 },
  avg: { fontFamily: F.display, fontSize: 32, lineHeight: 36, letterSpacing: -0.8 },
  of: { fontFamily: F.heavy, fontSize: 14, letterSpacing: 0 },
  verdict: { ...typo.captionStrong, maxWidth: 110, paddingHorizontal: 9, paddingVertical: 3, borderRadius: radius.pill, overflow: 'hidden' },
  count: typo.caption,
  bars: { flex: 1, minWidth: 0 },
  row: { minHeight: 22, flexDirection: 'row', alignItems: 'center', gap: 8 },
  pickable: { minHeight: 30 },
  active: { transform: [{ scaleY: 1.05 }] },
  star: { ...typo.captionStrong, minWidth: 22 },
  track: { flex: 1, height: 8, borderRadius: 4, overflow: 'hidden', backgroundColor: 'rgba(128,128,128,0.28)' },
  bar: { height: 8, borderRadius: 4 },
  faded: { opacity: 0.38 },
  pct: { ...typo.caption, minWidth: 36, textAlign: 'right' },
});
