import { shortTopicLabel } from '@/core/posts/roastTopics';

/** "Roast nosy relatives" as "Nosy relatives", for where space is short. */
export function topicText(label: string): string {
  const short = shortTopicLabel(label);
  return short.charAt(0).toUpperCase() + short.slice(1);
}
