/*
 * Sets the score block in two columns: byline, score or words, and rank badge on the left, the
 * mascot on the right. The height given by the card is the limit for both: it caps the mascot,
 * whose width is then taken from the text, and `heroFit` shares it out among the lines on the
 * left. Each text then shrinks by itself to the width that remains.
 */
import { StyleSheet, View } from 'react-native';
import { CardImage } from '@/media/cardShots/CardImage';
import { F } from '@/ui/tokens';
import type { CardBrand } from '../brandFor';
import { type CardFormat, heroFit } from '../cardBlocks';
import { POSE_SRC } from '../poseArt';
import type { ResultCardContent } from '../resultRecord';
import type { ViewerCopy } from '../viewerCopy';
import { CARD_LAYOUT, GOLD, INK, MUTED, WHITE } from './cardLayout';
import { T } from './CardText';
import { PlayerAvatar } from './PlayerAvatar';

/** Who shares the card. */
export interface CardViewer {
  username: string;
  /**
   * Handed to `PlayerAvatar` as the photo, where it may also stand for a ready-made face.
   */
  avatar: string | null;
  mascot: string | null;
}

interface ScoreHeroProps {
  content: ResultCardContent;
  copy: ViewerCopy;
  me?: CardViewer | null;
  brand: CardBrand;
  format: CardFormat;
  /**
   * In card units, as `cardBlocks` left it over; multiplied by `k` only in the styles.
   */
  height: number;
  k: number;
  onReady?: () => void;
}

/** The score, whose it is, and the mascot beside it. */
export function ScoreHero({ content, copy, me, brand, format, height, k, onReady }: ScoreHeroProps) {
  const story = format === 'story';
  const { bigStat, tone, layout } = content;
  // A square, so a low block narrows it too: at a height of 107 the mascot is 107 wide instead of
  // 116, and the text gains 9 units.
  const pose = Math.min(story ? 150 : 116, height);
  // Beside a podium the rank label is left out, and `heroFit` keeps no height for it.
  const badge = layout === 'hero' ? content.rankLabel : null;
  const name = me?.username || copy.byline?.split(' ', 1)[0]!.replace('@', '');
  const hasByline = !!copy.byline || !!name;
  // For a card of height 122 with byline, score and badge: 122 - 34 - 13 - 25 - 4 leaves 46, which
  // makes a figure of about 43.4.
  const fit = heroFit(height, story, hasByline, bigStat !== null, badge !== null);
  // On a card with a mascot of 116: 360 - 36 - 116 = 208 units for the text.
  const width = 360 - 2 * CARD_LAYOUT[format].padX - pose;
  const gold = tone === 'champ' || tone === 'best';
  // Those two play the hero on the screen; to others the card teases.
  const shownPose = tone === 'solo' || tone === 'win' ? 'cheeky' : content.pose;
  // Used only when there is no score to show, hence no label height is taken off. A card's words
  // may take two lines from 50 units up, a story's from 60.
  const room = Math.max(24, height - fit.byH - fit.badgeH - 4);
  const wordLine = story ? 30 : 25;
  // Heights and margins here mirror `heroFit`: the byline row is `avS + 4` with margins of 2 and
  // 6, and the badge is `badgeH - 6` with a margin of 6. Change them together, or the column no
  // longer matches the height that was reckoned.
  return (
    <View style={{ height: height * k, flexDirection: 'row', alignItems: 'center' }}>
      <View style={{ flex: 1, minWidth: 0, justifyContent: 'center', alignItems: 'flex-start' }}>
        {hasByline && (
          <View style={{ height: (fit.avS + 4) * k, marginTop: 2 * k, marginBottom: 6 * k, flexDirection: 'row', alignItems: 'center', gap: 6 * k }}>
            <PlayerAvatar name={name || '?'} photo={me?.avatar} mascot={me?.mascot} size={fit.avS} ring={brand.accent} k={k} />
            <T size={story ? 14 : 12} line={story ? 18 : 16} k={k} width={width - fit.avS - 6} least={0.6} font={F.heavy} color={INK}>
              {copy.byline ?? `@${name}`}
            </T>
          </View>
        )}
        {bigStat ? (
          <>
            <T size={fit.big} line={fit.big * 1.06} k={k} width={width - 6} least={0.4} font={F.display} color={brand.accent} spacing={-2} style={styles.wide}>
              {bigStat.value}
            </T>
            <T size={story ? 12 : 10} line={fit.labelH} k={k} width={width} least={0.6} font={F.black} color={MUTED} spacing={2}>
              {bigStat.label}
            </T>
          </>
        ) : (
          <T
            size={story ? 26 : 21}
            line={wordLine}
            k={k}
            width={width - 6}
            lines={room >= 2 * wordLine ? 2 : 1}
            least={0.5}
            font={F.display}
            color={brand.deep}
          >
            {content.sub ?? content.headline}
          </T>
        )}
        {badge !== null && (
          <View
            style={{
              height: (fit.badgeH - 6) * k,
              marginTop: 6 * k,
              justifyContent: 'center',
              paddingHorizontal: 9 * k,
              borderRadius: fit.badgeH * k,
              backgroundColor: gold ? GOLD : INK,
            }}
          >
            <T size={story ? 11 : 9.5} k={k} font={F.black} color={gold ? INK : WHITE} spacing={1.2}>
              {badge.toUpperCase()}
            </T>
          </View>
        )}
      </View>
      <View style={{ width: pose * k, height: pose * k, alignItems: 'center', justifyContent: 'center' }}>
        <View style={{ position: 'absolute', width: 0.88 * pose * k, height: 0.88 * pose * k, borderRadius: pose * k, opacity: 0.75, backgroundColor: WHITE }} />
        <CardImage whole source={POSE_SRC[shownPose]} onSettled={onReady} style={{ width: 0.94 * pose * k, height: 0.94 * pose * k }} />
      </View>
    </View>
  );
}

// Letters that stand this close are measured too narrow where a browser draws the card.
const styles = StyleSheet.create({ wide: { alignSelf: 'stretch' } });
