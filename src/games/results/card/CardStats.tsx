/*
 * A row of equal white tiles, each with an icon on a tinted disc beside a value and its label.
 * Flex lays the tiles out, but the text needs its width as a number to shrink into, so the same
 * division is done by hand. The format picks the larger or the smaller set of sizes.
 */
import { View } from 'react-native';
import { Icon } from '@/art/Icon';
import { F } from '@/ui/tokens';
import type { CardBrand } from '../brandFor';
import type { CardFormat } from '../cardBlocks';
import type { ResultCardContent } from '../resultRecord';
import { CARD_LAYOUT, INK, MUTED, WHITE } from './cardLayout';
import { T } from './CardText';

interface CardStatsProps {
  /**
   * Labels serve as React keys and must differ within a card.
   */
  stats: ResultCardContent['stats'];
  format: CardFormat;
  brand: CardBrand;
  k: number;
}

export function CardStats({ stats, format, brand, k }: CardStatsProps) {
  const story = format === 'story';
  const { stats: height, padX } = CARD_LAYOUT[format];
  const disc = story ? 24 : 20;
  // One tile's share once the margins and the gaps of 7 are gone: three stats with a padX of 20
  // get (320 - 14) / 3 = 102.
  const width = (360 - 2 * padX - 7 * (stats.length - 1)) / stats.length;
  // Less the tile's padding of 8 on both sides, the disc and the gap of 6: 102 with a disc of 20
  // leaves 60.
  const words = width - 16 - disc - 6;
  return (
    <View style={{ height: height * k, flexDirection: 'row', gap: 7 * k }}>
      {stats.map(({ label, value, icon }) => (
        <View
          key={label}
          style={{
            flex: 1,
            minWidth: 0,
            flexDirection: 'row',
            alignItems: 'center',
            gap: 6 * k,
            paddingHorizontal: 8 * k,
            borderRadius: (story ? 14 : 12) * k,
            backgroundColor: WHITE,
          }}
        >
          <View
            style={{ width: disc * k, height: disc * k, alignItems: 'center', justifyContent: 'center', borderRadius: (disc * k) / 2, backgroundColor: brand.bg }}
          >
            <Icon name={icon} size={0.62 * disc * k} color={brand.accent} weight="fill" />
          </View>
          <View style={{ flex: 1, minWidth: 0 }}>
            <T size={story ? 19 : 15.5} line={story ? 23 : 19} k={k} width={words} least={0.5} font={F.display} color={INK}>
              {String(value)}
            </T>
            <T size={story ? 9.5 : 8} line={story ? 12 : 10} k={k} width={words} least={0.7} font={F.heavy} color={MUTED} spacing={0.4}>
              {label.toUpperCase()}
            </T>
          </View>
        </View>
      ))}
    </View>
  );
}
