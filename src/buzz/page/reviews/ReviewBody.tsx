/*
 * Draws one review: a header row with the author and a rating pill, then the text and the tags
 * when there are some. The page's style picks the wording from `REVIEW_CONFIG`, while the rating
 * picks the verdict word and the pill's colours. Text flagged as a spoiler goes through a cover
 * that holds its own revealed state, so opening one review leaves the others covered. The data
 * comes in through `r` and is not changed here.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { BuzzIcon } from '@/art/BuzzIcon';
import { openProfile } from '@/profile/openProfile';
import { Avatar } from '@/ui/Avatar';
import { dense, fitOne } from '@/ui/fitText';
import { PressScale } from '@/ui/touch/PressScale';
import { sfx } from '@/ui/sound/sfx';
import { makeStyles } from '@/ui/theme';
import { F, radius, typo } from '@/ui/tokens';
import { useTimeAgo } from '@/ui/useTimeAgo';
import { buzzWarm } from '../../buzzWarm';
import type { BandPalette } from '../../styles/bandPalette';
import type { BuzzStyle } from '../../styles/entityStyles';
import { REVIEW_CONFIG } from './reviewConfig';
import type { BuzzReview } from './ReviewsApi';
import { Stars } from './Stars';

/** What a review takes from its page. */
export interface ReviewLook {
  style: BuzzStyle;
  /**
   * A null `line` leaves the tags with the theme's border colour instead of the page's.
   */
  p: Pick<BandPalette, 'accent' | 'line'>;
}

/** One review: who gave how many stars, and why. */
export function ReviewBody({ r, style, p }: ReviewLook & { r: BuzzReview }) {
  const styles = useStyles();
  // `tags` is searched by id for a label. An id this style doesn't list is shown as it is, so a
  // review keeps its tags even when the wording no longer knows them.
  const { unit, words, tags } = REVIEW_CONFIG[style];
  const { username, avatar_url } = r.user;
  const age = useTimeAgo(r.created_at);
  // Ratings count from 1 and the array from 0: 4 stars on a cinema page read `words[3]`, "Paisa
  // vasool". A rating outside 1 to 5 gives an empty word instead of undefined.
  const word = words[r.rating - 1] ?? '';
  // The author row is passed `disabled` when the username is empty, as there is no profile to open
  // then.
  const open = () => {
    sfx.play('tap', 0.45);
    openProfile(username);
  };
  // Later styles win, so 4 and 5 stars take `good`, 1 and 2 take `low`, and 3 keeps the pill's own
  // background. The pill is one accessible element whose label speaks the rating, because `Stars`
  // leaves that to whoever shows it. `filter(Boolean)` drops a missing part of the meta line along
  // with its separator.
  return (
    <View style={styles.review}>
      <View style={styles.head}>
        <PressScale
          disabled={!username}
          accessibilityRole={username ? 'button' : 'none'}
          aria-label={username ? `Open profile @${username}` : 'Reviewer'}
          onPress={open}
          style={styles.author}
        >
          <Avatar seed={username || r.id} url={avatar_url} size={34} />
          <View style={styles.names}>
            <Text {...fitOne(0.85, 1.3)} style={styles.name}>
              {username ? `@${username}` : 'Community member'}
            </Text>
            <Text {...dense} numberOfLines={2} style={styles.meta}>
              {[unit, age, r.edited && 'edited'].filter(Boolean).join(' · ')}
            </Text>
          </View>
        </PressScale>
        <View accessible aria-label={`${r.rating} out of 5, ${word}`} style={[styles.pill, r.rating >= 4 && styles.good, r.rating <= 2 && styles.low]}>
          <Stars value={r.rating} size="sm" gap={1} />
          <Text {...dense} style={[styles.word, r.rating >= 4 && styles.goodWord]}>
            · {word}
          </Text>
        </View>
      </View>
      {r.text !== '' && (r.spoiler ? <Spoiler text={r.text} unit={unit} /> : <Text style={styles.text}>{r.text}</Text>)}
      {r.tags.length > 0 && (
        <View style={styles.tags}>
          {r.tags.map((id) => (
            <Text key={id} {...dense} style={[styles.tag, p.line !== null && { borderColor: p.line }]}>
              ✓ {tags.find((tag) => tag.id === id)?.label ?? id}
            </Text>
          ))}
        </View>
      )}
    </View>
  );
}

/** Covers what a review gives away until somebody wants to know. */
function Spoiler({ text, unit }: { text: string; unit: string }) {
  const styles = useStyles();
  // Starts covered on each mount and is never set back to false, so a review stays open until it
  // is unmounted.
  const [revealed, setRevealed] = useState(false);
  // The text is rendered only from here on. While covered it isn't in the tree at all, so a screen
  // reader can't give it away either.
  if (revealed) return <Text style={styles.text}>{text}</Text>;
  return (
    <PressScale aria-label="Contains spoilers. Tap to show" feedback="tick" sound="flip" onPress={() => setRevealed(true)} style={styles.cover}>
      <BuzzIcon name="alert" size={22} color={styles.warning.color} />
      <View style={styles.names}>
        <Text {...dense} style={styles.warning}>
          SPOILER WARNING
        </Text>
        <Text {...dense} style={styles.meta}>
          Tap to reveal this {unit.toLowerCase()}
        </Text>
      </View>
    </PressScale>
  );
}

const useStyles = makeStyles((c, scheme) => {
  const warm = buzzWarm(scheme, c);
  // `head` wraps, and `author` asks for 185 points before it grows or shrinks, so on a narrow
  // screen the pill moves to a second row before the name is squeezed. `minWidth: 0` lets a long
  // name shrink inside its row instead of pushing it wider.
  return {
    review: { gap: 10 },
    head: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
    author: { flexGrow: 1, flexShrink: 1, flexBasis: 185, minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 10 },
    names: { flex: 1, minWidth: 0 },
    name: { fontFamily: F.heavy, fontSize: 15, lineHeight: 20, color: c.text },
    meta: { ...typo.caption, color: c.textMuted },
    pill: { flexDirection: 'row', alignItems: 'center', gap: 5, minHeight: 28, paddingHorizontal: 9, borderRadius: radius.pill, backgroundColor: warm.softBg },
    good: { backgroundColor: warm.hotBg },
    low: { backgroundColor: warm.flatBg },
    word: { fontFamily: F.heavy, fontSize: 12.5, color: c.textBody },
    goodWord: { color: warm.hotInk },
    text: { fontFamily: F.medium, fontSize: 15.5, lineHeight: 22, color: c.text },
    cover: { minHeight: 60, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 14, paddingVertical: 10, borderRadius: radius.md, backgroundColor: warm.softBg },
    warning: { fontFamily: F.black, fontSize: 13, letterSpacing: 0.6, color: c.onDangerSoft },
    tags: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
    tag: { paddingHorizontal: 10, paddingVertical: 4, borderWidth: 1, borderRadius: radius.pill, borderColor: c.border, fontFamily: F.semi, fontSize: 13, color: c.textMuted },
  };
});
