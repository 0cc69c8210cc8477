/*
 * Draws one person in a friends list, with a tappable area that opens them and, for anybody but
 * the reader, a FriendButton beside it. The row holds no state: whose list it is and what opening
 * means come from the parent. The whole friend record goes back through onOpen, so the parent can
 * treat the reader's own row differently.
 */
import { Pressable, Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { VerifiedBadge } from '@/art/VerifiedBadge';
import type { UserFriend } from '@/core/rest/apiPeople';
import { Avatar } from '@/ui/Avatar';
import { haptic } from '@/ui/touch/haptic';
import { makeStyles, useColors } from '@/ui/theme';
import { F } from '@/ui/tokens';
import { FriendButton } from './FriendButton';

interface FriendRowProps {
  friend: UserFriend;
  /** The list is the reader's own. */
  own: boolean;
  onOpen: (friend: UserFriend) => void;
}

export function FriendRow({ friend, own, onOpen }: FriendRowProps) {
  const styles = useStyles();
  const { textMuted } = useColors();
  const { id, username, avatar_url, verified, level, me, mutual } = friend;
  const spoken = [`@${username}`, me && 'you', `level ${level}`, mutual && 'mutual friend'].filter(Boolean).join(', ');
  // The FriendButton is a sibling of the Pressable, not a child, so tapping it doesn't also open
  // the profile. Its fallback is 'friends' only where the list itself proves it: the list is the
  // reader's own, or the person is marked mutual.
  return (
    <View style={styles.row}>
      <Pressable
        role="button"
        accessibilityLabel={spoken}
        onPress={() => {
          haptic.tap();
          onOpen(friend);
        }}
        style={({ pressed }) => [styles.person, pressed && styles.pressed]}
      >
        <Avatar seed={username} url={avatar_url} size={44} />
        <View style={styles.words}>
          <View style={styles.nameRow}>
            <Text numberOfLines={1} style={styles.name}>
              @{username}
              {me && ' (you)'}
            </Text>
            {verified && <VerifiedBadge size={14} />}
          </View>
          <Text style={styles.about}>
            Level {level}
            {mutual && ' · mutual friend'}
          </Text>
        </View>
        {me && <Icon name="chevron-right" size={18} color={textMuted} />}
      </Pressable>
      {!me && <FriendButton userId={id} username={username} fallback={own || mutual ? 'friends' : undefined} />}
    </View>
  );
}

/**
 * In words, minWidth 0 together with the shrinking name lets a long username be cut to one line
 * instead of pushing the badge out of the row.
 */
const useStyles = makeStyles((c) => ({
  row: { minHeight: 64, flexDirection: 'row', alignItems: 'center', gap: 10, paddingHorizontal: 16 },
  person: { flex: 1, minWidth: 0, minHeight: 60, flexDirection: 'row', alignItems: 'center', gap: 12 },
  pressed: { opacity: 0.7 },
  words: { flex: 1, minWidth: 0 },
  nameRow: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  name: { flexShrink: 1, fontFamily: F.heavy, fontSize: 15.5, lineHeight: 21, color: c.text },
  about: { fontFamily: F.semi, fontSize: 13, lineHeight: 18, color: c.textMuted },
}));
