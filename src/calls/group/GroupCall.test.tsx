/*
 * Renders GroupCall over a hand-made store in place of the engine, then lets a second person join.
 * The members' list grows before the tiles change, because the change of names is what makes the
 * component ask for the list again.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { createStore } from 'zustand';
import { onPhone } from '@/ui/onPhone';
import { GroupCall } from './GroupCall';

const tile = (name: string) => ({ id: name, name, picture: null, muted: false, speaking: false });
const mockStore = createStore(() => ({ status: '', tiles: [tile('arjun')], preview: null, muted: false, cameraOn: true, cameraBusy: false, weak: false, startedAt: null }));
const mockMembers = [{ id: '1', name: 'arjun', avatarUrl: 'https://faces.test/arjun.png' }];

jest.mock('./groupEngine', () => ({ createGroupCall: () => ({ store: mockStore, begin() {}, close() {} }) }));
jest.mock('../audio/useAudioRoute', () => ({ useAudioRoute: () => ({}) }));
jest.mock('../audio/AudioRouteButton', () => ({ AudioRouteButton: () => null }));
// The spread gives each answer its own array, so a later push can't slip into one already
// delivered.
jest.mock('../CallsApi', () => ({ CallsApi: { view: async () => ({ name: '', members: [...mockMembers] }) } }));

test('whoever comes uncalled to a running call is seen with their own face', async () => {
  await onPhone(<GroupCall code="ABC234" title="Squad" minimised={false} onEnd={() => {}} onSquad={() => {}} onMinimise={() => {}} onRestore={() => {}} />);
  // No tile is drawn until the stage knows its width, so the view with onLayout is found and given
  // a size by hand.
  const [tiles] = screen.root!.queryAll(({ props }) => typeof props.onLayout === 'function');
  await fireEvent(tiles!, 'layout', { nativeEvent: { layout: { width: 360, height: 500 } } });
  mockMembers.push({ id: '2', name: 'pooja', avatarUrl: 'https://faces.test/pooja.png' });
  await act(async () => mockStore.setState({ tiles: [tile('arjun'), tile('pooja')] }));
  expect(JSON.stringify(screen.toJSON())).toContain('pooja.png');
});
