/*
 * Shows roasts by the reader's friends as a sideways rail of tiles, each with its author, its age,
 * the page it is about and up to three lines of text. The rail maps the items to tiles, and a tile
 * works out its own text and opens its post. Touching a tile already prepares the post, before the
 * press is complete; the press itself records the event and then pushes the screen.
 */
import type { Href } from 'expo-router';
import { memo } from 'react';
import { Text, View } from 'react-native';
import { route } from '@/core/rest/route';
import { preparePost } from '@/nav/prepare';
import { pushOnce } from '@/nav/pushOnce';
import { Avatar } from '@/ui/Avatar';
import { HRail } from '@/ui/HRail';
import { PressScale } from '@/ui/touch/PressScale';
import { makeStyles } from '@/ui/theme';
import { F, postType, radius, typo } from '@/ui/tokens';
import { useTimeAgo } from '@/ui/useTimeAgo';
import type { BuzzRoastItem } from '../buzzEntityPage';
import { trackBuzz } from '../buzzEvents';
import { BuzzGlyph } from '../BuzzGlyph';
import { useBuzzWarm } from '../buzzWarm';

const postPath = route`/post/${'id'}`;

/**
 * Runs of whitespace, line breaks included, shrink to one space, so that blank lines don't use up
 * the three lines of a tile. Content that is null or just blanks falls through to a label: `Photo
 * roast` if there is any media, or else `Roast`.
 */
function words({ content, media, media_url }: BuzzRoastItem['post']): string {
  const text = content?.replace(/\s+/g, ' ').trim();
  return text || (media?.length || media_url ? 'Photo roast' : 'Roast');
}

/**
 * A component of its own because `useTimeAgo` is a hook: it has to run once per tile and can't be
 * called in a loop over a list whose length changes.
 */
function RoastTile({ item }: { item: BuzzRoastItem }) {
  const styles = useStyles();
  const warm = useBuzzWarm();
  // `buzz` may be missing. The tile then leaves out the line about the page, the label for screen
  // readers says `something`, and the event goes out without a slug.
  const { post, buzz } = item;
  const text = words(post);
  const age = useTimeAgo(post.created_at);
  const open = () => {
    trackBuzz('buzz_result_clicked', { slug: buzz?.slug, props: { source: 'home:friends-roasted', post_id: post.id } });
    pushOnce(postPath(post.id) as Href);
  };
  return (
    <PressScale
      feedback="tick"
      aria-label={`${post.username} roasted ${buzz?.name ?? 'something'}: ${text}`}
      onPressIn={() => preparePost(post.id)}
      onPress={open}
      style={[styles.tile, { borderColor: warm.line }]}
    >
      <View style={styles.row}>
        <Avatar seed={post.username} url={post.avatar_url} size={30} />
        <View style={styles.who}>
          <Text numberOfLines={1} style={styles.name}>
            @{post.username}
          </Text>
          <Text numberOfLines={1} style={styles.meta}>
            {age}
          </Text>
        </View>
      </View>
      {buzz && (
        <View style={styles.row}>
          <Text style={styles.meta}>roasted</Text>
          <BuzzGlyph e={buzz} size={16} r={4} />
          <Text numberOfLines={1} style={styles.page}>
            {buzz.name}
          </Text>
        </View>
      )}
      <Text numberOfLines={3} style={styles.text}>
        {text}
      </Text>
    </PressScale>
  );
}

/** What the reader's friends said about Buzz pages. */
export const FriendsRoastedRail = memo(function FriendsRoastedRail({ items }: { items: readonly BuzzRoastItem[] }) {
  const styles = useStyles();
  return (
    <HRail outerStyle={styles.outer} style={styles.rail}>
      {items.map((item) => (
        <RoastTile key={item.post.id} item={item} />
      ))}
    </HRail>
  );
});

/**
 * `page` takes the width left beside the glyph, so a long name is cut off inside the tile's 212
 * points. `outer` and `rail` offset the list's padding of 16 on each side.
 */
const useStyles = makeStyles((c) => ({
  outer: { marginHorizontal: -16 },
  rail: { gap: 10, paddingHorizontal: 16, paddingVertical: 4 },
  tile: { width: 212, gap: 8, padding: 12, borderRadius: radius.lg, borderWidth: 1, backgroundColor: c.surface },
  row: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  who: { flex: 1, minWidth: 0 },
  name: { ...postType.name, fontSize: 14, color: c.text },
  meta: { ...typo.caption, color: c.textMuted },
  page: { flex: 1, fontFamily: F.heavy, fontSize: 13, lineHeight: 18, color: c.text },
  text: { fontFamily: F.medium, fontSize: 15, lineHeight: 20, color: c.textBody },
}));
