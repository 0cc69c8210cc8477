/*
 * Closes the viewer when it breaks, whether the error was caught by the boundary around it or
 * handed over by the route. Both ways report the error, show a toast and leave, while an empty
 * cover stands in for the content.
 */
import { router } from 'expo-router';
import { Component, type ErrorInfo, type ReactNode, useEffect } from 'react';
import { View } from 'react-native';
import { reportError } from '@/core/telemetry/crash';
import { toast } from '@/ui/layers/toast';
import { vc } from '../videoStyles';

/** A viewer that breaks gives way to what lies under it, with a word. */

const CLOSING_MS = 1500;
/**
 * Minus infinity lets the first error through, whatever the clock says.
 */
let closedAt = -Infinity;

export function leaveViewer(): void {
  // Without a history, as after opening by a link, there is nothing to go back to.
  if (router.canGoBack()) router.back();
  else router.replace('/(tabs)');
}

function closeViewerAfterError(thrown: unknown, source: string): void {
  const error = thrown instanceof Error ? thrown : new Error(String(thrown));
  try {
    reportError(error, { source });
  } catch {
    // The viewer still has to go.
  }
  const now = Date.now();
  // Errors in quick succession are each reported, but leave once: a second `back` would close the
  // screen below too.
  if (now - closedAt < CLOSING_MS) return;
  closedAt = now;
  toast.err("Couldn't open that post. Try again.");
  try {
    leaveViewer();
  } catch {
    // There is nowhere to go yet.
  }
}

const Nothing = () => <View style={vc.cover} />;

export class ViewerBoundary extends Component<{ children?: ReactNode }, { broken: boolean }> {
  override state = { broken: false };

  static getDerivedStateFromError() {
    return { broken: true };
  }

  override componentDidCatch(thrown: unknown, { componentStack }: ErrorInfo) {
    const error = thrown instanceof Error ? thrown : new Error(String(thrown));
    // The report takes just the error and a source, so the component stack travels inside the
    // error's own.
    error.stack = `${error.stack ?? ''}\n--- component stack ---${componentStack ?? ''}`;
    closeViewerAfterError(error, 'boundary:viewer');
  }

  override render() {
    return this.state.broken ? <Nothing /> : this.props.children;
  }
}

export function ViewerRouteError({ error }: { error: unknown }) {
  // Navigation is a side effect and has to wait until rendering is done.
  useEffect(() => closeViewerAfterError(error, 'route:reels'), [error]);
  return <Nothing />;
}
