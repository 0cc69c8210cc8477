import { type ComponentType, createElement, useEffect, useState } from 'react';
import { getSkia } from '@/platform/loadCanvas';

/**
 * Makes a component that draws on the GPU canvas. Its plain form shows while the drawing loads, where
 * there is no GPU canvas, and for good once the drawing has failed to load.
 */
export function gpuForm<Props extends object>(
  load: () => Promise<{ default: ComponentType<Props> }>,
  plain: ComponentType<Props>,
): ComponentType<Props> {
  let form = plain;
  let loading: Promise<void> | undefined;
  const ready = () =>
    (loading ??= load().then(
      (file) => void (form = file.default),
      () => {},
    ));

  return function GpuForm(props) {
    const [shown, setShown] = useState(() => form);
    useEffect(() => {
      if (shown !== plain || !getSkia()) return;
      let mounted = true;
      void ready().then(() => mounted && setShown(() => form));
      return () => {
        mounted = false;
      };
    }, [shown]);
    return createElement(shown, props);
  };
}
