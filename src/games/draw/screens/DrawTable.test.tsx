import { screen } from '@testing-library/react-native';
import { toBase } from '@/games/rooms/tabletopView';
import { onPhone } from '@/ui/onPhone';
import { useDrawing } from '../../ink/useDrawing';
import { toDraw } from '../drawView';
import { DrawTable } from './DrawTable';

const send = () => true;
const endsAt = Date.now() + 9000;

function Table({ me }: { me: string }) {
  const raw = { phase: 'drawing', drawerId: 'ana', mask: '_ _', order: ['ana', 'bir', 'cem'], players: [{ id: 'ana' }, { id: 'bir' }], watchers: 1, endsAt };
  const drawing = useDrawing({ canvas: 1, draws: false, send });
  return <DrawTable view={toBase(raw)} match={toDraw(raw)!} me={me} offset={0} path="" send={send} drawing={drawing} guesses={[]} win={null} moods={{}} />;
}

test.each([
  ['plays', 'bir', true],
  ['has left the match and comes back only watches', 'cem', false],
])('whoever %s', async (_, me, guesses) => {
  await onPhone(<Table me={me} />);
  expect([screen.queryByLabelText('Your guess'), screen.queryByText(/You are watching/)].map(Boolean)).toEqual([guesses, !guesses]);
});
