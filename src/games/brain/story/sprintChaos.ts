/*
 * Builds the skin of a five-scene quiz from a bank of sprint scenes. `dealStory` picks and
 * shuffles the scenes, and `deal` then only renames their fields to those of a `StoryItem`. At the
 * end `endOfFive` scores the round and puts the title from `titleFor` into both the headline and
 * the shared text.
 */
import SPRINTS from './content/sprints.json';
import { dealStory, endOfFive, ROUNDS, type StorySkin, tagOf, titleFor } from './story';

/**
 * The titles run from best to worst: of five rounds, 5 right take the first, 4 the second, 3 the
 * third, 2 the fourth, and 1 or 0 the last.
 */
export const sprintChaosTitle = (right: number, total: number): string =>
  titleFor(right, total, [
    'Principal Agile Architect 🏛️⚡',
    '10x Engineering Leader 🚀',
    'Senior Scrum Master 🧘',
    'Sprint Firefighter 🚒',
    'Merge Conflict Casualty 💀',
  ]);

export const sprintChaos: StorySkin = {
  game: 'sprint-chaos',
  // Numbered after the shuffle, so the heads count 1 to 5 in playing order.
  deal: (seed, day) =>
    dealStory(SPRINTS, seed, ROUNDS, day).map(({ id, emoji, role, title, situation, options, bestChoice, outcome }, i) => ({
      id,
      emoji,
      head: `SPRINT TICKET ${i + 1}/${ROUNDS} · ${tagOf(role)}`,
      title,
      text: situation,
      options,
      answer: bestChoice,
      reveal: outcome,
    })),
  streak: (run) => `⚡ ${run}x VELOCITY`,
  tags: { wrong: '⚠️ SPRINT RETROSPECTIVE', right: '🎯 AGILE BEST PRACTICE' },
  next: 'Next sprint dilemma ▶',
  last: 'View sprint report 📊',
  lettered: true,
  finish: endOfFive({
    title: ({ right, total }) => sprintChaosTitle(right, total),
    share: { game: 'sprint-chaos', good: '📦', bad: '💥', done: 'sprint decisions shipped', dare: 'Can your tech team survive the sprint? 💻' },
  }),
};
