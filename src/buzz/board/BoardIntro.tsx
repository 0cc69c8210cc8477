/*
 * Renders a board's heading and the line of text under it; it keeps no state and both strings come
 * from the caller.
 */
import { Text, View } from 'react-native';
import { makeStyles } from '@/ui/theme';
import { F, typo } from '@/ui/tokens';

/** What a board is for. */
export function BoardIntro({ title, sub }: { title: string; sub: string }) {
  const styles = useStyles();
  return (
    <View style={styles.intro}>
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      <Text style={styles.sub}>{sub}</Text>
    </View>
  );
}

/**
 * The theme's colours come in through `c`, so only sizes and spacing are fixed here.
 */
const useStyles = makeStyles((c) => ({
  intro: { gap: 2, paddingTop: 16 },
  title: { fontFamily: F.display, fontSize: 26, lineHeight: 32, letterSpacing: -0.6, color: c.text },
  sub: { ...typo.caption, fontSize: 15, lineHeight: 21, color: c.textMuted },
}));
