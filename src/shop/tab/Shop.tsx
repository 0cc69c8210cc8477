/*
 * Builds the shop tab as a single scrolling list: drops and friends' purchases as its header,
 * products in two columns, and the referral card as its footer. Five separate loads feed it, so
 * each part appears when its own answer arrives and one failure need not blank the rest. Pulling
 * down refreshes all five, while a purchase or a return to the screen updates only what a sale can
 * change. The loads stay in this component and are passed down as props.
 */
import type { FlashListRef } from '@shopify/flash-list';
import { useRef } from 'react';
import { useWindowDimensions, View } from 'react-native';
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
import { RefreshControl } from '@/ui/RefreshControl';
import { Skeleton } from '@/ui/Skeleton';
import { makeStyles } from '@/ui/theme';
import { radius } from '@/ui/tokens';
import { useReturn } from '@/ui/useReturn';
import { giveawayForProduct } from '../giveaway/giveaway';
import { GIVEAWAYS_KEY, GiveawayApi } from '../giveaway/GiveawayApi';
import { ProductTile } from '../tile/ProductTile';
import { BoostCard } from '../referrals/BoostCard';
import { useClaimReferral } from '../referrals/useClaimReferral';
import { DROPS_KEY, FRIENDS_KEY, REFERRAL_KEY, SHOP_KEY } from '../shopKeys';
import { failed, ShopHead } from './ShopHead';

/**
 * Both navigation hooks below get this same name, so that they refer to one tab.
 */
const TAB = 'shop';

/** Drops, what friends bought, and everything that is for sale. */
export function Shop() {
  const styles = useStyles();
  const { top } = useSafeAreaInsets();
  const bottom = useTabBarSpace();
  const { width } = useWindowDimensions();

  const shop = useLoad(SHOP_KEY, Api.shop);
  const drops = useLoad(DROPS_KEY, Api.drops);
  const friends = useLoad(FRIENDS_KEY, Api.friendPurchases);
  const referral = useLoad(REFERRAL_KEY, Api.referral);
  const giveaways = useLoad(GIVEAWAYS_KEY, GiveawayApi.active);
  // A load added here joins the pull to refresh and its spinner; nothing else needs changing for
  // that.
  const all = [shop, drops, friends, referral, giveaways];
  const refresh = () => void Promise.all(all.map((load) => load.refresh()));
  // Leaves out friends and referral. It also runs after a purchase on a tile, not just on return.
  const bought = () => void Promise.all([shop.silent(), drops.silent(), giveaways.silent()]);
  // Stock and drops have moved on meanwhile.
  useReturn(bought);
  // Tests for an answer, not for products: an empty shop counts as content too.
  useNavContent(TAB, shop.data !== undefined);
  useClaimReferral(() => void referral.silent());

  const list = useRef<FlashListRef<Product>>(null);
  const { onScroll } = useTabBarScroll(TAB, list, { onTop: refresh });
  const products = shop.data?.products;

  // The order of the checks matters. An answer without products means sold out, even if a later
  // refresh failed; only without any answer can it be an error, and whatever remains is still
  // loading.
  const noProducts = () => {
    if (products) return <Empty rasa="karuna" title="Sold out of everything" body="New things are on their way." />;
    if (failed(shop)) {
      return <Empty rasa="bhayanaka" title="Couldn't load the shop" body={shop.error ?? undefined} action={{ label: 'Try again', onPress: refresh }} />;
    }
    // The 44 is two outer margins of 16 and a gap of 12. On a screen 390 wide each placeholder is
    // 173 wide and 269 high, in line with the real columns.
    const side = (width - 44) / 2;
    return (
      <View aria-busy aria-label="Loading" style={styles.waiting}>
        {[1, 2, 3, 4].map((n) => (
          <Skeleton key={n} w={side} h={side + 96} r={radius.lg} />
        ))}
      </View>
    );
  };

  // `extraData` is there because friends and giveaways may arrive after the products: the list
  // would otherwise have no reason to draw its rows again. When shop and drops have both failed,
  // the header hides its sections and the empty list shows the one error.
  return (
    <FocusScreen>
      <AnimatedRecyclingList
        ref={list}
        data={products ?? []}
        extraData={[friends.data, giveaways.data]}
        numColumns={2}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => (
          <View style={styles.cell}>
            <ProductTile p={item} onBought={bought} giveaway={giveawayForProduct(giveaways.data, item.id)} friends={friends.data?.byProduct[item.id]} />
          </View>
        )}
        onScroll={onScroll}
        scrollEventThrottle={16}
        showsVerticalScrollIndicator={false}
        refreshControl={<RefreshControl refreshing={all.some(({ refreshing }) => refreshing)} onRefresh={refresh} progressViewOffset={top} />}
        ListHeaderComponent={
          <View style={styles.head}>
            <ShopHead tickets={shop.data?.myTickets ?? 0} drops={drops} giveaways={giveaways.data} purchases={friends.data?.recent ?? []} silent={failed(shop) && failed(drops)} />
          </View>
        }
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
/**
 * Each cell has 6 of padding, so the list itself adds only 10: that makes 16 at the screen's edge
 * and 12 between two tiles.
 */
const GRID_MARGIN = MARGIN - HALF_GAP;

/**
 * The negative margin cancels the list's own, so the header spans the full width. The footer
 * subtracts the padding of the cells above it: 18 of its own and their 6 make 24.
 */
const useStyles = makeStyles(() => ({
  head: { marginHorizontal: -GRID_MARGIN },
  cell: { flex: 1, padding: HALF_GAP },
  waiting: { flexDirection: 'row', flexWrap: 'wrap', gap: 2 * HALF_GAP, padding: HALF_GAP },
  foot: { paddingHorizontal: HALF_GAP, paddingTop: 24 - HALF_GAP },
}));
