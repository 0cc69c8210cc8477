/*
 * Renders the hub over records written to storage and reads the ticks back from the accessibility
 * labels.
 */
import { screen } from '@testing-library/react-native';
import { writeJson } from '@/core/storedJson';
import { onPhone } from '@/ui/onPhone';
import { arcadeRecord, ARCADE_EMPTY_STATS, JODI_STATS } from '../../arcade/dayRecords';
import { LIFE_GAMES } from '../../catalogue/lifeGames';
import { emptyStats, recordResult } from '../../puzzles/puzzleStats';
import { statsKey } from '../../puzzles/finishDay';
import { dailyToday } from '../dailyMarks';
import { bonusFor } from './bonusFor';
import { PuzzlesHub } from './PuzzlesHub';

// The focus effect does nothing here, so the ticks come from the first read on mount.
jest.mock('expo-router', () => ({ ...jest.requireActual('expo-router'), useFocusEffect: () => {} }));
jest.mock('../../catalogue/playable', () => ({ isPlayable: () => true }));
jest.mock('../pins/dailyPins', () => ({ prefetchDailyPins: jest.fn() }));

test('every puzzle that was finished today has its tick, wherever it keeps its record', async () => {
  const { key, day } = dailyToday();
  const bonus = bonusFor(LIFE_GAMES, day)!;
  // The last record is from yesterday and must not give a tick.
  for (const [game, played] of [[bonus.id, day], ['queen-me.hard', day], ['shabd', day - 1]] as const) writeJson(statsKey(game), recordResult(emptyStats(), played, true, 0));
  writeJson(JODI_STATS, arcadeRecord(ARCADE_EMPTY_STATS, key, false));
  await onPhone(<PuzzlesHub />);
  // Matches the small rows only: the label of a done card goes on after "Done today." The part
  // before the first full stop is the name.
  const ticked = screen.getAllByLabelText(/Done today\.$/).map(({ props }) => props.accessibilityLabel.split('.')[0]);
  expect(ticked).toEqual([bonus.title, 'Queen Me', 'Jodi']);
});
