/*
 * Draws the squad as a rail of seats, members first and free seats after them. A tap on a member
 * leads to a profile or to the room they are in, a long press lets the host remove someone, and a
 * free seat calls `onInvite`. The list comes from the view alone, so a removal shows once a new
 * view arrives.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { openProfile } from '@/profile/openProfile';
import { Avatar } from '@/ui/Avatar';
import { HRail } from '@/ui/HRail';
import { sheet } from '@/ui/layers/sheetQueue';
import { F } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { PressScale } from '@/ui/touch/PressScale';
import { G } from '../../rooms/lobby/gameLook';
import { PRESENCE_COLOR } from '../AvatarStack';
import { sayReconnecting } from '../sayReconnecting';
import { joinRoom, kickFromSquad } from '../squadActions';
import { presenceLabel, type SquadMember, type SquadView } from '../squadView';

interface MembersProps {
  view: SquadView;
  me: string;
  onInvite: () => void;
}

async function remove({ id, name }: SquadMember): Promise<void> {
  haptic.warn();
  // Asks first, and declining ends it there, because `&&` then skips the kick.
  const sure = await sheet.confirm({ title: `Remove @${name}?`, message: 'They can join again with a new invite.', confirmLabel: 'Remove', destructive: true });
  // `kickFromSquad` tells whether the request went through. If not, the player hears about it
  // instead of waiting for nothing.
  if (sure && !kickFromSquad(id)) sayReconnecting();
}

/** Who plays elsewhere can be joined: the squad itself leads only to the game that was started last. */
function meet({ name, room }: SquadMember): void {
  const profile = () => openProfile(name);
  // Without a room there is just one thing to do, so the profile opens directly and no menu
  // appears.
  if (!room) return profile();
  sheet.actions({
    title: `@${name}`,
    options: [
      { label: `Join ${room.title}`, icon: 'play', onPress: () => joinRoom(room) },
      { label: 'Open profile', icon: 'user', onPress: profile },
    ],
  });
}

/** Who is in, where they are, and the free seats. */
export function Members({ view: { members, max, hostId }, me, onInvite }: MembersProps) {
  // Fills the rail up to four seats, but shows at least one free seat while there is space. With a
  // `max` of 8, two members give 2 free seats, three give 1, six still give 1 (4 - 6 is below 1),
  // and eight give 0.
  const free = members.length < max ? Math.max(1, Math.min(max, 4) - members.length) : 0;
  return (
    <HRail style={styles.rail}>
      {members.map((member) => {
        const { id, name, avatarUrl, presence, isHost } = member;
        // Fades the avatar, and swaps the presence colour of ring and label for a faint white.
        const away = presence === 'away';
        // Only the host can remove, and never themselves. Hint and long press both hang on this,
        // so no one hears of a gesture that does nothing.
        const removable = hostId === me && id !== me;
        const label = presenceLabel(member);
        // One's own seat always opens the profile, even when one is in a room, since joining
        // oneself makes no sense.
        return (
          <PressScale
            key={id}
            aria-label={`${id === me ? 'You' : `@${name}`}${isHost ? ', host' : ''}. ${label}.`}
            accessibilityHint={removable ? 'Long press to remove from the squad' : undefined}
            delayLongPress={380}
            onPress={() => (id === me ? openProfile(name) : meet(member))}
            onLongPress={removable ? () => void remove(member) : undefined}
            style={styles.seat}
          >
            <View style={[styles.ring, { borderColor: away ? 'rgba(255,255,255,0.15)' : PRESENCE_COLOR[presence] }]}>
              <View style={away && styles.away}>
                <Avatar seed={name} url={avatarUrl} size={54} />
              </View>
            </View>
            {isHost && <Text style={styles.host}>HOST</Text>}
            <Text numberOfLines={1} style={styles.name}>
              {id === me ? 'You' : name}
            </Text>
            <Text numberOfLines={2} style={[styles.sub, { color: away ? 'rgba(255,255,255,0.5)' : PRESENCE_COLOR[presence] }]}>
              {label}
            </Text>
          </PressScale>
        );
      })}
      {Array.from({ length: free }, (_, i) => (
        <PressScale key={i} aria-label="Invite a friend to the squad" feedback="none" onPress={onInvite} style={styles.seat}>
          <View style={[styles.ring, styles.empty]}>
            <Icon name="plus" size={24} color={G.accent} />
          </View>
          <Text style={styles.name}>Invite</Text>
          <Text style={styles.sub}>Empty seat</Text>
        </PressScale>
      ))}
    </HRail>
  );
}

/**
 * The HOST tag takes no height: its line of 16 is cancelled by the margins of -11 and -5, so it
 * overlaps the ring and the host's name stays level with the others. The ring of 64 with its
 * border of 3 leaves 58 inside, a gap of 2 around the avatar of 54.
 */
const styles = StyleSheet.create({
  rail: { gap: 6 },
  seat: { width: 80, alignItems: 'center' },
  ring: { width: 64, height: 64, alignItems: 'center', justifyContent: 'center', borderRadius: 32, borderWidth: 3 },
  empty: { borderStyle: 'dashed', borderColor: G.accent },
  away: { opacity: 0.6 },
  host: {
    overflow: 'hidden',
    marginTop: -11,
    marginBottom: -5,
    paddingHorizontal: 7,
    borderRadius: 8,
    backgroundColor: G.gold,
    fontFamily: F.black,
    fontSize: 10.5,
    lineHeight: 16,
    color: G.bgBottom,
  },
  name: { marginTop: 4, maxWidth: '100%', fontFamily: F.heavy, fontSize: 14, lineHeight: 18, color: G.text },
  sub: { maxWidth: '100%', textAlign: 'center', fontFamily: F.semi, fontSize: 12, lineHeight: 16, color: G.muted },
});
