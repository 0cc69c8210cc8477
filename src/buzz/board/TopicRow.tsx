/*
 * Lists a page as a row with two separate targets: the wide part opens the page, and the round
 * button follows or unfollows it. The follow state is read through `useFollowing` and changed
 * through `toggleFollow`, both by the page's slug, so the row holds no copy of its own. The
 * button's icon, colours and spoken label all derive from that one value.
 */
import { memo } from 'react';
import { Pressable, Text, View } from 'react-native';
import { IconCheck, IconPlus } from '@/art/glyphs';
import { typeLabel } from '@/core/posts/buzzBadge';
import { haptic } from '@/ui/touch/haptic';
import { PressScale } from '@/ui/touch/PressScale';
import { makeStyles, useColors } from '@/ui/theme';
import { F, typo } from '@/ui/tokens';
import { BuzzArt } from '../BuzzArt';
import { TypePill } from '../cards/BuzzPills';
import { toggleFollow, useFollowing } from '../follows';
import { type PlacedBuzz, pressesOf } from '../openBuzz';
import { counted } from './trendText';
import { useBoardInk } from './useBoardInk';

/** A page that can be followed right where it is listed. */
export const TopicRow = memo(function TopicRow({ e, position, onOpen }: Omit<PlacedBuzz, 'source'>) {
  const styles = useStyles();
  const { white } = useColors();
  const { ink, fill } = useBoardInk();
  // The page's own `following` goes in next to the slug, but everything below must use the result
  // and not `e.following`.
  const following = useFollowing(e.slug, e.following);
  // Missing stats count as zero roasts. An empty result drops out of both the row and the spoken
  // label.
  const roasts = counted(e.stats?.roasts ?? 0, 'roast');

  // `following` is the state before the tap in both calls. Someone not yet following feels
  // 'success' and someone unfollowing only a 'tick', and `toggleFollow` receives that earlier
  // state together with the page's follower count.
  const toggle = () => {
    haptic[following ? 'tick' : 'success']();
    toggleFollow(e.slug, { following, followers: e.followers });
  };

  // The follow button sits beside the pressable page and not inside it, so that following doesn't
  // also open the page. The source is fixed at 'curated', which is why the props leave it out.
  return (
    <View style={styles.row}>
      <PressScale
        {...pressesOf({ e, position, source: 'curated', onOpen })}
        aria-label={[e.name, typeLabel(e.type), roasts].filter(Boolean).join(', ')}
        style={styles.page}
      >
        <View style={styles.art}>
          <BuzzArt e={e} size={46} r={13} />
        </View>
        <View style={styles.words}>
          <Text numberOfLines={1} style={styles.name}>
            {e.name}
          </Text>
          <View style={styles.about}>
            <TypePill type={e.type} />
            {roasts && (
              <Text numberOfLines={1} style={styles.meta}>
                · {roasts}
              </Text>
            )}
          </View>
        </View>
      </PressScale>
      <Pressable
        role="button"
        aria-selected={following}
        aria-pressed={following}
        aria-label={following ? `Following ${e.name}. Tap to unfollow` : `Follow ${e.name}`}
        hitSlop={8}
        onPress={toggle}
        style={[styles.toggle, { borderColor: following ? fill : ink }, following && { backgroundColor: fill }]}
      >
        {following ? <IconCheck size={20} color={white} /> : <IconPlus size={20} color={ink} />}
      </Pressable>
    </View>
  );
});

/**
 * The border of 2 is there in both states and only changes colour, so the button keeps its size
 * when toggled.
 */
const useStyles = makeStyles((c) => ({
  row: { minHeight: 64, flexDirection: 'row', alignItems: 'center', gap: 12 },
  page: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 8 },
  art: { width: 46, alignItems: 'center' },
  words: { flex: 1, minWidth: 0, gap: 3 },
  name: { fontFamily: F.heavy, fontSize: 16, lineHeight: 21, color: c.text },
  about: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  meta: { ...typo.caption, flex: 1, color: c.textMuted },
  toggle: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center', borderRadius: 22, borderWidth: 2 },
}));
