import { type ReactNode, createContext, use, useEffect, useId, useLayoutEffect, useState, useSyncExternalStore } from 'react';
import { Modal, type ModalProps, StyleSheet, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { Easing, makeMutable, withTiming } from 'react-native-reanimated';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { onBackButton } from '@/platform/backButton';
import { type OverlayLayer, createLayer } from './overlayLayer';
import { ToastHost } from './toast';

/** Whatever opens above a screen goes through here, so that one back press closes one thing. */

/** 0 to 1: the tab bar and the squad dock step aside by it while any overlay is open. */
export const overlayShown = makeMutable(0);

const easing = Easing.out(Easing.cubic);
const ARRIVE = { duration: 160, easing };
const LEAVE = { duration: 220, easing };

let depth = 0;
export const overlayDepth = (): number => depth;

function count(step: 1 | -1): void {
  depth = Math.max(0, depth + step);
  overlayShown.set(withTiming(depth > 0 ? 1 : 0, depth > 0 ? ARRIVE : LEAVE));
}

/** For an overlay that draws itself by other means. */
export function useOverlayActive(active: boolean): void {
  useEffect(() => {
    if (!active) return;
    count(1);
    return () => count(-1);
  }, [active]);
}

const rootLayer = createLayer();
const LayerContext = createContext(rootLayer);

/** Sheets lie over every layer: while one is shown, the back button is its own. */
let sheetsShown = 0;

export function useSheetBack(shown: boolean, onBack: () => void): void {
  useEffect(() => {
    if (!shown) return;
    sheetsShown += 1;
    return () => {
      sheetsShown -= 1;
    };
  }, [shown]);
  useEffect(() => {
    if (!shown) return;
    return onBackButton(() => {
      onBack();
      return true;
    });
  }, [shown, onBack]);
}

const onBackBelowSheets = (listener: () => boolean): (() => void) => onBackButton(() => sheetsShown === 0 && listener());

/** Draws the content of the owner's latest render in a layer elsewhere. */
function useEntry(layer: OverlayLayer, visible: boolean, node: ReactNode, opaque: boolean): string {
  const id = useId();
  useLayoutEffect(() => {
    if (visible) layer.upsert({ id, node, opaque });
    else layer.remove(id);
  }, [layer, id, visible, node, opaque]);
  useLayoutEffect(() => () => layer.remove(id), [layer, id]);
  return id;
}

export interface OverlayModalProps extends Omit<ModalProps, 'onRequestClose'> {
  /** A window of the platform's own, for full-screen media. */
  native?: boolean;
  onRequestClose?: (event: object) => void;
}

export function OverlayModal({ native = false, ...props }: OverlayModalProps) {
  return native ? <NativeOverlay {...props} /> : <PortalOverlay {...props} />;
}

export function NativeOverlay({ visible = true, onRequestClose, children, ...props }: Omit<OverlayModalProps, 'native'>) {
  useOverlayActive(visible);
  const top = use(SafeAreaInsetsContext)?.top ?? 0;
  return (
    <Modal
      visible={visible}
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
  const id = useEntry(rootLayer, visible, children, !transparent);
  useEffect(() => {
    if (!visible) return;
    return onBackBelowSheets(() => {
      if (rootLayer.snapshot().at(-1)?.id !== id) return false;
      onRequestClose?.({});
      return true;
    });
  }, [visible, id, onRequestClose]);
  return null;
}

function Entries({ layer }: { layer: OverlayLayer }) {
  const entries = useSyncExternalStore(layer.subscribe, layer.snapshot, layer.snapshot);
  return entries.map(({ id, node, opaque }) => (
    <View key={id} style={[styles.cover, opaque && styles.black]}>
      {node}
    </View>
  ));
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
  onBack?: () => void;
}

/** Draws above an area without being an overlay: nothing steps aside for it. */
export function InlinePortal({ visible, children, onBack }: InlinePortalProps) {
  useEntry(use(LayerContext), visible, children, false);
  useEffect(() => {
    if (!visible || !onBack) return;
    return onBackBelowSheets(() => {
      onBack();
      return true;
    });
  }, [visible, onBack]);
  return null;
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  cover: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, pointerEvents: 'box-none' },
  black: { backgroundColor: '#000' },
});
