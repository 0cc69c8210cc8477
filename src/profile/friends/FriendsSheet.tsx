/*
 * Shows somebody's friends in a bottom sheet that loads further pages as the reader scrolls.
 * FriendsSheet mounts its content only while visible; OpenSheet supplies the frame, the heading
 * and the way out to a profile; Friends picks between private, loading, failed, empty and filled.
 * The pages live in useFriendPages inside that content, so closing the sheet throws them away. A
 * failure takes the whole body while there are no rows, and only the footer once there are some.
 */
import { router } from 'expo-router';
import { ActivityIndicator, FlatList, Pressable, Text, useWindowDimensions, View } from 'react-native';
import { IconClose } from '@/art/icons';
import { rasaForError } from '@/art/mascot/Mascot';
import type { UserFriend } from '@/core/rest/apiPeople';
import { BottomSheet } from '@/ui/layers/BottomSheet';
import { useDraggedSheet } from '@/ui/layers/useDraggedSheet';
import { Empty } from '@/ui/Empty';
import { compact } from '@/ui/format';
import { safeRows } from '@/ui/safeRows';
import { Skeleton } from '@/ui/Skeleton';
import { makeStyles, useColors } from '@/ui/theme';
import { F, radius, typo } from '@/ui/tokens';
import { openProfile } from '../openProfile';
import { FriendRow } from './FriendRow';
import { useFriendPages } from './useFriendPages';

interface FriendsSheetProps {
  username: string;
  visible: boolean;
  onClose: () => void;
  /** The reader's own friends. */
  own: boolean;
  /**
   * Shown in the heading only. It comes from the caller and isn't compared with the number of rows
   * loaded; at 0 the line is left out.
   */
  count: number;
}

/** Somebody's friends. Every opening begins anew. */
export const FriendsSheet = ({ visible, ...sheet }: FriendsSheetProps) => (visible ? <OpenSheet {...sheet} /> : null);

type OpenSheetProps = Omit<FriendsSheetProps, 'visible'>;

/**
 * Mounted for one opening, so its hooks start fresh each time the sheet becomes visible.
 */
function OpenSheet({ username, onClose, own, count }: OpenSheetProps) {
  const styles = useStyles();
  const { textMuted } = useColors();
  const { height } = useWindowDimensions();
  const frame = useDraggedSheet(onClose);
  // Navigation is handed to closeThen instead of running straight from the tap. Inside it, onClose
  // comes first so that the parent clears its visible flag before the route changes. The reader's
  // own row leads back to the profile tab, and other rows open a profile by username.
  const visit = (friend: UserFriend) =>
    frame.closeThen(() => {
      onClose();
      if (friend.me) router.dismissTo('/(tabs)/profile');
      else openProfile(friend.username);
    });
  // The height limit follows the window: at 800 points the sheet may take up to 656. The list
  // inside can shrink, so a long one scrolls within that limit.
  return (
    <BottomSheet
      sheet={frame}
      closeLabel="Close friends"
      head={
        <View style={styles.head}>
          <View style={styles.words}>
            <Text role="heading" numberOfLines={1} style={styles.title}>
              {own ? 'Your friends' : `@${username}'s friends`}
            </Text>
            {count !== 0 && (
              <Text style={styles.count}>
                {compact(count)} {count === 1 ? 'friend' : 'friends'}
              </Text>
            )}
          </View>
          <Pressable role="button" accessibilityLabel="Close" hitSlop={10} onPress={frame.close} style={styles.close}>
            <IconClose size={18} color={textMuted} />
          </Pressable>
        </View>
      }
      style={{ maxHeight: 0.82 * height }}
    >
      <Friends username={username} own={own} onOpen={visit} />
    </BottomSheet>
  );
}

interface FriendsProps {
  username: string;
  own: boolean;
  onOpen: (friend: UserFriend) => void;
}

function Friends({ username, own, onOpen }: FriendsProps) {
  const styles = useStyles();
  const { friends, loading, isPrivate, error, more } = useFriendPages(username);
  // This check has to come first. A refused list also has an error and no rows, so further down it
  // would appear as a failure with a pointless "Try again".
  if (isPrivate) return <Empty rasa="shanta" title="Friends are private" body="Only their friends can see this list." />;
  // With no rows, loading is tested before the error, so a retry shows placeholders again. "No
  // friends yet" is reached only when nothing is loading and nothing has failed.
  if (friends.length === 0) {
    if (loading) return <Placeholders />;
    if (error !== null) {
      return <Empty rasa={rasaForError(error)} title="Can't load friends" body={error} action={{ label: 'Try again', onPress: () => void more() }} />;
    }
    const body = own ? 'Say hi to people from Roast Match or a game room.' : `@${username} hasn't added anyone yet.`;
    return <Empty rasa="shringara" title="No friends yet" body={body} />;
  }
  // After a failure, reaching the end asks for nothing more. Otherwise each scroll near the bottom
  // would repeat the failing request; the reader retries from the footer instead. The threshold of
  // 0.4 asks for the next page when the end is within 0.4 of the list's visible height.
  return (
    <FlatList
      data={friends}
      keyExtractor={({ id }) => id}
      renderItem={safeRows(({ item }) => (
        <FriendRow friend={item} own={own} onOpen={onOpen} />
      ))}
      onEndReached={() => error === null && void more()}
      onEndReachedThreshold={0.4}
      style={styles.list}
      ListFooterComponent={<ListEnd loading={loading} failed={error !== null} onRetry={more} />}
    />
  );
}

/**
 * Loading wins over failed, so a retry replaces the message with the spinner at once. When neither
 * holds, the list has no footer.
 */
function ListEnd({ loading, failed, onRetry }: { loading: boolean; failed: boolean; onRetry: () => void }) {
  const styles = useStyles();
  const { primary } = useColors();
  if (loading) return <ActivityIndicator color={primary} style={styles.end} />;
  if (!failed) return null;
  return (
    <Pressable role="button" onPress={onRetry} style={styles.end}>
      <Text style={styles.retry}>Couldn't load more · Tap to retry</Text>
    </Pressable>
  );
}

function Placeholders() {
  const styles = useStyles();
  return (
    <View style={styles.placeholders}>
      {[0, 1, 2, 3].map((i) => (
        <Skeleton key={i} h={44} r={radius.pill} />
      ))}
    </View>
  );
}

/**
 * The list doesn't grow but may shrink: a few friends keep the sheet short, and many scroll
 * instead of overflowing it.
 */
const useStyles = makeStyles((c) => ({
  head: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16, paddingTop: 4, paddingBottom: 10 },
  words: { flex: 1, minWidth: 0 },
  title: { ...typo.title3, color: c.text },
  count: { ...typo.caption, color: c.textMuted },
  close: { width: 32, height: 32, alignItems: 'center', justifyContent: 'center', borderRadius: 16, backgroundColor: c.surface2 },
  list: { flexGrow: 0, flexShrink: 1 },
  placeholders: { gap: 14, padding: 16 },
  end: { minHeight: 52, alignItems: 'center', justifyContent: 'center' },
  retry: { fontFamily: F.heavy, fontSize: 14.5, color: c.link },
}));
