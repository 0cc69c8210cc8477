/*
 * Describes Bug Triage to StoryBoard: it turns tickets into scenes, words the streak and tags, and
 * builds the ending with endOfFive.
 */
import TICKETS from './content/tickets.json';
import { dealStory, endOfFive, ROUNDS, type StorySkin, tagOf, titleFor } from './story';

/**
 * Titles run from best to worst, so their order matters.
 */
export const bugTriageTitle = (right: number, total: number): string =>
  titleFor(right, total, [
    'Lead QA Architect 🎯🔨',
    'Elite Edge-Case Hunter 🕵️‍♂️',
    'Senior Automation Tester 🤖',
    'Happy Path Explorer 🚶',
    'Production Bug Breaker 💥',
  ]);

export const bugTriage: StorySkin = {
  game: 'bug-triage',
  // No hint is set, so the board shows its waiting panel. The ticket's number and category become
  // the small line above the title.
  deal: (seed, day) =>
    dealStory(TICKETS, seed, ROUNDS, day).map(({ id, emoji, ticketId, category, title, scenario, options, answer, qaInsight }) => ({
      id,
      emoji,
      head: `${ticketId} · ${tagOf(category)}`,
      title,
      text: scenario,
      options,
      answer,
      reveal: qaInsight,
    })),
  // The board asks for this from a run of 2 on.
  streak: (run) => `🎯 ${run}x STREAK`,
  tags: { wrong: '⚠️ CAUGHT BY QA', right: '🔍 QA DETECTIVE VERDICT' },
  next: 'Next QA ticket ▶',
  last: 'Triage summary report 📋',
  lettered: true,
  finish: endOfFive({
    title: ({ right, total }) => bugTriageTitle(right, total),
    share: { game: 'bug-triage', good: '🐞', bad: '🔥', done: 'tickets triaged', dare: 'Would you let this release out? 🧪' },
  }),
};
