/*
 * Shows a quoted post as a small card within another post or the composer. The snippet comes from
 * quotedSnippet for both forms of the card: a quote that is no longer available becomes a muted,
 * unpressable line, while the others get author, age, words and an optional thumbnail. Touching a
 * live card starts preparing the post, and letting go pushes its screen. The card is memoised, so
 * it draws again when its props change or a hook it uses, such as the theme or the age, has
 * something new.
 */
import type { Href } from 'expo-router';
import { memo } from 'react';
import { Pressable, Text, View } from 'react-native';
import { VerifiedBadge } from '@/art/VerifiedBadge';
import type { QuotedPost } from '@/core/records/post';
import { route } from '@/core/rest/route';
import { preparePost } from '@/nav/prepare';
import { pushOnce } from '@/nav/pushOnce';
import { Image } from '@/platform/image';
import { Avatar } from '@/ui/Avatar';
import { haptic } from '@/ui/touch/haptic';
import { makeStyles } from '@/ui/theme';
import { F, radius, typo } from '@/ui/tokens';
import { useTimeAgo } from '@/ui/useTimeAgo';
import { quotedSnippet } from './quotedRules';

const postScreen = route`/post/${'postId'}`;

interface QuotedCardProps {
  q: QuotedPost;
  /** Off, it only shows: in the composer. */
  tappable?: boolean;
}

/** A post inside another one. */
export const QuotedCard = memo(function QuotedCard({ q, tappable = true }: QuotedCardProps) {
  const styles = useStyles();
  const snippet = quotedSnippet(q);
  // Asked for before the early return below, because React needs the same hooks in the same order
  // on each render, even when a quote becomes unavailable between two of them.
  const age = useTimeAgo(q.unavailable ? '' : q.created_at);
  if (q.unavailable) {
    return (
      <View accessible accessibilityRole="text" style={[styles.card, styles.gone]}>
        <Text style={styles.goneText}>🫥 {snippet}</Text>
      </View>
    );
  }
  // Read only past the return above, since an unavailable quote has none of these to show.
  const { id, username, avatar_url, verified, thumb } = q;
  const open = () => {
    haptic.tick();
    pushOnce(postScreen(id) as Href);
  };
  // With tappable off the Pressable is disabled, so neither the preparing nor the opening runs,
  // and the link role is dropped so that screen readers don't promise one.
  return (
    <Pressable
      disabled={!tappable}
      accessibilityRole={tappable ? 'link' : undefined}
      aria-label={`Quoted post by @${username}: ${snippet}`}
      onPressIn={() => preparePost(id)}
      onPress={open}
      style={({ pressed }) => [styles.card, pressed && styles.pressed]}
    >
      <View style={styles.words}>
        <View style={styles.author}>
          <Avatar seed={username} url={avatar_url} size={20} />
          <Text numberOfLines={1} style={styles.name}>
            @{username}
          </Text>
          {verified && <VerifiedBadge size={12} />}
          {age !== '' && (
            <Text numberOfLines={1} style={styles.age}>
              · {age}
            </Text>
          )}
        </View>
        {snippet !== '' && (
          <Text numberOfLines={4} style={styles.snippet}>
            {snippet}
          </Text>
        )}
      </View>
      {thumb && <Image source={thumb} recyclingKey={thumb} contentFit="cover" cachePolicy="memory-disk" style={styles.thumb} />}
    </Pressable>
  );
});

/**
 * The name may shrink and the age may not, so a long username is cut off while the age stays
 * whole.
 */
const useStyles = makeStyles((c, scheme) => ({
  card: {
    flexDirection: 'row',
    gap: 10,
    marginTop: 10,
    padding: 10,
    borderRadius: radius.lg,
    borderWidth: 1.5,
    borderColor: scheme === 'light' ? c.border : c.borderStrong,
    backgroundColor: c.surface,
  },
  pressed: { backgroundColor: c.pressed },
  gone: { justifyContent: 'center', backgroundColor: c.surface2 },
  goneText: { ...typo.caption, color: c.textMuted },
  words: { flex: 1, gap: 6 },
  author: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  name: { ...typo.captionStrong, flexShrink: 1, color: c.text },
  age: { ...typo.caption, flexShrink: 0, color: c.textMuted },
  snippet: { fontFamily: F.medium, fontSize: 14.5, lineHeight: 20, color: c.textBody },
  thumb: { width: 64, height: 64, borderRadius: 10, backgroundColor: c.mediaPlaceholder },
}));
