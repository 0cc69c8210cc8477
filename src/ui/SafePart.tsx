import { Component, type ReactNode } from 'react';
import { reportError } from '@/core/telemetry/crash';

interface Props {
  /** What the crash report calls it. */
  source: string;
  /** What it shows: with something else it gets another chance, as rows of a list do that are used again. */
  of?: unknown;
  children?: ReactNode;
}

/** A part of a screen that breaks is missing there, and nothing else is harmed. */
export class SafePart extends Component<Props, { broken: boolean; of?: unknown }> {
  override state = { broken: false, of: undefined };

  static getDerivedStateFromError() {
    return { broken: true };
  }

  static getDerivedStateFromProps({ of }: Props, state: { of?: unknown }) {
    return Object.is(of, state.of) ? null : { broken: false, of };
  }

  override componentDidCatch(error: unknown) {
    reportError(error, { source: this.props.source });
  }

  override render() {
    return this.state.broken ? null : this.props.children;
  }
}
