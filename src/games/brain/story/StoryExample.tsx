/*
 * Shows a sample question with its answer below, for the quiz screens to pass to their frame as
 * the example.
 */
import { Text, View } from 'react-native';
import { makeStyles } from '@/ui/theme';
import { F } from '@/ui/tokens';

/** One question of a quiz, answered. */
export function StoryExample({ asked, answer }: { asked: string; answer: string }) {
  const styles = useStyles();
  // `accessible` joins both lines into one stop for a screen reader.
  return (
    <View accessible style={styles.box}>
      <Text style={styles.asked}>{asked}</Text>
      <Text style={styles.answer}>➡️ {answer}</Text>
    </View>
  );
}

/**
 * Colours come from the theme, so the styles are fetched by a hook inside the component.
 */
const useStyles = makeStyles((c) => ({
  box: { gap: 3, padding: 12, borderRadius: 16, backgroundColor: c.bg },
  asked: { fontFamily: F.semi, fontSize: 14.5, lineHeight: 20, textAlign: 'center', color: c.textBody },
  answer: { fontFamily: F.heavy, fontSize: 15, lineHeight: 20, textAlign: 'center', color: c.text },
}));
