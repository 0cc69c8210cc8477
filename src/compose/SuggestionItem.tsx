import { Pressable, Text, View } from 'react-native';
import { BuzzGlyph } from '@/buzz/BuzzGlyph';
import { useInks } from '@/feed/RichText';
import { Avatar } from '@/ui/Avatar';
import { fitOne } from '@/ui/fitText';
import { makeStyles } from '@/ui/theme';
import { F, minTouch, typo } from '@/ui/tokens';
import type { SuggestionRow } from './mentionRows';

function labelFor({ label, sub, seed, buzz }: SuggestionRow): string {
  if (buzz) return `Tag ${label}, ${sub}`;
  return seed === undefined ? `Add hashtag ${label}` : `Mention ${label}`;
}

/** Somebody or something to mention, with the letters marked that are typed already. */
export function SuggestionItem({ row, onPress }: { row: SuggestionRow; onPress: (row: SuggestionRow) => void }) {
  const styles = useStyles();
  const inks = useInks();
  const { label, match, sub, seed, url, badge, buzz } = row;
  return (
    <Pressable
      role="menuitem"
      aria-label={labelFor(row)}
      onPress={() => onPress(row)}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      {seed !== undefined && <Avatar seed={seed} url={url} size={32} />}
      {buzz && <BuzzGlyph e={buzz} size={32} />}
      <Text {...fitOne()} style={styles.label}>
        <Text style={{ color: buzz ? inks.buzz : inks.link }}>{label.slice(0, match)}</Text>
        {label.slice(match)}
      </Text>
      {sub && <Text style={styles.sub}>{sub}</Text>}
      {badge && (
        <View style={styles.badge}>
          <Text style={styles.badgeText}>{badge}</Text>
        </View>
      )}
    </Pressable>
  );
}

const useStyles = makeStyles((c) => ({
  row: { minHeight: minTouch, flexDirection: 'row', alignItems: 'center', gap: 10, paddingHorizontal: 12 },
  pressed: { backgroundColor: c.pressed },
  label: { flex: 1, fontFamily: F.heavy, fontSize: 15, lineHeight: 20, color: c.text },
  sub: { ...typo.caption, color: c.textMuted },
  badge: { paddingHorizontal: 8, paddingVertical: 2, borderRadius: 10, backgroundColor: c.greenSoft },
  badgeText: { ...typo.captionStrong, fontSize: 12, color: c.onGreenSoft },
}));
