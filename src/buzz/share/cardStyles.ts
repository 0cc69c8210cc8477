/*
 * Turns the width of a card into the sheet of styles it is drawn with. cardStyles gets one unit
 * from cardUnit and multiplies the lengths of the design by it, while fonts and colours come from
 * the shared tokens and cardColors. Nothing is read from the screen or kept between calls, so the
 * same width gives the same measures on a preview and on a large picture.
 */
import { StyleSheet } from 'react-native';
import { F } from '@/ui/tokens';
import { BRAND_ORANGE, CARD_BASE, CARD_GLASS, CARD_INK, CARD_LINE, CARD_MUTED, QR_LIGHT } from './cardColors';

/** Cards are designed on a width of 360 units. */
export const cardUnit = (width: number): number => width / 360;

/**
 * Follows the object that cardStyles returns, so a style that is added, renamed or removed there
 * changes this type too, and components typed with it stop compiling where they use a name that is
 * gone.
 */
export type CardStyles = ReturnType<typeof cardStyles>;

/** All measures of a card follow from its width, so that every size shows the same picture. */
export function cardStyles(width: number) {
  // A width of 1080 gives u = 3: the padding of 16 becomes 48 and a name is set at 69 on lines of
  // 78. A new length must be multiplied by u as well, or it would shrink against the rest as the
  // card grows. The chip's radius of 999 needs no unit, as it just has to exceed half the chip's
  // height.
  const u = cardUnit(width);
  // Some entries are partial and rely on another one before them in a style list, where later
  // values win: longName and large hold only a size and a line height, round only a radius. The
  // radii of round and face are half of 62 and of 18, which makes circles, so they must change
  // along with those sizes.
  return StyleSheet.create({
    card: { justifyContent: 'space-between', gap: 8 * u, padding: 16 * u, backgroundColor: CARD_BASE, overflow: 'hidden' },
    // With six bars and a long quote it is full.
    story: { gap: 12 * u, paddingTop: 40 * u, paddingBottom: 36 * u },
    about: { gap: 8 * u },
    row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
    kicker: { fontFamily: F.heavy, fontSize: 11 * u, lineHeight: 14 * u, letterSpacing: 1.6 * u },
    title: { gap: 14 * u },
    thumb: {
      width: 62 * u,
      height: 62 * u,
      borderRadius: 16 * u,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: CARD_GLASS,
      borderWidth: 1 * u,
      borderColor: CARD_LINE,
      overflow: 'hidden',
    },
    round: { borderRadius: 31 * u },
    names: { flex: 1, gap: 2 * u },
    name: { fontFamily: F.display, fontSize: 23 * u, lineHeight: 26 * u, color: CARD_INK },
    longName: { fontSize: 18 * u, lineHeight: 21 * u },
    small: { flexShrink: 1, fontFamily: F.semi, fontSize: 12 * u, lineHeight: 16 * u, color: CARD_MUTED },
    rating: { justifyContent: 'flex-start', gap: 8 * u },
    average: { fontFamily: F.display, fontSize: 22 * u, lineHeight: 26 * u, color: CARD_INK },
    quote: { gap: 4 * u, paddingVertical: 8 * u, paddingHorizontal: 12 * u, borderRadius: 12 * u, borderLeftWidth: 3 * u, backgroundColor: CARD_GLASS },
    words: { fontFamily: F.bold, fontSize: 14 * u, lineHeight: 19 * u, color: CARD_INK },
    large: { fontSize: 17 * u, lineHeight: 23 * u },
    empty: { alignItems: 'center', gap: 16 * u },
    byline: { flexDirection: 'row', alignItems: 'center', gap: 6 * u },
    face: { width: 18 * u, height: 18 * u, borderRadius: 9 * u },
    foot: { gap: 10 * u, paddingTop: 9 * u, borderTopWidth: 1 * u, borderTopColor: CARD_LINE },
    invite: { fontFamily: F.display, fontSize: 16 * u, lineHeight: 20 * u, color: BRAND_ORANGE },
    code: { padding: 5 * u, borderRadius: 9 * u, backgroundColor: QR_LIGHT },
    verdicts: { gap: 4 * u },
    head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginBottom: 2 * u },
    headline: { fontFamily: F.display, fontSize: 20 * u, lineHeight: 24 * u, color: CARD_INK },
    chip: {
      paddingHorizontal: 8 * u,
      paddingVertical: 2 * u,
      borderRadius: 999,
      borderWidth: 1 * u,
      borderColor: CARD_LINE,
      fontFamily: F.bold,
      fontSize: 11 * u,
      lineHeight: 15 * u,
      color: CARD_MUTED,
    },
    bar: {
      flexDirection: 'row',
      justifyContent: 'space-between',
      paddingHorizontal: 10 * u,
      paddingVertical: 2 * u,
      borderRadius: 9 * u,
      borderWidth: 1 * u,
      borderColor: 'transparent',
      backgroundColor: CARD_GLASS,
      overflow: 'hidden',
    },
    fill: { position: 'absolute', top: 0, bottom: 0, left: 0, opacity: 0.3 },
    label: { fontFamily: F.bold, fontSize: 13 * u, lineHeight: 18 * u, color: CARD_INK },
  });
}
