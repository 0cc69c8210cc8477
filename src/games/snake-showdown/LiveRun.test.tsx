import { act } from '@testing-library/react-native';
import { useState } from 'react';
import { onPhone } from '@/ui/onPhone';
import { LiveRun } from './LiveRun';
import type { SnakeArena } from './SnakeArena';

const arena: { props?: Parameters<typeof SnakeArena>[0] } = {};
jest.mock('./SnakeArena', () => ({ SnakeArena: (props: Parameters<typeof SnakeArena>[0]) => void (arena.props = props) }));
const listen = () => () => {};

test('the server hears what the fingers want at the start, and again after a broken line', async () => {
  const said: object[] = [];
  let change!: (state: { begun: boolean; connected: boolean }) => void;
  function Match() {
    const [state, setState] = useState({ begun: false, connected: true });
    change = setState;
    return <LiveRun {...state} snakes={['zoya']} me="zoya" nameOf={() => 'Zoya'} send={(frame) => state.connected && said.push(frame) > 0} listen={listen} onClose={() => {}} />;
  }
  const want = (a: number, on: boolean) =>
    act(async () => {
      arena.props!.onSteer(a);
      arena.props!.onBoost(on);
    });
  const heard = (a: number, on: boolean) => expect(said.splice(0)).toEqual([{ type: 'steer', a }, { type: 'boost', on }]); // prettier-ignore

  await onPhone(<Match />);
  expect(said.splice(0)).toEqual([{ type: 'sync' }]);
  await want(1, true);
  await act(async () => change({ begun: true, connected: true }));
  heard(1, true);
  await act(async () => change({ begun: true, connected: false }));
  await want(2, false);
  await act(async () => change({ begun: true, connected: true }));
  heard(2, false);
});
