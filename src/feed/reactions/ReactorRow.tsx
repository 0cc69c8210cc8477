/*
 * Draws one person in the list of reactors: avatar, name, badge, relation and a hint that the row
 * opens something. The whole row is a single link with one spoken label put together from the same
 * data, and a press hands the username to the parent, which decides where to go.
 */
import { memo } from 'react';
import { Pressable, Text, View } from 'react-native';
import { VerifiedBadge } from '@/art/VerifiedBadge';
import { REACTION_META } from '@/core/posts/reactionRules';
import type { PostReactor } from '@/core/rest/apiPosts';
import { Avatar } from '@/ui/Avatar';
import { haptic } from '@/ui/touch/haptic';
import { makeStyles } from '@/ui/theme';
import { F, postType, typo } from '@/ui/tokens';
import { ReactionIcon } from '../ReactionIcon';

interface ReactorRowProps {
  u: PostReactor;
  /**
   * Gets the username without the "@", not the user id.
   */
  onPress: (username: string) => void;
  /** Where all kinds stand in one list. */
  showType: boolean;
}

export const Row = memo(function ReactorRow({ u, onPress, showType }: ReactorRowProps) {
  const styles = useStyles();
  const { username, avatar_url, verified, me, friend, type } = u;
  // `me` is tested first, so the own row says "You" whatever `friend` holds.
  const relation = me ? 'You' : friend ? 'Friend' : null;
  const said = [`@${username}`, verified && 'verified', relation?.toLowerCase(), `reacted ${REACTION_META[type].label}`];
  return (
    <Pressable
      role="link"
      aria-label={`${said.filter(Boolean).join(', ')}. Open profile`}
      onPress={() => {
        haptic.tap();
        onPress(username);
      }}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <View>
        <Avatar seed={username} url={avatar_url} size={44} />
        {showType && (
          <View style={styles.badge}>
            <ReactionIcon r={type} size={18} />
          </View>
        )}
      </View>
      <View style={styles.words}>
        <View style={styles.line}>
          <Text numberOfLines={1} style={styles.name}>
            @{username}
          </Text>
          {verified && <VerifiedBadge size={14} />}
        </View>
        {relation && <Text style={styles.relation}>{relation}</Text>}
      </View>
      <Text style={styles.view}>View</Text>
    </Pressable>
  );
});

/**
 * `flexShrink` on the name cuts a long one short and keeps the verified badge visible beside it;
 * `flex: 1` on the words pushes "View" to the right edge.
 */
const useStyles = makeStyles((c) => ({
  row: { minHeight: 60, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16, paddingVertical: 8 },
  pressed: { backgroundColor: c.pressed },
  badge: {
    position: 'absolute',
    right: -5,
    bottom: -4,
    padding: 1.5,
    borderRadius: 12,
    backgroundColor: c.elevated,
  },
  words: { flex: 1 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  name: { ...postType.name, flexShrink: 1, color: c.text },
  relation: { ...typo.caption, color: c.textMuted },
  view: { fontFamily: F.heavy, fontSize: 13, color: c.link },
}));
