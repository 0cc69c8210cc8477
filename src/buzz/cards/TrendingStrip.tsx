/*
 * Draws a sideways rail of ranked pages under a heading that adds up their conversations. With
 * live on, it shows a red dot, the ranks the records carry and how each page has moved. With live
 * off, the places are simply the order of the items, and no moves are shown. Pressing down on a
 * page calls prepareBuzz with its slug, and the completed press calls onOpen with the page, its
 * index and the source.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';
import { BuzzIcon } from '@/art/BuzzIcon';
import { prepareBuzz } from '@/nav/prepare';
import { HRail } from '@/ui/HRail';
import { PressScale } from '@/ui/touch/PressScale';
import { makeStyles, useColors } from '@/ui/theme';
import { F, typo } from '@/ui/tokens';
import { BuzzArt } from '../BuzzArt';
import { moveBadge } from '../buzzLabels';
import type { BuzzCardData } from '../buzzRecords';
import type { OpenBuzz } from '../openBuzz';
import { MoveBadge } from './BuzzPills';

/**
 * Limits the rail only; the total in the heading still counts the items beyond it.
 */
const SHOWN = 10;
/**
 * Places up to this one get the red badge. It is compared with the place shown, not with the
 * index.
 */
const PODIUM = 3;

/** Other than elsewhere in Buzz, thousands go on past a lakh. */
const totalText = (total: number) => (total < 1000 ? String(total) : `${(total / 1000).toFixed(1).replace(/\.0$/, '')}k`);

interface TrendingStripProps {
  items: readonly BuzzCardData[];
  onOpen: OpenBuzz;
  title?: string;
  /** The places are those of this moment. */
  live?: boolean;
}

/** The pages that everybody talks about, with their places. */
export const TrendingStrip = memo(function TrendingStrip({ items, onOpen, title = 'Trending now', live = true }: TrendingStripProps) {
  const styles = useStyles();
  const { onOrangeSoft } = useColors();
  // One page alone makes no ranking, so fewer than two draw nothing. This return has to stay below
  // the hooks, which must run in the same order on each render.
  if (items.length < 2) return null;
  // Sums all items, also those past SHOWN. The sum is then shortened: 955 stays "955", 1240
  // becomes "1.2k" and 2000 becomes "2k". A sum of 0 hides the whole count.
  const total = items.reduce((sum, { conversations }) => sum + conversations, 0);
  return (
    <View style={styles.strip}>
      <View accessibilityRole="header" style={styles.head}>
        {live && <View style={styles.dot} />}
        <Text numberOfLines={1} style={styles.title}>
          {title}
        </Text>
        {total > 0 && (
          <View style={styles.total}>
            <BuzzIcon name="flame" size={14} color={onOrangeSoft} />
            <Text style={styles.totalText}>
              {totalText(total)} {total === 1 ? 'roast' : 'roasts'} today
            </Text>
          </View>
        )}
      </View>
      <HRail style={styles.rail}>
        {items.slice(0, SHOWN).map((e, i) => {
          // A record's own rank counts only while live and above 0; otherwise the place in the
          // list is used. A page with rank 4 at index 1 shows 4 when live and 2 when not, and one
          // without a rank at index 4 shows 5. Ranks and list places can thus mix in one strip,
          // and a number may occur twice.
          const rank = live && e.rank !== null && e.rank > 0 ? e.rank : i + 1;
          const move = live ? moveBadge(e.move) : null;
          // onOpen gets the index i, which starts at 0, and not the rank on the badge.
          return (
            <PressScale
              key={e.id}
              aria-label={`Number ${rank}, ${e.name}${move ? `, ${move.a11y}` : ''}`}
              onPressIn={() => prepareBuzz(e.slug)}
              onPress={() => onOpen(e, i, live ? 'trending' : 'popular')}
              style={styles.item}
            >
              <View style={styles.art}>
                <BuzzArt e={e} size={72} r={18} />
                <View style={[styles.rank, rank <= PODIUM && styles.podium]}>
                  <Text allowFontScaling={false} style={[styles.rankText, rank <= PODIUM && styles.podiumText]}>
                    {rank}
                  </Text>
                </View>
              </View>
              <Text numberOfLines={2} style={styles.name}>
                {e.name}
              </Text>
              {move && <MoveBadge m={move} />}
            </PressScale>
          );
        })}
      </HRail>
    </View>
  );
});

/**
 * The rank badge sticks out of the art by 6 at the top, and the rail's paddingTop of 6 leaves room
 * for that. A minWidth of 26 with a radius of 13 gives a circle for short numbers and lets longer
 * ones widen into a pill.
 */
const useStyles = makeStyles((c) => ({
  strip: { gap: 12 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 16 },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: c.red },
  title: { ...typo.title3, flexGrow: 1, flexShrink: 1, color: c.text },
  total: { flexDirection: 'row', alignItems: 'center', gap: 3 },
  totalText: { fontFamily: F.heavy, fontSize: 13, lineHeight: 18, color: c.onOrangeSoft },
  rail: { gap: 12, paddingHorizontal: 16, paddingTop: 6 },
  item: { width: 92, alignItems: 'center', gap: 5 },
  art: { alignItems: 'center' },
  rank: {
    position: 'absolute',
    left: -8,
    top: -6,
    minWidth: 26,
    height: 26,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 13,
    borderWidth: 2,
    borderColor: c.bg,
    backgroundColor: c.text,
  },
  podium: { backgroundColor: c.red },
  rankText: { fontFamily: F.black, fontSize: 12, color: c.bg },
  podiumText: { color: c.white },
  name: { textAlign: 'center', fontFamily: F.bold, fontSize: 13, lineHeight: 17, color: c.text },
}));
