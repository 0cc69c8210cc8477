/*
 * Lays a result out as one column of rows, from the header down to the call to play. `cardContent`
 * and `viewerCopy` turn the result into numbers and words, `cardBlocks` then reads the content to
 * choose the optional rows, and the score gets the height that the other rows leave. Measures are
 * kept in card units and multiplied by `k` on their way into a style. `memo` compares props
 * shallowly, so a `result` or `me` that the parent builds anew draws the card again.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';
import { BrandMark, BrandWordmark } from '@/art/BrandLogo';
import { QZIcon, qzIconFor } from '@/art/QZIcon';
import type { CaptureTarget } from '@/platform/viewCapture';
import { F } from '@/ui/tokens';
import { brandFor } from '../brandFor';
import type { CardFormat } from '../cardBlocks';
import { cardContent } from '../cardContent';
import type { ResultShare } from '../resultRecord';
import { viewerCopy } from '../viewerCopy';
import { CardBackdrop } from './CardBackdrop';
import { CardCta } from './CardCta';
import { CARD_LAYOUT, cardBlocks, fittedSize, INK, MUTED, WHITE } from './cardLayout';
import { CardPodium } from './CardPodium';
import { CardStats } from './CardStats';
import { T } from './CardText';
import { type CardViewer, ScoreHero } from './ScoreHero';

export interface ResultCardProps {
  result: ResultShare;
  /**
   * Picks the row of `CARD_LAYOUT`, and with it the height: 450 units for a card, 640 for a story.
   */
  format: CardFormat;
  /** All measures follow from it. */
  width: number;
  /** What the QR code opens. */
  link: string;
  /**
   * Gives the score its name and face, and the podium its `sender`. Without it the name is taken
   * from the byline.
   */
  me?: CardViewer | null;
  /** Chooses among the words. */
  seed?: string;
  /**
   * Sits on the outermost view, so a capture takes in the backdrop and every row.
   */
  ref?: CaptureTarget;
  onLayout?: () => void;
  /** The mascot has loaded. */
  onReady?: () => void;
}

/** A result as a poster that speaks to whoever sees it. */
export const ResultCard = memo(function ResultCard({ result, format, width, link, me, seed = '', ref, onLayout, onReady }: ResultCardProps) {
  // Screen measure of one card unit: at a width of 720 it is 2, and a card of 450 units becomes
  // 900 high.
  const k = width / 360;
  const sizes = CARD_LAYOUT[format];
  const story = format === 'story';
  const content = cardContent(result, link);
  // `seed` reaches nothing but these words; the backdrop is seeded with the game's id and stays
  // the same when the words change.
  const copy = viewerCopy(result, link, seed);
  const brand = brandFor(result);
  // A card with stats and taunt: 418 units inside the padding, less 242 for the other rows and 6
  // gaps of 9, leaves 122 for the score.
  const blocks = cardBlocks(format, content);
  // What lies between the side paddings: 324 units on a card, 316 on a story.
  const across = 360 - 2 * sizes.padX;
  const icon = qzIconFor(content.emoji);
  // The rows must keep the heights that `cardBlocks` subtracts, and a new row needs its height and
  // gap counted there too, or the column outgrows the poster and is cut off. `collapsable={false}`
  // keeps Android from flattening away the native view that `ref` points to.
  return (
    <View ref={ref} collapsable={false} onLayout={onLayout} style={{ width, height: sizes.H * k, overflow: 'hidden', backgroundColor: brand.bg }}>
      <CardBackdrop seed={result.gameId} brand={brand} height={sizes.H} k={k} />
      <View style={{ flex: 1, gap: sizes.gap * k, paddingTop: sizes.top * k, paddingBottom: sizes.bottom * k, paddingHorizontal: sizes.padX * k }}>
        <View style={{ height: sizes.header * k, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 10 * k }}>
          <View accessible accessibilityLabel="Quipzy" style={{ flexDirection: 'row', alignItems: 'center' }}>
            <BrandMark size={0.9 * sizes.header * k} />
            <BrandWordmark height={0.5 * sizes.header * k} color={INK} style={{ marginLeft: 0.2 * sizes.header * k, marginTop: 0.1 * sizes.header * k }} />
          </View>
          <View
            style={{
              flexShrink: 1,
              height: (sizes.header - 2) * k,
              flexDirection: 'row',
              alignItems: 'center',
              gap: 5 * k,
              paddingHorizontal: 10 * k,
              borderRadius: sizes.header * k,
              backgroundColor: brand.accent,
            }}
          >
            {icon ? (
              <QZIcon name={icon} size={(story ? 15 : 13) * k} />
            ) : (
              !!content.emoji && (
                <T size={story ? 13 : 11} k={k} font={F.black} color={WHITE}>
                  {content.emoji}
                </T>
              )
            )}
            <T size={story ? 11.5 : 10} k={k} width={across - 150} least={0.7} font={F.black} color={WHITE} spacing={0.8}>
              {content.gameName.toUpperCase()}
            </T>
          </View>
        </View>

        <View style={{ height: sizes.hook * k, justifyContent: 'center' }}>
          <T size={story ? 34 : 27} line={story ? 37 : 29} k={k} width={across} lines={2} least={0.55} font={F.display} color={INK} spacing={-0.6}>
            {copy.hook}
          </T>
        </View>

        <ScoreHero content={content} copy={copy} me={me} brand={brand} format={format} height={blocks.hero} k={k} onReady={onReady} />

        <View style={{ height: sizes.game * k, flexDirection: 'row', alignItems: 'center' }}>
          <View style={{ width: 4 * k, height: 0.8 * sizes.game * k, marginRight: 7 * k, borderRadius: 2 * k, backgroundColor: brand.accent }} />
          <GameLine name={content.gameName} tagline={brand.tagline} size={story ? 14 : 12} width={across - 11} k={k} />
        </View>

        {blocks.podium && <CardPodium podium={content.podium} sender={me?.username} height={sizes.podium} accent={brand.accent} k={k} />}
        {blocks.stats && <CardStats stats={content.stats} format={format} brand={brand} k={k} />}
        {blocks.taunt && (
          <T size={story ? 14 : 11.5} line={sizes.taunt} k={k} width={across} least={0.75} font={F.bold} color={brand.deep} style={{ height: sizes.taunt * k }}>
            {copy.taunt}
          </T>
        )}
        <CardCta copy={copy} link={link} format={format} accent={brand.accent} k={k} />
      </View>
    </View>
  );
});

interface GameLineProps {
  name: string;
  tagline: string;
  size: number;
  /**
   * In card units, already without the accent bar: its 4 units and the margin of 7 are the 11 that
   * the caller takes off.
   */
  width: number;
  k: number;
}

function GameLine({ name, tagline, size, width, k }: GameLineProps) {
  // Both share the line, so both shrink alike.
  const full = `${name}  ·  ${tagline}`;
  // Measured on name and tagline together, down to 0.7 of the size. Glyphs of 30 ems count as
  // 31.8, so a width of 313 brings 12 down to about 9.8. `T` gets no width and therefore doesn't
  // shrink it again, and the nested tagline inherits the size.
  const fitted = fittedSize(full, size, width, 1, 0.7);
  return (
    <T size={fitted} k={k} font={F.heavy} color={INK} more={<Text style={{ fontFamily: F.semi, color: MUTED }}>{`  ·  ${tagline}`}</Text>}>
      {name}
    </T>
  );
}
