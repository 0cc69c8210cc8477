/*
 * Confirms a placed order with what was bought, what it earned and where to go next. The order
 * result drives the middle of the page: while payment is pending a waiting line stands in for the
 * ticket count, and the draw's entries are told of the same flag. Sharing is local state that
 * mounts a sheet over the page, and the badge pops in by itself on mount.
 */
import { useEffect, useState } from 'react';
import { Text, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Emoji } from '@/art/Emoji';
import { Icon } from '@/art/Icon';
import type { ProductDrop } from '@/core/records/productDrop';
import type { ShopProduct } from '@/core/records/shopProduct';
import { FocusScreen } from '@/ui/activity';
import { Button3D } from '@/ui/Button3D';
import { useCalm } from '@/ui/calm';
import { goBack } from '@/ui/goBack';
import { KeyboardScreen } from '@/ui/keyboard';
import { liveWords } from '@/ui/liveWords';
import { makeStyles, useColors } from '@/ui/theme';
import { haptic } from '@/ui/touch/haptic';
import { F, radius, spring, typo } from '@/ui/tokens';
import type { Ordered } from '../checkout';
import { ProductShareSheet } from '../share/ProductShareSheet';
import { SHOP_TAB } from '../shopPlaces';
import { DropEntries } from './DropEntries';
import { SharePurchasesPrompt } from './SharePurchasesPrompt';

/** How a purchase ended. */
export interface OrderResult extends Ordered {
  /**
   * Shown only when the order is no longer pending and the number is above zero.
   */
  tickets: number;
  /** Paid as far as the pay page knows; the server has yet to say so. */
  pending: boolean;
}

interface SuccessProps {
  p: ShopProduct;
  result: OrderResult;
  /** The lucky draw that the purchase counts for. */
  drop: ProductDrop | null;
}

/** The order is placed. */
export function Success({ p, result, drop }: SuccessProps) {
  const styles = useStyles();
  const { white } = useColors();
  const { top, bottom } = useSafeAreaInsets();
  // The share sheet is mounted only while this is true, so each opening starts afresh.
  const [sharing, setSharing] = useState(false);
  const { qty, size, color } = result;
  // Missing choices are dropped before joining: "M" and "Black" give "M / Black", "M" alone gives
  // "M", and neither gives an empty string, which also removes the dot before it.
  const chosen = [size, color].filter(Boolean).join(' / ');
  const share = () => {
    haptic.tap();
    setSharing(true);
  };
  // The pending line and the tickets exclude each other, so no count is promised before the server
  // confirms. The sheet gets a reduced product, whose picture is the first gallery thumb, else the
  // first image, else null.
  return (
    <FocusScreen statusBar="light" style={styles.page}>
      <KeyboardScreen contentContainerStyle={[styles.column, { paddingTop: top + 24, paddingBottom: bottom + 24 }]}>
        <Badge />
        <View {...liveWords} style={styles.words}>
          <Text role="heading" style={styles.title}>
            Order placed!
          </Text>
          <Text style={styles.line}>
            {p.name}
            {chosen && ` · ${chosen}`} × {qty}
          </Text>
        </View>
        {result.pending && <Text style={styles.line}>Payment received — confirmation and tickets will appear shortly.</Text>}
        {!result.pending && result.tickets > 0 && (
          <View style={styles.tickets}>
            <Icon name="ticket" size={14} color={white} />
            <Text style={styles.ticketText}>+{result.tickets} draw tickets added</Text>
          </View>
        )}
        {drop && <DropEntries drop={drop} orderId={result.orderId} pending={result.pending} />}
        {p.physical && <Text style={styles.line}>We&apos;ll ship to your saved address. Watch your notifications for updates.</Text>}
        <SharePurchasesPrompt />
        <View style={styles.buttons}>
          <Button3D tone="blue" label="SHOW YOUR FRIENDS 🛍️" accessibilityLabel="Show your friends: share this product" onPress={share} />
          <Button3D label="KEEP SHOPPING" onPress={() => goBack(SHOP_TAB)} />
        </View>
      </KeyboardScreen>
      {sharing && (
        <ProductShareSheet
          product={{ id: p.id, name: p.name, price: p.price, mrp: p.mrp, image: p.gallery[0]?.thumb ?? p.images[0] ?? null, shareUrl: p.shareUrl }}
          onClose={() => setSharing(false)}
        />
      )}
    </FocusScreen>
  );
}

/**
 * Split off so that the animation's shared value and effect stay with the one view that uses them.
 */
function Badge() {
  const styles = useStyles();
  const calm = useCalm();
  // When calm, the scale starts at its final 1, so the spring below has no distance to cover.
  // Otherwise it grows from 0.6, and a bouncy spring may pass 1 before it settles.
  const scale = useSharedValue(calm ? 1 : 0.6);
  useEffect(() => scale.set(withSpring(1, spring.bouncy)), [scale]);
  const popping = useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }));
  return (
    <Animated.View style={[styles.badge, popping]}>
      <Emoji e="🛍️" size={56} />
    </Animated.View>
  );
}

/**
 * The column grows to at least the full height, which centres short content and still lets longer
 * content scroll. The badge's radius is half its side, making it a circle.
 */
const useStyles = makeStyles((c) => ({
  page: { backgroundColor: c.ink },
  column: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 16, paddingHorizontal: 20 },
  badge: { width: 104, height: 104, alignItems: 'center', justifyContent: 'center', borderRadius: 52, backgroundColor: 'rgba(255,255,255,0.1)' },
  words: { alignItems: 'center', gap: 6 },
  title: { fontFamily: F.display, fontSize: 32, lineHeight: 40, letterSpacing: -0.6, textAlign: 'center', color: c.white },
  line: { fontFamily: F.medium, fontSize: 15, lineHeight: 21, textAlign: 'center', color: 'rgba(255,255,255,0.8)' },
  tickets: { flexDirection: 'row', alignItems: 'center', gap: 6, paddingHorizontal: 14, paddingVertical: 8, borderRadius: radius.pill, backgroundColor: c.greenDark },
  ticketText: { ...typo.captionStrong, color: c.white },
  buttons: { alignSelf: 'stretch', gap: 10, marginTop: 8 },
}));
