/*
 * Fills the place of the big card while no drop is live. With an upcoming drop it shows that title
 * and a countdown to the start; without one it shows fixed words on how to prepare. The link to
 * the rules is there in both cases.
 */
import { Text, View } from 'react-native';
import { Emoji } from '@/art/Emoji';
import { Icon } from '@/art/Icon';
import type { ShopDrop } from '@/core/rest/apiShop';
import { makeStyles, useColors } from '@/ui/theme';
import { PressScale } from '@/ui/touch/PressScale';
import { F, radius, typo } from '@/ui/tokens';
import { showRules } from './showRules';
import { useCountdown } from './useCountdown';

/** Between two drops: the next one, if there is one. */
export function NoDropCard({ upcoming, rules }: { upcoming?: ShopDrop; rules: string }) {
  const styles = useStyles();
  const { link } = useColors();
  // A hook can't be skipped, so it runs even without an upcoming drop. `done` and `label` are read
  // just where `upcoming` exists. Once the start has passed, the line says "Opening now" until the
  // parent passes something else.
  const { done, label } = useCountdown(upcoming?.starts_at ?? '');
  return (
    <View style={styles.card}>
      <View style={styles.tile}>
        <Emoji e="🎁" size={34} animate />
      </View>
      <View style={styles.words}>
        <Text style={styles.kicker}>{upcoming ? 'NEXT DROP' : 'BETWEEN DROPS'}</Text>
        <Text numberOfLines={2} style={styles.title}>
          {upcoming?.title ?? 'No live giveaway right now'}
        </Text>
        <Text numberOfLines={2} style={styles.line}>
          {upcoming ? (done ? 'Opening now' : `Opens in ${label}`) : 'Grab merch for bonus tickets and invite friends so your boost is ready.'}
        </Text>
        <PressScale aria-label="How drops work" hitSlop={10} onPress={() => showRules(rules)} style={styles.link}>
          <Text style={styles.linkText}>How drops work</Text>
          <Icon name="chevron-right" size={14} color={link} />
        </PressScale>
      </View>
    </View>
  );
}

/**
 * `tabular-nums` gives all digits one width, so the line doesn't shift while the countdown ticks.
 * `alignSelf` on the link keeps its touch area as wide as its content and not the whole column.
 */
const useStyles = makeStyles((c) => ({
  card: { flexDirection: 'row', gap: 14, padding: 16, borderRadius: radius.xl, backgroundColor: c.surface },
  tile: { width: 64, height: 64, alignItems: 'center', justifyContent: 'center', borderRadius: radius.md, backgroundColor: c.greenSoft },
  words: { flex: 1, gap: 3 },
  kicker: { ...typo.overline, color: c.onPrimarySoft },
  title: { ...typo.title3, color: c.text },
  line: { ...typo.caption, fontVariant: ['tabular-nums'], color: c.textMuted },
  link: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: 2, paddingVertical: 6 },
  linkText: { ...typo.captionStrong, fontFamily: F.heavy, color: c.link },
}));
