/*
 * Turns a member record into a PersonRow: name, join time, role badge, and a friend button for
 * anybody but the viewer. A tap on the person passes the whole member back through onPress.
 */
import { Text, View } from 'react-native';
import { FriendButton } from '@/profile/friends/FriendButton';
import { dense } from '@/ui/fitText';
import { timeAgo } from '@/ui/format';
import { makeStyles } from '@/ui/theme';
import { radius, typo } from '@/ui/tokens';
import { type ChannelMember, ROLE_LABEL } from '../channelRecords';
import { PersonRow } from './PersonRow';

interface MemberRowProps {
  m: ChannelMember;
  /** The viewer's own id. */
  me: string | null;
  onPress: (member: ChannelMember) => void;
}

/**
 * A plain member gets no badge, yet the role is still part of the spoken label. A plain member
 * without joined_at therefore has no second line at all, since PersonRow leaves it out when both
 * badge and about are missing.
 */
export function MemberRow({ m, me, onPress }: MemberRowProps) {
  // Compared exactly, so me must be in the same letter case as the member ids. While me is null no
  // row counts as the viewer's.
  const isMe = m.id === me;
  const role = ROLE_LABEL[m.role];
  return (
    <PersonRow
      username={m.username}
      avatarUrl={m.avatar_url}
      after={isMe ? ' (you)' : ''}
      about={m.joined_at ? `joined ${timeAgo(m.joined_at)}` : undefined}
      badge={m.role !== 'member' && <RoleBadge label={role} isOwner={m.role === 'owner'} />}
      a11y={`@${m.username}, ${role}`}
      onPress={() => onPress(m)}
    >
      {!isMe && <FriendButton userId={m.id} username={m.username} />}
    </PersonRow>
  );
}

/**
 * Blue by default; the owner's colours are laid over it, as later styles win.
 */
function RoleBadge({ label, isOwner }: { label: string; isOwner: boolean }) {
  const styles = useStyles();
  return (
    <View style={[styles.badge, isOwner && styles.owner]}>
      <Text {...dense} style={[styles.text, isOwner && styles.ownerText]}>
        {label.toUpperCase()}
      </Text>
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  badge: { paddingHorizontal: 7, paddingVertical: 2, borderRadius: radius.pill, backgroundColor: c.blueSoft },
  owner: { backgroundColor: c.orangeSoft },
  text: { ...typo.overline, fontSize: 10.5, color: c.onBlueSoft },
  ownerText: { color: c.onOrangeSoft },
}));
