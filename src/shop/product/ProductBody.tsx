/*
 * Puts the product page together: photos, price, choices, details and a fixed bar for buying. One
 * hook holds what is picked and what it costs, another takes that choice through the purchase, and
 * the step it reports decides whether the shipping form or the success page appears. The scroll
 * offset is shared with the top bar, and a short timer after arrival carries on a quick Buy.
 */
import { useEffect, useEffectEvent, useRef } from 'react';
import { Text, useWindowDimensions, View } from 'react-native';
import Animated, { useAnimatedScrollHandler, useSharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon } from '@/art/Icon';
import { useLoad } from '@/core/cache/useLoad';
import type { ShopProduct } from '@/core/records/shopProduct';
import { Api } from '@/core/rest/Api';
import { Button3D } from '@/ui/Button3D';
import { dense, fitOne } from '@/ui/fitText';
import { offerText } from '@/ui/layers/offerText';
import { sheet } from '@/ui/layers/sheet';
import { toast } from '@/ui/layers/toast';
import { sfx } from '@/ui/sound/sfx';
import { makeStyles, useColors } from '@/ui/theme';
import { haptic } from '@/ui/touch/haptic';
import { F, radius, typo } from '@/ui/tokens';
import { FriendsBought } from '../FriendsBought';
import { DropCard } from '../giveaway/DropCard';
import { inr } from '../inr';
import { PriceLine } from '../PriceLine';
import { savingsLine } from '../prices';
import { buyIntent } from '../share/productCardRules';
import { FRIENDS_KEY } from '../shopKeys';
import { ChoiceSection } from './ChoiceSection';
import { galleryForColor } from './choices';
import { DeliveryCard } from './DeliveryCard';
import { ProductDetailsCard } from './ProductDetailsCard';
import { ProductPhotos } from './ProductPhotos';
import { productShareText, sizeGuideText } from './productTexts';
import { TOP_BAR_H, TopBar } from './ProductTopBar';
import { RelatedRow } from './RelatedRow';
import { ShippingForm } from './ShippingForm';
import { Success } from './Success';
import { useChoice } from './useChoice';
import { usePurchase } from './usePurchase';

interface ProductBodyProps {
  p: ShopProduct;
  /**
   * Handed to both the purchase and the drop card, so either can have the product loaded again.
   */
  onRefresh: () => unknown;
  /** Came by a quick Buy. */
  buying: boolean;
}

/** How far the page's first card reaches over the photos. */
const OVERLAP = 24;

export function ProductBody({ p, onRefresh, buying }: ProductBodyProps) {
  const styles = useStyles();
  const window = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  // Has to come first, since the purchase works on this choice.
  const choice = useChoice(p);
  const { step, result, drop, busy, pay, buyNow, keepBrowsing } = usePurchase(p, choice, onRefresh);
  // Undefined while loading and when the answer has nothing for this product; the friends row is
  // then left out.
  const friends = useLoad(FRIENDS_KEY, Api.friendPurchases).data?.byProduct[p.id];
  const { color, size, quantity, price, mrp, soldOut } = choice;
  // A square as wide as the window, unless that takes more than 62% of its height: 390 × 844 gives
  // 390, and turned to 844 × 390 it gives 242.
  const photoHeight = Math.round(Math.min(window.width, 0.62 * window.height));

  const scroller = useRef<Animated.ScrollView>(null);
  const y = useSharedValue(0);
  // Writes to a shared value on the UI thread, so scrolling moves the top bar without rendering
  // the page again.
  const follow = useAnimatedScrollHandler(({ contentOffset }) => {
    y.set(contentOffset.y);
  });

  // Stops where the lower edge of the photos meets the lower edge of the top bar, so the bar does
  // not cover the first card. The top bar gets the same offset as its solidAt; change both
  // together.
  const toChoices = () => scroller.current?.scrollTo({ y: photoHeight - top - TOP_BAR_H, animated: true });
  // A missing colour or size scrolls the pickers into view, but buyNow is called all the same, so
  // it must cope with an incomplete choice.
  const buy = () => {
    if (choice.needColor || choice.needSize) toChoices();
    buyNow();
  };

  // An effect event, so the timer sees the choice as it is when it fires, not as it was at mount,
  // and the effect needs no dependencies. Only a physical item goes straight on to buyNow; a
  // digital one waits for a press.
  const arrive = useEffectEvent(() => {
    const intent = buying ? buyIntent(choice) : 'none';
    if (intent === 'checkout' && p.physical) buyNow();
    if (intent === 'pick') toChoices();
  });
  // Runs once per mount, so a reload of the product does not start the purchase a second time.
  useEffect(() => {
    // Once the page has its height.
    const timer = setTimeout(arrive, 300);
    // Leaving within the 300 ms cancels the arrival, and with it the purchase it might start.
    return () => clearTimeout(timer);
  }, []);

  const share = async () => {
    haptic.tap();
    sfx.play('whoosh');
    // Only null is reported as a failure; other outcomes pass without a message.
    if ((await offerText(productShareText(p), p.name)) === null) toast.err('Could not open share');
  };
  // Without a size chart this stays empty, and the choice card then leaves out its link.
  const sizeGuide = p.sizeChart && (() => void sheet.alert('Size guide', sizeGuideText(p.sizeChart!)));

  // Must stay below the hooks: the page renders on after the purchase, and React needs the same
  // hooks in the same order each time.
  if (step === 'done' && result) return <Success p={p} result={result} drop={drop} />;

  // Counts the whole quantity, while the price line above it is for one: at 400 with an MRP of
  // 500, three pieces save 300.
  const saves = savingsLine(price, mrp, quantity);
  const total = inr(choice.cost.total);
  // Size M and colour Black give "M / Black". With neither it is empty, and the form's summary
  // then drops its dot as well.
  const chosen = [size, color].filter(Boolean).join(' / ');
  // The photos are keyed by colour, so picking another one mounts them anew and starts at the
  // first photo instead of keeping the old page.
  return (
    <View style={styles.page}>
      <Animated.ScrollView ref={scroller} onScroll={follow} scrollEventThrottle={16} contentContainerStyle={styles.content}>
        <ProductPhotos key={color} p={p} photos={galleryForColor(p.gallery, p.colors, color)} width={window.width} height={photoHeight} />
        <View style={styles.blocks}>
          <View style={styles.head}>
            <Text {...dense} role="heading" style={styles.name}>
              {p.name}
            </Text>
            <PriceLine price={price} mrp={mrp} size="lg" />
            {saves !== null && <Text style={styles.saves}>{saves}</Text>}
            {p.ticketCount > 0 && !soldOut && <Tickets count={p.ticketCount * quantity} drop={p.liveDrop?.title} />}
            {friends && <FriendsBought {...friends} detail size={28} />}
          </View>
          <ChoiceSection p={p} choice={choice} onSizeGuide={sizeGuide} />
          {p.drop && <DropCard d={p.drop} qty={quantity} reload={onRefresh} />}
          <ProductDetailsCard description={p.description} details={p.details} />
          <DeliveryCard details={p.details} physical={p.physical} />
          <RelatedRow productId={p.id} />
        </View>
      </Animated.ScrollView>
      <View style={[styles.bar, { paddingBottom: bottom + 12 }]}>
        <View style={styles.sum}>
          <Text {...dense} style={styles.sumLabel}>
            {choice.cost.fee > 0 ? 'With delivery' : 'Total'}
          </Text>
          <Text {...fitOne(0.7)} style={styles.total}>
            {total}
          </Text>
        </View>
        <Button3D label={soldOut ? 'SOLD OUT' : 'BUY NOW'} disabled={soldOut} loading={busy} onPress={buy} style={styles.buy} />
      </View>
      <TopBar onShare={() => void share()} scrolled={{ y, solidAt: photoHeight - top - TOP_BAR_H }} />
      {step === 'shipping' && (
        <ShippingForm
          busy={busy}
          summary={`${p.name}${chosen && ` · ${chosen}`} × ${quantity}`}
          total={total}
          onClose={keepBrowsing}
          onSubmit={(address) => void pay(address)}
        />
      )}
    </View>
  );
}

/** What buying so many adds to the user's chances. */
function Tickets({ count, drop }: { count: number; drop?: string }) {
  // The count already includes the quantity: 2 tickets each and 3 pieces arrive here as 6.
  const styles = useStyles();
  const { onYellowSoft } = useColors();
  return (
    <View style={styles.tickets}>
      <Icon name="ticket" size={16} color={onYellowSoft} />
      <Text style={styles.ticketText}>
        +{count} draw ticket{count === 1 ? '' : 's'}
        {drop && ` for “${drop}”`}
      </Text>
    </View>
  );
}

/**
 * The head's margin of -20 undoes the padding of the blocks around it, so its background spans the
 * full width. Together with the negative top margin this lays its rounded corners over the photos.
 */
const useStyles = makeStyles((c) => ({
  page: { flex: 1 },
  content: { paddingBottom: 24 },
  blocks: { gap: 16, marginTop: -OVERLAP, paddingHorizontal: 20 },
  head: { gap: 6, marginHorizontal: -20, paddingHorizontal: 20, paddingTop: 20, borderTopLeftRadius: radius.xl, borderTopRightRadius: radius.xl, backgroundColor: c.bg },
  name: { fontFamily: F.display, fontSize: 24, lineHeight: 30, letterSpacing: -0.5, color: c.text },
  saves: { ...typo.captionStrong, color: c.success },
  tickets: { alignSelf: 'flex-start', flexDirection: 'row', alignItems: 'center', gap: 6, paddingHorizontal: 10, paddingVertical: 6, borderRadius: radius.sm, backgroundColor: c.yellowSoft },
  ticketText: { ...typo.captionStrong, flexShrink: 1, color: c.onYellowSoft },
  bar: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 20, paddingTop: 12, borderTopWidth: 1, borderColor: c.divider, backgroundColor: c.surface },
  sum: { flex: 1 },
  sumLabel: { ...typo.caption, color: c.textMuted },
  total: { fontFamily: F.display, fontSize: 22, lineHeight: 28, fontVariant: ['tabular-nums'], color: c.text },
  buy: { flex: 1.6 },
}));
