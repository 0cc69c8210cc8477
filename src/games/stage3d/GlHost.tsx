import { Canvas, type RootState } from '@react-three/fiber';
import { type ReactNode, useEffect } from 'react';
import { PixelRatio, StyleSheet, View } from 'react-native';
import { FIRST_FRAME_MS, RESUME_MS, renderScaleFor } from './quality';
import type { RenderRuntime } from './runtime';
import type { DrawnTier } from './scene3d.types';
import { Boundary } from './sceneLoader';

export interface CameraRecord {
  fov: number;
  near: number;
  far: number;
  position: [x: number, y: number, z: number];
}

/** What a scene's settings say of its canvas. */
export interface CanvasSpec {
  /** Another one is another canvas. */
  tier: DrawnTier;
  /** Pixels a point. */
  maxDpr: number;
  antialias: boolean;
}

interface GlHostProps {
  W: number;
  H: number;
  active: boolean;
  rt: Pick<RenderRuntime<unknown, CanvasSpec>, 'ready' | 'frame' | 'spec' | 'onFail'>;
  /** Looks at the origin until the scene turns it. */
  camera: CameraRecord;
  onCreated?: (camera: RootState['camera']) => void;
  children: ReactNode;
}

/** The 3D canvas over a stage: it takes no touches, rests with its screen, and fails when no frames come. */
export function GlHost({ W, H, active, rt, camera, onCreated, children }: GlHostProps) {
  const { onFail } = rt;
  const { tier, maxDpr, antialias } = rt.spec;

  // Only time in which frames may run counts: a phone call is no failure.
  useEffect(() => {
    if (!active) return;
    const { ready, frame } = rt;
    const check = () => {
      if (!ready && !rt.ready) onFail('first-frame-timeout');
      if (ready && rt.frame === frame) onFail('resume-timeout');
    };
    const timer = setTimeout(check, ready ? RESUME_MS : FIRST_FRAME_MS);
    return () => clearTimeout(timer);
  }, [active, rt, onFail]);

  // Fewer pixels come from a smaller canvas, drawn larger: a phone knows no other way.
  const ratio = PixelRatio.get();
  const scale = renderScaleFor(maxDpr, ratio);
  const size = { width: W * scale, height: H * scale, transform: [{ scale: 1 / scale }] };

  return (
    <View style={styles.host}>
      <Boundary onFail={onFail}>
        <View style={[styles.canvas, size]}>
          <Canvas
            key={tier}
            flat
            dpr={ratio}
            resize={{ offsetSize: true, scroll: false }}
            frameloop={active ? 'always' : 'never'}
            gl={{ antialias, stencil: false, powerPreference: 'high-performance' }}
            camera={camera}
            onCreated={(state) => onCreated?.(state.camera)}
            style={styles.untouched}
          >
            {children}
          </Canvas>
        </View>
      </Boundary>
    </View>
  );
}

const styles = StyleSheet.create({
  host: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  canvas: { position: 'absolute', top: 0, left: 0, transformOrigin: 'top left' },
  untouched: { pointerEvents: 'none' },
});
