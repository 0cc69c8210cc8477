/*
 * Renders each case twice, as arjun, who has a seat, and as meher, who has none, and expects the
 * control with the given label for arjun alone. In the steal and the rating it is nisha's turn, so
 * arjun is free to act.
 */
import { screen } from '@testing-library/react-native';
import { onPhone } from '@/ui/onPhone';
import { toChitState } from '../chitState';
import { JodiPlay } from './JodiPlay';
import { MayhemPlay } from './MayhemPlay';
import type { ChitRoom } from './useChitRoom';

const seats = ['nisha', 'arjun'].map((name) => ({ id: name, name }));

test.each([
  ['a steal', JodiPlay, { phase: 'steal', jodi: { steal: { drawer: 'nisha', left: 'Rama', options: ['Sita'] } } }, 'Steal with Sita'],
  ['the writing', MayhemPlay, { phase: 'submit', mayhem: {} }, 'Your prompt'],
  ['the rating', MayhemPlay, { phase: 'spice', mayhem: { performer: 'nisha' } }, '5 fire'],
])('in a full room, %s is only for those who play', async (_, Panel, state, label) => {
  const room = { ...toChitState(state), seats } as unknown as ChitRoom;
  for (const [who, plays] of [['arjun', true], ['meher', false]] as const) {
    await onPhone(<Panel room={room} me={who} offset={0} nameOf={(id) => id ?? ''} play={() => true} />);
    // The name is compared too, so a failure says whose screen was wrong.
    expect([who, screen.queryByLabelText(label) !== null]).toEqual([who, plays]);
    await screen.unmount();
  }
});
