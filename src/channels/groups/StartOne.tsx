/*
 * Invites the user to create a group, with the mascot beside the words. The whole card is one link
 * to the creation screen.
 */
import { Text, View } from 'react-native';
import { Mascot } from '@/art/mascot/Mascot';
import { pushOnce } from '@/nav/pushOnce';
import { PressScale } from '@/ui/touch/PressScale';
import { makeStyles } from '@/ui/theme';
import { radius, typo } from '@/ui/tokens';

/** For whoever is in no group yet. */
export function StartOne() {
  const styles = useStyles();
  // The label replaces the visible wording for screen readers, so the purpose is heard at once.
  return (
    <PressScale role="link" aria-label="Start a group" onPress={() => pushOnce('/channel-create')} style={styles.card}>
      <Mascot rasa="shringara" size={64} still />
      <View style={styles.words}>
        <Text style={styles.title}>Bring your gang</Text>
        <Text style={styles.line}>Join one below, or start your own. It takes a name and nothing else.</Text>
      </View>
    </PressScale>
  );
}

/**
 * The words take the width left beside the mascot, so the longer line wraps inside the card.
 */
const useStyles = makeStyles((c) => ({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    marginHorizontal: 16,
    marginTop: 14,
    padding: 14,
    borderRadius: radius.lg,
    backgroundColor: c.surface,
  },
  words: { flex: 1, gap: 2 },
  title: { ...typo.headline, color: c.text },
  line: { ...typo.caption, color: c.textMuted },
}));
