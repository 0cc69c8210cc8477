/*
 * Shows up to four of the joined groups, with pills and links to the rest. The channels that
 * `useChannels` loads are copied into the shared unread store by an effect, and the counts read
 * back from that store decide the order of the rows and the numbers in the heading. Until there is
 * data, nothing is drawn; with data but no joined group, an invitation takes the place of the
 * rows.
 */
import type { Href } from 'expo-router';
import { memo, useEffect } from 'react';
import { Text, View } from 'react-native';
import { Mascot } from '@/art/mascot/Mascot';
import { setChannelUnread, useChannelUnread } from '@/channels/channelUnread';
import { ChannelRow } from '@/channels/groups/ChannelRow';
import { openGroup } from '@/channels/groups/openGroup';
import { useChannels } from '@/core/chat/useChannels';
import { useMeLite } from '@/core/session/SessionProvider';
import { pushOnce } from '@/nav/pushOnce';
import { dense } from '@/ui/fitText';
import { badgeText } from '@/ui/format';
import { PressScale } from '@/ui/touch/PressScale';
import { makeStyles } from '@/ui/theme';
import { F, radius, slopFor, typo } from '@/ui/tokens';
import { joinedGroups } from './joinedGroups';

const SHOWN = 4;
const PILL = 36;

/**
 * The cast accepts a plain string, so a mistyped path is not caught by the compiler here.
 */
const open = (path: string) => pushOnce(path as Href);
const openAll = () => open('/groups');

/** The liveliest of the user's groups, and the ways to the rest of them. */
export const InboxGroups = memo(function InboxGroups() {
  const styles = useStyles();
  const me = useMeLite()?.username ?? null;
  const { data } = useChannels();
  const { byId, total, notices } = useChannelUnread();
  // An effect and not a plain call, because this component also reads that store, and a render
  // must not change what it reads. It runs again only when `data` is another object.
  useEffect(() => {
    if (data) setChannelUnread(data);
  }, [data]);
  // Must stay below the hooks: they have to run in the same order on each render, also while there
  // is no data yet.
  if (!data) return null;

  // The counts come from the store and not from `data`, so on the first render with new data they
  // may still be the earlier ones, and the order can settle one render later.
  const joined = joinedGroups(data.channels, byId);
  // Can be zero or negative: 3 joined groups give -1, and the link below is then hidden by `more >
  // 0`. With 5 the words are “1 more group”, with 6 “2 more groups”.
  const more = joined.length - SHOWN;
  const moreWords = `${more} more group${more === 1 ? '' : 's'}`;
  return (
    <View style={styles.strip}>
      <View style={styles.head}>
        <Text role="heading" style={styles.title}>
          Groups{total > 0 && ` · ${badgeText(total)} unread`}
        </Text>
        {notices > 0 && (
          <Pill label={`🔔 ${badgeText(notices)}`} spoken={`Group updates, ${notices} new`} onPress={() => open('/channel-notices')} />
        )}
        <Pill label="＋ New" spoken="Create a group" onPress={() => open('/channel-create')} />
        {joined.length > 0 && <Pill dark label="See all" spoken={`See all groups, ${joined.length} joined`} onPress={openAll} />}
      </View>

      {joined.slice(0, SHOWN).map((group) => (
        <ChannelRow key={group.id} c={group} unread={false} me={me} onOpen={() => openGroup(group)} onJoin={openAll} />
      ))}
      {more > 0 && (
        <PressScale role="link" aria-label={moreWords} onPress={openAll} style={styles.more}>
          <Text style={styles.moreLabel}>+{moreWords}</Text>
        </PressScale>
      )}

      {joined.length === 0 && (
        <PressScale aria-label="Find a group to join" onPress={openAll} style={styles.nudge}>
          <Mascot rasa="shringara" size={56} still />
          <View style={styles.words}>
            <Text style={styles.nudgeTitle}>Your group chats live here</Text>
            <Text style={styles.nudgeLine}>Find one to join, or start one for your gang. Max 200, never a crowd.</Text>
          </View>
        </PressScale>
      )}
    </View>
  );
});

interface PillProps {
  label: string;
  /**
   * Read aloud in place of `label`, which may hold a symbol such as 🔔 or ＋ that says little by
   * itself.
   */
  spoken: string;
  /**
   * Swaps the colours of text and background, to make one pill stand out from its neighbours.
   */
  dark?: boolean;
  onPress: () => void;
}

/**
 * The dark styles come second in both arrays, because later entries win; the other way round the
 * pill would stay light.
 */
function Pill({ label, spoken, dark = false, onPress }: PillProps) {
  const styles = useStyles();
  return (
    <PressScale aria-label={spoken} hitSlop={slopFor(PILL)} onPress={onPress} style={[styles.pill, dark && styles.pillDark]}>
      <Text {...dense} style={[styles.pillLabel, dark && styles.pillLabelDark]}>
        {label}
      </Text>
    </PressScale>
  );
}

/**
 * The title's `flex: 1` takes the free width of the head, which pushes the pills to its far end.
 */
const useStyles = makeStyles((c) => ({
  strip: { gap: 6, paddingVertical: 10 },
  head: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8, paddingHorizontal: 16 },
  title: { ...typo.headline, flex: 1, color: c.text },
  pill: { height: PILL, justifyContent: 'center', paddingHorizontal: 12, borderRadius: PILL / 2, backgroundColor: c.surface2 },
  pillDark: { backgroundColor: c.text },
  pillLabel: { fontFamily: F.heavy, fontSize: 13, color: c.text },
  pillLabelDark: { color: c.textInverse },
  more: { minHeight: 48, justifyContent: 'center', paddingHorizontal: 16 },
  moreLabel: { ...typo.captionStrong, color: c.link },
  nudge: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    marginHorizontal: 16,
    padding: 14,
    borderRadius: radius.lg,
    backgroundColor: c.surface,
  },
  words: { flex: 1, gap: 2 },
  nudgeTitle: { ...typo.headline, fontSize: 16, color: c.text },
  nudgeLine: { ...typo.caption, color: c.textMuted },
}));
