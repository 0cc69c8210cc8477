import { useEffect, useState } from 'react';
import { FlatList, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { expireFresh } from '@/core/cache/responseCache';
import { useLoad } from '@/core/cache/useLoad';
import { Button3D } from '@/ui/Button3D';
import { DISMISS_ON_DRAG } from '@/ui/dismissOnDrag';
import { Empty } from '@/ui/Empty';
import { BottomSheet } from '@/ui/layers/BottomSheet';
import { useDraggedSheet } from '@/ui/layers/useDraggedSheet';
import { Skeleton } from '@/ui/Skeleton';
import { F } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import { TypingInput } from '@/ui/TypingInput';
import { usePoll } from '@/ui/usePoll';
import { InvitesApi } from '../InvitesApi';
import { G, GT } from '../lobby/gameLook';
import type { InviteFriend } from '../roomRecords';
import { FriendRow } from './FriendRow';
import { sendInvites } from './sendInvites';

interface InviteSheetProps {
  game: string;
  code: string;
  title: string;
  emoji: string;
  onShare: () => unknown;
  /** Called once the sheet has gone. */
  onClose: () => void;
}

/** How soon one sees that somebody has come. */
const ASK_MS = 4000;
const keyOf = ({ id }: InviteFriend) => id;

/** Calls friends into the room. */
export function InviteSheet({ game, code, title, emoji, onShare, onClose }: InviteSheetProps) {
  const { height } = useWindowDimensions();
  const sheet = useDraggedSheet(onClose, 0.6 * height);
  const key = `invites:friends:${game}:${code}`;
  const { data: friends, error, loading, reload, silent } = useLoad(key, () => InvitesApi.friends(game, code));
  useEffect(() => () => expireFresh(key), [key]);
  usePoll(silent, ASK_MS, !!friends?.some(({ inRoom, inviteStatus }) => !inRoom && (inviteStatus === 'pending' || inviteStatus === 'accepted')));
  const [picked, setPicked] = useState<readonly string[]>([]);
  const [sending, setSending] = useState(false);
  const [search, setSearch] = useState('');

  // A room for two has one seat to offer.
  const forTwo = game === 'couples';
  const [toggle] = useState(() => (id: string) => setPicked((old) => (old.includes(id) ? old.filter((one) => one !== id) : forTwo ? [id] : [...old, id])));
  const send = async () => {
    if (sending || picked.length === 0) return;
    setSending(true);
    if (await sendInvites(game, code, picked)) sheet.close();
    else setSending(false);
  };

  const wanted = search.trim().replace(/^@/, '').toLowerCase();
  const shown = friends?.filter(({ username }) => username.toLowerCase().includes(wanted)) ?? [];
  const share = { label: 'Share the link', onPress: () => void onShare() };
  return (
    <BottomSheet
      sheet={sheet}
      closeLabel="Close invites"
      grabber={G.faint}
      style={[styles.sheet, { height: Math.min(680, 0.86 * height) }]}
      head={
        <View style={styles.head}>
          <Text accessibilityRole="header" style={GT.title}>
            Who’s coming?
          </Text>
          <Text numberOfLines={1} style={styles.sub}>
            {emoji} {title} · they join with one tap
          </Text>
        </View>
      }
    >
      {friends && friends.length > 0 && (
        <View style={styles.search}>
          <Icon name="search" size={18} color={G.muted} />
          <TypingInput
            aria-label="Find a friend"
            placeholder="Find a friend"
            placeholderTextColor={G.muted}
            autoCapitalize="none"
            autoCorrect={false}
            value={search}
            onChangeText={setSearch}
            style={styles.field}
          />
        </View>
      )}
      {shown.length > 0 ? (
        <FlatList
          data={shown}
          extraData={picked}
          keyExtractor={keyOf}
          renderItem={({ item }) => <FriendRow f={item} on={picked.includes(item.id)} onToggle={toggle} />}
          keyboardShouldPersistTaps="handled"
          keyboardDismissMode={DISMISS_ON_DRAG}
          style={styles.fill}
        />
      ) : loading ? (
        <View aria-busy style={styles.fill}>
          {[0, 1, 2, 3].map((i) => (
            <View key={i} style={styles.waiting}>
              <Skeleton tone="dark" w={44} h={44} r={22} />
              <Skeleton tone="dark" w={140 - 12 * i} h={14} r={7} />
            </View>
          ))}
        </View>
      ) : (
        <View style={styles.empty}>
          {!friends && error ? (
            <Empty tone="dark" title="Your friends didn’t load" body={error} action={{ label: 'Try again', onPress: () => void reload() }} />
          ) : friends?.length ? (
            <Empty tone="dark" title="Nobody by that name" body="Check the spelling, or send them the link." action={share} />
          ) : (
            <Empty tone="dark" rasa="shringara" title="No friends here yet" body="Send the link. Whoever taps it sits down in this room." action={share} />
          )}
        </View>
      )}
      {friends && friends.length > 0 && (
        <View style={styles.foot}>
          <PressScale aria-label="Share a link" feedback="none" onPress={() => void onShare()} style={styles.share}>
            <Icon name="share" size={20} color="#FFFFFF" />
            <Text style={styles.shareText}>Link</Text>
          </PressScale>
          <Button3D
            label={picked.length > 0 ? `INVITE ${picked.length}` : 'PICK FRIENDS'}
            accessibilityLabel={picked.length > 0 ? `Invite ${picked.length} friend${picked.length === 1 ? '' : 's'}` : 'Pick friends first'}
            disabled={picked.length === 0}
            loading={sending}
            onPress={() => void send()}
            style={styles.fill}
          />
        </View>
      )}
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  sheet: { backgroundColor: G.surface },
  fill: { flex: 1 },
  head: { paddingHorizontal: 16, paddingBottom: 10 },
  sub: { fontFamily: F.semi, fontSize: 14, color: G.muted },
  search: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    height: 46,
    marginHorizontal: 16,
    marginBottom: 6,
    paddingHorizontal: 14,
    borderRadius: 23,
    backgroundColor: 'rgba(255,255,255,0.1)',
  },
  field: { flex: 1, minWidth: 0, height: 46, fontFamily: F.semi, fontSize: 16, color: '#FFFFFF' },
  waiting: { flexDirection: 'row', alignItems: 'center', gap: 12, height: 60, paddingHorizontal: 16 },
  empty: { flex: 1, justifyContent: 'center' },
  foot: { flexDirection: 'row', gap: 10, paddingHorizontal: 16, paddingTop: 10 },
  share: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 7,
    height: 50,
    paddingHorizontal: 18,
    borderRadius: 16,
    backgroundColor: 'rgba(255,255,255,0.12)',
  },
  shareText: { fontFamily: F.heavy, fontSize: 15, color: '#FFFFFF' },
});
