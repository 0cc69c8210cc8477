/*
 * Renders small trees of overlays, sends back presses and checks who answers, how many overlays
 * count as open and what a screen reader would find. Overlays draw nothing where they stand, so
 * trees with an `OverlayModal` also need the `OverlayPortalHost`. The root layer and the counters
 * live in the module and outlast a test, so the expected depths hold only if earlier trees are
 * unmounted.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useReducer, useState } from 'react';
import { BackHandler, DeviceEventEmitter, Text } from 'react-native';
import { IsFocusedContext } from 'expo-router/build/react-navigation/core/useIsFocused';
import { InlinePortal, InlinePortalScope, OverlayModal, OverlayPortalHost, overlayDepth, useAboveAll, useOverlayActive } from './overlay';

/**
 * Has to be awaited: `act` lets the state updates and effects of the press finish before the next
 * expectation.
 */
const back = () => act(() => DeviceEventEmitter.emit('hardwareBackPress'));

/**
 * A press on the text renders this component again with a new `onRequestClose`, which makes the
 * overlay's effect drop its back listener and add it anew, behind all others.
 */
function Under({ onClose }: { onClose: (name: string) => void }) {
  const [, rerender] = useReducer((n: number) => n + 1, 0);
  return (
    <OverlayModal transparent onRequestClose={() => onClose('under')}>
      <Text onPress={rerender}>under</Text>
    </OverlayModal>
  );
}

test('back closes the top overlay only, whichever listened last', async () => {
  const closed: string[] = [];
  function App() {
    const [open, setOpen] = useState(['under', 'over']);
    const close = (name: string) => {
      closed.push(name);
      setOpen((old) => old.filter((each) => each !== name));
    };
    // Covers both ways to go: `under` is unmounted, `over` stays mounted and turns invisible.
    return (
      <>
        {open.includes('under') && <Under onClose={close} />}
        <OverlayModal visible={open.includes('over')} onRequestClose={() => close('over')}>
          <Text>over</Text>
        </OverlayModal>
        <OverlayPortalHost />
      </>
    );
  }
  await render(<App />);
  // A screen reader finds the top one alone.
  expect(screen.getAllByText(/er$/).map(({ props }) => props.children)).toEqual(['over']);
  expect(overlayDepth()).toBe(2);

  // The text is covered, hence the hidden lookup. Now `under` has the newest listener, yet it must
  // decline the press because `over` is the topmost entry in front.
  await fireEvent.press(screen.getByText('under', { includeHiddenElements: true }));
  await back();
  expect(closed).toEqual(['over']);
  expect(overlayDepth()).toBe(1);
  await back();
  expect(closed).toEqual(['over', 'under']);
  expect(overlayDepth()).toBe(0);
  expect(screen.queryByText(/er$/)).toBeNull();
});

test('an overlay without a way to close swallows the press; one that was never shown counts for nothing', async () => {
  const shell = jest.fn(() => true);
  // Added before the overlays and answering true, it shows whether a press gets past them.
  const subscription = BackHandler.addEventListener('hardwareBackPress', shell);
  const view = await render(
    <>
      <OverlayModal visible={false} />
      <OverlayModal transparent />
      <OverlayPortalHost />
    </>,
  );
  await back();
  // Without `onRequestClose` the overlay still reports the press as handled.
  expect(shell).not.toHaveBeenCalled();
  await view.unmount();
  expect(overlayDepth()).toBe(0);
  await back();
  expect(shell).toHaveBeenCalledTimes(1);
  // It doesn't belong to the tree, so unmounting hasn't removed it.
  subscription.remove();
});

test('an inline portal stays in its scope and is no overlay', async () => {
  const onBack = jest.fn();
  function Page({ visible }: { visible: boolean }) {
    useOverlayActive(false);
    return (
      <>
        <InlinePortalScope>
          <InlinePortal visible={visible} onBack={onBack}>
            <Text>menu</Text>
          </InlinePortal>
          <Text>page</Text>
        </InlinePortalScope>
        <Text>rest</Text>
      </>
    );
  }
  const view = await render(<Page visible />);
  // `menu` stands before `page` in the JSX but is drawn after it, since the scope puts its entries
  // behind its children, and still before `rest`, which lies outside.
  expect(screen.getAllByText(/./).map(({ props }) => props.children)).toEqual(['page', 'menu', 'rest']);
  expect(overlayDepth()).toBe(0);
  // Not counting as an overlay doesn't stop a visible portal from taking the back press.
  await back();
  expect(onBack).toHaveBeenCalledTimes(1);
  await view.rerender(<Page visible={false} />);
  expect(screen.queryByText('menu')).toBeNull();
});

test('what is open waits as it was while another screen is on show or somebody calls', async () => {
  const close = jest.fn();
  const Ring = () => {
    useAboveAll();
    return null;
  };
  // Its state is the probe: one press makes `sheet!`, and a remount would fall back to `sheet`.
  const Words = () => {
    const [words, write] = useReducer((old: string) => `${old}!`, 'sheet');
    return <Text onPress={write}>{words}</Text>;
  };
  const App = ({ onShow = true, ringing = false }) => (
    <>
      <IsFocusedContext value={onShow}>
        <OverlayModal transparent onRequestClose={close}>
          <Words />
        </OverlayModal>
        <OverlayModal native>
          <Text>photo</Text>
        </OverlayModal>
      </IsFocusedContext>
      {ringing && <Ring />}
      <OverlayPortalHost />
    </>
  );
  const view = await render(<App />);
  await fireEvent.press(screen.getByText('sheet'));
  // Each round leaves in one way and returns to the plain `App`, so both start from the same
  // state.
  for (const away of [{ onShow: false }, { ringing: true }]) {
    await view.rerender(<App {...away} />);
    expect(screen.queryByText(/sheet/)).toBeNull();
    expect(screen.queryByText('photo', { includeHiddenElements: true })).toBeNull();
    // Waiting overlays leave the count as well, though their owners still have them open.
    expect(overlayDepth()).toBe(0);
    await back();
    expect(close).not.toHaveBeenCalled();
    await view.rerender(<App />);
    expect(screen.getByText('sheet!')).toBeVisible();
    expect(screen.getByText('photo', { includeHiddenElements: true })).toBeOnTheScreen();
  }
  // Back in front, the sheet listens again; the one call also proves that no press from the rounds
  // was saved up.
  await back();
  expect(close).toHaveBeenCalledTimes(1);
});
