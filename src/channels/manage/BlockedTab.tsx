/*
 * Lists the people banned from a group and lets staff unblock them. `useTabList` loads the bans,
 * and a successful unblock drops its row from the loaded list instead of fetching it again.
 */
import { failureText } from '@/core/failureText';
import { PillAction } from '@/settings/PillAction';
import { Empty } from '@/ui/Empty';
import { timeAgo } from '@/ui/format';
import { haptic } from '@/ui/touch/haptic';
import { toast } from '@/ui/layers/toastStore';
import { useAlone } from '@/ui/useAlone';
import type { ChannelBan, ChannelInfo } from '../channelRecords';
import { ChannelsApi } from '../ChannelsApi';
import { ManageList } from './ManageList';
import { PersonRow } from './PersonRow';
import { useTabList } from './useTabList';

const aboutBan = ({ banned_by_username: by, created_at, reason }: ChannelBan) =>
  [by && `by @${by}`, timeAgo(created_at), reason].filter(Boolean).join(' · ');

/** Whom the group has shut out. */
export function BlockedTab({ ch }: { ch: ChannelInfo }) {
  // `busy` is false or the id of the ban being lifted. The matching row shows progress, while the
  // buttons of all rows are disabled.
  const { busy, alone } = useAlone<string>();
  const { items: bans, drop } = useTabList(() => ChannelsApi.bans(ch.id), 'Could not load');

  const unblock = async ({ id, username }: ChannelBan) => {
    try {
      // The row goes only after the server has agreed, so a failed call leaves the person listed.
      await ChannelsApi.unblock(ch.id, id);
      haptic.tap();
      drop(id);
      toast.ok(`Unblocked @${username}`);
    } catch (error) {
      toast.err(failureText(error, 'Could not unblock'));
    }
  };

  return (
    <ManageList
      data={bans}
      extraData={busy}
      renderItem={({ item }) => (
        <PersonRow username={item.username} avatarUrl={item.avatar_url} about={aboutBan(item)}>
          <PillAction label="Unblock" a11y={`Unblock @${item.username}`} busy={busy === item.id} disabled={busy !== false} onPress={() => void alone(() => unblock(item), item.id)} />
        </PersonRow>
      )}
      ListEmptyComponent={
        <Empty emoji="🕊️" title="Nobody is blocked" body="Blocked people can't request, join or open invite links." />
      }
    />
  );
}
