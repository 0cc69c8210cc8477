import { useEffect, useState } from 'react';
import { ActivityIndicator, FlatList, Pressable, ScrollView, Text, useWindowDimensions, View } from 'react-native';
import { VerifiedBadge } from '@/art/VerifiedBadge';
import { ChatApi, type MessageReactor } from '../ChatApi';
import { openProfile } from '@/profile/openProfile';
import { BottomSheet } from '@/ui/layers/BottomSheet';
import { useDraggedSheet } from '@/ui/layers/useDraggedSheet';
import { Avatar } from '@/ui/Avatar';
import { dense } from '@/ui/fitText';
import { haptic } from '@/ui/touch/haptic';
import { makeStyles } from '@/ui/theme';
import { F, postType, radius, typo } from '@/ui/tokens';
import { ChatReactionGlyph } from './ChatReactionGlyph';
import { reactionLabel } from './mascotReactions';
import { reactorGroup, type ReactorTab, reactorTabs } from './reactorTabs';

interface ChatReactorsSheetProps {
  channelId: string;
  messageId: string;
  /** Called once the sheet has gone. */
  onClose: () => void;
}

/** Who reacted to a message of a group. */
export function ChatReactorsSheet({ channelId, messageId, onClose }: ChatReactorsSheetProps) {
  const styles = useStyles();
  const { height } = useWindowDimensions();
  const frame = useDraggedSheet(onClose);
  const { users, failed, retry } = useMessageReactors(channelId, messageId);
  const [tab, setTab] = useState('all');

  const visit = (username: string) => {
    frame.close();
    openProfile(username);
  };
  return (
    <BottomSheet
      sheet={frame}
      closeLabel="Close reactions"
      head={
        <>
          <Text role="heading" style={styles.title}>
            Reactions
          </Text>
          <ScrollView horizontal showsHorizontalScrollIndicator={false} style={styles.tabStrip} contentContainerStyle={styles.tabs}>
            {reactorTabs(users ?? []).map((each) => (
              <Tab key={each.k} tab={each} selected={each.k === tab} onPress={() => setTab(each.k)} />
            ))}
          </ScrollView>
        </>
      }
      style={{ maxHeight: 0.7 * height }}
    >
      {users ? (
        <FlatList
          data={users.filter(({ emoji }) => tab === 'all' || reactorGroup(emoji) === tab)}
          keyExtractor={({ user_id }) => user_id}
          renderItem={({ item }) => <ReactorRow user={item} onPress={visit} />}
          ListEmptyComponent={<Text style={styles.words}>No reactions yet</Text>}
          style={styles.list}
        />
      ) : failed ? (
        <Pressable role="button" onPress={retry}>
          <Text style={styles.words}>Couldn&apos;t load. Tap to retry.</Text>
        </Pressable>
      ) : (
        <ActivityIndicator style={styles.spinner} />
      )}
    </BottomSheet>
  );
}

function useMessageReactors(channelId: string, messageId: string) {
  const [users, setUsers] = useState<MessageReactor[]>();
  const [attempt, setAttempt] = useState(0);
  const [failed, setFailed] = useState<string>();
  const request = `${channelId}/${messageId}/${attempt}`;
  useEffect(() => {
    let open = true;
    ChatApi.reactors(channelId, messageId).then(
      (answer) => open && setUsers(answer.users),
      () => open && setFailed(request),
    );
    return () => void (open = false);
  }, [channelId, messageId, request]);
  return { users, failed: failed === request, retry: () => setAttempt(attempt + 1) };
}

interface TabProps {
  tab: ReactorTab;
  selected: boolean;
  onPress: () => void;
}

function Tab({ tab: { label, n, glyph }, selected, onPress }: TabProps) {
  const styles = useStyles();
  return (
    <Pressable
      role="tab"
      aria-label={`${label} ${n}`}
      aria-selected={selected}
      hitSlop={4}
      onPress={() => {
        haptic.tick();
        onPress();
      }}
      style={[styles.tab, selected && styles.selected]}
    >
      {glyph !== undefined && <ChatReactionGlyph k={glyph} size={20} />}
      <Text {...dense} style={[styles.tabText, selected && styles.selectedText]}>
        {glyph === undefined ? `${label} ${n}` : n}
      </Text>
    </Pressable>
  );
}

function ReactorRow({ user, onPress }: { user: MessageReactor; onPress: (username: string) => void }) {
  const styles = useStyles();
  const { username, avatar_url, verified, emoji, me } = user;
  return (
    <Pressable
      role="button"
      aria-label={`@${username} reacted ${reactionLabel(emoji)}`}
      onPress={() => onPress(username)}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <Avatar seed={username} url={avatar_url} size={40} />
      <View style={styles.who}>
        <Text numberOfLines={1} style={styles.name}>
          {me ? 'You' : `@${username}`}
        </Text>
        {verified && <VerifiedBadge size={14} />}
      </View>
      <ChatReactionGlyph k={emoji} size={28} />
    </Pressable>
  );
}

const useStyles = makeStyles((c) => ({
  title: { ...typo.title3, marginTop: 4, marginHorizontal: 16, color: c.text },
  tabStrip: { flexGrow: 0, borderBottomWidth: 1, borderColor: c.divider },
  tabs: { gap: 8, paddingHorizontal: 16, paddingVertical: 12 },
  tab: {
    minHeight: 40,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 14,
    borderRadius: radius.pill,
    backgroundColor: c.surface2,
  },
  selected: { backgroundColor: c.greenSoft },
  tabText: { fontFamily: F.heavy, fontSize: 14, color: c.textMuted },
  selectedText: { color: c.onGreenSoft },
  list: { flexShrink: 1 },
  row: { minHeight: 60, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16, paddingVertical: 8 },
  pressed: { backgroundColor: c.pressed },
  who: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 5 },
  name: { ...postType.name, flexShrink: 1, color: c.text },
  words: { paddingVertical: 40, textAlign: 'center', fontFamily: F.semi, fontSize: 15, color: c.textMuted },
  spinner: { paddingVertical: 40 },
}));
