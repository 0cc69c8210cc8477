/*
 * Draws the heading above a block of games: an optional picture, the title, a live dot and a "See
 * all" link on one row, with a description beneath. Title, link and live flag come from the row,
 * while picture and description are looked up here by the row's id.
 */
import type { Href } from 'expo-router';
import { memo } from 'react';
import { Pressable, Text, View } from 'react-native';
import { spokenAsOne } from '@/motion/spokenAsOne';
import { pushOnce } from '@/nav/pushOnce';
import { dense, fitLines } from '@/ui/fitText';
import { makeStyles } from '@/ui/theme';
import { F, slopFor, typo } from '@/ui/tokens';
import { GamePicture } from '../art/GamePicture';
import type { PlayRow } from '../playRows';
import { SIDE } from './side';

/**
 * The heading variant of `PlayRow`, picked out by its type, so the props and the ids below follow
 * the row's own definition.
 */
type Head = Extract<PlayRow, { type: 'head' }>;

/**
 * Keyed by every heading id, so adding an id to `PlayRow` without words for it here fails to
 * compile. `browse` has no picture, and its title then starts at the left edge.
 */
const WORDS: Record<Head['id'], { picture?: string; desc: string }> = {
  quick: { picture: 'quick-play', desc: 'Solo, under 2 minutes. Tap and go.' },
  friends: { picture: 'live-friends', desc: 'Invites, rematches and live rooms with your squad.' },
  together: { picture: 'together', desc: 'One phone, a whole team. Fun Friday, fests, hostel nights.' },
  party: { picture: 'party', desc: 'Pass the phone around. Zero setup.' },
  browse: { desc: 'Pick a category to see every game in it.' },
  couples: { picture: 'couples', desc: 'Games for two. 18+, romantic and playful, never explicit.' },
};

/** Names a block of games and leads to all of them. */
export const SectionHead = memo(function SectionHead({ id, title, seeAll, live }: Pick<Head, 'id' | 'title' | 'seeAll' | 'live'>) {
  const styles = useStyles();
  const { picture, desc } = WORDS[id];
  // The live dot is a bare shape with no text, so it is given "Live" to be read out. The empty
  // flexible view after it takes up the spare width and pushes the link to the right edge, and the
  // link's spoken label names the section because "See all" alone would sound the same under each
  // heading.
  return (
    <View style={styles.block}>
      <View style={styles.row}>
        {picture && <GamePicture name={picture} size={30} />}
        <Text {...fitLines(2)} role="heading" style={styles.title}>
          {title}
        </Text>
        {live && <View {...spokenAsOne('Live')} style={styles.live} />}
        <View style={styles.gap} />
        {seeAll && (
          <Pressable role="link" aria-label={`See all ${title}`} hitSlop={slopFor(18)} onPress={() => pushOnce(seeAll as Href)}>
            <Text {...dense} style={styles.more}>
              See all ›
            </Text>
          </Pressable>
        )}
      </View>
      <Text {...dense} numberOfLines={2} style={styles.desc}>
        {desc}
      </Text>
    </View>
  );
});

const useStyles = makeStyles((c) => ({
  block: { paddingHorizontal: SIDE, marginTop: 14, marginBottom: 12, gap: 2 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 7 },
  title: { ...typo.title3, flexShrink: 1, color: c.text },
  live: { width: 8, height: 8, borderRadius: 4, backgroundColor: c.red },
  gap: { flex: 1 },
  more: { ...typo.captionStrong, color: c.link },
  desc: { fontFamily: F.semi, fontSize: 13, lineHeight: 18, color: c.textMuted },
}));
