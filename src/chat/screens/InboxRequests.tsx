/*
 * Shows the first two friend requests and, if there are more, a button to the full list. It keeps
 * no state and does not sort, so the order is the caller's to get right.
 */
import { Text, View } from 'react-native';
import type { FriendListItem } from '@/core/rest/apiPeople';
import { RequestRow } from '@/home/requests/RequestRows';
import { pushOnce } from '@/nav/pushOnce';
import { Button3D } from '@/ui/Button3D';
import { makeStyles } from '@/ui/theme';
import { typo } from '@/ui/tokens';

/**
 * With 5 people there are two rows and “See all 5 requests”, the whole number and not the three
 * left over. With exactly 2 there is no button.
 */
const SHOWN = 2;

/** The newest who want to be friends, and the way to the others. */
export function InboxRequests({ people }: { people: readonly FriendListItem[] }) {
  // Comes before the check for an empty list, since a hook may not be skipped when the list
  // empties or fills.
  const styles = useStyles();
  if (people.length === 0) return null;
  return (
    <View style={styles.block}>
      <Text role="heading" style={styles.title}>
        Waiting for your yes
      </Text>
      {people.slice(0, SHOWN).map((friend) => (
        <RequestRow key={friend.id} friend={friend} sent={false} />
      ))}
      {people.length > SHOWN && (
        <Button3D size="sm" tone="white" label={`See all ${people.length} requests`} onPress={() => pushOnce('/requests')} style={styles.all} />
      )}
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  // In line with the chats below.
  block: { paddingHorizontal: 8 },
  title: { ...typo.captionStrong, paddingHorizontal: 16, paddingTop: 14, paddingBottom: 2, color: c.textMuted },
  all: { alignSelf: 'center', marginVertical: 6 },
}));
