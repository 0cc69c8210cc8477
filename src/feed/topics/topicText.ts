import { capital } from '@/core/capital';
import { shortTopicLabel } from '@/core/posts/roastTopics';

/** "Roast nosy relatives" as "Nosy relatives", for where space is short. */
export const topicText = (label: string): string => capital(shortTopicLabel(label));
