/*
 * Loads a group's members, filters them by the search text and opens a sheet of actions when one
 * is tapped. The actions come from memberDeeds, and act runs the chosen one: confirm if it asks
 * for that, call the server, then load both the member list and the group again. The list is never
 * patched by hand, so roles and removals show once the new answer is in.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { SheetSearch } from '@/compose/SheetSearch';
import { ensureRelationships } from '@/core/people/relationships';
import { useMeLite } from '@/core/session/SessionProvider';
import { failureText } from '@/core/failureText';
import { openProfile } from '@/profile/openProfile';
import { Button3D } from '@/ui/Button3D';
import { Empty } from '@/ui/Empty';
import { haptic } from '@/ui/touch/haptic';
import { RefreshControl } from '@/ui/RefreshControl';
import { sheet } from '@/ui/layers/sheetQueue';
import { Skeleton } from '@/ui/Skeleton';
import { toast } from '@/ui/layers/toastStore';
import { radius } from '@/ui/tokens';
import { can, type ChannelInfo, type ChannelMember, ROLE_LABEL } from '../channelRecords';
import { openPeople } from '../channelScreens';
import { ChannelsApi } from '../ChannelsApi';
import { useAnswer } from '../useAnswer';
import { ManageList } from './ManageList';
import { type MemberDeed, memberDeeds } from './memberDeeds';
import { MemberRow } from './MemberRow';

interface MembersTabProps {
  ch: ChannelInfo;
  reload: () => Promise<void>;
}

/**
 * Asks for the relationships to these members as well, but does not wait for them, so the list is
 * not held up.
 */
async function loadMembers(id: string): Promise<ChannelMember[]> {
  const members = await ChannelsApi.members(id);
  ensureRelationships(members.map((member) => member.id), true);
  return members;
}

/** Everybody in the group, and for its staff what can be done about them. */
export function MembersTab({ ch, reload }: MembersTabProps) {
  // Lowercased because it is matched exactly against member ids to find the viewer's own row.
  const me = useMeLite()?.id.toLowerCase() ?? null;
  const { answer: members, error, load } = useAnswer(() => loadMembers(ch.id), 'Could not load members');
  const [search, setSearch] = useState('');
  const [refreshing, setRefreshing] = useState(false);

  const wanted = search.trim().replace(/^@/, '').toLowerCase();
  // An array even before the members are there, so ManageList never shows its spinner here;
  // nothing() decides what an empty list means.
  const found = members?.filter(({ username }) => username.toLowerCase().includes(wanted)) ?? [];
  const mayBring = can('add_members', ch.my_role) || can('invite', ch.my_role, null, ch);

  const refresh = async () => {
    setRefreshing(true);
    await load();
    setRefreshing(false);
  };

  // A deed without confirm runs at once. Otherwise it stops when the sheet is declined, before
  // anything is sent.
  const act = async ({ confirm, run, done }: MemberDeed) => {
    if (confirm && !(await sheet.confirm({ ...confirm, destructive: true }))) return;
    try {
      await run();
      haptic.success();
      toast.ok(done);
      // Neither load is awaited. The deed has already succeeded, and reload refreshes the group
      // that the parent passes in as ch.
      void load();
      void reload();
    } catch (failure) {
      haptic.error();
      toast.err(failureText(failure, 'Could not do that'));
    }
  };

  // The viewer's own row gets the sheet too, where memberDeeds is told that it is the viewer. Each
  // deed keeps its label and gains an onPress that leads to act.
  const open = (member: ChannelMember) =>
    sheet.actions({
      title: `@${member.username}`,
      message: ROLE_LABEL[member.role],
      options: [
        { label: 'View profile', icon: 'user', onPress: () => openProfile(member.username) },
        ...memberDeeds(ch, member, member.id === me).map((deed) => ({ ...deed, onPress: () => act(deed) })),
      ],
    });

  // The order matters: an error comes first, so that a failed first load offers Retry and not
  // endless placeholders. Once members are loaded, an empty list is put down to the search.
  const nothing = () => {
    if (error !== null) {
      return <Empty emoji="👥" title="Couldn't load members" body={error} action={{ label: 'Retry', onPress: () => void load() }} />;
    }
    return members ? <Empty title="Nobody matches" /> : <Placeholders />;
  };

  // The list is told about me through extraData, because rows already drawn would otherwise not
  // follow when the viewer's id arrives later.
  return (
    <ManageList
      data={found}
      extraData={me}
      renderItem={({ item }) => <MemberRow m={item} me={me} onPress={open} />}
      refreshControl={<RefreshControl refreshing={refreshing} onRefresh={() => void refresh()} />}
      ListHeaderComponent={
        <>
          {mayBring && !ch.archived && (
            <Button3D tone="blue" label="ADD OR INVITE PEOPLE" onPress={() => openPeople(ch.id)} style={{ marginHorizontal: 16 }} />
          )}
          <SheetSearch value={search} onChangeText={setSearch} placeholder="Search members" aria-label="Search members" />
        </>
      }
      ListEmptyComponent={nothing()}
    />
  );
}

const Placeholders = () => (
  <View style={{ gap: 10, paddingHorizontal: 16 }}>
    {[0, 1, 2, 3].map((i) => (
      <Skeleton key={i} h={60} r={radius.md} />
    ))}
  </View>
);
