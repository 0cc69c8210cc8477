/*
 * Shows the author and the text of a post over a darkened strip at the bottom of the picture. The
 * author line leads to the profile, unless the post is anonymous, and the text unfolds and folds
 * on a tap. Apart from that fold everything is worked out from the post on each render. Both
 * tappable parts sit in one block, which claims a touch as soon as it starts.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { memo } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { VerifiedBadge } from '@/art/VerifiedBadge';
import type { Post } from '@/core/records/post';
import { RichText } from '@/feed/RichText';
import { communityLabel } from '@/feed/communityLabel';
import { openProfile } from '@/profile/openProfile';
import { Avatar } from '@/ui/Avatar';
import { timeAgo } from '@/ui/format';
import { haptic } from '@/ui/touch/haptic';
import { BODY_MAX_SCALE, DENSE_MAX_SCALE } from '@/ui/textScale';
import { F, mediaTokens } from '@/ui/tokens';
import { useKeyedState } from '@/ui/useKeyedState';
import { authorFullName } from './authorFullName';
import { claimChromeTouch } from './chromeClaim';

interface CaptionProps {
  post: Post;
  /** Its distance from the screen's edges. */
  bottom: number;
  right?: number;
  /** Called before it leads away from the viewer. */
  onLeave?: () => void;
}

/**
 * Runs from clear at the top to 60% black at the bottom, so that white text stays readable on a
 * bright picture.
 */
const SHADE = ['rgba(0,0,0,0)', 'rgba(0,0,0,0.6)'] as const;
/**
 * How far the shade reaches above the caption's lower edge: with `bottom` at 100 it is 300 high.
 */
const SHADE_ABOVE = 200;
/**
 * Even an open caption is cut off after 12 lines, which keeps a long text from covering the whole
 * picture.
 */
const LINES = { folded: 2, open: 12 };

/** Who posted it and what they say, over the picture. */
export const Caption = memo(function Caption({ post, bottom, right = 76, onLeave }: CaptionProps) {
  // Keyed by the post's id, so unfolding one caption doesn't carry over to another post shown by
  // the same component.
  const [open, setOpen] = useKeyedState(post.id, false);
  const { username, avatar_url, verified, anonymous } = post;
  // Missing text and mere spaces both end up as '', which leaves out the caption's button
  // altogether instead of an empty one to tap.
  const text = post.content?.trim() ?? '';
  const fullName = authorFullName(post);
  // Empty labels are dropped before the separators are added. As each remaining detail brings its
  // own dot, a post outside a community shows just " · " and its age, without a stray second dot.
  const details = [communityLabel(post.community_name), timeAgo(post.created_at)].filter(Boolean);

  // Not reached for an anonymous post, whose author line is disabled.
  const visit = () => {
    haptic.tap();
    // Comes before the profile opens, so the viewer can react while it is still in front.
    onLeave?.();
    openProfile(username);
  };
  // The shade is drawn first and lies behind the text. It is a sibling of the block because it
  // spans the full width, while the block stops short of the right edge, and it lets all touches
  // through.
  return (
    <>
      <LinearGradient colors={SHADE} style={[styles.shade, { height: bottom + SHADE_ABOVE }]} />
      <View onTouchStart={() => claimChromeTouch()} style={[styles.block, { bottom, right }]}>
        <Pressable
          role="link"
          disabled={anonymous}
          aria-label={fullName ? `${fullName}, @${username}` : `@${username}`}
          accessibilityHint={anonymous ? undefined : 'Opens their profile'}
          hitSlop={4}
          onPress={visit}
          style={styles.author}
        >
          <Avatar seed={username} url={avatar_url} size={40} />
          <View style={styles.names}>
            <View style={styles.line}>
              <Text numberOfLines={1} maxFontSizeMultiplier={DENSE_MAX_SCALE} style={[styles.text, styles.username]}>
                {username}
              </Text>
              {verified && <VerifiedBadge size={14} />}
              <Text numberOfLines={1} maxFontSizeMultiplier={DENSE_MAX_SCALE} style={[styles.text, styles.details]}>
                {details.map((detail) => ` · ${detail}`)}
              </Text>
            </View>
            {fullName && (
              <Text numberOfLines={1} maxFontSizeMultiplier={DENSE_MAX_SCALE} style={[styles.text, styles.fullName]}>
                {fullName}
              </Text>
            )}
          </View>
        </Pressable>
        {text !== '' && (
          <Pressable
            role="button"
            aria-label={text}
            accessibilityHint={open ? 'Collapse caption' : 'Expand caption'}
            onPress={() => {
              haptic.tick();
              setOpen(!open);
            }}
          >
            <RichText
              text={text}
              entities={post.entities}
              linkColor={mediaTokens.link}
              numberOfLines={open ? LINES.open : LINES.folded}
              maxFontSizeMultiplier={BODY_MAX_SCALE}
              style={[styles.text, post.type === 'roast' ? styles.roast : styles.words]}
            />
          </Pressable>
        )}
      </View>
    </>
  );
});

/**
 * When the line gets tight the details give way faster than the name: if both are 100 wide and 30
 * must go, the name loses 10 and the details 20. The shadow in `text` helps where the shade is
 * still thin.
 */
const styles = StyleSheet.create({
  shade: { position: 'absolute', left: 0, right: 0, bottom: 0, pointerEvents: 'none' },
  block: { position: 'absolute', left: 14, gap: 6 },
  author: { minHeight: 44, alignSelf: 'flex-start', maxWidth: '100%', flexDirection: 'row', alignItems: 'center', gap: 10 },
  names: { flexShrink: 1 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  text: {
    color: mediaTokens.fg,
    textShadowColor: 'rgba(0,0,0,0.55)',
    textShadowRadius: 6,
    textShadowOffset: { width: 0, height: 1 },
  },
  username: { flexShrink: 1, fontFamily: F.heavy, fontSize: 15.5, lineHeight: 20 },
  details: { flexShrink: 2, fontFamily: F.semi, fontSize: 13, lineHeight: 18 },
  fullName: { fontFamily: F.semi, fontSize: 13, lineHeight: 17 },
  words: { fontFamily: F.medium, fontSize: 16, lineHeight: 23 },
  roast: { fontFamily: F.heavy, fontSize: 17, lineHeight: 24 },
});
