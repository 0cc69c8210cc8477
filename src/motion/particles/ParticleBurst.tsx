/*
 * Throws bursts of particles over its parent, on request through the ref or when the trigger
 * changes. Each burst is aimed with the last measured area and given a slot in turn. The GPU
 * engine draws it if it is there and can; otherwise the shot goes into state and is drawn as
 * views.
 */
import { type Ref, memo, useImperativeHandle, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useCalm } from '@/ui/calm';
import { gpuForm } from '../gpuForm';
import { useTrigger } from '../useTrigger';
import { type BurstOptions, type BurstShot, SLOTS, aimBurst } from './particleRules';
import { ParticleViews } from './ParticleViews';

export type { BurstKind, BurstOptions } from './particleRules';

/**
 * Options given here win over the defaults one by one; what they leave out is taken from the
 * defaults.
 */
export interface ParticleBurstHandle {
  burst(options?: BurstOptions): void;
}

/** Draws bursts on the GPU canvas. */
export interface ParticleEngine {
  fire(slot: number, shot: BurstShot): void;
}

/** Without the canvas each burst is made of views. */
const ParticleCanvas = gpuForm<{ ref: Ref<ParticleEngine> }>(() => import('./ParticlesSkia'), () => null);

interface ParticleBurstProps {
  ref?: Ref<ParticleBurstHandle>;
  /** Each change throws one burst of the defaults. */
  trigger?: unknown;
  defaults?: BurstOptions;
  forceViews?: boolean;
  style?: StyleProp<ViewStyle>;
}

/**
 * One place for each slot, null where no burst has been drawn as views yet.
 */
const NOTHING: readonly (null | { key: number; shot: BurstShot })[] = Array.from({ length: SLOTS }, () => null);

/** Throws particles over its parent; touches go through it. */
export const ParticleBurst = memo(function ParticleBurst({ ref, trigger, defaults, forceViews = false, style }: ParticleBurstProps) {
  const calm = useCalm();
  // A ref, since the size matters only when a burst is aimed; a new layout needs no render. Until
  // the first layout it is 0 by 0.
  const area = useRef({ width: 0, height: 0 });
  const bursts = useRef(0);
  // Stays null while the plain form stands in for the canvas, and with forceViews, so bursts then
  // go to the views.
  const gpu = useRef<ParticleEngine>(null);
  const [views, setViews] = useState(NOTHING);

  const burst = (options?: BurstOptions) => {
    const shot = aimBurst({ ...defaults, ...options }, area.current, calm, Math.random);
    const key = bursts.current++;
    // The slots are used in a circle: once all have had a burst, the next one takes the place of
    // the oldest.
    const slot = key % SLOTS;
    // Emoji are drawn as views even when the canvas is there. The list is copied, not changed, so
    // React sees a new state, and the new key mounts fresh views in place of the slot's old ones.
    if (gpu.current && shot.kind !== 'emoji') gpu.current.fire(slot, shot);
    else setViews((old) => old.with(slot, { key, shot }));
  };
  useImperativeHandle(ref, () => ({ burst }));
  useTrigger(trigger, burst);

  return (
    <View
      aria-hidden
      onLayout={({ nativeEvent }) => (area.current = nativeEvent.layout)}
      style={[styles.area, style]}
    >
      {!forceViews && <ParticleCanvas ref={gpu} />}
      {views.map((each) => each && <ParticleViews key={each.key} shot={each.shot} />)}
    </View>
  );
});

const styles = StyleSheet.create({
  area: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
});
