/*
 * Draws one product as a card: pictures with badges over them, then the name, the price and a
 * corner that either buys or points onward. Opening and sharing are two handlers given alike to
 * the card, the carousel and the name, since each of these takes touches of its own. Touching the
 * card prepares the product's page, a tap opens it, and a hold brings up the share sheet, which is
 * rendered beside the card and not inside it. The cover's width is a guess from the window at
 * first and is corrected once layout reports the real one.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { memo, useState } from 'react';
import { Pressable, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { Emoji } from '@/art/Emoji';
import { Icon } from '@/art/Icon';
import type { FriendActivity, Product } from '@/core/records/product';
import { WEB_URL } from '@/core/rest/request';
import { prefetchProduct, prepareProduct } from '@/nav/prepare';
import { pushOnce } from '@/nav/pushOnce';
import { dense } from '@/ui/fitText';
import { makeStyles, useColors } from '@/ui/theme';
import { haptic } from '@/ui/touch/haptic';
import { PressScale } from '@/ui/touch/PressScale';
import { F, radius } from '@/ui/tokens';
import { FriendsBought } from '../FriendsBought';
import { type Giveaway, isRunning } from '../giveaway/giveaway';
import { GiveawayBadge } from '../giveaway/GiveawayBadge';
import { PriceLine } from '../PriceLine';
import { priceBlock } from '../prices';
import { productArt } from './productArt';
import { productHref } from '../share/productLinks';
import { ProductShareSheet } from '../share/ProductShareSheet';
import { shotsOf } from './productShots';
import { HOLD_MS, TileCarousel } from './TileCarousel';
import { useQuickBuy } from './useQuickBuy';

/**
 * Stock under this gets a badge: 29 reads "29 left", 30 shows nothing, and 0 or less reads "SOLD
 * OUT" instead.
 */
const FEW = 30;
/** The page's margins, and the gap between two tiles. */
const BESIDE_TILES = 44;

interface ProductTileProps {
  p: Product;
  /** After a purchase that was made from the tile. */
  onBought?: () => void;
  /** The lucky draw that it brings entries for. */
  giveaway?: Giveaway;
  /**
   * One product's entry in the activity record. Its fields are spread into FriendsBought, and
   * without an entry that row is left out.
   */
  friends?: FriendActivity['byProduct'][string];
}

/** A product wherever products are listed. The card answers fingers; what is read out are its parts. */
export const ProductTile = memo(function ProductTile({ p, onBought, giveaway, friends }: ProductTileProps) {
  const styles = useStyles();
  const { textMuted, white } = useColors();
  const window = useWindowDimensions();
  // Stays null as long as the reported width is within 2 of the guess, so many tiles may never set
  // it.
  const [measured, setMeasured] = useState<number | null>(null);
  // The sheet is mounted only while this is true, so it starts afresh at each opening.
  const [sharing, setSharing] = useState(false);
  // busy belongs to the product and not to this tile: another tile with the same product turns
  // busy with it.
  const { busy, buy } = useQuickBuy(p.id, onBought);

  // Half the window after margins and gap, but at least 120. A window of 390 gives (390 - 44) / 2
  // = 173, while one of 260 gives 108 and is raised to 120. The carousel needs a number at its
  // first render, because its pages are laid out by it.
  const assumed = Math.max(120, Math.round((window.width - BESIDE_TILES) / 2));
  const width = measured ?? assumed;
  // Up to four pictures, or none, in which case Art fills the cover. The carousel is keyed by the
  // product's id, so a tile that is reused for another product starts again at the first photo.
  const shots = shotsOf(p);
  // A pct of null means that there is no SALE badge; a11y is the price as it goes into the spoken
  // label of the name.
  const { pct, a11y } = priceBlock(p.price, p.mrp);
  // Negative stock counts as sold out too.
  const soldOut = p.stock <= 0;
  // Buying from the tile skips the product's page, so it is offered only where nothing is left to
  // choose there: a digital product, with variants missing or empty, and in stock. In other cases
  // the corner shows a chevron, which has no handler of its own, so a tap on it falls to the card
  // and opens the page.
  const buysAtOnce = p.category === 'digital' && !p.variants?.length && !soldOut;

  // Asks for the product before the page is pushed, and passes the first shot's url, not its
  // thumb. Without pictures that argument is undefined.
  const open = () => {
    prefetchProduct(p.id, shots[0]?.url);
    pushOnce(productHref(p.id));
  };
  // The tick comes first, so the finger feels that the hold has counted before the sheet appears.
  const share = () => {
    haptic.tick();
    setSharing(true);
  };
  return (
    <>
      <PressScale
        accessible={false}
        accessibilityRole={undefined}
        tabIndex={-1}
        feedback="none"
        delayLongPress={HOLD_MS}
        onPressIn={() => prepareProduct(p.id, shots[0]?.url)}
        onPress={open}
        onLongPress={share}
        style={styles.tile}
      >
        <View
          style={styles.cover}
          onLayout={({ nativeEvent: { layout } }) => {
            // Small differences are ignored, so that rounding does not cost a second render: with
            // 173 assumed, 172.67 changes nothing, but 180 is taken over. A width of 0 is dropped,
            // since no page could be laid out by it.
            if (layout.width > 0 && Math.abs(layout.width - width) > 2) setMeasured(layout.width);
          }}
        >
          {shots.length ? <TileCarousel key={p.id} shots={shots} width={width} onPress={open} onLongPress={share} label={p.name} /> : <Art p={p} />}
          <View style={[styles.badges, styles.left]}>
            {soldOut ? <Badge text="SOLD OUT" style={styles.gone} /> : p.stock < FEW && <Badge text={`${p.stock} left`} style={styles.loud} />}
          </View>
          {giveaway && <GiveawayBadge g={giveaway} />}
          <View style={[styles.badges, styles.right]}>
            {pct !== null && <Badge text="SALE" style={styles.loud} />}
            {p.ticket_count > 0 && !(giveaway && isRunning(giveaway)) && (
              <View style={[styles.badge, styles.tickets]}>
                <Icon name="ticket" size={12} color={white} />
                <Text {...dense} style={styles.badgeText}>
                  +{p.ticket_count}
                </Text>
              </View>
            )}
          </View>
        </View>
        <View style={styles.body}>
          <Pressable
            role="button"
            aria-label={`${p.name}, ${a11y}${p.ticket_count > 0 ? `, plus ${p.ticket_count} draw tickets` : ''}${soldOut ? ', sold out' : ''}`}
            accessibilityHint="Long press to share with friends"
            delayLongPress={HOLD_MS}
            onPress={open}
            onLongPress={share}
          >
            <Text {...dense} numberOfLines={2} style={styles.name}>
              {p.name}
            </Text>
          </Pressable>
          <View style={styles.row}>
            <PriceLine price={p.price} mrp={p.mrp} style={styles.price} />
            {buysAtOnce ? (
              <PressScale hitSlop={6} aria-label={`Buy ${p.name}`} disabled={busy} onPress={() => void buy()} style={styles.buy}>
                <Text {...dense} style={styles.buyText}>
                  {busy ? '…' : 'BUY'}
                </Text>
              </PressScale>
            ) : (
              <View style={styles.chevron}>
                <Icon name="chevron-right" size={14} color={textMuted} />
              </View>
            )}
          </View>
          {friends && <FriendsBought {...friends} />}
        </View>
      </PressScale>
      {sharing && (
        <ProductShareSheet
          product={{ id: p.id, name: p.name, price: Number(p.price), mrp: p.mrp, image: shots[0]?.thumb ?? null, shareUrl: `${WEB_URL}/p/${p.id}` }}
          onClose={() => setSharing(false)}
        />
      )}
    </>
  );
});

/**
 * The caller's style comes after the shared pill shape and brings the fill.
 */
function Badge({ text, style }: { text: string; style: object }) {
  const styles = useStyles();
  return (
    <View style={[styles.badge, style]}>
      <Text {...dense} style={styles.badgeText}>
        {text}
      </Text>
    </View>
  );
}

/**
 * Fills the cover absolutely, so it adds nothing to the cover's size; the square comes from the
 * cover's own aspect ratio.
 */
function Art({ p }: { p: Product }) {
  const styles = useStyles();
  const { e, colors } = productArt(p.name, p.category);
  return (
    <LinearGradient colors={colors} start={{ x: 0, y: 0 }} end={{ x: 1, y: 1 }} style={[StyleSheet.absoluteFill, styles.art]}>
      <Emoji e={e} size={60} />
    </LinearGradient>
  );
}

/**
 * Several sizes here keep neighbouring tiles level. A name reserves 38, two lines of 19, even when
 * it needs one, and the price row reserves 32, the height of the buy button, even when it holds
 * the chevron of 26. The badges let touches through, so a press or swipe that starts on one still
 * reaches the picture beneath.
 */
const useStyles = makeStyles((c) => ({
  tile: { overflow: 'hidden', borderRadius: radius.lg, backgroundColor: c.surface },
  cover: { width: '100%', aspectRatio: 1, overflow: 'hidden', backgroundColor: c.mediaPlaceholder },
  art: { alignItems: 'center', justifyContent: 'center' },
  badges: { position: 'absolute', top: 8, gap: 4, pointerEvents: 'none' },
  left: { left: 8, alignItems: 'flex-start' },
  right: { right: 8, alignItems: 'flex-end' },
  badge: { flexDirection: 'row', alignItems: 'center', gap: 3, paddingHorizontal: 8, paddingVertical: 3, borderRadius: radius.pill },
  badgeText: { fontFamily: F.black, fontSize: 11, lineHeight: 15, color: c.white },
  loud: { backgroundColor: c.red },
  gone: { backgroundColor: 'rgba(8,18,22,0.78)' },
  tickets: { backgroundColor: 'rgba(8,18,22,0.78)' },
  body: { gap: 6, padding: 12 },
  name: { minHeight: 38, fontFamily: F.heavy, fontSize: 14, lineHeight: 19, color: c.text },
  row: { minHeight: 32, flexDirection: 'row', alignItems: 'center', gap: 6 },
  price: { flex: 1 },
  buy: { minWidth: 48, minHeight: 32, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 12, borderRadius: radius.pill, backgroundColor: c.primary },
  buyText: { fontFamily: F.black, fontSize: 13, color: c.onPrimary },
  chevron: { width: 26, height: 26, alignItems: 'center', justifyContent: 'center', borderRadius: 13, backgroundColor: c.surface2 },
}));
