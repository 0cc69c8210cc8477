/*
 * Presents one page as a large card, with its art, name, blurb and a verdict worked out from the
 * page's own data. The verdict is optional and feeds three places: the badge, the metrics and the
 * closing line. A tap goes to the caller's `onOpen` if there is one; otherwise the card does the
 * navigation itself.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';
import { BuzzIcon, splitLeadIcon } from '@/art/BuzzIcon';
import { IconChevronRight } from '@/art/glyphs';
import { pushOnce } from '@/nav/pushOnce';
import { haptic } from '@/ui/touch/haptic';
import { PressScale } from '@/ui/touch/PressScale';
import { makeStyles, useColors } from '@/ui/theme';
import { F, radius, typo } from '@/ui/tokens';
import { BuzzArt } from '../BuzzArt';
import { prefetchBuzzEntity } from '../buzzEntity';
import { buzzPath } from '../buzzLinks';
import type { BuzzCardData } from '../buzzRecords';
import type { SectionSource } from '../buzzSections';
import { useBuzzWarm } from '../buzzWarm';
import { TypePill } from '../cards/BuzzPills';
import type { OpenBuzz } from '../openBuzz';
import { getCategoryVerdict } from './categoryVerdict';
import { useBoardInk } from './useBoardInk';
import { VerdictBadge } from './VerdictBadge';
import { VerdictMetrics } from './VerdictMetrics';

interface CategorySpotlightCardProps {
  e: BuzzCardData;
  /**
   * Only passed along to `onOpen`; the card's own navigation does not use it.
   */
  source?: SectionSource;
  /** Without it the card opens the page itself. */
  onOpen?: OpenBuzz;
}

/** The first page of a category, with what the crowd says of it. */
export const CategorySpotlightCard = memo(function CategorySpotlightCard({ e, source = 'trending', onOpen }: CategorySpotlightCardProps) {
  const styles = useStyles();
  const warm = useBuzzWarm();
  const { textSubtle } = useColors();
  const { ink } = useBoardInk();
  // Without a verdict the badge and the metrics drop out and the last line falls back to a fixed
  // sentence, so the card still works as a link.
  const verdict = getCategoryVerdict(e);
  // The two ways of opening exclude each other. With `onOpen` the haptic, the prefetch and the
  // push below are all skipped, so the handler has to do whatever of that it wants.
  const open = () => {
    // The position is fixed at 0 because this card stands alone and not in a list.
    if (onOpen) return onOpen(e, 0, source);
    haptic.tick();
    // The prefetch is called ahead of the push, so that loading can begin before the new screen
    // asks for the page.
    prefetchBuzzEntity(e.slug);
    pushOnce(buzzPath(e.slug));
  };
  // Of the verdict's badge only the text left by `splitLeadIcon` is shown, and an empty blurb
  // takes up no line.
  return (
    <PressScale feedback="none" onPress={open} style={[styles.card, { borderColor: warm.line }]}>
      <View style={styles.top}>
        <BuzzArt e={e} size={58} r={18} />
        <View style={styles.words}>
          <View style={styles.kind}>
            {verdict && <VerdictBadge tone={verdict.tone} text={splitLeadIcon(verdict.badge).text} />}
            <TypePill type={e.type} />
          </View>
          <Text numberOfLines={1} style={styles.name}>
            {e.name}
          </Text>
          {e.blurb !== '' && (
            <Text numberOfLines={2} style={styles.blurb}>
              {e.blurb}
            </Text>
          )}
        </View>
      </View>
      {verdict && <VerdictMetrics {...verdict} />}
      <View style={[styles.foot, { borderColor: warm.hairline }]}>
        <BuzzIcon name="flame" size={16} color={ink} />
        <Text numberOfLines={1} style={styles.highlight}>
          {verdict?.highlight ?? 'See what people are saying'}
        </Text>
        <IconChevronRight size={16} color={textSubtle} />
      </View>
    </PressScale>
  );
});

const useStyles = makeStyles((c) => ({
  card: { gap: 12, marginTop: 12, padding: 14, borderRadius: radius.lg, borderWidth: 1, backgroundColor: c.surface },
  top: { flexDirection: 'row', gap: 12 },
  words: { flex: 1, minWidth: 0, gap: 3 },
  kind: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 6 },
  name: { fontFamily: F.displayBold, fontSize: 18, lineHeight: 23, color: c.text },
  blurb: { ...typo.caption, color: c.textMuted },
  foot: { flexDirection: 'row', alignItems: 'center', gap: 6, paddingTop: 10, borderTopWidth: 1 },
  highlight: { flex: 1, fontFamily: F.bold, fontSize: 14, lineHeight: 19, color: c.textBody },
}));
