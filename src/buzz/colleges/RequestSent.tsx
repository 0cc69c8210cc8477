/*
 * Draws the card that confirms a sent request. It keeps no state: the name goes into the body text
 * as it comes, and a press on the button calls onAnother, so the owner decides what is shown next.
 * The polite live region lets a screen reader announce the card without cutting off what it is
 * saying.
 */
import { Text, View } from 'react-native';
import { IconCheck } from '@/art/glyphs';
import { PressScale } from '@/ui/touch/PressScale';
import { makeStyles, useColors } from '@/ui/theme';
import { F, radius, typo } from '@/ui/tokens';

/** After a request has left. */
export function RequestSent({ name, onAnother }: { name: string; onAnother: () => void }) {
  const styles = useStyles();
  // The icon takes its colour as a prop, so the styles can't give it.
  const { white } = useColors();
  return (
    <View aria-live="polite" style={styles.card}>
      <View style={styles.disc}>
        <IconCheck size={28} color={white} />
      </View>
      <Text role="heading" style={styles.title}>
        Request sent
      </Text>
      <Text style={styles.body}>Our team has a quick look at {name}. Then it gets its page, and the roasts can begin.</Text>
      <PressScale role="button" onPress={onAnother} style={styles.ghost}>
        <Text style={styles.ghostText}>Request another</Text>
      </PressScale>
    </View>
  );
}

/**
 * The disc is a circle because its radius of 26 is half of its 52 by 52 box.
 */
const useStyles = makeStyles((c) => ({
  card: { alignItems: 'center', gap: 8, padding: 24, borderRadius: radius.xl, backgroundColor: c.surface },
  disc: { width: 52, height: 52, alignItems: 'center', justifyContent: 'center', borderRadius: 26, backgroundColor: c.green },
  title: { ...typo.title3, marginTop: 4, color: c.text },
  body: { textAlign: 'center', fontFamily: F.medium, fontSize: 15, lineHeight: 21, color: c.textBody },
  ghost: { minHeight: 48, justifyContent: 'center', marginTop: 8, paddingHorizontal: 20, borderRadius: radius.pill, backgroundColor: c.surface2 },
  ghostText: { fontFamily: F.heavy, fontSize: 15, color: c.text },
}));
