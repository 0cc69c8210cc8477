/*
 * Draws one pressable line about who reacted: up to three overlapping icons and a short text. The
 * text parts and the spoken label come from `socialProof`, the icons from `topReactions`, both
 * working on the same post. When `socialProof` gives nothing, nothing is rendered.
 */
import { Pressable, Text, View } from 'react-native';
import { topReactions } from '@/core/posts/reactionRules';
import type { Post } from '@/core/records/post';
import { makeStyles } from '@/ui/theme';
import { F } from '@/ui/tokens';
import { ReactionIcon } from '../ReactionIcon';
import { socialProof } from './socialProof';

interface ReactionSummaryProps {
  post: Post;
  meName?: string | null;
  onPress: () => void;
}

/** Who reacted, in one line. */
export function ReactionSummary({ post, meName, onPress }: ReactionSummaryProps) {
  const styles = useStyles();
  const proof = socialProof(post, meName);
  // This return must stay below `useStyles`, so that the hooks run in the same order when a post
  // gains its first reaction.
  if (!proof) return null;
  const { lead, rest, person, label } = proof;
  // Earlier faces get the higher `zIndex` (3, 2, 1), so each one covers the left edge of its
  // follower.
  return (
    <Pressable
      role="button"
      aria-label={label}
      accessibilityHint="Shows who reacted"
      hitSlop={{ top: 14, bottom: 10 }}
      onPress={onPress}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <View style={styles.faces}>
        {topReactions(post.reactions, 3).map((r, i) => (
          <View key={r} style={[styles.face, i > 0 && styles.overlapping, { zIndex: 3 - i }]}>
            <ReactionIcon r={r} size={16} />
          </View>
        ))}
      </View>
      <Text numberOfLines={1} style={styles.text}>
        <Text style={person && styles.person}>{lead}</Text>
        {rest}
      </Text>
    </Pressable>
  );
}

/**
 * The face border has the surface colour, which looks like a gap between overlapping icons.
 */
const useStyles = makeStyles((c) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  pressed: { opacity: 0.55 },
  faces: { flexDirection: 'row' },
  face: {
    width: 21,
    height: 21,
    borderRadius: 10.5,
    borderWidth: 1.5,
    borderColor: c.surface,
    backgroundColor: c.yellowSoft,
    alignItems: 'center',
    justifyContent: 'center',
  },
  overlapping: { marginLeft: -6 },
  text: { flex: 1, fontFamily: F.medium, fontSize: 13.5, lineHeight: 19, color: c.textMuted },
  person: { fontFamily: F.heavy, color: c.text },
}));
