/*
 * Holds the picks, search and note for inviting people, along with the actions that send them.
 * Each action goes through one runner, which gives it a name, lets one run at a time and turns a
 * failure into a toast. Success is reported inside the action itself, after the server has
 * answered.
 */
import { useState } from 'react';
import { failureText } from '@/core/failureText';
import { haptic } from '@/ui/touch/haptic';
import { toast } from '@/ui/layers/toastStore';
import { useAlone } from '@/ui/useAlone';
import { type AddedFriends, ChannelsApi } from '../ChannelsApi';
import { CHANNEL_LIMITS } from '../channelRules';
import { copyInvite, shareInvite } from '../invite/shareInvite';

/**
 * Leaves out whatever is zero or false. With 2 already in, the group full and 1 from elsewhere, it
 * gives " · 2 already in · group is full · 1 not in this college", ready to follow "Added 3".
 */
const skippedText = ({ already, blocked, full, notInCommunity }: AddedFriends['skipped']) =>
  [already && `${already} already in`, blocked && `${blocked} blocked`, full && 'group is full', notInCommunity && `${notInCommunity} not in this college`]
    .filter(Boolean)
    .map((part) => ` · ${part}`)
    .join('');

/** What a member can do to bring people into a group. One thing at a time. */
export function usePeopleActions(id: string, name: string | undefined, reload: () => void) {
  const [picked, setPicked] = useState<readonly string[]>([]);
  const [search, setSearch] = useState('');
  const [note, setNote] = useState('');
  /** "add", "invite", "link", or where to: "ch:<id>", "feed:<id>". */
  const { busy, alone } = useAlone<string>();

  const run = (action: string, act: () => Promise<void>, fallback: string, onFailure?: () => void) =>
    alone(async () => {
      // Errors end here, so callers can ignore the promise.
      try {
        await act();
      } catch (error) {
        onFailure?.();
        toast.err(failureText(error, fallback));
      }
    }, action);

  const togglePick = (friend: string) => {
    // Unpicking comes before the limit, so a full batch can still be made smaller.
    if (picked.includes(friend)) return setPicked(picked.filter((other) => other !== friend));
    if (picked.length >= CHANNEL_LIMITS.maxBatch) return toast.info(`${CHANNEL_LIMITS.maxBatch} friends at a time`);
    setPicked([...picked, friend]);
  };

  /** The next ones are picked from all friends again. */
  const startOver = () => {
    setPicked([]);
    setSearch('');
  };

  const add = async () => {
    if (picked.length === 0) return;
    const bring = async () => {
      const { added, skipped } = await ChannelsApi.addFriends(id, picked);
      haptic.success();
      toast.ok(`Added ${added.length}${skippedText(skipped)}`, '✅');
      // Reached only on success. After a failure the picks stay for another try.
      startOver();
      // Adding changes who is in the group, so the members are loaded again. Inviting doesn't, and
      // skips this.
      reload();
    };
    await run('add', bring, 'Could not add', haptic.error);
  };

  const invite = async () => {
    if (picked.length === 0) return;
    const send = async () => {
      const { sent } = await ChannelsApi.shareFriends(id, picked, note);
      haptic.success();
      // Zero sent isn't a failure: it means that nobody among the picks needed an invite.
      toast.ok(sent > 0 ? `Invite sent to ${sent} friend${sent === 1 ? '' : 's'}` : 'Everyone you picked is already in', '📨');
      startOver();
    };
    await run('invite', send, 'Could not send invites', haptic.error);
  };

  const shareLink = (copy = false) =>
    run(
      'link',
      async () => {
        const { url, approvalRequired } = await ChannelsApi.shareLink(id);
        await (copy ? copyInvite(url) : shareInvite(name ?? 'our group', url, approvalRequired));
      },
      'Could not get a link',
    );

  const toChannel = (target: string, targetName: string) =>
    run(
      `ch:${target}`,
      async () => {
        await ChannelsApi.shareToChannel(id, target, note);
        haptic.success();
        toast.ok(`Shared in #${targetName}`, '📣');
      },
      'Could not share',
    );

  const toFeed = (communityId: string) =>
    run(
      `feed:${communityId}`,
      async () => {
        await ChannelsApi.shareToFeed(id, communityId, note);
        haptic.success();
        toast.ok('Posted. It shows once it clears review.', '📝');
      },
      'Could not post',
    );

  // Idle is passed on as null, because the components test for exactly that.
  return { picked, togglePick, search, setSearch, note, setNote, running: busy || null, add, invite, shareLink, toChannel, toFeed };
}

export type PeopleActions = ReturnType<typeof usePeopleActions>;
