/*
 * Draws the verdict block of a share card: a headline with its chip, then a row for each bar that
 * there is room for. Texts, order and the viewer's own mark come ready from the pulse; just the
 * width of each fill is worked out here, and the viewer's bar gets a border in the accent colour.
 */
import { Text, View } from 'react-native';
import type { CardPulse } from './cardPulse';
import type { CardStyles } from './cardStyles';

interface CardVerdictsProps {
  pulse: CardPulse;
  /** How many bars there is room for. */
  shown: number;
  accent: string;
  styles: CardStyles;
}

/** What the crowd says, in bars; the longest one fills its track. */
export function CardVerdicts({ pulse: { headline, chip, bars }, shown, accent, styles }: CardVerdictsProps) {
  // Taken over all bars, cut ones included, and never below 1, so the divisor stays positive.
  // Counts of 40 and 10 give fills of 100% and 25%.
  const most = Math.max(1, ...bars.map(({ count }) => count));
  return (
    <View style={styles.verdicts}>
      <View style={styles.head}>
        <Text allowFontScaling={false} style={styles.headline}>
          {headline}
        </Text>
        <Text allowFontScaling={false} style={styles.chip}>
          {chip}
        </Text>
      </View>
      {bars.slice(0, shown).map(({ label, emoji, count, show, mine }) => (
        <View key={label} style={[styles.bar, mine && { borderColor: accent }]}>
          <View style={[styles.fill, { width: `${(100 * count) / most}%`, backgroundColor: accent }]} />
          <Text allowFontScaling={false} numberOfLines={1} style={styles.label}>
            {emoji} {label}
          </Text>
          <Text allowFontScaling={false} style={styles.label}>
            {show}
          </Text>
        </View>
      ))}
    </View>
  );
}
