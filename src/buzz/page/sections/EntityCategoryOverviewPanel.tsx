/*
 * Turns an entity's card data into a verdict card: a heading, a toned badge, metrics and one
 * highlighted line. The verdict comes whole from getCategoryVerdict, and without one nothing is
 * drawn. The heading is chosen here, from type and slug.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';
import { BuzzIcon, splitLeadIcon } from '@/art/BuzzIcon';
import { fitOne } from '@/ui/fitText';
import { makeStyles } from '@/ui/theme';
import { F, radius, typo } from '@/ui/tokens';
import { ORANGE } from '../../board/boardColors';
import { getCategoryVerdict } from '../../board/categoryVerdict';
import { VerdictBadge } from '../../board/VerdictBadge';
import { VerdictMetrics } from '../../board/VerdictMetrics';
import type { BuzzCardData } from '../../buzzRecords';
import { buzzWarm } from '../../buzzWarm';

/**
 * The first match wins, so the order of the tests matters; a type that none of them names ends at
 * the "SPEC & ROAST" heading.
 */
function headingFor({ type, slug }: Pick<BuzzCardData, 'type' | 'slug'>): string {
  if (type === 'movie' || type === 'series') return 'CINEMA POPCORN VERDICT';
  // Products match where "app" or "apps" ends a part of the slug, so "chatapp" counts but "apple"
  // does not. Other types need a hyphen in front, as in "chat-app". Films and series have returned
  // by now, but a game or song with such a slug gets this heading instead of its own.
  if ((type === 'product' ? /apps?(-|$)/ : /-apps?(-|$)/).test(slug)) return 'APP STORE REALITY CHECK';
  if (type === 'song' || type === 'album') return 'AUDIO VIBE CHECK';
  if (type === 'food' || type === 'restaurant') return 'TASTE VS HYPE VERDICT';
  if (type === 'game') return 'GAMING VERDICT';
  return type === 'college' ? 'CAMPUS VERDICT' : 'SPEC & ROAST VERDICT';
}

/** What the crowd's reactions say of a page, in the words of its category. */
export const EntityCategoryOverviewPanel = memo(function EntityCategoryOverviewPanel({ entity }: { entity: BuzzCardData }) {
  const styles = useStyles();
  // The badge may start with an icon; splitLeadIcon parts it from the words, and just the words
  // are shown.
  const verdict = getCategoryVerdict(entity);
  if (!verdict) return null;
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <Text {...fitOne()} style={styles.heading}>
          {headingFor(entity)}
        </Text>
        <VerdictBadge tone={verdict.tone} text={splitLeadIcon(verdict.badge).text} />
      </View>
      <VerdictMetrics {...verdict} />
      <View style={styles.highlight}>
        <BuzzIcon name="flame" size={18} color={ORANGE} />
        <Text numberOfLines={2} maxFontSizeMultiplier={1.3} style={styles.words}>
          {verdict.highlight}
        </Text>
      </View>
    </View>
  );
});

const useStyles = makeStyles((c, scheme) => {
  const warm = buzzWarm(scheme, c);
  return {
    card: { gap: 10, padding: 14, borderWidth: 1, borderRadius: radius.lg, borderColor: warm.line, backgroundColor: c.surface },
    head: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
    heading: { ...typo.overline, flexShrink: 1, color: warm.hotInk },
    highlight: { flexDirection: 'row', alignItems: 'center', gap: 8, padding: 10, borderRadius: radius.sm, backgroundColor: warm.hotBg },
    words: { flex: 1, fontFamily: F.bold, fontSize: 14, lineHeight: 19, color: c.textBody },
  };
});
