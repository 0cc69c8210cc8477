/*
 * Confirms that the named page waits for a moderator and offers one way out. CreateBuzz shows it
 * in place of the form when createBuzz answers with a waiting name. The origin changes the wording
 * of the link and not its target, and the page isn't handed to the composer, since it isn't live
 * yet.
 */
import { Text, View } from 'react-native';
import { Mascot } from '@/art/mascot/Mascot';
import { goBack } from '@/ui/goBack';
import { makeStyles } from '@/ui/theme';
import { F, minTouch, radius, typo } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import { useBoardInk } from '../board/useBoardInk';
import type { CreateFrom } from './createBuzz';

/** After a page was sent to the moderators. */
export function CreationDone({ name, from }: { name: string; from: CreateFrom }) {
  const styles = useStyles();
  const { ink } = useBoardInk();
  // The card replaces the form without a change of screen, so it is a live region: a screen reader
  // that supports it can announce the result without the focus moving there.
  return (
    <View aria-live="polite" style={styles.card}>
      <Mascot rasa="veera" size={96} still />
      <Text role="heading" style={styles.title}>
        {name} is in review
      </Text>
      <Text style={styles.body}>A moderator has a quick look. You find it on your profile under Your Buzz.</Text>
      <PressScale role="link" onPress={() => goBack('/(tabs)/buzz')} style={styles.link}>
        <Text style={[styles.linkText, { color: ink }]}>{from === 'composer' ? 'Back to my post' : 'Back to Buzz'}</Text>
      </PressScale>
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  card: { alignItems: 'center', gap: 8, padding: 24, borderRadius: radius.xl, backgroundColor: c.surface },
  title: { ...typo.title3, marginTop: 8, textAlign: 'center', color: c.text },
  body: { textAlign: 'center', fontFamily: F.medium, fontSize: 15, lineHeight: 21, color: c.textBody },
  link: { minHeight: minTouch, justifyContent: 'center', paddingHorizontal: 16 },
  linkText: { fontFamily: F.heavy, fontSize: 16 },
}));
