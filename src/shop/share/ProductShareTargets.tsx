/*
 * Lists the friends or groups that a product can be sent to, with a tick on those picked. One
 * request brings both kinds; the kind chooses which half is shown, and the query narrows it by
 * name on the phone. The picks belong to the parent: a tap hands up the row's id, and the tick
 * changes when the new picks come down. When no row is left, the list shows a reason that fits the
 * case, from still loading to having no friends yet.
 */
import type { Href } from 'expo-router';
import { memo, type ReactNode } from 'react';
import { ActivityIndicator, Pressable, Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { UIGlyph } from '@/art/UIGlyph';
import { useLoad } from '@/core/cache/useLoad';
import { filterByName } from '@/core/sharePicks';
import { pushOnce } from '@/nav/pushOnce';
import { Image } from '@/platform/image';
import { Avatar } from '@/ui/Avatar';
import { Empty } from '@/ui/Empty';
import { RecyclingList } from '@/ui/RecyclingList';
import { makeStyles, useColors } from '@/ui/theme';
import { F, radius, typo } from '@/ui/tokens';
import { ProductShareApi } from './ProductShareApi';

/**
 * Derived from what the API returns, so a field added there is known here too. The two keys also
 * serve as the names of the tabs and index the picks and their limits.
 */
type Targets = Awaited<ReturnType<typeof ProductShareApi.targets>>;
export type TargetKind = keyof Targets;

/**
 * Stands in for a group without a photo or an icon; a type that isn't listed gets the speech
 * bubble.
 */
const TYPE_EMOJI = new Map([['chat', '💬'], ['audio', '🎙️'], ['video', '📹'], ['meme', '🖼️'], ['game', '🎮']]);

/**
 * The picks are those of the shown kind alone, since ids of the other kind would match nothing
 * here.
 */
interface ProductShareTargetsProps {
  kind: TargetKind;
  query: string;
  picked: readonly string[];
  onToggle: (id: string) => void;
  /** Before the user goes elsewhere. */
  onLeave: () => void;
}

/** The friends or the groups that can get a product. */
export function ProductShareTargets({ kind, query, picked, onToggle, onLeave }: ProductShareTargetsProps) {
  const styles = useStyles();
  const { textMuted } = useColors();
  const { data, error, reload } = useLoad('share-targets', ProductShareApi.targets);
  // Returns a handler for later. Leaving comes before the push, so the sheet is told to close
  // before the new page opens.
  const goTo = (href: Href) => () => {
    onLeave();
    pushOnce(href);
  };
  // The order of the checks matters. The first two deal with missing data, so the later ones can
  // read it; an error beside data that is already there is passed over. If the kind has entries at
  // all, only the search can have emptied the list, which is why 'Nothing by that name' comes
  // before the invitations to find friends or groups.
  const empty = () => {
    if (!data && !error) return <ActivityIndicator color={textMuted} style={styles.spinner} />;
    if (!data) return <Empty title="Couldn't load them" body={error ?? undefined} action={{ label: 'Try again', onPress: () => void reload() }} />;
    if (data[kind].length > 0) return <Text style={styles.nobody}>Nothing by that name.</Text>;
    return kind === 'friends' ? (
      <Empty title="No friends here yet" body="Find yours, then show off." action={{ label: 'Search by name', onPress: goTo('/search') }} />
    ) : (
      <Empty title="No groups yet" body="Join one, and it shows up here." action={{ label: 'Find groups', onPress: goTo('/groups') }} />
    );
  };
  // What both lists share. The ticks depend on picked, which isn't part of data, so extraData
  // tells the list to draw its rows again when it changes. With 'handled', a tap on a row counts
  // at once even while the search keyboard is open.
  const list = { extraData: picked, keyExtractor: ({ id }: { id: string }) => id, keyboardShouldPersistTaps: 'handled', ListEmptyComponent: empty() } as const;
  return (
    <View style={styles.fill}>
      {kind === 'friends' ? (
        <RecyclingList
          key={kind}
          {...list}
          data={filterByName(data?.friends ?? [], query, ({ username }) => username)}
          renderItem={({ item }) => <FriendRow friend={item} on={picked.includes(item.id)} onToggle={onToggle} />}
        />
      ) : (
        <RecyclingList
          key={kind}
          {...list}
          data={filterByName(data?.channels ?? [], query, ({ name }) => name)}
          renderItem={({ item }) => <ChannelRow channel={item} on={picked.includes(item.id)} onToggle={onToggle} />}
        />
      )}
    </View>
  );
}

interface PickRowProps {
  label: string;
  on: boolean;
  onPress: () => void;
  children: ReactNode;
}

/**
 * The whole row is the checkbox, so a tap on the picture or the name picks as well as one on the
 * tick.
 */
function PickRow({ label, on, onPress, children }: PickRowProps) {
  const styles = useStyles();
  return (
    <Pressable
      role="checkbox"
      aria-checked={on}
      aria-label={label}
      onPress={onPress}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      {children}
      <Check on={on} />
    </Pressable>
  );
}

/**
 * Only a picture: it takes no touches of its own, and screen readers learn the state from
 * aria-checked on the row.
 */
function Check({ on }: { on: boolean }) {
  const styles = useStyles();
  const { white } = useColors();
  return <View style={[styles.check, on && styles.checked]}>{on && <Icon name="check" size={16} color={white} />}</View>;
}

interface RowProps {
  on: boolean;
  onToggle: (id: string) => void;
}

/**
 * The username serves three times: as the text, as the spoken label and as the seed of the avatar.
 * What goes up to the parent is the id.
 */
const FriendRow = memo(function FriendRow({ friend, on, onToggle }: RowProps & { friend: Targets['friends'][number] }) {
  const styles = useStyles();
  return (
    <PickRow label={`@${friend.username}`} on={on} onPress={() => onToggle(friend.id)}>
      <Avatar seed={friend.username} url={friend.avatarUrl} size={44} />
      <Text numberOfLines={1} style={[styles.name, styles.words]}>
        @{friend.username}
      </Text>
    </PickRow>
  );
});

const ChannelRow = memo(function ChannelRow({ channel, on, onToggle }: RowProps & { channel: Targets['channels'][number] }) {
  const styles = useStyles();
  // The picture is the photo if there is one, else the icon, else the emoji of the type. Without a
  // community name, the second line holds the member count alone, with no stray dot before it.
  const { id, name, type, icon, photoUrl, communityName, memberCount } = channel;
  // 1 gives '1 member'; 0 and 2 give '0 members' and '2 members'.
  const members = `${memberCount} member${memberCount === 1 ? '' : 's'}`;
  return (
    <PickRow label={`Group ${name}, ${members}`} on={on} onPress={() => onToggle(id)}>
      <View style={styles.tile}>
        {photoUrl ? (
          <Image source={photoUrl} recyclingKey={photoUrl} contentFit="cover" cachePolicy="memory-disk" style={styles.photo} />
        ) : (
          <UIGlyph e={icon ?? TYPE_EMOJI.get(type) ?? '💬'} size={22} />
        )}
      </View>
      <View style={styles.words}>
        <Text numberOfLines={1} style={styles.name}>
          #{name}
        </Text>
        <Text numberOfLines={1} style={styles.about}>
          {[communityName, members].filter(Boolean).join(' · ')}
        </Text>
      </View>
    </PickRow>
  );
});

/**
 * The flex on words fills the space between picture and tick, which keeps the ticks in one column
 * however short the names are. The radius of 14 is half of the tick's 28, which makes it round.
 */
const useStyles = makeStyles((c) => ({
  fill: { flex: 1 },
  spinner: { paddingVertical: 32 },
  nobody: { ...typo.caption, paddingVertical: 32, textAlign: 'center', color: c.textMuted },
  row: { minHeight: 60, flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 6 },
  pressed: { opacity: 0.7 },
  words: { flex: 1 },
  name: { fontFamily: F.heavy, fontSize: 15, lineHeight: 20, color: c.text },
  about: { ...typo.caption, color: c.textMuted },
  tile: { width: 44, height: 44, overflow: 'hidden', alignItems: 'center', justifyContent: 'center', borderRadius: radius.sm, backgroundColor: c.surface2 },
  photo: { width: '100%', height: '100%' },
  check: { width: 28, height: 28, alignItems: 'center', justifyContent: 'center', borderRadius: 14, borderWidth: 2, borderColor: c.borderStrong },
  checked: { borderColor: c.green, backgroundColor: c.green },
}));
