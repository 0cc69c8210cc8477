/*
 * Lays out a settings screen: a header, a scrolling body that avoids the header and the bottom
 * inset through its padding, and an optional footer. It also sets the status bar and reports the
 * screen's name to the navigation hook.
 */
import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useStatusBar } from '@/ui/activity';
import { GlassHeader, useHeaderSpace } from '@/ui/GlassHeader';
import { KeyboardScreen } from '@/ui/keyboard';
import { useColors } from '@/ui/theme';
import { useNavContent } from './useNavContent';

interface SettingsPageProps {
  title: string;
  subtitle?: string;
  children: ReactNode;
  /**
   * Typed from `KeyboardScreen`, so it follows whatever ref that accepts.
   */
  scrollRef?: ComponentProps<typeof KeyboardScreen>['ref'];
  /** Drawn over the body. */
  footer?: ReactNode;
}

/** The frame of every settings screen. */
export function SettingsPage({ title, subtitle, children, scrollRef, footer }: SettingsPageProps) {
  useStatusBar('auto');
  // The name is derived from the title: 'Settings' gives 'settings-hub', 'Sound' would give
  // 'settings:sound'. Rewording a title therefore changes the name too.
  useNavContent(title === 'Settings' ? 'settings-hub' : `settings:${title.toLowerCase()}`, true, true);
  const { bg } = useColors();
  const paddingTop = useHeaderSpace();
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.screen, { backgroundColor: bg }]}>
      <GlassHeader title={title} subtitle={subtitle} />
      <KeyboardScreen
        ref={scrollRef}
        style={styles.screen}
        contentContainerStyle={[styles.body, { paddingTop, paddingBottom: bottom + 40 }]}
      >
        {children}
      </KeyboardScreen>
      {footer}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  body: { gap: 14, paddingHorizontal: 16 },
});
