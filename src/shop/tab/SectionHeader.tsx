/*
 * Draws a section's title with an optional line below it and an optional element at the right.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { makeStyles } from '@/ui/theme';
import { F, typo } from '@/ui/tokens';

export function SectionHeader({ title, sub, right }: { title: string; sub?: string; right?: ReactNode }) {
  const styles = useStyles();
  return (
    <View style={styles.row}>
      <View style={styles.words}>
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
        {sub !== undefined && <Text style={styles.sub}>{sub}</Text>}
      </View>
      {right}
    </View>
  );
}

/**
 * The words take all the width that `right` leaves, so a long title wraps instead of pushing it
 * out; `right` lines up with the bottom of the words.
 */
const useStyles = makeStyles((c) => ({
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: 12 },
  words: { flex: 1, gap: 2 },
  title: { fontFamily: F.display, fontSize: 22, lineHeight: 28, letterSpacing: -0.4, color: c.text },
  sub: { ...typo.caption, color: c.textMuted },
}));
