/*
 * Lists the players as rows of rank, face, name, optional tag and score, in the order in which
 * they come; nothing is sorted or cut here. A row is one element for a screen reader, with a
 * single spoken label. The face depends on what the player has: a chosen emoji comes first, then
 * an avatar, then a mascot still.
 */
import { StyleSheet, Text, View } from 'react-native';
import { MASCOT_STILL, mascotFor } from '@/art/mascot/MascotFace';
import { Image } from '@/platform/image';
import { Avatar } from '@/ui/Avatar';
import { dense, fitOne } from '@/ui/fitText';
import { C, F } from '@/ui/tokens';
import { ChosenFace } from './ChosenFace';
import type { HeroRank } from './heroRanks';

/**
 * Keyed by rank and not by position, so two players who share rank 1 both get gold. Ranks from 4
 * on find nothing here and stay without a disc.
 */
const MEDALS: Record<number, string> = { 1: '#FFC93C', 2: '#D9E4EC', 3: '#F0A468' };

/** Everybody's place; one's own row stands out. */
export function HeroPlaces({ rows }: { rows: readonly HeroRank[] }) {
  return (
    <View style={styles.list}>
      {rows.map((row) => (
        <Place key={row.id} {...row} />
      ))}
    </View>
  );
}

function Place({ id, rank, name, score, me = false, tag, avatar, mascot, chosen }: HeroRank) {
  // One's own row has a yellow ground already, so it gets no medal, not even at rank 1; its number
  // turns dark all the same.
  const medal = me ? undefined : MEDALS[rank];
  // Empty parts drop out before the join, so no stray comma is read: rank 2, Team 2, score 8 and
  // no tag give "2. Team 2, 8".
  const spoken = [`${rank}. ${name}`, score, tag].filter(Boolean).join(', ');
  return (
    <View accessible accessibilityLabel={spoken} style={[styles.row, me && styles.mine]}>
      <View style={[styles.medal, medal !== undefined && { backgroundColor: medal }]}>
        <Text allowFontScaling={false} style={[styles.rank, (me || medal !== undefined) && styles.dark]}>
          {rank}
        </Text>
      </View>
      {chosen ? (
        <ChosenFace {...chosen} size={24} />
      ) : avatar ? (
        <Avatar seed={name} url={avatar} size={24} />
      ) : (
        <View style={styles.face}>
          <Image source={MASCOT_STILL[mascot ?? mascotFor(id)]} contentFit="contain" transition={0} style={styles.picture} />
        </View>
      )}
      <Text {...fitOne(0.6)} style={[styles.name, me && styles.dark]}>
        {name}
      </Text>
      {!!tag && (
        <Text {...dense} numberOfLines={2} style={[styles.tag, me && styles.dark]}>
          {tag}
        </Text>
      )}
      <Text {...fitOne(0.7)} style={[styles.score, me && styles.dark]}>
        {score}
      </Text>
    </View>
  );
}

/**
 * The name takes whatever width is left, since the tag stops at 76 points and the score at 40%.
 * Its minWidth of 0 lets it shrink below the width of its text.
 */
const styles = StyleSheet.create({
  list: { alignSelf: 'stretch', marginTop: -5, padding: 5, borderRadius: 18, borderWidth: 1, borderColor: 'rgba(255,255,255,0.14)', backgroundColor: 'rgba(10,14,26,0.9)' },
  row: {
    minHeight: 32,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 8,
    borderRadius: 12,
    borderWidth: 1,
    borderColor: 'transparent',
  },
  mine: { backgroundColor: C.yellow },
  medal: { width: 20, height: 20, alignItems: 'center', justifyContent: 'center', borderRadius: 10 },
  rank: { fontFamily: F.display, fontSize: 14, lineHeight: 18, color: C.white, fontVariant: ['tabular-nums'] },
  face: { width: 24, height: 24, alignItems: 'center', justifyContent: 'center', borderRadius: 12, backgroundColor: 'rgba(255,255,255,0.9)' },
  picture: { width: 20, height: 20 },
  name: { flex: 1, minWidth: 0, fontFamily: F.heavy, fontSize: 14, color: C.white },
  // Two short lines leave a long name its room.
  tag: { maxWidth: 76, fontFamily: F.black, fontSize: 11, lineHeight: 13, textAlign: 'right', color: 'rgba(255,255,255,0.6)' },
  score: { maxWidth: '40%', fontFamily: F.black, fontSize: 14, textAlign: 'right', color: '#FFC93C', fontVariant: ['tabular-nums'] },
  dark: { color: C.ink },
});
