/*
 * Shows the user's group updates and keeps them current while the screen is open. The list is
 * asked for on opening, on pulling down, on Retry and whenever the count of unread updates rises.
 * Each answer with unread entries also tells the server that they were read, without holding up
 * the list. The entries on screen keep the read flags they came with.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useNavContent } from '@/nav/useNavContent';
import { FocusScreen } from '@/ui/activity';
import { Empty } from '@/ui/Empty';
import { GlassHeader, useHeaderSpace } from '@/ui/GlassHeader';
import { RecyclingList } from '@/ui/RecyclingList';
import { RefreshControl } from '@/ui/RefreshControl';
import { Skeleton } from '@/ui/Skeleton';
import { useColors } from '@/ui/theme';
import { radius } from '@/ui/tokens';
import { noticesWereRead, useChannelUnread } from '../channelUnread';
import { ChannelsApi } from '../ChannelsApi';
import { useAnswer } from '../useAnswer';
import { NoticeRow } from './NoticeRow';

/** The news as it was when asked for: what is new stays marked on screen although the server knows it is read. */
async function readNews() {
  const { notices, unread } = await ChannelsApi.notices();
  // Not awaited, so the list appears without waiting for this second request. With nothing unread
  // the request is skipped.
  if (unread > 0) void markRead();
  return notices;
}

async function markRead(): Promise<void> {
  await ChannelsApi.readNotices().catch(() => {}); // They count as new again with the next list of groups.
  // Runs after a failed request as well, because the catch above swallows the error.
  noticesWereRead();
}

/** What happened between the user and groups. */
export function ChannelNotices() {
  const { bg } = useColors();
  const top = useHeaderSpace();
  const { bottom } = useSafeAreaInsets();
  const { answer: notices, error, load } = useAnswer(readNews, 'Could not load');
  const [refreshing, setRefreshing] = useState(false);
  useNavContent('channel-notices', notices !== null);
  // An effect event lets the subscription, which is made once, call the newest load.
  const hear = useEffectEvent(() => void load());
  // Only a rise loads again. A count going from 2 to 0 after reading is ignored, otherwise marking
  // as read could start another round.
  useEffect(() => useChannelUnread.subscribe((now, before) => now.notices > before.notices && hear()), []);

  const refresh = async () => {
    setRefreshing(true);
    // Load handles its own failures and doesn't reject, so the spinner is turned off in either
    // case.
    await load();
    setRefreshing(false);
  };

  // Seen only while the list has no rows. The error comes first, since after a failed first load
  // the notices are still null and would show placeholders for good. When a refresh fails with
  // rows on screen, the rows stay.
  const nothing = () => {
    if (error !== null) {
      return <Empty emoji="🔔" title="Couldn't load updates" body={error} action={{ label: 'Retry', onPress: () => void load() }} />;
    }
    if (!notices) return <Placeholders />;
    return <Empty emoji="🔔" title="No updates yet" body="Approvals, invites and new join requests show up here." />;
  };

  return (
    <FocusScreen style={{ backgroundColor: bg }}>
      <GlassHeader title="Group updates" fav={false} />
      <RecyclingList
        data={notices ?? []}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => <NoticeRow notice={item} />}
        refreshControl={<RefreshControl refreshing={refreshing} onRefresh={() => void refresh()} progressViewOffset={top} />}
        ListEmptyComponent={nothing()}
        contentContainerStyle={{ paddingTop: top, paddingBottom: bottom + 24 }}
      />
    </FocusScreen>
  );
}

const Placeholders = () => (
  <View style={{ gap: 10, paddingHorizontal: 16 }}>
    {[0, 1, 2].map((i) => (
      <Skeleton key={i} h={64} r={radius.md} />
    ))}
  </View>
);
