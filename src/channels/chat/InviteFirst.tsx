/*
 * Draws a card with a button that calls openPeople for the group, as long as the user is a member,
 * alone there and allowed to invite.
 */
import { Text, View } from 'react-native';
import { Button3D } from '@/ui/Button3D';
import { makeStyles } from '@/ui/theme';
import { radius, typo } from '@/ui/tokens';
import { can, type ChannelInfo } from '../channelRecords';
import { openPeople } from '../channelScreens';

/** While nobody else is in a group, that is the first thing to do. */
export function InviteFirst({ ch }: { ch: ChannelInfo | null }) {
  const styles = useStyles();
  // A group that hasn't loaded (null) stops at the first test, so ch is set wherever the card is
  // drawn. A count of 0 passes as well as 1; with 2 the card goes away.
  const alone = ch?.joined && ch.member_count <= 1 && !ch.archived && can('invite', ch.my_role, null, ch);
  if (!alone) return null;
  return (
    <View style={styles.card}>
      <Text style={styles.title}>It&apos;s only you in here</Text>
      <Text style={styles.body}>A joke needs somebody who groans.</Text>
      <Button3D size="sm" label="INVITE PEOPLE" onPress={() => openPeople(ch.id)} style={styles.button} />
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  card: { alignSelf: 'center', maxWidth: 320, alignItems: 'center', gap: 4, margin: 16, padding: 20, borderRadius: radius.xl, backgroundColor: c.surface },
  title: { ...typo.title3, textAlign: 'center', color: c.text },
  body: { ...typo.caption, textAlign: 'center', color: c.textMuted },
  button: { alignSelf: 'stretch', marginTop: 10 },
}));
