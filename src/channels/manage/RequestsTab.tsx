/*
 * Lists the people who asked to join and lets staff approve or decline them, one by one or all
 * together. approve and decline only make the call and word the toast; decide wraps either of them
 * with the busy state, the removal of the row and the failure handling. A single busy value covers
 * the whole tab, so one decision runs at a time. News about the group loads the list again while
 * it is open.
 */
import { useState } from 'react';
import { failureText } from '@/core/failureText';
import { openProfile } from '@/profile/openProfile';
import { Button3D } from '@/ui/Button3D';
import { Empty } from '@/ui/Empty';
import { timeAgo } from '@/ui/format';
import { haptic } from '@/ui/touch/haptic';
import { toast } from '@/ui/layers/toastStore';
import type { ChannelInfo, JoinRequest } from '../channelRecords';
import { ChannelsApi } from '../ChannelsApi';
import { useNewsOf } from '../channelUnread';
import { ManageList } from './ManageList';
import { PersonRow } from './PersonRow';
import { RoundAction } from './RoundAction';
import { useTabList } from './useTabList';

interface RequestsTabProps {
  ch: ChannelInfo;
  reload: () => Promise<void>;
}

/**
 * Stands in busy where a request's id would be, to mark that all are being approved.
 */
const ALL = 'all';

/** People who wait to be let in. */
export function RequestsTab({ ch, reload }: RequestsTabProps) {
  const { items: requests, load, drop } = useTabList(() => ChannelsApi.requests(ch.id), 'Could not load requests');
  useNewsOf(ch.id, load);
  /** The request that is being decided. */
  const [busy, setBusy] = useState<string | null>(null);

  // A call that succeeds need not let the person in: any status but approved is told as a blocked
  // user whose request was declined. The request is settled either way, so decide drops the row in
  // both cases.
  const approve = async ({ id, username }: JoinRequest) => {
    const { status } = await ChannelsApi.approve(ch.id, id);
    toast.ok(status === 'approved' ? `@${username} joined` : `@${username} is blocked, request declined`);
  };
  const decline = async ({ id, username }: JoinRequest) => {
    await ChannelsApi.decline(ch.id, id);
    toast.info(`Declined @${username}`);
  };

  // On success the row is dropped without waiting for a new list, and reload refreshes the group.
  // On failure the list is loaded again, as the request may have changed or gone in the meantime.
  const decide = async (request: JoinRequest, decision: typeof approve) => {
    setBusy(request.id);
    try {
      await decision(request);
      haptic.tap();
      drop(request.id);
      void reload();
    } catch (error) {
      haptic.error();
      toast.err(failureText(error, 'Could not do that'));
      void load();
    }
    // After the try, so the buttons come back after a failure as well.
    setBusy(null);
  };

  // Loads the list again and does not simply empty it, because a group that fills up on the way
  // can leave requests open. Three approvals up to the cap read "Approved 3 · group is full now".
  const approveAll = async () => {
    setBusy(ALL);
    try {
      const { approved, full } = await ChannelsApi.approveAll(ch.id);
      haptic.success();
      toast.ok(`Approved ${approved}${full ? ' · group is full now' : ''}`, '✅');
      void load();
      void reload();
    } catch (error) {
      toast.err(failureText(error, 'Could not approve'));
    }
    setBusy(null);
  };

  // busy goes in as extraData so that rows already drawn disable their buttons. The button for all
  // appears from two requests on; with one, the row's own button does the same.
  return (
    <ManageList
      data={requests}
      extraData={busy}
      renderItem={({ item }) => (
        <PersonRow
          username={item.username}
          avatarUrl={item.avatar_url}
          about={timeAgo(item.created_at) + (item.via_code ? ' · via invite link' : '')}
          onPress={() => openProfile(item.username)}
        >
          <RoundAction icon="close" a11y={`Decline @${item.username}`} disabled={busy !== null} onPress={() => void decide(item, decline)} />
          <RoundAction
            tone="green"
            icon="check"
            a11y={`Approve @${item.username}`}
            busy={busy === item.id}
            disabled={busy !== null}
            onPress={() => void decide(item, approve)}
          />
        </PersonRow>
      )}
      ListHeaderComponent={
        requests && requests.length > 1 ? (
          <Button3D
            label={`APPROVE ALL (${requests.length})`}
            loading={busy === ALL}
            disabled={busy !== null}
            onPress={() => void approveAll()}
            style={{ marginHorizontal: 16, marginBottom: 8 }}
          />
        ) : null
      }
      ListEmptyComponent={
        <Empty
          emoji="📭"
          title="No join requests"
          body={ch.approval_required ? 'New requests show up here.' : 'Approval is off: people join straight away.'}
        />
      }
    />
  );
}
