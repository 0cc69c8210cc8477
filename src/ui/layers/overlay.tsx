import {
  type ComponentRef,
  type ReactNode,
  createContext,
  use,
  useEffect,
  useId,
  useLayoutEffect,
  useRef,
  useState,
  useSyncExternalStore,
} from 'react';
import { Keyboard, Modal, type ModalProps, StyleSheet, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { Easing, makeMutable, withTiming } from 'react-native-reanimated';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { create } from 'zustand';
import { onBackButton } from '@/platform/backButton';
import { watchTouches } from '@/platform/touches';
import { useNavFocused } from '../activity';
import { guardDoubleTap } from '../touch/DoubleTapGuard';
import { LayerFocus } from './LayerFocus';
import { outOfReach } from './outOfReach';
import { type OverlayEntry, type OverlayLayer, createLayer } from './overlayLayer';
import { ToastHost } from './toast';

/** Whatever opens above a screen goes through here, so that one back press closes one thing. */

/** 0 to 1: the tab bar and the squad dock step aside by it while any overlay is open. */
export const overlayShown = makeMutable(0);

const easing = Easing.out(Easing.cubic);
const ARRIVE = { duration: 160, easing };
const LEAVE = { duration: 220, easing };

/** How many are open; the sheets among them lie over every layer. `aside`: none of them shows for now. */
const useOpen = create(() => ({ overlays: 0, sheets: 0, aside: false }));
export const overlayDepth = (): number => useOpen.getState().overlays;
export const openNow = (): number => useOpen.getState().overlays + useOpen.getState().sheets;

/** For what nobody may miss: as long as it is there, whatever was open steps aside, the keyboard too. */
export function useAboveAll(): void {
  useEffect(() => {
    Keyboard.dismiss();
    useOpen.setState({ aside: true });
    return () => useOpen.setState({ aside: false });
  }, []);
}

/** What is open belongs to its screen: under another one it waits, unseen and as it was. */
export function useInFront(): boolean {
  const onShow = useNavFocused();
  return useOpen(({ aside }) => !aside) && onShow;
}

/** What opens under a held finger isn't pressed when the finger is lifted. */
let openAtTouch = 0;
watchTouches(
  () => (openAtTouch = openNow()),
  () => openNow() > openAtTouch,
);

function count(step: 1 | -1): void {
  // The second half of a double tap would close what has just come, or press what has just been laid bare.
  guardDoubleTap();
  const overlays = Math.max(0, overlayDepth() + step);
  useOpen.setState({ overlays });
  overlayShown.set(withTiming(overlays > 0 ? 1 : 0, overlays > 0 ? ARRIVE : LEAVE));
}

/** For an overlay that draws itself by other means. */
export function useOverlayActive(active: boolean): void {
  const counts = useInFront() && active;
  useEffect(() => {
    if (!counts) return;
    count(1);
    return () => count(-1);
  }, [counts]);
}

const rootLayer = createLayer();
const LayerContext = createContext(rootLayer);

const countSheet = (step: 1 | -1) => useOpen.setState(({ sheets }) => ({ sheets: sheets + step }));

/** While a sheet is shown, the back button is its own. */
export function useSheetBack(open: boolean, onBack: () => void): void {
  const shown = useInFront() && open;
  useEffect(() => {
    if (!shown) return;
    countSheet(1);
    return () => countSheet(-1);
  }, [shown]);
  useEffect(() => {
    if (!shown) return;
    return onBackButton(() => {
      onBack();
      return true;
    });
  }, [shown, onBack]);
}

const onBackBelowSheets = (listener: () => boolean): (() => void) => onBackButton(() => useOpen.getState().sheets === 0 && listener());

/** Draws the content of the owner's latest render in a layer elsewhere. */
function useEntry(layer: OverlayLayer, visible: boolean, node: ReactNode, { opaque = false, modal = false }): string {
  const id = useId();
  const inFront = useInFront();
  useLayoutEffect(() => {
    if (visible) layer.upsert({ id, node, opaque, modal, inFront });
    else layer.remove(id);
  }, [layer, id, visible, node, opaque, modal, inFront]);
  useLayoutEffect(() => () => layer.remove(id), [layer, id]);
  return id;
}

interface OverlayModalProps extends Omit<ModalProps, 'onRequestClose'> {
  /** A window of the platform's own, for full-screen media. */
  native?: boolean;
  onRequestClose?: (event: object) => void;
}

export function OverlayModal({ native = false, ...props }: OverlayModalProps) {
  return native ? <NativeOverlay {...props} /> : <PortalOverlay {...props} />;
}

export function NativeOverlay({ visible = true, onRequestClose, children, ...props }: Omit<OverlayModalProps, 'native'>) {
  useOverlayActive(visible);
  const inFront = useInFront();
  const top = use(SafeAreaInsetsContext)?.top ?? 0;
  return (
    <Modal
      visible={visible && inFront}
      statusBarTranslucent
      navigationBarTranslucent
      onRequestClose={() => onRequestClose?.({})}
      {...props}
    >
      <GestureHandlerRootView style={styles.fill}>
        {children}
        {/* The app's own host lies under this window. */}
        <ToastHost top={top + 10} />
      </GestureHandlerRootView>
    </Modal>
  );
}

export function PortalOverlay({ visible = true, transparent = false, onRequestClose, children }: Omit<OverlayModalProps, 'native'>) {
  useOverlayActive(visible);
  const id = useEntry(rootLayer, visible, children, { opaque: !transparent, modal: true });
  useEffect(() => {
    if (!visible) return;
    return onBackBelowSheets(() => {
      if (rootLayer.snapshot().findLast(({ inFront }) => inFront)?.id !== id) return false;
      onRequestClose?.({});
      return true;
    });
  }, [visible, id, onRequestClose]);
  return null;
}

const useEntries = (layer: OverlayLayer) => useSyncExternalStore(layer.subscribe, layer.snapshot, layer.snapshot);

function Entries({ layer }: { layer: OverlayLayer }) {
  const entries = useEntries(layer);
  const underSheet = useOpen(({ sheets }) => sheets > 0);
  const topModal = entries.findLastIndex(({ modal, inFront }) => modal && inFront);
  return entries.map((entry, i) => <Cover key={entry.id} entry={entry} covered={underSheet || !entry.inFront || i < topModal} />);
}

function Cover({ entry: { node, opaque, modal, inFront }, covered }: { entry: OverlayEntry; covered: boolean }) {
  const cover = useRef<ComponentRef<typeof View>>(null);
  return (
    <View
      ref={cover}
      role={modal ? 'dialog' : undefined}
      aria-modal={modal && !covered}
      {...outOfReach(covered)}
      style={[styles.cover, opaque && styles.black, !inFront && styles.waiting]}
    >
      {modal && inFront && <LayerFocus layer={cover} />}
      {node}
    </View>
  );
}

/** What overlays cover: nobody gets there while one is open. */
export function UnderOverlays({ children }: { children?: ReactNode }) {
  const modal = useEntries(rootLayer).some((entry) => entry.modal && entry.inFront);
  const covered = useOpen(({ overlays, aside }) => aside || overlays > 0) || modal;
  return (
    <View {...outOfReach(covered)} style={styles.fill}>
      {children}
    </View>
  );
}

/** Mounted once, at the root of the app. */
export const OverlayPortalHost = () => <Entries layer={rootLayer} />;

/** Inline portals below it are drawn over its children only. */
export function InlinePortalScope({ children }: { children?: ReactNode }) {
  const [layer] = useState(createLayer);
  return (
    <LayerContext value={layer}>
      {children}
      <Entries layer={layer} />
    </LayerContext>
  );
}

interface InlinePortalProps {
  visible: boolean;
  children?: ReactNode;
  /** Nothing below can be used meanwhile. */
  modal?: boolean;
  onBack?: () => void;
}

/** Draws above an area without being an overlay: nothing steps aside for it. */
export function InlinePortal({ visible, children, modal, onBack }: InlinePortalProps) {
  useEntry(use(LayerContext), visible, children, { modal });
  const asked = useInFront() && visible;
  useEffect(() => {
    if (!asked || !onBack) return;
    return onBackBelowSheets(() => {
      onBack();
      return true;
    });
  }, [asked, onBack]);
  return null;
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  cover: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, pointerEvents: 'box-none' },
  black: { backgroundColor: '#000' },
  waiting: { display: 'none' },
});
