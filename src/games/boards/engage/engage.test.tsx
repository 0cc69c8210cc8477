/*
 * Checks the daily quests card, the streak line and the league badge through what a player sees
 * and a screen reader says, and the rule that decides when the day's quests are finished. Raw
 * objects pass through toQuests, toStreak and toLeague first, so the expected texts also cover the
 * defaults those readers fill in. Claiming goes through a spy on Engage.claimChest, and its
 * outcome is read back from the shared toast store.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Engage, toLeague, toQuests, toStreak } from '@/core/play/engage';
import { useToasts } from '@/ui/layers/toastStore';
import { onPhone, unhurried } from '@/ui/onPhone';
import { LeagueBadge } from './LeagueBadge';
import { QuestsCard } from './QuestsCard';
import { questsFinished } from './questsFinished';
import { StreakLine } from './StreakLine';

/**
 * The chest argument is spread last, so a case names just the fields it cares about and may
 * override the 50 XP.
 */
const quests = (chest: object, done = true) => toQuests({ quests: [{ id: 'a', title: 'Play 2 games', target: 2, progress: 5, done, xp: 20 }], chest: { xp: 50, ...chest } });

test.each([
  ['nothing known', null, false],
  ['no quests', toQuests({}), false],
  ['a chest to open', quests({ ready: true }), false],
  ['all opened', quests({ ready: true, claimed: true }), true],
  ['a quest left', quests({}, false), false],
])('finished: %s', (_, data, finished) => expect(questsFinished(data)).toBe(finished));

test('a ready chest opens once a press, and says when it could not', async () => {
  const claimed = jest.fn();
  // Holds the resolver of the pending claim, so the test decides when the chest answers and can
  // press again while the first claim is still under way.
  let answer: (reward: { xp: number; freeze: boolean }) => void = () => {};
  const claim = jest.spyOn(Engage, 'claimChest').mockImplementationOnce(() => new Promise((resolve) => (answer = resolve)));
  await onPhone(<QuestsCard data={quests({ ready: true })} onClaimed={claimed} />);
  const chest = screen.getByRole('button', { name: 'Open bonus chest, 50 XP' });
  await fireEvent.press(chest);
  await fireEvent.press(chest);
  expect(claim).toHaveBeenCalledTimes(1);
  screen.getByText('Opening…');
  answer({ xp: 50, freeze: true });
  await waitFor(() => expect(claimed).toHaveBeenCalledTimes(1));
  expect(useToasts.getState().list.at(-1)?.text).toBe('Chest opened! +50 XP · +1 streak freeze');

  claim.mockRejectedValueOnce(new Error('The lid is stuck.'));
  await unhurried();
  await fireEvent.press(chest);
  await waitFor(() => expect(useToasts.getState().list.at(-1)?.text).toBe('The lid is stuck.'));
  // Still one call from the earlier success: a failed claim must not report the chest as claimed.
  expect(claimed).toHaveBeenCalledTimes(1);
});

test('a closed chest stays closed', async () => {
  const claim = jest.spyOn(Engage, 'claimChest');
  // Spying on an already spied method returns the same spy, so calls counted in the test above
  // could otherwise fail this one.
  claim.mockClear();
  await onPhone(<QuestsCard data={quests({}, false)} onClaimed={() => {}} />);
  await fireEvent.press(screen.getByRole('button', { name: 'Finish all 3 quests to unlock the chest' }));
  expect(claim).not.toHaveBeenCalled();
});

test.each([
  [{ streak: 3, playedToday: true, freezes: 1 }, '3 day streak. Safe for today. 1 streak freezes. Daily quests done.'],
  [{ streak: 1 }, '1 day streak — play 1 game to keep it. 0 streak freezes. Daily quests done.'],
  [{}, 'Play 1 game to start a streak. 0 streak freezes. Daily quests done.'],
])('streak %j', async (streak, spoken) => {
  await onPhone(<StreakLine streak={toStreak(streak)} questsDone />);
  screen.getByLabelText(spoken);
});

test.each([
  [{ tier: 'gold', joined: true, rank: 4, daysLeft: 1 }, 'Gold League, rank 4, 1 day left', '#4'],
  [{ tier: 'gold', joined: true, rank: 100, daysLeft: 3 }, 'Gold League, rank 100, 3 days left', '#99+'],
  [{ tier: 'bronze', joined: false, rank: 4 }, 'Bronze League, not ranked yet, 7 days left', null],
])('league %j', async (league, spoken, pill) => {
  await onPhone(<LeagueBadge data={toLeague(league)} />);
  screen.getByRole('button', { name: spoken });
  // The pill's text is rendered as several children, such as '#' and 4, hence the join. With no
  // pill the query gives null, which the unranked case expects.
  expect(screen.queryByText(/^#/)?.props.children.join('') ?? null).toBe(pill);
});
