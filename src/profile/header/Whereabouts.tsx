/*
 * Shows city, college and joining date as small facts with icons, in a row that wraps when it runs
 * out of width. Facts without a text are left out.
 */
import { Text, View } from 'react-native';
import { QZIcon, type QZIconName } from '@/art/QZIcon';
import type { Profile } from '@/core/records/profile';
import { makeStyles } from '@/ui/theme';
import { F } from '@/ui/tokens';
import { rmFor } from '../profilePalette';
import { joinedLabel } from '../profileRules';

/** Where somebody lives and studies, and since when they are here. */
export function Whereabouts({ p: { city, college, joined } }: { p: Profile }) {
  const styles = useStyles();
  const since = joinedLabel(joined);
  // The spoken text is built even when city or college is null, but it goes unused then, because
  // the test on text below drops the whole entry. The date needs no extra words, so its label
  // serves for both.
  const facts: [icon: QZIconName, text: string | null, spoken: string][] = [
    ['pin', city, `Lives in ${city}`],
    ['book', college, `Studies at ${college}`],
    ['calendar', since, since],
  ];
  // The icon name is also the key, so a further fact needs an icon not used here yet.
  return (
    <View style={styles.row}>
      {facts.map(
        ([icon, text, spoken]) =>
          text && (
            <View key={icon} accessible accessibilityLabel={spoken} style={styles.fact}>
              <QZIcon name={icon} size={14} />
              <Text numberOfLines={1} maxFontSizeMultiplier={1.4} style={styles.text}>
                {text}
              </Text>
            </View>
          ),
      )}
    </View>
  );
}

const useStyles = makeStyles((_, scheme) => ({
  row: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 14, rowGap: 6 },
  fact: { maxWidth: '100%', flexDirection: 'row', alignItems: 'center', gap: 5 },
  text: { flexShrink: 1, fontFamily: F.semi, fontSize: 13.5, color: rmFor(scheme).sub },
}));
