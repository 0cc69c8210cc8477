/*
 * Lists topics as small pills that are read, not pressed. Slugs that `topicFor` does not know are
 * dropped first, so the limit and the count of the rest concern known topics alone. What goes
 * beyond the limit is gathered in a closing "+n" chip that speaks the hidden names.
 */
import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { topicFor } from '@/core/posts/roastTopics';
import { useColors } from '@/ui/theme';
import { F, radius } from '@/ui/tokens';
import { TopicPill, type TopicTone, useTopicColors } from './TopicChip';

interface StaticTagProps {
  slug: string;
  tone?: TopicTone;
}

/**
 * The wrapper is one accessible element with the full label, since the small pill may show a
 * shortened one.
 */
export const StaticTag = memo(function StaticTag({ slug, tone }: StaticTagProps) {
  const topic = topicFor(slug);
  if (!topic) return null;
  return (
    <View accessible accessibilityLabel={topic.label} style={styles.tag}>
      <TopicPill slug={slug} tone={tone} size="sm" />
    </View>
  );
});

interface TopicTagsProps {
  tags: readonly string[] | null | undefined;
  tone?: TopicTone;
  /** The others are counted in a last chip. */
  max?: number;
  nowrap?: boolean;
}

/** The topics of a post or a person, to be read. */
export const TopicTags = memo(function TopicTags({ tags, tone = 'light', max, nowrap = false }: TopicTagsProps) {
  // Null and undefined count as no tags. Slugs later serve as keys, so each should occur once.
  const known = (tags ?? []).filter((slug) => topicFor(slug));
  if (known.length === 0) return null;
  // With five known topics and a `max` of 3, three are shown and the last chip reads "+2". Without
  // a `max`, or with 0, all are shown and that chip is left out.
  const shown = max ? known.slice(0, max) : known;
  const hidden = known.slice(shown.length);
  return (
    <View style={nowrap ? styles.line : styles.wrap}>
      {shown.map((slug) => (
        <StaticTag key={slug} slug={slug} tone={tone} />
      ))}
      {hidden.length > 0 && <MoreTopics slugs={hidden} tone={tone} />}
    </View>
  );
});

/**
 * Expects slugs that have already been filtered; the `!` on the lookup relies on that.
 */
function MoreTopics({ slugs, tone }: { slugs: string[]; tone: TopicTone }) {
  const { fill, border } = useTopicColors(tone, false);
  const { textMuted, white } = useColors();
  const names = slugs.map((slug) => topicFor(slug)!.label).join(', ');
  return (
    <View
      accessible
      accessibilityLabel={`${slugs.length} more ${slugs.length === 1 ? 'topic' : 'topics'}: ${names}`}
      style={[styles.more, { backgroundColor: fill, borderColor: border }]}
    >
      <Text style={[styles.count, { color: tone === 'dark' ? white : textMuted }]}>+{slugs.length}</Text>
    </View>
  );
}

/**
 * `more` repeats the height, side padding and borders of the small pill, so the count lines up
 * with the tags beside it.
 */
const styles = StyleSheet.create({
  wrap: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  tag: { maxWidth: '100%' },
  more: {
    minHeight: 28,
    justifyContent: 'center',
    paddingHorizontal: 10,
    borderWidth: 1.5,
    borderBottomWidth: 2,
    borderRadius: radius.pill,
  },
  count: { fontFamily: F.heavy, fontSize: 12 },
});
