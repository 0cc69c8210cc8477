import type { DailyQuests } from '@/core/play/engage';

/** Nothing is left to do today, not even a chest to open. */
export const questsFinished = (quests: DailyQuests | null | undefined): boolean =>
  !!quests?.quests.length && quests.quests.every(({ done }) => done) && (quests.chest.claimed || !quests.chest.ready);
