/*
 * Shows a rail of products related to the given one, each with its giveaway if there is one. Two
 * loads feed it: the products decide whether placeholders, tiles or nothing appear, while the
 * giveaways are only looked up per tile and never hold the row back. Buying from a tile loads the
 * products again.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';
import { useLoad } from '@/core/cache/useLoad';
import { Api } from '@/core/rest/Api';
import { HRail } from '@/ui/HRail';
import { Skeleton } from '@/ui/Skeleton';
import { makeStyles } from '@/ui/theme';
import { radius, typo } from '@/ui/tokens';
import { giveawayForProduct } from '../giveaway/giveaway';
import { GIVEAWAYS_KEY, GiveawayApi } from '../giveaway/GiveawayApi';
import { ProductTile } from '../tile/ProductTile';

const MOST = 8;
const TILE = 156;
/** The page's own margin, which the row reaches across. */
const MARGIN = 20;

export const RelatedRow = memo(function RelatedRow({ productId }: { productId: string }) {
  const styles = useStyles();
  const { data, loading, refresh } = useLoad(`related:${productId}`, () => Api.relatedProducts(productId, MOST));
  const giveaways = useLoad(GIVEAWAYS_KEY, GiveawayApi.active).data;
  // Once loading has ended with no data or an empty list, the heading goes too. During a reload,
  // tiles already there stay.
  if (!loading && !data?.length) return null;
  return (
    <View style={styles.block}>
      <Text role="heading" style={styles.title}>
        You may also like
      </Text>
      {data ? (
        <HRail outerStyle={styles.outer} style={styles.row}>
          {data.map((product) => (
            <View key={product.id} style={styles.tile}>
              <ProductTile p={product} giveaway={giveawayForProduct(giveaways, product.id)} onBought={() => void refresh()} />
            </View>
          ))}
        </HRail>
      ) : (
        <View style={styles.waiting}>
          <Skeleton w={TILE} h={230} r={18} />
          <Skeleton w={TILE} h={230} r={18} />
        </View>
      )}
    </View>
  );
});

/**
 * The negative margin lets the rail scroll to the edges of the page, and the equal padding inside
 * keeps the first tile in line with the heading.
 */
const useStyles = makeStyles((c) => ({
  block: { gap: 12 },
  title: { ...typo.title3, color: c.text },
  outer: { marginHorizontal: -MARGIN, borderRadius: radius.xs },
  row: { gap: 10, paddingHorizontal: MARGIN },
  waiting: { flexDirection: 'row', gap: 10, overflow: 'hidden' },
  tile: { width: TILE },
}));
