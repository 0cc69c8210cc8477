/*
 * Draws the share card, for the preview on screen as well as for the picture that is captured. The
 * layout helper decides how much of the verdicts and the quote fits the format, and the measures
 * are scaled from the width. Each image reports when it has settled, and after the last of them
 * `onReady` tells the caller that the card can be captured. A preview can leave out the ref and
 * both callbacks.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import QRCode from 'react-native-qrcode-svg';
import { MARK_RATIO } from '@/art/drawings/brandArt';
import { Emoji } from '@/art/Emoji';
import { HIDDEN_ART } from '@/art/hiddenArt';
import { CardImage } from '@/media/cardShots/CardImage';
import { type CardFormat, SIZE } from '@/media/cardShots/cardShot';
import type { CaptureTarget } from '@/platform/viewCapture';
import { Stars } from '../page/reviews/Stars';
import type { BuzzShareCard } from './buzzCard';
import { CARD_BASE, CARD_STAR_EMPTY, CARD_VEIL, QR_DARK, QR_LIGHT } from './cardColors';
import { cardLayout } from './cardLayout';
import { cardStyles, cardUnit } from './cardStyles';
import { CardVerdicts } from './CardVerdicts';

/**
 * `width` and `format` together fix the height, so a caller passes no height.
 */
interface BuzzShareCardViewProps {
  card: BuzzShareCard;
  format: CardFormat;
  /** All measures follow from it, so that every size shows the same picture. */
  width: number;
  /**
   * The root view, for whoever captures the card.
   */
  ref?: CaptureTarget;
  onLayout?: () => void;
  /** Every picture on it has loaded, or failed to. */
  onReady?: () => void;
}

/** Longer names take two lines. */
const ONE_LINE = 17;

/** A card as it leaves the app. */
export function BuzzShareCardView({ card, format, width, ref, onLayout, onReady }: BuzzShareCardViewProps) {
  const styles = cardStyles(width);
  // Sizes given in the markup are multiplied by this unit. Text also ignores the phone's font
  // scaling, since a larger font would break the layout that was worked out for the format.
  const u = cardUnit(width);
  const height = Math.round((width * SIZE[format].h) / SIZE[format].w);
  // `quote` says whether the quote is drawn at all, and `quoteLines` where its text is cut off.
  const { verdicts, quote, quoteLines } = cardLayout(card, format);
  const story = format === 'story';

  const { bg, thumb, pulse, rating } = card;
  // Without a quote on the card its author's face is not drawn, so it must not be waited for
  // either.
  const face = quote ? card.quote?.author?.avatar : null;
  // Has to match the CardImages drawn below: one too many and `onReady` never comes, one too few
  // and it comes early. With a thumb but no background or face the count is 2, for the thumb and
  // the mark. The mark is on every card, so the count is at least 1 and even a card without other
  // pictures becomes ready. The loose `!=` also drops an undefined face.
  const pictures = [bg, thumb, face, 'mark'].filter((picture) => picture != null).length;
  // No state: several may settle between two renders.
  const settled = useRef(0);
  // Called for a failed image too, so a broken link cannot hold the card up. The strict comparison
  // lets `onReady` run once, at the last picture. The tally is not reset when the card or format
  // changes, so a caller that waits for `onReady` must mount a new view for each drawing, as the
  // share sheet does with its `key`.
  const settle = () => {
    settled.current++;
    if (settled.current === pictures) onReady?.();
  };
  // The height of the brand mark; its width follows from MARK_RATIO.
  const mark = (story ? 44 : 34) * u;
  // `collapsable={false}` keeps Android from flattening the root away, which would leave the ref
  // without a native view to capture. The background and its veil come first because later
  // siblings are painted over earlier ones. Without a background the gradient starts from the
  // accent instead, where the appended `55` is the alpha part of the colour.
  return (
    <View ref={ref} collapsable={false} onLayout={onLayout} style={[styles.card, story && styles.story, { width, height }]} {...HIDDEN_ART}>
      {bg !== null && <CardImage source={bg} style={StyleSheet.absoluteFill} onSettled={settle} />}
      <LinearGradient colors={bg === null ? [`${card.accent}55`, CARD_BASE, CARD_BASE] : CARD_VEIL} style={StyleSheet.absoluteFill} />

      <View style={styles.about}>
        <View style={[styles.row, styles.title]}>
          <View style={[styles.thumb, card.thumbRound && styles.round]}>
            {thumb === null ? (
              <Emoji e={card.emoji} size={38 * u} />
            ) : (
              <CardImage source={thumb} style={StyleSheet.absoluteFill} onSettled={settle} />
            )}
          </View>
          <View style={styles.names}>
            <Text allowFontScaling={false} style={[styles.kicker, { color: card.accent }]}>
              {card.kicker}
            </Text>
            <Text allowFontScaling={false} numberOfLines={2} style={[styles.name, card.title.length > ONE_LINE && styles.longName]}>
              {card.title}
            </Text>
            <Text allowFontScaling={false} numberOfLines={1} style={styles.small}>
              {[...new Set([card.typeLabel, card.chip])].filter(Boolean).join(' · ')}
            </Text>
          </View>
        </View>
        <View style={[styles.row, styles.rating]}>
          {rating.label !== null && (
            <Text allowFontScaling={false} style={styles.average}>
              {rating.label}
            </Text>
          )}
          <Stars value={rating.avg ?? 0} size={18 * u} empty={CARD_STAR_EMPTY} />
          <Text allowFontScaling={false} style={styles.small}>
            {rating.sub}
          </Text>
        </View>
      </View>

      {pulse && <CardVerdicts pulse={pulse} shown={verdicts} accent={card.accent} styles={styles} />}

      {quote && card.quote && (
        <View style={[styles.quote, { borderLeftColor: card.accent }]}>
          {card.quote.byline && (
            <View style={styles.byline}>
              {card.quote.rating !== null && <Stars value={card.quote.rating} size={13 * u} empty={CARD_STAR_EMPTY} />}
              {face != null && <CardImage source={face} style={styles.face} onSettled={settle} />}
              <Text allowFontScaling={false} numberOfLines={1} style={styles.small}>
                {card.quote.author?.name ?? 'An anonymous roaster'}
              </Text>
            </View>
          )}
          <Text allowFontScaling={false} numberOfLines={quoteLines} style={[styles.words, story && styles.large]}>
            {card.quote.text}
          </Text>
        </View>
      )}

      {card.slot === 'empty' && (
        <View style={styles.empty}>
          <Emoji e={card.emoji} size={104 * u} />
          <Text allowFontScaling={false} style={[styles.words, styles.large]}>
            Nobody has judged it yet. You first?
          </Text>
        </View>
      )}

      <View style={[styles.row, styles.foot]}>
        <CardImage
          whole
          source={require('../../../assets/brand/mark.webp')}
          style={{ width: mark * MARK_RATIO, height: mark }}
          onSettled={settle}
        />
        <View style={styles.names}>
          <Text allowFontScaling={false} style={styles.invite}>
            What’s your verdict?
          </Text>
          <Text allowFontScaling={false} numberOfLines={1} style={styles.small}>
            {card.shortLink}
          </Text>
        </View>
        <View style={styles.code}>
          <QRCode value={card.qr} size={(story ? 84 : 50) * u} color={QR_DARK} backgroundColor={QR_LIGHT} />
        </View>
      </View>
    </View>
  );
}
