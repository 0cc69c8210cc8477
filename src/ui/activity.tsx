// The router's own hook throws where there is no navigator.
import { IsFocusedContext } from 'expo-router/build/react-navigation/core/useIsFocused';
import { StatusBar } from 'expo-status-bar';
import { type ReactNode, createContext, use, useEffect } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTheme } from './theme';

/** Whether the nearest screen is the one on show; true where there is no navigator. */
export const useNavFocused = (): boolean => use(IsFocusedContext) ?? true;

const ActiveCtx = createContext(true);

/** Whether looping things may move here. */
export function useActive(): boolean {
  const screenActive = use(ActiveCtx);
  const focused = useNavFocused();
  return screenActive && focused;
}

/** A page of a pager: what loops on it rests while another one is on show. */
export function ActivePage({ active, children }: { active: boolean; children: ReactNode }) {
  return <ActiveCtx value={useActive() && active}>{children}</ActiveCtx>;
}

type StatusBarStyle = 'light' | 'dark' | 'auto';

/** Sets the status bar each time the screen comes into view; "auto" follows the colour scheme. */
export function useStatusBar(style: StatusBarStyle): void {
  const schemeStyle = useTheme().ui.statusBar;
  const focused = useNavFocused();
  const wanted = style === 'auto' ? schemeStyle : style;
  useEffect(() => {
    if (focused) StatusBar.setStyle(wanted, true);
  }, [focused, wanted]);
}

interface FocusScreenProps {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  statusBar?: StatusBarStyle;
}

/** A screen's body: what loops inside it rests while another screen is on show. */
export function FocusScreen({ children, style, statusBar = 'auto' }: FocusScreenProps) {
  useStatusBar(statusBar);
  return (
    <ActiveCtx value={useNavFocused()}>
      <View style={[styles.fill, style]}>{children}</View>
    </ActiveCtx>
  );
}

/** Covers what scrolls under the status bar. */
export function StatusScrim({ color }: { color?: string }) {
  const { top } = useSafeAreaInsets();
  const { bg } = useTheme().colors;
  return <View style={[styles.scrim, { height: top, backgroundColor: color ?? bg }]} />;
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  scrim: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 10, pointerEvents: 'none' },
});
