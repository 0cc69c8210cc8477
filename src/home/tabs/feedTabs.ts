import type { IconName } from '@/art/Icon';
import { capital } from '@/core/capital';
import { feedSelectionKey } from './feedState';
import { type LaneWeights, rankFeedTopics } from './lanes';
import { ROAST_TOPICS, shortTopicLabel } from '@/core/posts/roastTopics';

export interface FeedRow {
  key: string;
  label: string;
  icon: IconName;
  filter: string;
  topic: string | null;
}

const row = (label: string, icon: IconName, filter: string, topic: string | null = null): FeedRow => ({
  key: feedSelectionKey({ filter, topic }),
  label,
  icon,
  filter,
  topic,
});

/** The feeds that Home's tabs and the drawer offer: two fixed ones, then one for each topic. */
export const FIXED_FEEDS: readonly FeedRow[] = [row('For you', 'flame', 'for_you'), row('Friends', 'people', 'friends')];

export const TOPIC_FEEDS: readonly FeedRow[] = ROAST_TOPICS.map(({ slug, label }) =>
  row(capital(shortTopicLabel(label)), 'topic', 'for_you', slug),
);

const TOPIC_TABS = 12;

/** Home's row of feeds: the user's own topics, those that they lean to, and whichever was chosen elsewhere. */
export function homeTabs(tags: readonly string[], weights: LaneWeights, chosenKey: string): FeedRow[] {
  const ranked = rankFeedTopics(
    ROAST_TOPICS.map(({ slug }) => slug),
    weights,
  );
  const slugs = [...ranked.filter((slug) => tags.includes(slug)), ...ranked.filter((slug) => !tags.includes(slug))];
  const topics = slugs.map((slug) => TOPIC_FEEDS.find(({ topic }) => topic === slug)!);
  return [...FIXED_FEEDS, ...topics.filter(({ key }, i) => i < TOPIC_TABS || key === chosenKey)];
}
