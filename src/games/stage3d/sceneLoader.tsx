import { Component, type ComponentType, type ReactNode, Suspense, lazy } from 'react';

/** What every scene can be asked to report. */
interface Fails {
  onFail: (reason: string) => void;
}

export interface SceneLoader<Props extends Fails> {
  /** The scene's component; its code arrives when it is first shown. */
  load: () => ComponentType<Props> | null;
  /** Fetches the code ahead of need. */
  warm: () => void;
}

export const errorReason = (error: unknown): string =>
  `error: ${(error instanceof Error ? error.message : String(error)).slice(0, 80)}`;

/** Draws nothing more once something inside it threw, and says so. */
export class Boundary extends Component<Fails & { children: ReactNode }, { broken: boolean }> {
  override state = { broken: false };
  static getDerivedStateFromError = () => ({ broken: true });
  override componentDidCatch(error: unknown) {
    this.props.onFail(errorReason(error));
  }
  override render() {
    return this.state.broken ? null : this.props.children;
  }
}

function lateScene<Props extends Fails>(fetchCode: () => Promise<ComponentType<Props>>): ComponentType<Props> {
  const Scene = lazy(async () => ({ default: await fetchCode() })) as unknown as ComponentType<Props>;
  return function LateScene(props: Props) {
    return (
      <Boundary onFail={props.onFail}>
        <Suspense fallback={null}>
          <Scene {...props} />
        </Suspense>
      </Boundary>
    );
  };
}

/** A game's way to its 3D code, which comes once and to nobody else. */
export function makeSceneLoader<Props extends Fails>(
  enabled: boolean,
  importScene: () => Promise<ComponentType<Props>>,
): SceneLoader<Props> {
  let code: Promise<ComponentType<Props>> | undefined;
  const forget = (error: unknown) => {
    code = undefined; // The line may be back when the scene is shown.
    throw error;
  };
  const fetchCode = () => (code ??= importScene().catch(forget));
  const scene = enabled ? lateScene(fetchCode) : null;
  return {
    load: () => scene,
    warm() {
      if (enabled) fetchCode().catch(() => {}); // The scene reports it when it is shown.
    },
  };
}
