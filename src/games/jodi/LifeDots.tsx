/*
 * Draws a row with one dot for each allowed mistake. The dots below `mistakes` are grey, the rest
 * red, and a screen reader hears the whole row as one count of lives.
 */
import { View } from 'react-native';
import { SquashPop } from '@/motion/feedback/SquashPop';
import { makeStyles } from '@/ui/theme';
import { JODI_MAX_MISTAKES } from './jodiRules';

const DOTS = Array.from({ length: JODI_MAX_MISTAKES }, (_, i) => i);

export function LifeDots({ mistakes }: { mistakes: number }) {
  const styles = useStyles();
  return (
    <View accessible accessibilityLabel={`${JODI_MAX_MISTAKES - mistakes} lives left`} style={styles.row}>
      {DOTS.map((i) => (
        <SquashPop key={i} trigger={i === mistakes - 1 ? mistakes : 0} peak={1.5} style={[styles.dot, i < mistakes && styles.lost]} />
      ))}
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  row: { flexDirection: 'row', gap: 6 },
  dot: { width: 14, height: 14, borderRadius: 7, backgroundColor: c.red },
  lost: { backgroundColor: c.border },
}));
