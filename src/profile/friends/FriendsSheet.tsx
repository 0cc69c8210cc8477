import { type Href, router } from 'expo-router';
import { useRef } from 'react';
import { ActivityIndicator, FlatList, Pressable, Text, useWindowDimensions, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { IconClose } from '@/art/icons';
import { rasaForError } from '@/art/mascot/Mascot';
import type { UserFriend } from '@/core/rest/apiPeople';
import { useDraggedSheet } from '@/ui/layers/useDraggedSheet';
import { Empty } from '@/ui/Empty';
import { compact } from '@/ui/format';
import { OverlayModal } from '@/ui/layers/overlay';
import { safeRows } from '@/ui/safeRows';
import { SheetGrabber } from '@/ui/layers/SheetGrabber';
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
  count: number;
}

/** Somebody's friends. Every opening begins anew. */
export const FriendsSheet = ({ visible, ...sheet }: FriendsSheetProps) => (visible ? <OpenSheet {...sheet} /> : null);

type OpenSheetProps = Omit<FriendsSheetProps, 'visible'>;

function OpenSheet({ username, onClose, own, count }: OpenSheetProps) {
  const styles = useStyles();
  const { textMuted } = useColors();
  const { height } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const visits = useRef<UserFriend>(null);
  const { close, drag, dimming, sliding } = useDraggedSheet(height, () => {
    onClose();
    const friend = visits.current;
    if (friend?.me) router.navigate('/(tabs)/profile' as Href);
    else if (friend) openProfile(friend.username);
  });
  return (
    <OverlayModal transparent onRequestClose={close}>
      <View accessibilityViewIsModal aria-modal style={styles.fill}>
        <Animated.View style={[styles.scrim, dimming]}>
          <Pressable role="button" accessibilityLabel="Close friends" onPress={close} style={styles.fill} />
        </Animated.View>
        <Animated.View style={[styles.sheet, { maxHeight: 0.82 * height, paddingBottom: bottom + 12 }, sliding]}>
          <GestureDetector gesture={drag}>
            <View>
              <SheetGrabber />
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
                <Pressable role="button" accessibilityLabel="Close" hitSlop={10} onPress={close} style={styles.close}>
                  <IconClose size={18} color={textMuted} />
                </Pressable>
              </View>
            </View>
          </GestureDetector>
          <Friends
            username={username}
            own={own}
            onOpen={(friend) => {
              visits.current = friend;
              close();
            }}
          />
        </Animated.View>
      </View>
    </OverlayModal>
  );
}

interface FriendsProps {
  username: string;
  own: boolean;
  onOpen: (friend: UserFriend) => void;
}

function Friends({ username, own, onOpen }: FriendsProps) {
  const styles = useStyles();
  const { friends, status, error, first, more } = useFriendPages(username);
  if (status === 'private') return <Empty rasa="shanta" title="Friends are private" body="Only their friends can see this list." />;
  if (friends.length === 0) {
    if (status === 'loading') return <Placeholders />;
    if (status === 'error') {
      return <Empty rasa={rasaForError(error)} title="Can't load friends" body={error} action={{ label: 'Try again', onPress: () => void first() }} />;
    }
    const body = own ? 'Say hi to people from Roast Match or a game room.' : `@${username} hasn't added anyone yet.`;
    return <Empty rasa="shringara" title="No friends yet" body={body} />;
  }
  return (
    <FlatList
      data={friends}
      keyExtractor={({ id }) => id}
      renderItem={safeRows(({ item }) => (
        <FriendRow friend={item} own={own} onOpen={onOpen} />
      ))}
      onEndReached={() => status === 'idle' && more()}
      onEndReachedThreshold={0.4}
      style={styles.list}
      ListFooterComponent={<ListEnd status={status} onRetry={more} />}
    />
  );
}

function ListEnd({ status, onRetry }: { status: string; onRetry: () => void }) {
  const styles = useStyles();
  const { primary } = useColors();
  if (status === 'loading') return <ActivityIndicator color={primary} style={styles.end} />;
  if (status !== 'error') return null;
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

const useStyles = makeStyles((c) => ({
  fill: { flex: 1 },
  scrim: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, backgroundColor: c.overlay },
  sheet: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    left: 0,
    borderTopLeftRadius: radius.xl,
    borderTopRightRadius: radius.xl,
    backgroundColor: c.elevated,
  },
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
