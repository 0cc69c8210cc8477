import type { ReactNode } from 'react';
import { ActivityIndicator, FlatList, type FlatListProps, type ListRenderItem, Text, View } from 'react-native';
import { PressScale } from '@/ui/touch/PressScale';
import { safeRows } from '@/ui/safeRows';
import { makeStyles, useColors } from '@/ui/theme';
import { F, minTouch } from '@/ui/tokens';
import type { ChatMessage } from '../messages/chatMessage';
import type { DmListItem } from '../messages/messageRuns';
import type { useChatScroll } from './useChatScroll';

export type ChatRow = DmListItem<ChatMessage>;

const keyOf = ({ key }: ChatRow) => key;

/** The view follows new messages only from the newest end. */
const steady = { minIndexForVisible: 0, autoscrollToTopThreshold: 160 };

interface ChatListProps extends Pick<FlatListProps<ChatRow>, 'renderScrollComponent'> {
  renderItem: ListRenderItem<ChatRow>;
  rows: ChatRow[];
  scroll: ReturnType<typeof useChatScroll<ChatRow>>;
  /** Older and newer pages that the server still has, if any. */
  older: PageEnd | null;
  newer: PageEnd | null;
  /** Below the newest message. */
  typing: ReactNode;
  /** In place of messages. */
  empty: ReactNode;
}

interface PageEnd {
  loading: boolean;
  load: () => unknown;
}

/** The messages, the newest at the bottom. */
export function ChatList({ rows, scroll, older, newer, typing, empty, renderItem, ...drawing }: ChatListProps) {
  const styles = useStyles();
  const { props, frame, refOf, reach } = scroll;
  const loadNewer = async () => {
    const last = rows[0];
    // The list follows to the new end; the reader goes on from the old one.
    if ((await newer?.load()) && last) reach(last.key);
  };
  const list = (
    <FlatList
      {...drawing}
      {...props}
      inverted
      data={rows}
      renderItem={safeRows((row: Parameters<typeof renderItem>[0]) => (
        <View ref={refOf(row.item.key)}>{renderItem(row)}</View>
      ))}
      keyExtractor={keyOf}
      initialNumToRender={14}
      maxToRenderPerBatch={8}
      windowSize={9}
      scrollEventThrottle={64}
      removeClippedSubviews={false}
      maintainVisibleContentPosition={steady}
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode="interactive"
      onEndReachedThreshold={0.4}
      onEndReached={older?.load}
      ListHeaderComponent={newer ? <MoreButton label="Load newer messages" {...newer} load={() => void loadNewer()} /> : <>{typing}</>}
      ListFooterComponent={older ? <MoreButton label="Load earlier messages" {...older} /> : undefined}
      ListEmptyComponent={<View style={styles.empty}>{empty}</View>}
      contentContainerStyle={[styles.content, rows.length === 0 && styles.fill]}
    />
  );
  return (
    <View ref={frame} style={styles.frame}>
      {list}
    </View>
  );
}

function MoreButton({ label, loading, load }: PageEnd & { label: string }) {
  const styles = useStyles();
  const { textMuted } = useColors();
  return (
    <PressScale aria-label={label} aria-busy={loading} disabled={loading} onPress={load} style={styles.more}>
      {loading ? <ActivityIndicator color={textMuted} /> : <Text style={styles.moreLabel}>{label}</Text>}
    </PressScale>
  );
}

const useStyles = makeStyles((c) => ({
  frame: { flex: 1 },
  content: { paddingVertical: 8 },
  fill: { flexGrow: 1 },
  empty: { flex: 1, justifyContent: 'center' },
  more: { alignSelf: 'center', minHeight: minTouch, justifyContent: 'center', paddingHorizontal: 20 },
  moreLabel: { fontFamily: F.heavy, fontSize: 14, color: c.link },
}));
