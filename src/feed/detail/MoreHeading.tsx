/*
 * Draws a thick band and, below it, a heading with a smaller line, to set the related posts apart
 * from the replies above.
 */
import { Text, View } from 'react-native';
import { makeStyles } from '@/ui/theme';
import { feedTokens, typo } from '@/ui/tokens';

/** Ends the conversation and begins the posts to go on with. */
export function MoreHeading() {
  const styles = useStyles();
  return (
    <View style={styles.column}>
      <View style={styles.rule} />
      <View style={styles.words}>
        <Text role="heading" style={styles.title}>
          More posts to read
        </Text>
        <Text style={styles.line}>Related to this post</Text>
      </View>
    </View>
  );
}

/**
 * The side padding sits on the column, so the band is inset as far as the words.
 */
const useStyles = makeStyles((c) => ({
  column: { paddingTop: 20, paddingHorizontal: feedTokens.padX },
  rule: { height: 6, borderRadius: 3, backgroundColor: c.separatorBand },
  words: { paddingTop: 20, paddingBottom: 6 },
  title: { ...typo.title3, color: c.text },
  line: { ...typo.caption, color: c.textMuted },
}));
