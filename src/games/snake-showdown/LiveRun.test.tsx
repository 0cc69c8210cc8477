/*
 * Tests LiveRun with the arena swapped for a stub that only keeps its props, so that a test can
 * call onSteer and onBoost as fingers would. The small Match components hand their state setters
 * out, which lets a test change the line, the start or the covering screen from outside.
 */
import { act } from '@testing-library/react-native';
import { IsFocusedContext } from 'expo-router/build/react-navigation/core/useIsFocused';
import { useState } from 'react';
import type { Raw } from '@/core/records/readers';
import { onPhone } from '@/ui/onPhone';
import { setSfxImpl } from '@/ui/sound/sfx';
import { LiveRun } from './LiveRun';
import type { SnakeArena } from './SnakeArena';

/**
 * Refilled at each render of the stub. Callbacks must be read from here afresh, since an older
 * onSteer still sees the old begun.
 */
const arena: { props?: Parameters<typeof SnakeArena>[0] } = {};
jest.mock('./SnakeArena', () => ({ SnakeArena: (props: Parameters<typeof SnakeArena>[0]) => void (arena.props = props) }));
const listen = () => () => {};

test('the server hears what the fingers want at the start, and again after a broken line', async () => {
  const said: object[] = [];
  let change!: (state: { begun: boolean; connected: boolean }) => void;
  function Match() {
    const [state, setState] = useState({ begun: false, connected: true });
    change = setState;
    // The new length from push makes send answer true; over a broken line it answers false and
    // nothing is kept.
    return <LiveRun {...state} snakes={['zoya']} me="zoya" nameOf={() => 'Zoya'} send={(frame) => state.connected && said.push(frame) > 0} listen={listen} onClose={() => {}} />;
  }
  const want = (a: number, on: boolean) =>
    act(async () => {
      arena.props!.onSteer(a);
      arena.props!.onBoost(on);
    });
  // Reading with splice empties the list, so each check sees only what was sent since the last
  // one. The order counts too: steer, then boost.
  const heard = (a: number, on: boolean) => expect(said.splice(0)).toEqual([{ type: 'steer', a }, { type: 'boost', on }]); // prettier-ignore

  await onPhone(<Match />);
  expect(said.splice(0)).toEqual([{ type: 'sync' }]);
  // The match has not begun, so both wishes are only remembered and go out with the next change.
  await want(1, true);
  await act(async () => change({ begun: true, connected: true }));
  heard(1, true);
  await act(async () => change({ begun: true, connected: false }));
  await want(2, false);
  await act(async () => change({ begun: true, connected: true }));
  heard(2, false);
});

test('a match under another screen goes on unheard', async () => {
  const play = jest.fn();
  setSfxImpl({ play });
  const crash = { frame: { k: 1, t: 1, s: [], n: [], b: [], f: [] }, events: [{ k: 'out', victim: 0, cause: 'wall' }] };
  let tell!: (frame: Raw) => void;
  const catches = (hear: typeof tell) => {
    tell = hear;
    return () => {};
  };
  let cover!: (covered: boolean) => void;
  function Match() {
    const [covered, setCovered] = useState(true);
    cover = setCovered;
    return (
      <IsFocusedContext value={!covered}>
        <LiveRun begun connected snakes={['zoya']} me="zoya" nameOf={() => 'Zoya'} send={() => true} listen={catches} onClose={() => {}} />
      </IsFocusedContext>
    );
  }
  await onPhone(<Match />);
  await act(async () => tell(crash));
  expect(play).not.toHaveBeenCalled();
  await act(async () => cover(false));
  await act(async () => tell(crash));
  // Two crashes were told but one buzz is heard: the one that came under cover is dropped, not
  // saved up.
  expect(play.mock.calls).toEqual([['buzz', undefined]]);
});
