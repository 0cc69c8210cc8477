/*
 * Draws a Buzz page as one pressable card in a list. BuzzCard works out the rank, the stats, the
 * spoken label and the row of pills, then passes them to the full layout when the page has a blurb
 * or a latest snippet, and to the compact one when it has neither. The label speaks for the whole
 * card and is put together apart from the visible text, so a change to one calls for a look at the
 * other.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { memo, type ReactNode } from 'react';
import { Text, View } from 'react-native';
import Animated, { FadeInDown } from 'react-native-reanimated';
import { BuzzIcon } from '@/art/BuzzIcon';
import { Icon } from '@/art/Icon';
import { VerifiedBadge } from '@/art/VerifiedBadge';
import { typeLabel } from '@/core/posts/buzzBadge';
import { Image } from '@/platform/image';
import { useCalm } from '@/ui/calm';
import { PressScale } from '@/ui/touch/PressScale';
import { makeStyles, useColors } from '@/ui/theme';
import { F, radius } from '@/ui/tokens';
import { useKeyedState } from '@/ui/useKeyedState';
import { BuzzArt } from '../BuzzArt';
import { tintFor } from '../BuzzIllustration';
import { buzzImageSpec, buzzThumbUrl } from '../buzzImages';
import { cardStats, compactCount, moveBadge } from '../buzzLabels';
import type { BuzzCardData } from '../buzzRecords';
import { type PlacedBuzz, pressesOf } from '../openBuzz';
import { FollowingPill, MoveBadge, TypePill } from './BuzzPills';

const DOT = '  ·  ';
/**
 * Places 1 to 10 get a rank pill, and 1 to 3 of them the solid red one.
 */
const RANKS = 10;
const PODIUM = 3;

interface BuzzCardProps extends PlacedBuzz {
  /** Comes in with a small rise. */
  enter?: boolean;
}

/** The place that a trending card shows, with its move. */
function rankOf({ e, source }: PlacedBuzz) {
  const { rank, move } = e;
  // The null for other sources, missing ranks and places past the tenth hides the pill and also
  // silences the rank in the label. The move goes with it, so a page at 11 shows no arrow either.
  return source === 'trending' && rank !== null && rank >= 1 && rank <= RANKS ? { rank, move: moveBadge(move) } : null;
}

/** A Buzz page with what people say about it; one line high when nobody has said anything. */
export const BuzzCard = memo(function BuzzCard({ enter = false, ...placed }: BuzzCardProps) {
  const styles = useStyles();
  const calm = useCalm();
  // Without enter, the remaining props are what rankOf and pressesOf need. As memo compares props
  // by identity, a page has to be replaced and not edited in place for its card to redraw.
  const { e, position } = placed;
  const ranked = rankOf(placed);
  const stats = cardStats(e);
  // Missing parts stay in as falsy values and are filtered out when the label is joined. All the
  // stats are spoken, although the full layout has room for two.
  const spoken = [
    e.name,
    typeLabel(e.type),
    ranked && `number ${ranked.rank} trending${ranked.move ? `, ${ranked.move.a11y}` : ''}`,
    ...stats,
    e.blurb,
    e.latest && `latest from @${e.latest.username}: ${e.latest.snippet}`,
  ];
  // Built here because both layouts use it, in different places: above the name in the full card,
  // below it in the compact one.
  const meta = (
    <View style={styles.meta}>
      <TypePill type={e.type} />
      {ranked && (
        <View style={[styles.rank, ranked.rank <= PODIUM && styles.podium]}>
          <Text style={[styles.rankText, ranked.rank <= PODIUM && styles.podiumText]}>#{ranked.rank}</Text>
        </View>
      )}
      {ranked?.move && <MoveBadge m={ranked.move} />}
      {e.verified && <VerifiedBadge size={15} />}
    </View>
  );
  // Both are separate components, so a page that gets its first words while on screen has the
  // inside of its card mounted anew, and state held in there is lost.
  const Layout = e.blurb || e.latest?.snippet ? FullCard : CompactCard;
  // Cards come in one after the other, 50 ms apart, but the wait stops growing at the fifth
  // position: position 3 waits 150 ms, positions 5 and 12 both 250 ms. In calm mode a card appears
  // without any movement.
  return (
    <Animated.View
      entering={enter && !calm ? FadeInDown.delay(Math.min(position, 5) * 50).springify().damping(18).stiffness(180).mass(1) : undefined}
    >
      <PressScale {...pressesOf(placed)} aria-label={spoken.filter(Boolean).join('. ')} accessibilityHint="Opens what people think" style={styles.card}>
        <Layout e={e} meta={meta} stats={stats} />
      </PressScale>
    </Animated.View>
  );
});

/**
 * Shared by both layouts so that BuzzCard can swap them freely. The compact one leaves stats aside
 * and words its own line.
 */
interface LayoutProps {
  e: BuzzCardData;
  meta: ReactNode;
  stats: readonly string[];
}

/**
 * Each part with nothing to show is left out whole, so no empty gap remains. "Open Buzz" is plain
 * text and not a button of its own; the press is caught by the PressScale around the layout.
 */
function FullCard({ e, meta, stats }: LayoutProps) {
  const styles = useStyles();
  const { onOrangeSoft } = useColors();
  return (
    <>
      <Cover e={e} />
      <View style={styles.body}>
        <View style={styles.row}>
          <BuzzArt e={e} size={64} r={20} />
          <View style={styles.words}>
            {meta}
            <Text numberOfLines={2} style={styles.name}>
              {e.name}
            </Text>
            {stats.length > 0 && (
              <Text numberOfLines={1} style={styles.stats}>
                {stats.slice(0, 2).join(DOT)}
              </Text>
            )}
          </View>
        </View>
        {e.blurb !== '' && (
          <Text numberOfLines={2} style={styles.blurb}>
            {e.blurb}
          </Text>
        )}
        {e.latest?.snippet ? (
          <View style={styles.latest}>
            <Text numberOfLines={2} style={styles.latestText}>
              <Text style={styles.author}>@{e.latest.username} </Text>
              {e.latest.snippet}
            </Text>
          </View>
        ) : null}
        <View style={styles.foot}>
          <Text style={styles.open}>Open Buzz</Text>
          <Icon name="chevron-right" size={16} color={onOrangeSoft} />
          <View style={styles.space} />
          {e.following && <FollowingPill />}
        </View>
      </View>
    </>
  );
}

function CompactCard({ e, meta }: LayoutProps) {
  const styles = useStyles();
  const { onOrangeSoft, textSubtle } = useColors();
  const { followers, conversations } = e;
  // Zero counts drop out: 3 followers and 1 conversation read "3 followers  ·  1 roast", and a
  // page with neither gets no line at all. The singular depends on the raw number and not on its
  // shortened form.
  const line = [
    followers > 0 && `${compactCount(followers)} ${followers === 1 ? 'follower' : 'followers'}`,
    conversations > 0 && `${compactCount(conversations)} ${conversations === 1 ? 'roast' : 'roasts'}`,
  ].filter(Boolean);
  // The row style comes after body, so its gap of 12 wins over the 10 there. The flame appears
  // when there are no followers, which means that the line then holds roasts alone. A followed
  // page shows its pill where the chevron would be.
  return (
    <View style={[styles.body, styles.row]}>
      <View style={styles.smallArt}>
        <BuzzArt e={e} size={52} r={16} />
      </View>
      <View style={styles.words}>
        <Text numberOfLines={1} style={styles.name}>
          {e.name}
        </Text>
        {meta}
        {line.length > 0 && (
          <View style={styles.heat}>
            {followers === 0 && <BuzzIcon name="flame" size={13} color={onOrangeSoft} />}
            <Text numberOfLines={1} style={styles.stats}>
              {line.join(DOT)}
            </Text>
          </View>
        )}
      </View>
      {e.following ? <FollowingPill /> : <Icon name="chevron-right" size={18} color={textSubtle} />}
    </View>
  );
}

/** A banner, or a stripe in the colours of the page's kind. */
function Cover({ e: { cover_url, type } }: { e: BuzzCardData }) {
  const styles = useStyles();
  // The failure is remembered against cover_url, so a page that gets another cover has it tried
  // afresh.
  const [failed, fail] = useKeyedState(cover_url, false);
  // The size sets the shape of the banner, but never taller than 2 to 1: a cover of 1600 by 900
  // would be drawn at 2 and cropped, one of 1500 by 500 keeps its 3.
  const { w, h } = buzzImageSpec(type).cover;
  const url = cover_url && !failed ? buzzThumbUrl(cover_url) : null;
  // Covers both a page without a banner and one whose banner failed to load, since onError sets
  // the flag and brings the drawing back here.
  if (!url) return <LinearGradient colors={tintFor(type)} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={styles.stripe} />;
  return (
    <Image
      source={url}
      recyclingKey={url}
      contentFit="cover"
      cachePolicy="memory-disk"
      transition={180}
      accessibilityIgnoresInvertColors
      onError={() => fail(true)}
      style={[styles.cover, { aspectRatio: Math.max(w / h, 2) }]}
    />
  );
}

/**
 * The hidden overflow of card clips the banner and the stripe to the rounded corners. The empty
 * space style grows to push the Following pill to the far end of the foot.
 */
const useStyles = makeStyles((c) => ({
  card: { overflow: 'hidden', borderRadius: radius.lg, backgroundColor: c.surface },
  cover: { width: '100%', backgroundColor: c.mediaPlaceholder },
  stripe: { height: 6 },
  body: { gap: 10, padding: 14 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  smallArt: { width: 52, alignItems: 'center' },
  words: { flex: 1, gap: 4 },
  meta: { flexDirection: 'row', alignItems: 'center', flexWrap: 'wrap', gap: 6 },
  name: { fontFamily: F.displayBold, fontSize: 18, lineHeight: 23, color: c.text },
  stats: { flexShrink: 1, fontFamily: F.semi, fontSize: 13, lineHeight: 18, color: c.textMuted },
  heat: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  blurb: { fontFamily: F.medium, fontSize: 15, lineHeight: 21, color: c.textBody },
  latest: { paddingHorizontal: 12, paddingVertical: 9, borderRadius: radius.sm, backgroundColor: c.surface2 },
  latestText: { fontFamily: F.medium, fontSize: 14, lineHeight: 19, color: c.textBody },
  author: { fontFamily: F.black },
  foot: { flexDirection: 'row', alignItems: 'center', gap: 2, minHeight: 26 },
  open: { fontFamily: F.heavy, fontSize: 14, lineHeight: 19, color: c.onOrangeSoft },
  space: { flex: 1 },
  rank: { paddingHorizontal: 8, paddingVertical: 3, borderRadius: radius.pill, backgroundColor: c.redSoft },
  rankText: { fontFamily: F.black, fontSize: 11, lineHeight: 14, color: c.onDangerSoft },
  podium: { backgroundColor: c.red },
  podiumText: { color: c.white },
}));
