/*
 * Lists the shop products that bring entries to a giveaway, each as a row that opens its product
 * page. It picks them out of the whole shop list, loaded under SHOP_KEY, instead of asking for
 * them one by one.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { useLoad } from '@/core/cache/useLoad';
import type { Product } from '@/core/records/product';
import { Api } from '@/core/rest/Api';
import { pushOnce } from '@/nav/pushOnce';
import { Image } from '@/platform/image';
import { PressScale } from '@/ui/touch/PressScale';
import { C, F, radius, typo } from '@/ui/tokens';
import { entriesWord } from '../drops/productDropRules';
import { inr } from '../inr';
import { productHref } from '../share/productLinks';
import { shotsOf } from '../tile/productShots';
import { SHOP_KEY } from '../shopKeys';
import { type Giveaway, isRunning } from './giveaway';

/** What brings entries when it is bought. On a dark page. */
export function GiveawayProducts({ g }: { g: Giveaway }) {
  // The order is the shop's, not that of productIds: with productIds 7, 3 and a shop list of 3, 5,
  // 7 the rows are 3, then 7. An id the shop list lacks is passed over, and a list that hasn't
  // loaded counts as empty.
  const products = useLoad(SHOP_KEY, Api.shop).data?.products.filter(({ id }) => g.productIds.includes(id)) ?? [];
  // This drops the heading too, so a slow or failed load shows no empty card.
  if (products.length === 0) return null;
  // Outside the running time earns is 0, which makes the row leave out its entries.
  return (
    <View style={styles.card}>
      <Text role="heading" style={styles.title}>
        From this drop
      </Text>
      {products.map((p) => (
        <Row key={p.id} p={p} earns={isRunning(g) ? g.entriesPerItem : 0} />
      ))}
    </View>
  );
}

function Row({ p, earns }: { p: Product; earns: number }) {
  const price = inr(Number(p.price));
  // A product may have no shots. The row then draws an empty box in the same style, so the names
  // stay in line.
  const picture = shotsOf(p)[0]?.thumb;
  // Parts that don't apply come out as false and are filtered away before joining. With earns 0
  // and stock 0, the parts are the price, false and 'sold out', which read as the price, a dot and
  // 'sold out'.
  const facts = [price, earns > 0 && `+${earns} ${entriesWord(earns)}`, p.stock <= 0 && 'sold out'].filter(Boolean).join(' · ');
  return (
    <PressScale role="button" aria-label={`${p.name}, ${price}. Open product`} onPress={() => pushOnce(productHref(p.id))} style={styles.row}>
      {picture ? <Image source={picture} recyclingKey={picture} contentFit="cover" cachePolicy="memory-disk" style={styles.picture} /> : <View style={styles.picture} />}
      <View style={styles.words}>
        <Text numberOfLines={2} style={styles.name}>
          {p.name}
        </Text>
        <Text style={styles.facts}>{facts}</Text>
      </View>
      <Icon name="chevron-right" size={16} color={C.white} />
    </PressScale>
  );
}

const styles = StyleSheet.create({
  card: { gap: 12, padding: 16, borderRadius: radius.lg, backgroundColor: 'rgba(255,255,255,0.08)' },
  title: { ...typo.title3, color: C.white },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  picture: { width: 56, height: 56, borderRadius: radius.sm, backgroundColor: 'rgba(255,255,255,0.12)' },
  words: { flex: 1, gap: 2 },
  name: { fontFamily: F.heavy, fontSize: 15, lineHeight: 20, color: C.white },
  facts: { ...typo.caption, color: 'rgba(255,255,255,0.75)' },
});
