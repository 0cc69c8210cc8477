/*
 * Draws a group's title and, if there is one, a line beneath it, as the heading item of
 * `GameGridList`.
 */
import { Text, View } from 'react-native';
import { dense, fitLines } from '@/ui/fitText';
import { makeStyles } from '@/ui/theme';
import { F, typo } from '@/ui/tokens';
import { GRID_SIDE } from './gridRows';

/** Names a group of games. */
export function GridHead({ title, sub }: { title: string; sub?: string }) {
  const styles = useStyles();
  return (
    <View style={styles.head}>
      <Text {...fitLines(2)} role="heading" style={styles.title}>
        {title}
      </Text>
      {sub && (
        <Text {...dense} style={styles.sub}>
          {sub}
        </Text>
      )}
    </View>
  );
}

/**
 * The full width, the limit of 900 and the side padding match the rows of tiles in `GameGridList`,
 * so headings stay in line with them on wide screens too. Change them together.
 */
const useStyles = makeStyles((c) => ({
  head: { width: '100%', maxWidth: 900, alignSelf: 'center', gap: 2, paddingHorizontal: GRID_SIDE, marginTop: 14, marginBottom: 12 },
  title: { ...typo.title3, color: c.text },
  sub: { fontFamily: F.semi, fontSize: 13, lineHeight: 18, color: c.textMuted },
}));
