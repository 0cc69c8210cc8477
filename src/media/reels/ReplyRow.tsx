/*
 * Draws a single comment: avatar, name with its age, rich text, a strip of thumbnails and the
 * number of replies. It only displays; there is nothing to press in the row itself, and the
 * replies are counted but not listed. Thumbnails and count are left out when there are none.
 */
import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { Comment } from '@/core/records/comment';
import { RichText } from '@/feed/RichText';
import { Image } from '@/platform/image';
import { Avatar } from '@/ui/Avatar';
import { timeAgo } from '@/ui/format';
import { F, mediaTokens } from '@/ui/tokens';

/**
 * Side of a square thumbnail, which crops its picture to fill. Three of them with gaps of 4 take
 * 200 points, and the strip does not wrap.
 */
const THUMB = 64;

/** One reply in the sheet over a full-screen post. */
export const Row = memo(function Row({ c }: { c: Comment }) {
  // memo compares c by reference, so a changed comment must come as a new object to be redrawn.
  // The age is worked out while rendering and stands still until then. A GIF uses its own url, not
  // its thumb; other media prefer the thumb and fall back to the url, which is also the key and so
  // should occur once per comment.
  const { username, avatar_url, content, media, replies } = c;
  return (
    <View style={styles.row}>
      <Avatar seed={username} url={avatar_url} size={32} />
      <View style={styles.body}>
        <Text numberOfLines={1} style={styles.name}>
          @{username}
          <Text style={styles.meta}> · {timeAgo(c.created_at)}</Text>
        </Text>
        {content !== '' && <RichText text={content} entities={c.entities} linkColor={mediaTokens.link} style={styles.words} />}
        {media.length > 0 && (
          <View style={styles.media}>
            {media.map((item) => (
              <Image
                key={item.url}
                source={(item.type !== 'gif' && item.thumb) || item.url}
                contentFit="cover"
                cachePolicy="memory-disk"
                accessible
                accessibilityLabel={item.type === 'gif' ? 'GIF' : 'Photo'}
                style={styles.thumb}
              />
            ))}
          </View>
        )}
        {replies.length > 0 && (
          <Text style={styles.meta}>
            {replies.length} {replies.length === 1 ? 'reply' : 'replies'}
          </Text>
        )}
      </View>
    </View>
  );
});

/**
 * body takes the width beside the avatar, so long text wraps instead of pushing out of the row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 10, paddingHorizontal: 16, paddingVertical: 10 },
  body: { flex: 1, gap: 2 },
  name: { fontFamily: F.heavy, fontSize: 14, lineHeight: 19, color: mediaTokens.fg },
  meta: { fontFamily: F.semi, fontSize: 12, lineHeight: 17, color: 'rgba(255,255,255,0.6)' },
  words: { fontFamily: F.medium, fontSize: 15, lineHeight: 21, color: mediaTokens.fg },
  media: { flexDirection: 'row', gap: 4, marginVertical: 4 },
  thumb: { width: THUMB, height: THUMB, borderRadius: 10 },
});
