import type { FlashListRef } from '@shopify/flash-list';
import { useRef } from 'react';
import { Text, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useLoad } from '@/core/cache/useLoad';
import type { Product } from '@/core/records/product';
import { Api } from '@/core/rest/Api';
import { useTabBarScroll } from '@/nav/tabChrome';
import { useNavContent } from '@/nav/useNavContent';
import { useTabBarSpace } from '@/nav/useTabBarSpace';
import { FocusScreen } from '@/ui/activity';
import { AnimatedRecyclingList } from '@/ui/AnimatedRecyclingList';
import { Empty } from '@/ui/Empty';
import { dense } from '@/ui/fitText';
import { toast } from '@/ui/layers/toast';
import { RefreshControl } from '@/ui/RefreshControl';
import { Skeleton } from '@/ui/Skeleton';
import { makeStyles, useColors } from '@/ui/theme';
import { F, radius, typo } from '@/ui/tokens';
import { useReturn } from '@/ui/useReturn';
import { ProductTile } from '../ProductTile';
import { BoostCard } from '../referrals/BoostCard';
import { useClaimReferral } from '../referrals/useClaimReferral';
import { DROPS_KEY, FRIENDS_KEY, REFERRAL_KEY, SHOP_KEY } from '../shopKeys';
import { DropsSection } from './DropsSection';
import { FriendsShopping } from './FriendsShopping';
import { SectionHeader } from './SectionHeader';

const TAB = 'shop';

/** Drops, what friends bought, and everything that is for sale. */
export function Shop() {
  const styles = useStyles();
  const { primary } = useColors();
  const { top } = useSafeAreaInsets();
  const bottom = useTabBarSpace();
  const { width } = useWindowDimensions();

  const shop = useLoad(SHOP_KEY, Api.shop);
  const drops = useLoad(DROPS_KEY, Api.drops);
  const friends = useLoad(FRIENDS_KEY, Api.friendPurchases);
  const referral = useLoad(REFERRAL_KEY, Api.referral);
  const all = [shop, drops, friends, referral];
  const refresh = () => void Promise.all(all.map((load) => load.refresh()));
  const bought = () => void Promise.all([shop.silent(), drops.silent()]);
  // Stock and drops have moved on meanwhile.
  useReturn(bought);
  useNavContent(TAB, shop.data !== undefined);
  useClaimReferral(() => {
    toast.ok('Invite counted. You both get more chances', '🎁');
    void referral.silent();
  });

  const list = useRef<FlashListRef<Product>>(null);
  const { onScroll } = useTabBarScroll(TAB, list, { onTop: refresh });
  const { products, myTickets = 0 } = shop.data ?? {};

  const head = (
    <View style={styles.head}>
      <View style={[styles.band, { paddingTop: top + 8 }]}>
        <View style={styles.fill}>
          <Text {...dense} style={styles.kicker}>
            WIN IT OR WEAR IT
          </Text>
          <Text role="heading" style={styles.title}>
            Drops
          </Text>
        </View>
        {myTickets > 0 && (
          <View style={styles.pill}>
            <Text {...dense} style={styles.pillText}>
              {myTickets} ticket{myTickets === 1 ? '' : 's'}
            </Text>
          </View>
        )}
      </View>
      <View style={styles.column}>
        {drops.data ? (
          <DropsSection drops={drops.data.drops} rules={drops.data.rules} onEntered={() => void drops.refresh()} />
        ) : drops.error !== null && !drops.loading ? (
          <View style={styles.card}>
            <Empty title="Couldn't load the drops" body={drops.error} action={{ label: 'Try again', onPress: () => void drops.reload() }} />
          </View>
        ) : (
          <Skeleton h={320} r={radius.xl} />
        )}
        {friends.data && <FriendsShopping recent={friends.data.recent} />}
        <SectionHeader title="The shop" sub="What you buy brings draw tickets" />
      </View>
    </View>
  );

  const noProducts = () => {
    if (products) return <Empty rasa="karuna" title="Sold out of everything" body="New things are on their way." />;
    if (shop.error !== null && !shop.loading) {
      return <Empty rasa="bhayanaka" title="Couldn't load the shop" body={shop.error} action={{ label: 'Try again', onPress: () => void shop.reload() }} />;
    }
    const side = (width - 44) / 2;
    return (
      <View aria-busy aria-label="Loading" style={styles.waiting}>
        {[1, 2, 3, 4].map((n) => (
          <Skeleton key={n} w={side} h={side + 96} r={radius.lg} />
        ))}
      </View>
    );
  };

  return (
    <FocusScreen>
      <AnimatedRecyclingList
        ref={list}
        data={products ?? []}
        numColumns={2}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => (
          <View style={styles.cell}>
            <ProductTile p={item} onBought={bought} friends={friends.data?.byProduct[item.id]} />
          </View>
        )}
        onScroll={onScroll}
        scrollEventThrottle={16}
        showsVerticalScrollIndicator={false}
        refreshControl={
          <RefreshControl refreshing={all.some(({ refreshing }) => refreshing)} onRefresh={refresh} tintColor={primary} colors={[primary]} progressViewOffset={top} />
        }
        ListHeaderComponent={head}
        ListEmptyComponent={noProducts()}
        ListFooterComponent={
          referral.data ? (
            <View style={styles.foot}>
              <BoostCard r={referral.data} bonusCap={drops.data?.drops[0]?.referral_bonus_cap} />
            </View>
          ) : null
        }
        contentContainerStyle={{ paddingHorizontal: GRID_MARGIN, paddingBottom: bottom }}
      />
    </FocusScreen>
  );
}

const MARGIN = 16;
const HALF_GAP = 6;
const GRID_MARGIN = MARGIN - HALF_GAP;
/** How far the first block reaches over the band's lower edge. */
const OVERLAP = 28;

const useStyles = makeStyles((c) => ({
  head: { marginHorizontal: -GRID_MARGIN },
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
  column: { gap: 24, marginTop: -OVERLAP, paddingHorizontal: MARGIN, paddingBottom: 12 - HALF_GAP },
  card: { borderRadius: radius.xl, backgroundColor: c.surface },
  cell: { flex: 1, padding: HALF_GAP },
  waiting: { flexDirection: 'row', flexWrap: 'wrap', gap: 2 * HALF_GAP, padding: HALF_GAP },
  foot: { paddingHorizontal: HALF_GAP, paddingTop: 24 - HALF_GAP },
}));
