/*
 * Drives `useScene3D` through a small stage with a fake scene and the real loader and session
 * memory. The stage prints the tier and whether the 3D picture covers the flat one, so each test
 * calls the scene's callbacks, or makes its import fail, and reads the text.
 */
import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import type { SceneCallbacks } from './scene3d.types';
import { makeSceneLoader } from './sceneLoader';
import { makeSessionMemory, resetGlMemory } from './sceneMemory';
import { useScene3D } from './useScene3D';

// A failed scene sets a flag for the whole module, which would start the following tests at "off".
beforeEach(resetGlMemory);

/**
 * The memory is made once per stage and so outlives its renders. A loader passed in replaces the
 * one made from `importScene`.
 */
function stageWith(importScene: () => Promise<(props: SceneCallbacks) => null>, loader = makeSceneLoader<SceneCallbacks>(true, importScene)) {
  const memory = makeSessionMemory();
  return function Stage({ calm = false }) {
    const { Scene, tier, overlay, onFail, onSlow, onReady } = useScene3D({ enabled: true, userOn: true, calm, loader, memory });
    return (
      <>
        {Scene ? <Scene onFail={onFail} onSlow={onSlow} onReady={onReady} /> : null}
        <Text>{`${tier} ${overlay ? 'in 3D' : 'flat'}`}</Text>
      </>
    );
  };
}

async function openStage() {
  let scene: SceneCallbacks | undefined;
  const Stage = stageWith(async () => (props) => {
    scene = props;
    return null;
  });
  await render(<Stage />);
  // Lets the import settle, so that the scene has mounted and handed over its callbacks.
  await act(async () => {});
  return { Stage, scene: () => scene! };
}

test('the flat picture stays until the scene has drawn, and returns whenever it is built anew', async () => {
  const { Stage, scene } = await openStage();
  expect(screen.getByText('high flat')).toBeTruthy();
  await act(async () => scene().onReady());
  expect(screen.getByText('high in 3D')).toBeTruthy();
  await screen.rerender(<Stage calm />);
  expect(screen.getByText('mid flat')).toBeTruthy();
  await act(async () => scene().onReady());
  await act(async () => scene().onSlow());
  expect(screen.getByText('mid flat')).toBeTruthy(); // Covered before it goes.
  expect(await screen.findByText('off flat')).toBeTruthy();
});

test('a phone that can hardly draw the scene goes flat at once, not by way of fewer details', async () => {
  const { scene } = await openStage();
  // `true` counts as slow at "mid" whatever the tier, so the floor drops from "high" straight to
  // "off".
  await act(async () => scene().onSlow(true));
  expect(await screen.findByText('off flat')).toBeTruthy();
});

test('code that never arrives leaves the game flat', async () => {
  const importScene = jest.fn(() => Promise.reject(new Error('offline')));
  const Stage = stageWith(importScene);
  jest.spyOn(console, 'error').mockImplementation(() => {}); // React tells of it too.
  await render(<Stage />);
  await act(async () => {});
  expect(screen.getByText('off flat')).toBeTruthy();
  expect(importScene).toHaveBeenCalledTimes(1);
});

test('code that a broken line kept from coming early is asked for again', async () => {
  const importScene = jest.fn().mockRejectedValueOnce(new Error('offline')).mockResolvedValue(() => null);
  const loader = makeSceneLoader<SceneCallbacks>(true, importScene);
  // This early request fails unseen, and the wait below lets the loader forget it before the scene
  // asks again.
  loader.warm();
  const Stage = stageWith(importScene, loader);
  await act(async () => {});
  await render(<Stage />);
  await act(async () => {});
  // Still "high": the early failure was not held against the scene. It stays flat because this one
  // never calls `onReady`.
  expect(screen.getByText('high flat')).toBeTruthy();
});
