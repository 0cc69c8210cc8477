/*
 * Draws a shared product as a card in a chat. The card comes from useProductCard, which gets the
 * product's id and the card sent with the message, and it decides between three looks: a skeleton
 * while nothing is known, a live card with its buttons, or a notice that the product is gone. The
 * live card sends presses on its body and its buttons through one function that opens the product
 * page, with or without the wish to buy. All three looks share one frame, so the message keeps its
 * width when one gives way to another.
 */
import { memo, type ReactNode } from 'react';
import { Pressable, Text, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { UIGlyph } from '@/art/UIGlyph';
import type { SharedProductCard } from '@/core/records/productShare';
import { pushOnce } from '@/nav/pushOnce';
import { Image } from '@/platform/image';
import { haptic } from '@/ui/touch/haptic';
import { PressScale } from '@/ui/touch/PressScale';
import { Skeleton } from '@/ui/Skeleton';
import { makeStyles, useColors } from '@/ui/theme';
import { F, radius, slopFor } from '@/ui/tokens';
import { inr } from '../inr';
import { cardA11y, cardBadges } from './productCardRules';
import { useProductCard } from './productCards';
import { productHref } from './productLinks';

/**
 * Shorter than React Native's usual 500 ms for a long press. The live card and the notice share
 * it, so holding feels the same on both.
 */
const HOLD_MS = 300;

interface ProductMessageCardProps {
  productId?: string | null;
  /** The card that came with the message. */
  initial?: SharedProductCard | null;
  /** In a message of the user's own. */
  mine?: boolean;
  /**
   * Reached by holding the live card's body or the notice; the skeleton and the two buttons don't
   * pass it on.
   */
  onLongPress?: () => void;
}

/** A product of the shop inside a chat, or in the place of its link. */
export const ProductMessageCard = memo(function ProductMessageCard({ productId, initial, mine = false, onLongPress }: ProductMessageCardProps) {
  const styles = useStyles();
  // Both values are needed below: no card while loading means wait, but no card after loading
  // means the product is shown as gone.
  const { card, loading } = useProductCard(productId, initial);
  // The order matters, because the later style wins: mine replaces the border and background
  // colours of frame.
  const frame = [styles.frame, mine && styles.mine];

  // A card that is already there is drawn even while loading goes on, so the skeleton appears only
  // when there is nothing to show.
  if (!card && loading) {
    return (
      <View accessible aria-label="Loading product" style={frame}>
        <Skeleton h={CARD_WIDTH - 3} r={0} />
        <View style={styles.words}>
          <Skeleton h={14} w="80%" />
          <Skeleton h={14} w="45%" />
        </View>
        <View style={styles.buttonsToCome} />
      </View>
    );
  }
  // A sold-out product passes this test and stays a live card that can be opened. An inactive or
  // unavailable one falls through to the notice, as does a missing card once loading has ended.
  if (card?.active && card.state !== 'unavailable') {
    return (
      <Animated.View entering={FadeIn.duration(180)} style={frame}>
        <LiveCard card={card} onLongPress={onLongPress} />
      </Animated.View>
    );
  }
  // Still pressable, though a tap does nothing, so that a long press works on the message as it
  // does on a live card.
  return (
    <Pressable
      role={undefined}
      accessibilityRole="text"
      aria-label="Shared product. No longer available."
      delayLongPress={HOLD_MS}
      onLongPress={onLongPress}
      style={[frame, styles.gone]}
    >
      <UIGlyph name="shopping" size={24} />
      <View style={styles.goneWords}>
        <Text style={styles.name}>No longer available</Text>
        <Text numberOfLines={2} style={[styles.faint, styles.why]}>
          This product was removed from the shop.
        </Text>
      </View>
    </Pressable>
  );
});

/**
 * Returns a fragment, since the caller's animated view supplies the frame. The buttons stand
 * beside the large pressable and not inside it, so a press on Buy can't also count as a press on
 * the body.
 */
function LiveCard({ card, onLongPress }: { card: SharedProductCard; onLongPress?: () => void }) {
  const styles = useStyles();
  const { textSubtle } = useColors();
  // The old price and the discount are drawn only when both are there. Zero is a value here and
  // null means none, hence the comparisons with null.
  const { id, name, image, price, mrp, discountPct: off, state } = card;
  const soldOut = state === 'sold_out';
  // Takes the choice first and returns the press handler, so open(false) in the markup navigates
  // nowhere until it is pressed. The body and View pass false, Buy passes true.
  const open = (buy: boolean) => () => {
    haptic.tap();
    pushOnce(productHref(id, buy) as never);
  };
  return (
    <>
      <Pressable
        role="button"
        aria-label={cardA11y(card, inr)}
        accessibilityHint="Opens the product"
        delayLongPress={HOLD_MS}
        onLongPress={onLongPress}
        onPress={open(false)}
      >
        <View style={styles.cover}>
          {image ? (
            <Image source={image} recyclingKey={image} contentFit="cover" cachePolicy="memory-disk" transition={160} style={[styles.fill, soldOut && styles.pale]} />
          ) : (
            <UIGlyph name="shopping" size={48} color={textSubtle} />
          )}
          {soldOut && (
            <View style={styles.veil}>
              <Text style={styles.soldOut}>SOLD OUT</Text>
            </View>
          )}
          <View style={styles.badges}>
            {cardBadges(card).map(({ kind, text }) => (
              <Text key={kind} style={[styles.badge, styles[kind]]}>
                {text}
              </Text>
            ))}
          </View>
        </View>
        <View style={styles.words}>
          <Text numberOfLines={2} style={styles.name}>
            {name}
          </Text>
          <View style={styles.prices}>
            <Text style={[styles.price, soldOut && styles.faint]}>{inr(price)}</Text>
            {mrp !== null && off !== null && (
              <>
                <Text style={styles.mrp}>{inr(mrp)}</Text>
                <Text style={styles.off}>{off}% off</Text>
              </>
            )}
          </View>
        </View>
      </Pressable>
      <View style={styles.buttons}>
        <CardButton label={`View ${name}`} onPress={open(false)}>
          View
        </CardButton>
        <CardButton label={soldOut ? 'Sold out' : `Buy ${name}`} main={!soldOut} disabled={soldOut} onPress={open(true)}>
          {soldOut ? 'Sold out' : 'Buy'}
        </CardButton>
      </View>
    </>
  );
}

/**
 * The label is what a screen reader says and may name the product, as in 'Buy Mug', while children
 * is the short text on the button.
 */
interface CardButtonProps {
  label: string;
  main?: boolean;
  disabled?: boolean;
  onPress: () => void;
  children: ReactNode;
}

/**
 * The faint style comes last, so a disabled button gets muted text whatever else applies. A
 * sold-out Buy button isn't main either, and so loses the primary colour too.
 */
function CardButton({ label, main = false, disabled = false, onPress, children }: CardButtonProps) {
  const styles = useStyles();
  return (
    <PressScale feedback="none" aria-label={label} disabled={disabled} hitSlop={slopFor(40)} onPress={onPress} style={[styles.button, main && styles.buy]}>
      <Text style={[styles.buttonText, main && styles.buyText, disabled && styles.faint]}>{children}</Text>
    </PressScale>
  );
}

/**
 * The border takes 1.5 on each side, which leaves 248 - 3 = 245 inside. The skeleton's picture has
 * that height because the real cover is a square of the inner width; change the border and the 3
 * must follow.
 */
const CARD_WIDTH = 248;

/**
 * The keys sale, drop and low must match the kinds that cardBadges returns, because LiveCard looks
 * them up by kind. They are applied after badge, which is how drop replaces the white text with
 * its own colour. The badges let touches through to the cover below them.
 */
const useStyles = makeStyles((c, scheme) => ({
  frame: { width: CARD_WIDTH, overflow: 'hidden', borderRadius: radius.lg, borderWidth: 1.5, borderColor: c.border, backgroundColor: c.surface },
  mine: scheme === 'light' ? { borderColor: '#BDE6FB', backgroundColor: '#F2FAFE' } : { borderColor: c.blueDark, backgroundColor: c.blueSoft },
  cover: { width: '100%', aspectRatio: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: c.mediaPlaceholder },
  fill: { width: '100%', height: '100%' },
  pale: { opacity: 0.45 },
  veil: {
    position: 'absolute',
    inset: 0,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: scheme === 'light' ? 'rgba(255,255,255,0.35)' : 'rgba(0,0,0,0.35)',
  },
  soldOut: {
    overflow: 'hidden',
    paddingHorizontal: 14,
    paddingVertical: 7,
    borderRadius: radius.pill,
    fontFamily: F.black,
    fontSize: 13,
    letterSpacing: 1.5,
    color: c.white,
    backgroundColor: 'rgba(8,18,22,0.86)',
  },
  badges: { position: 'absolute', top: 10, left: 10, right: 10, flexDirection: 'row', flexWrap: 'wrap', gap: 6, pointerEvents: 'none' },
  badge: { overflow: 'hidden', paddingHorizontal: 8, paddingVertical: 4, borderRadius: radius.pill, fontFamily: F.black, fontSize: 11, lineHeight: 14, color: c.white },
  sale: { backgroundColor: c.red },
  drop: { color: c.onOrangeSoft, backgroundColor: c.orangeSoft },
  low: { backgroundColor: 'rgba(8,18,22,0.78)' },
  words: { gap: 4, paddingHorizontal: 12, paddingTop: 10 },
  name: { fontFamily: F.heavy, fontSize: 15, lineHeight: 20, color: c.text },
  prices: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 6 },
  price: { fontFamily: F.black, fontSize: 17, lineHeight: 23, fontVariant: ['tabular-nums'], color: c.text },
  mrp: { fontFamily: F.semi, fontSize: 13, textDecorationLine: 'line-through', color: c.textMuted },
  off: { fontFamily: F.heavy, fontSize: 13, color: c.success },
  buttons: { flexDirection: 'row', gap: 8, padding: 12, paddingTop: 10 },
  buttonsToCome: { height: 52 },
  button: { flex: 1, minHeight: 40, alignItems: 'center', justifyContent: 'center', borderRadius: radius.pill, backgroundColor: c.surface2 },
  buttonText: { fontFamily: F.heavy, fontSize: 15, color: c.text },
  buy: { backgroundColor: c.primary },
  buyText: { color: c.onPrimary },
  gone: { flexDirection: 'row', alignItems: 'center', gap: 10, padding: 12 },
  goneWords: { flex: 1, gap: 1 },
  why: { fontSize: 13, lineHeight: 18 },
  faint: { fontFamily: F.semi, color: c.textMuted },
}));
