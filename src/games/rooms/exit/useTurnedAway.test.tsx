import { renderHook } from '@testing-library/react-native';
import { plugSquads, type SquadPlug } from '../squadPlug';
import { useTurnedAway } from './useTurnedAway';

afterEach(() => plugSquads(null));

test.each([
  ['ABCDEF', 'squad'],
  ['GHJKLM', 'back'],
])('who finds their squad’s room full goes to the squad, and from another room back: %s leads %s', async (code, way) => {
  const went: string[] = [];
  plugSquads({ useSquad: () => ({ code: 'ABCDEF' }), openSquad: () => went.push('squad') } as unknown as SquadPlug);
  const { result } = await renderHook(() => useTurnedAway(code, () => went.push('back')));
  result.current('This room is full.');
  expect(went).toEqual([way]);
});
