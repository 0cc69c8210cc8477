/*
 * Draws the pieces of the search results: section headings, rows for pages and people, and chips
 * for hashtags. Rows share `HitRow` for touch and accessibility, chips share `WordChip`. A press
 * hands the hit to its opener in `openHit` together with its place, meaning the position and
 * whether the search had been submitted. Nothing here holds state, so the caller has to supply the
 * right position.
 */
import type { ReactNode } from 'react';
import { Pressable, Text, View } from 'react-native';
import { IconChevronRight } from '@/art/glyphs';
import { VerifiedBadge } from '@/art/VerifiedBadge';
import { BuzzGlyph } from '@/buzz/BuzzGlyph';
import { compactCount } from '@/buzz/buzzLabels';
import type { BuzzSuggestion, PersonSuggestion } from '@/buzz/buzzSuggestions';
import { typeLabel } from '@/core/posts/buzzBadge';
import { Avatar } from '@/ui/Avatar';
import { dense } from '@/ui/fitText';
import { makeStyles, useColors } from '@/ui/theme';
import { F, minTouch, postType, radius, typo } from '@/ui/tokens';
import { openPageHit, openPersonHit, openTagHit, type Place } from './openHit';
import type { FoundTag } from './searchRows';

/**
 * The capitals are in the text itself, not in the style, so a test has to look for `TRY ONE OF
 * THESE`.
 */
export function SectionHead({ title, note }: { title: string; note?: string }) {
  const styles = useStyles();
  return (
    <View style={styles.head}>
      <Text role="heading" style={styles.title}>
        {title.toUpperCase()}
      </Text>
      {note && <Text style={styles.note}>{note}</Text>}
    </View>
  );
}

/**
 * The label stands for the whole row in a screen reader, in place of the texts inside. Whatever a
 * listener needs to know therefore has to be in it; a page's follower count, for one, is not.
 */
function HitRow({ label, onPress, children }: { label: string; onPress: () => void; children: ReactNode }) {
  const styles = useStyles();
  return (
    <Pressable role="link" aria-label={label} onPress={onPress} style={({ pressed }) => [styles.row, pressed && styles.pressed]}>
      {children}
    </Pressable>
  );
}

export function PageHit({ page, place }: { page: BuzzSuggestion; place: Place }) {
  const styles = useStyles();
  const { textSubtle } = useColors();
  // Used in both the spoken label and the second line. A page named chaat of type `food` is
  // announced as `chaat, Food`. With no followers the line shows the kind alone, rather than a
  // count of zero.
  const kind = typeLabel(page.type);
  return (
    <HitRow label={`${page.name}, ${kind}`} onPress={() => openPageHit(page, place)}>
      <BuzzGlyph e={page} size={42} r={12} />
      <View style={styles.words}>
        <Text numberOfLines={1} style={styles.name}>
          {page.name}
        </Text>
        <Text numberOfLines={1} style={styles.about}>
          {page.followers > 0 ? `${kind} · ${compactCount(page.followers)} following` : kind}
        </Text>
      </View>
      <IconChevronRight size={18} color={textSubtle} />
    </HitRow>
  );
}

/**
 * Friendship is put into the label as well, since the badge at the end of the row is not read out
 * separately. The verified mark is visible only.
 */
export function PersonHit({ person, place }: { person: PersonSuggestion; place: Place }) {
  const styles = useStyles();
  const { username, avatar_url, verified, friend } = person;
  return (
    <HitRow label={friend ? `@${username}, friend` : `@${username}`} onPress={() => openPersonHit(person, place)}>
      <Avatar seed={username} url={avatar_url} size={40} />
      <View style={styles.person}>
        <Text numberOfLines={1} style={styles.name}>
          @{username}
        </Text>
        {verified && <VerifiedBadge size={13} />}
      </View>
      {friend && (
        <Text {...dense} style={styles.friend}>
          Friend
        </Text>
      )}
    </HitRow>
  );
}

/**
 * The position counts within the tags, starting at 0, and not across the whole result list. The
 * tag is also the React key, so the same tag must not occur twice.
 */
export function TagHits({ tags, submitted }: { tags: readonly FoundTag[]; submitted: boolean }) {
  const styles = useStyles();
  return (
    <View style={styles.chips}>
      {tags.map(({ tag, count }, position) => (
        <WordChip key={tag} role="link" label={`#${tag}`} word={`#${tag}`} count={count} onPress={() => openTagHit(tag, { position, submitted })} />
      ))}
    </View>
  );
}

interface WordChipProps {
  word: string;
  label: string;
  /**
   * Chips that open something are links, as hashtags are. Chips that act on the current screen,
   * like the search ideas, are buttons.
   */
  role: 'link' | 'button';
  count?: number;
  onPress: () => void;
}

/**
 * Leaving `count` out and passing 0 look the same: the number is not drawn. `label` is separate
 * from `word` because a chip may show `chai` and announce `Search chai`.
 */
export function WordChip({ word, label, role, count = 0, onPress }: WordChipProps) {
  const styles = useStyles();
  return (
    <Pressable role={role} aria-label={label} onPress={onPress} style={({ pressed }) => [styles.chip, pressed && styles.pressed]}>
      <Text {...dense} numberOfLines={1} style={styles.word}>
        {word}
      </Text>
      {count > 0 && (
        <Text {...dense} style={styles.count}>
          {compactCount(count)}
        </Text>
      )}
    </Pressable>
  );
}

/**
 * `minWidth: 0` with `flex: 1` lets the text column become narrower than its text, so long names
 * are cut off instead of pushing the chevron or badge out of the row. In a chip, `maxWidth` and
 * the shrinking word do the same, and the count keeps its room. The friend badge needs `overflow:
 * 'hidden'` because iOS does not otherwise clip a Text's background to its rounded corners.
 */
const useStyles = makeStyles((c) => ({
  head: { flexDirection: 'row', alignItems: 'baseline', gap: 8, paddingHorizontal: 16, paddingTop: 20, paddingBottom: 6 },
  title: { ...typo.overline, color: c.textMuted },
  note: { ...typo.caption, flexShrink: 1, color: c.textSubtle },
  row: { minHeight: 60, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16, paddingVertical: 8 },
  pressed: { backgroundColor: c.pressed },
  words: { flex: 1, minWidth: 0 },
  person: { flex: 1, minWidth: 0, flexDirection: 'row', alignItems: 'center', gap: 4 },
  name: { ...postType.name, flexShrink: 1, color: c.text },
  about: { ...typo.caption, color: c.textMuted },
  friend: { ...typo.captionStrong, paddingHorizontal: 10, paddingVertical: 3, borderRadius: radius.sm, overflow: 'hidden', color: c.onGreenSoft, backgroundColor: c.greenSoft },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, paddingHorizontal: 16, paddingVertical: 4 },
  chip: { minHeight: minTouch - 4, maxWidth: '100%', flexDirection: 'row', alignItems: 'center', gap: 6, paddingHorizontal: 14, borderRadius: radius.pill, backgroundColor: c.blueSoft },
  word: { flexShrink: 1, fontFamily: F.heavy, fontSize: 15, color: c.onBlueSoft },
  count: { ...typo.caption, color: c.onBlueSoft },
}));
