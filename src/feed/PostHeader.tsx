/*
 * Draws the head of a post: avatar, name, handle, age and community, the marks for edited posts
 * and badges, and the menu button. What it says about the author and the badge comes from rules
 * shared with other parts of the card. The profile and the edit history are opened from here,
 * while the menu is left to the caller through `onMenu`.
 */
import { Pressable, Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { VerifiedBadge } from '@/art/VerifiedBadge';
import { isEdited } from '@/compose/edit/editRules';
import { openEditHistory } from '@/compose/edit/postEdits';
import { authorLine, postBadgeRow, whosePost } from '@/core/posts/postCardRules';
import type { Post } from '@/core/records/post';
import { openProfile } from '@/profile/openProfile';
import { Avatar } from '@/ui/Avatar';
import { DENSE_MAX_SCALE } from '@/ui/textScale';
import { makeStyles, useColors } from '@/ui/theme';
import { F, feedTokens, postType, slopFor } from '@/ui/tokens';
import { useTimeAgo } from '@/ui/useTimeAgo';
import { communityLabel } from './communityLabel';

/**
 * The keys are the values `postBadgeRow` gives as `tag`, so a new kind of tag needs its words
 * here.
 */
const TAGS = { roast: 'Roast', review: 'In review' };

/** Who said it, where and when. */
export function PostHeader({ post, onMenu }: { post: Post; onMenu: () => void }) {
  const styles = useStyles();
  const { textMuted } = useColors();
  const { username, avatar_url, verified, anonymous, created_at, community_name } = post;
  // The name and handle on screen come from this rule. `username` itself only seeds the avatar and
  // opens the profile, so don't print it here: the rule would be passed over.
  const { name, handle } = authorLine(post);
  // Missing when the post has no badge row, and then no tag is drawn.
  const tag = postBadgeRow(post)?.tag;
  const age = useTimeAgo(created_at);
  // Null for an empty name, among others, so the test for a community further down must use the
  // label and not `community_name`.
  const community = communityLabel(community_name);
  // Each piece brings its own dot, so a missing one leaves no stray dot: "2h" and "Pune Foodies"
  // give "· 2h · Pune Foodies", and the age alone gives "· 2h".
  const where = [age, community].filter(Boolean).map((piece) => `· ${piece}`).join(' ');
  // The handle and the rest are two texts so that each can be cut by itself. With a community both
  // may shrink, since its name can be long; with the age alone the second text is `firm` and only
  // the handle is cut. The "Edited" mark and the tag stand outside that pair and keep their full
  // width.
  return (
    <View style={styles.row}>
      <Pressable
        disabled={anonymous}
        role="link"
        aria-label={`${name}, profile`}
        hitSlop={slopFor(feedTokens.avatar)}
        onPress={() => openProfile(username)}
      >
        <Avatar seed={username} url={avatar_url} size={feedTokens.avatar} />
      </Pressable>
      <View style={styles.words}>
        <View style={styles.line}>
          <Text numberOfLines={1} style={styles.name}>
            {name}
          </Text>
          {verified && <VerifiedBadge size={16} />}
        </View>
        <View style={styles.line}>
          <View style={styles.where}>
            <Text numberOfLines={1} style={styles.meta}>
              {handle}
            </Text>
            <Text numberOfLines={1} style={[styles.meta, !community && styles.firm]}>
              {where}
            </Text>
          </View>
          {isEdited(post) && (
            <Pressable role="button" aria-label="Edited. Show the edit history" hitSlop={12} onPress={() => openEditHistory(post.id)}>
              <Text style={styles.edited}>Edited</Text>
            </Pressable>
          )}
          {tag && (
            <Text numberOfLines={1} maxFontSizeMultiplier={DENSE_MAX_SCALE} style={[styles.tag, tag === 'review' && styles.review]}>
              {TAGS[tag]}
            </Text>
          )}
        </View>
      </View>
      <Pressable
        role="button"
        aria-label={`More about ${whosePost(post)}`}
        hitSlop={slopFor(36)}
        onPress={onMenu}
        style={({ pressed }) => [styles.more, pressed && styles.pressed]}
      >
        <Icon name="more" size={20} color={textMuted} />
      </Pressable>
    </View>
  );
}

/**
 * The menu button is 36 wide around an icon of 20, which leaves 8 on each side. The margin of -8
 * therefore sets the icon, not the button's edge, flush with the content. `words` takes the
 * remaining width, which is what makes long names end in dots instead of pushing the button out.
 * `review` comes after `tag` in the style list and replaces only its colours.
 */
const useStyles = makeStyles((c) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  words: { flex: 1 },
  more: { width: 36, height: 36, marginRight: -8, borderRadius: 18, alignItems: 'center', justifyContent: 'center' },
  pressed: { backgroundColor: c.pressed },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  name: { ...postType.name, flexShrink: 1, color: c.text },
  meta: { ...postType.meta, flexShrink: 1, color: c.textMuted },
  where: { flexShrink: 1, flexDirection: 'row', gap: 4 },
  /** A long handle gives way before the age does. */
  firm: { flexShrink: 0 },
  edited: { ...postType.meta, flexShrink: 0, textDecorationLine: 'underline', color: c.textMuted },
  tag: {
    flexShrink: 0,
    fontFamily: F.heavy,
    fontSize: 11,
    lineHeight: 17,
    paddingHorizontal: 7,
    borderRadius: 9,
    overflow: 'hidden',
    backgroundColor: c.orangeSoft,
    color: c.onOrangeSoft,
  },
  review: { backgroundColor: c.blueSoft, color: c.onBlueSoft },
}));
