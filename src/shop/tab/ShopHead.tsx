/*
 * Draws the band with the title and the ticket count, and below it the drops, the friends'
 * purchases and the heading of the product list. It loads nothing itself: the parent hands in
 * finished data, except for the drops, which come as a whole load result. That lets the drops part
 * choose between content, placeholder and error, and start its own requests.
 */
import { Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { LoadResult } from '@/core/cache/useLoad';
import type { FriendActivity } from '@/core/records/product';
import type { Api } from '@/core/rest/Api';
import { Empty } from '@/ui/Empty';
import { dense } from '@/ui/fitText';
import { Skeleton } from '@/ui/Skeleton';
import { makeStyles } from '@/ui/theme';
import { F, radius, typo } from '@/ui/tokens';
import type { Giveaway } from '../giveaway/giveaway';
import { DropsSection } from './DropsSection';
import { FriendsShopping } from './FriendsShopping';
import { SectionHeader } from './SectionHeader';

/** There is nothing to show, and nothing on its way. */
export const failed = ({ data, error, loading }: Pick<LoadResult<unknown>, 'data' | 'error' | 'loading'>): boolean => data === undefined && error !== null && !loading;

interface ShopHeadProps {
  /** The user's, for the next draw. */
  tickets: number;
  /**
   * The whole result, not just its data, because the part below also needs the error and three
   * ways to ask again.
   */
  drops: LoadResult<Awaited<ReturnType<typeof Api.drops>>>;
  giveaways?: readonly Giveaway[];
  purchases: FriendActivity['recent'];
  /** Nothing came at all: the list says so, once. */
  silent: boolean;
}

/** What stands above the products. */
export function ShopHead({ tickets, drops, giveaways, purchases, silent }: ShopHeadProps) {
  const styles = useStyles();
  // The band itself takes up the safe area, so its background reaches behind the status bar while
  // the title stays clear of it.
  const { top } = useSafeAreaInsets();
  // The pill is left out at zero tickets. When `silent` is set the band still stays, so the screen
  // keeps its title above the list's error.
  return (
    <>
      <View style={[styles.band, { paddingTop: top + 8 }]}>
        <View style={styles.fill}>
          <Text {...dense} style={styles.kicker}>
            WIN IT OR WEAR IT
          </Text>
          <Text role="heading" style={styles.title}>
            Drops
          </Text>
        </View>
        {tickets > 0 && (
          <View style={styles.pill}>
            <Text {...dense} style={styles.pillText}>
              {tickets} ticket{tickets === 1 ? '' : 's'}
            </Text>
          </View>
        )}
      </View>
      {!silent && (
        <View style={styles.column}>
          <Drops drops={drops} giveaways={giveaways} />
          <FriendsShopping recent={purchases} />
          <SectionHeader title="The shop" sub="What you buy brings draw tickets" />
        </View>
      )}
    </>
  );
}

function Drops({ drops, giveaways }: Pick<ShopHeadProps, 'drops' | 'giveaways'>) {
  const styles = useStyles();
  // Each way of asking has its use: `refresh` after the user has entered a drop, `silent` for the
  // repeated polling, and `reload` for the button after a failure.
  const { data, error, refresh, reload, silent } = drops;
  // Data comes first, so drops that are already here stay on screen even if a later request fails.
  if (data) return <DropsSection drops={data.drops} giveaways={giveaways} rules={data.rules} onEntered={() => void refresh()} ask={silent} />;
  // Covers the time before the first answer, and also a new attempt: while that is loading, the
  // load does not count as failed and the placeholder replaces the error.
  if (!failed(drops)) return <Skeleton h={320} r={radius.xl} />;
  return (
    <View style={styles.card}>
      <Empty title="Couldn't load the drops" body={error ?? undefined} action={{ label: 'Try again', onPress: () => void reload() }} />
    </View>
  );
}

/** How far the first block reaches over the band's lower edge. */
const OVERLAP = 28;

/**
 * The band's lower padding is 10 + 28 and the column moves up by the same 28. The first block thus
 * covers the band's edge but leaves 10 free below the title. Both must use `OVERLAP`, or the block
 * would run into the title or lose its overlap.
 */
const useStyles = makeStyles((c) => ({
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 20,
    paddingBottom: 10 + OVERLAP,
    borderBottomWidth: 1,
    borderBottomLeftRadius: 30,
    borderBottomRightRadius: 30,
    borderColor: c.border,
    backgroundColor: c.surface,
  },
  fill: { flex: 1 },
  kicker: { ...typo.overline, letterSpacing: 1.6, color: c.onPrimarySoft },
  title: { fontFamily: F.display, fontSize: 32, lineHeight: 40, letterSpacing: -0.8, color: c.text },
  pill: { paddingHorizontal: 14, paddingVertical: 8, borderRadius: radius.pill, backgroundColor: c.yellowSoft },
  pillText: { ...typo.captionStrong, color: c.onYellowSoft },
  column: { gap: 24, marginTop: -OVERLAP, paddingHorizontal: 16, paddingBottom: 6 },
  card: { borderRadius: radius.xl, backgroundColor: c.surface },
}));
