import { memo } from 'react';
import { View } from 'react-native';
import { gpuForm } from '@/motion/gpuForm';
import { CanvasSvg } from './CanvasSvg';
import type { CanvasProps } from './usePen';

const Canvas = gpuForm<CanvasProps>(() => import('./CanvasGpu').then(({ CanvasGpu }) => ({ default: CanvasGpu })), CanvasSvg);

/** The paper that one draws and the others watch. */
export const DrawCanvas = memo(function DrawCanvas(props: CanvasProps) {
  return props.size > 0 ? <Canvas {...props} /> : <View />;
});
