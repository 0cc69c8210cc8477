/*
 * The screen for bringing people into a group, with one tab to pick friends and one to share the
 * invite. It loads the group and its members, works out whether inviting is open to the viewer,
 * and hands both tabs the same set of actions. Because those actions live above the tabs, picked
 * friends and the note survive a change of tab, and a running action blocks the buttons of both.
 */
import { useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { Text, View } from 'react-native';
import { useLoad } from '@/core/cache/useLoad';
import { useNavContent } from '@/nav/useNavContent';
import { FocusScreen } from '@/ui/activity';
import { Empty } from '@/ui/Empty';
import { GlassHeader } from '@/ui/GlassHeader';
import { makeStyles } from '@/ui/theme';
import { F, radius } from '@/ui/tokens';
import { can, type ChannelInfo } from '../channelRecords';
import { ChannelsApi } from '../ChannelsApi';
import { TabStrip } from '../TabStrip';
import { useAnswer } from '../useAnswer';
import { PickFriends } from './PickFriends';
import { ShareGroup } from './ShareGroup';
import { usePeopleActions } from './usePeopleActions';

const TABS = [
  { key: 'friends', label: 'Friends' },
  { key: 'share', label: 'Share' },
] as const;

/** Why nobody can be brought in. */
function closedBecause(channel: ChannelInfo): string | null {
  // Checked before the role, so even an admin reads that the group is archived.
  if (channel.archived) return 'This group is archived.';
  return can('invite', channel.my_role, null, channel) ? null : 'Only admins can invite people here.';
}

/**
 * A cap of 0 means no limit. With a cap of 50, the group is full from the 50th member on.
 */
const isFull = ({ member_cap, member_count }: ChannelInfo) => member_cap > 0 && member_count >= member_cap;

/** Where a member brings people into a group. */
export function ChannelPeople() {
  const { id } = useLocalSearchParams<{ id: string }>();
  // The key remounts the screen for another group. Without it, the picks and note would carry
  // over, and the members, asked for on mount, would still be those of the group before.
  return <People key={id} id={id} />;
}

function People({ id }: { id: string }) {
  const styles = useStyles();
  const { data: channel, error, silent } = useLoad(`channel:${id}`, () => ChannelsApi.get(id));
  const members = useAnswer(() => ChannelsApi.members(id), 'Could not load members');
  // Called after friends were added: the group's count decides the warning below, and the member
  // list decides who can still be picked.
  const actions = usePeopleActions(id, channel?.name, () => {
    void silent();
    void members.load();
  });
  const [tab, setTab] = useState<(typeof TABS)[number]['key']>('friends');
  useNavContent('channel-people', channel !== undefined);

  // Null while the group is loading too, so the tabs show before the role is known.
  const closed = channel ? closedBecause(channel) : null;
  // A full group gets a warning but keeps its tabs. Until the group is there, this line shows the
  // loading error, if there is one.
  const warning = channel ? isFull(channel) && 'This group is full. Make room first.' : error;
  // When the members can't be loaded, the picker gets an empty list instead of null. It then
  // offers every accepted friend rather than showing a spinner that would not end.
  return (
    <FocusScreen style={styles.screen}>
      <GlassHeader title="Invite people" subtitle={channel && `#${channel.name}`} fav={false} />
      {closed ? (
        <View style={styles.middle}>
          <Empty rasa="shanta" title={closed} />
        </View>
      ) : (
        <>
          <TabStrip tabs={TABS} value={tab} onChange={setTab} />
          {warning && <Text style={styles.warning}>{warning}</Text>}
          {tab === 'friends' ? (
            <PickFriends members={members.answer ?? (members.error === null ? null : [])} actions={actions} mayAdd={can('add_members', channel?.my_role ?? null)} />
          ) : (
            <ShareGroup channelId={id} approvalRequired={channel?.approval_required ?? false} actions={actions} />
          )}
        </>
      )}
    </FocusScreen>
  );
}

const useStyles = makeStyles((c) => ({
  screen: { backgroundColor: c.bg },
  middle: { flex: 1, justifyContent: 'center' },
  warning: {
    marginHorizontal: 16,
    marginVertical: 6,
    paddingHorizontal: 14,
    paddingVertical: 10,
    borderRadius: radius.sm,
    overflow: 'hidden',
    fontFamily: F.bold,
    fontSize: 14,
    lineHeight: 20,
    color: c.onOrangeSoft,
    backgroundColor: c.orangeSoft,
  },
}));
