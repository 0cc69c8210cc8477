/*
 * Loads one group and spreads it over tabs, with three of them for staff. The loaded channel is
 * the state that the tabs share: they get it as `ch`, and the info tab writes a saved group or a
 * new photo back into it. Tabs whose actions alter the group get `load` to fetch it again, and
 * news of the group triggers the same load. The role in the channel decides which tabs are
 * offered.
 */
import { useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { ActivityIndicator, View } from 'react-native';
import { rasaForError } from '@/art/mascot/Mascot';
import { useNavContent } from '@/nav/useNavContent';
import { FocusScreen } from '@/ui/activity';
import { Empty } from '@/ui/Empty';
import { GlassHeader } from '@/ui/GlassHeader';
import { makeStyles, useColors } from '@/ui/theme';
import { type ChannelInfo, ROLE_LABEL, staff } from '../channelRecords';
import { ChannelsApi } from '../ChannelsApi';
import { useNewsOf } from '../channelUnread';
import { TabStrip } from '../TabStrip';
import { useAnswer } from '../useAnswer';
import { BlockedTab } from './BlockedTab';
import { InfoTab } from './InfoTab';
import { LinksTab } from './LinksTab';
import { MembersTab } from './MembersTab';
import { RequestsTab } from './RequestsTab';

const TABS = ['info', 'members', 'requests', 'links', 'blocked'] as const;
type Tab = (typeof TABS)[number];

/**
 * The list is widened to unknown because `includes` would otherwise accept nothing but a Tab,
 * which is what is being tested.
 */
const isTab = (value: unknown): value is Tab => (TABS as readonly unknown[]).includes(value);

/** A group from the inside: what it is, who is in it, and for its staff who wants in. */
export function ChannelManage() {
  const { id, tab } = useLocalSearchParams<{ id: string; tab?: string }>();
  // A missing or unknown tab in the route falls back to info. The key gives another group a fresh
  // mount, with its own answer and tab.
  return <Managed key={id} id={id} first={isTab(tab) ? tab : 'info'} />;
}

function Managed({ id, first }: { id: string; first: Tab }) {
  const styles = useStyles();
  const { primary } = useColors();
  const { answer: channel, setAnswer, error, load } = useAnswer(() => ChannelsApi.get(id), 'Could not load the group');
  // `first` counts for the first render only; after that the strip decides.
  const [tab, setTab] = useState(first);
  useNavContent('channel-manage', channel !== null);
  useNewsOf(id, load);

  // The hooks must stay above this early return, because React needs them in the same order on
  // each render. Past it the channel is known to be present. An error takes the whole screen, even
  // if a channel is held.
  if (error !== null || !channel) {
    return (
      <FocusScreen style={styles.screen}>
        <GlassHeader title="Group" fav={false} />
        <View style={styles.middle}>
          {error === null ? (
            <ActivityIndicator color={primary} />
          ) : (
            <Empty rasa={rasaForError(error)} title="Couldn't load" body={error} action={{ label: 'Retry', onPress: () => void load() }} />
          )}
        </View>
      </FocusScreen>
    );
  }

  // Patches the latest answer, so a photo that finishes late does not undo other changes to the
  // group.
  const showPhoto = (photo_url: string | null) => setAnswer((now) => now && { ...now, photo_url });
  const role = channel.my_role ? ROLE_LABEL[channel.my_role] : 'Not a member';
  // Decides both the tabs on offer and whether the content of the staff tabs may render.
  const isStaff = staff(channel.my_role);
  return (
    <FocusScreen style={styles.screen}>
      <GlassHeader title={`#${channel.name}`} subtitle={`${channel.member_count}/${channel.member_cap} members · ${role}`} fav={false} />
      <TabStrip tabs={tabsOf(channel, isStaff)} value={tab} onChange={setTab} />
      {tab === 'info' && <InfoTab ch={channel} onSaved={setAnswer} onPhoto={showPhoto} reload={load} />}
      {tab === 'members' && <MembersTab ch={channel} reload={load} />}
      {isStaff && tab === 'requests' && <RequestsTab ch={channel} reload={load} />}
      {isStaff && tab === 'links' && <LinksTab ch={channel} />}
      {isStaff && tab === 'blocked' && <BlockedTab ch={channel} />}
    </FocusScreen>
  );
}

/**
 * Three waiting requests give the label "Requests · 3"; with none the number is left out.
 */
function tabsOf({ request_count: requests }: ChannelInfo, isStaff: boolean): { key: Tab; label: string }[] {
  const forAll = [
    { key: 'info', label: 'Info' },
    { key: 'members', label: 'Members' },
  ] as const;
  // Members and outsiders get the two common tabs.
  if (!isStaff) return [...forAll];
  return [
    ...forAll,
    { key: 'requests', label: requests > 0 ? `Requests · ${requests}` : 'Requests' },
    { key: 'links', label: 'Links' },
    { key: 'blocked', label: 'Blocked' },
  ];
}

const useStyles = makeStyles((c) => ({
  screen: { backgroundColor: c.bg },
  middle: { flex: 1, justifyContent: 'center' },
}));
