/*
 * Catches errors thrown while its children render and shows an alert screen in their place. React
 * first calls `getDerivedStateFromError`, which switches the next render to that screen, and then
 * `componentDidCatch`, which reports the error. The button runs `reset`, which clears the error
 * and mounts the children anew.
 */
import { Component, type ErrorInfo, type ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { reportError } from '@/core/telemetry/crash';
import { openInNewBuild } from '@/platform/lateCode';
import { C, F } from '@/ui/tokens';

interface Props {
  name?: string;
  children: ReactNode;
}
interface State {
  /**
   * Null means the children are shown; anything else puts the alert screen in their place.
   */
  error: Error | null;
  /**
   * Serves as the key of the wrapping view, so each reset gives the children a fresh mount with
   * fresh state.
   */
  resets: number;
}

/** Replaces a crashed part of the app with a way to build it anew, and reports the crash. */
export class ErrorBoundary extends Component<Props, State> {
  state: State = { error: null, resets: 0 };

  static getDerivedStateFromError(error: Error): Partial<State> {
    return { error };
  }

  componentDidCatch(error: Error, { componentStack }: ErrorInfo): void {
    // JavaScript can throw any value, whatever the type says: a thrown 'oops' becomes an `Error`
    // with that message.
    const reported = error instanceof Error ? error : new Error(String(error));
    // The component stack is appended to the error's own stack, so a single report carries both.
    reported.stack = `${reported.stack ?? ''}\n--- component stack ---${componentStack ?? ''}`;
    reportError(reported, { source: `boundary:${this.props.name ?? 'root'}` });
  }

  reset = (): void => {
    const { error } = this.state;
    // If `openInNewBuild` returns true, the state is left alone and the alert screen stays up.
    if (!error || !openInNewBuild(error)) this.setState(({ resets }) => ({ error: null, resets: resets + 1 }));
  };

  render(): ReactNode {
    const { error, resets } = this.state;
    if (!error) {
      return (
        <View key={resets} style={styles.fill}>
          {this.props.children}
        </View>
      );
    }
    return (
      <View style={styles.screen} accessibilityRole="alert">
        <Text style={styles.emoji}>🫠</Text>
        <Text style={styles.title}>Okay, that one's on us</Text>
        <Text style={styles.text}>
          Something glitched. We've sent the details to the team — tap below and keep roasting.
        </Text>
        <Pressable style={styles.button} onPress={this.reset} accessibilityRole="button" accessibilityLabel="Try again">
          <Text style={styles.buttonText}>TRY AGAIN</Text>
        </Pressable>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 28, gap: 12, backgroundColor: '#08110F' },
  emoji: { fontSize: 76 },
  title: { color: C.white, fontFamily: F.display, fontSize: 26, textAlign: 'center' },
  text: { color: 'rgba(255,255,255,0.75)', fontFamily: F.medium, fontSize: 15, lineHeight: 22, textAlign: 'center' },
  button: {
    marginTop: 16,
    paddingHorizontal: 34,
    paddingVertical: 15,
    borderRadius: 16,
    backgroundColor: C.green,
    borderBottomWidth: 4,
    borderBottomColor: C.greenDark,
  },
  buttonText: { color: C.ink, fontFamily: F.black, fontSize: 16 },
});
