import { Component, type ReactNode } from 'react';
import { reportError } from '@/core/telemetry/crash';

/** A player that breaks leaves its poster standing and nothing else harmed. */
export class PlayerBoundary extends Component<{ children?: ReactNode }, { broken: boolean }> {
  override state = { broken: false };

  static getDerivedStateFromError() {
    return { broken: true };
  }

  override componentDidCatch(error: unknown) {
    reportError(error, { source: 'video-player' });
  }

  override render() {
    return this.state.broken ? null : this.props.children;
  }
}
