import { type ComponentType, lazy, type ReactNode, Suspense } from 'react';
import { loadCanvas } from './loadCanvas';

/**
 * Makes a component of one that draws with Skia. Files that import `@shopify/react-native-skia` are reached only through
 * `load`, so that the engine comes with the first drawing and never with the app.
 */
export function drawn<Props extends object>(
  load: () => Promise<{ default: ComponentType<Props> }>,
  fallback: ReactNode = null,
): ComponentType<Props> {
  const Drawing = lazy(async () => {
    await loadCanvas();
    return load();
  }) as unknown as ComponentType<Props>;
  return (props) => (
    <Suspense fallback={fallback}>
      <Drawing {...props} />
    </Suspense>
  );
}
