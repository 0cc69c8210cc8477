/*
 * Chooses between the 3D hearts and the flat ones, and measures the width that the 3D scene needs.
 * The flat pair lies over the scene as a cover until the scene hook reports that the overlay may
 * show. Taps reach both by separate ways: the feed for the scene, the shared values for the flat
 * hearts.
 */
import { useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';
import { useScene3D } from '../useScene3D';
import { FallbackHearts } from './FallbackHearts';
import { type HeartFeed, setHeartCalm } from './heartFeed';
import { HEART_3D_ENABLED, memory, sceneLoader } from './heartScene';

interface HeartStageProps {
  /** The game writes it, on every tap. */
  feed: HeartFeed;
  /** How large each flat heart is, 1 at rest; the game pulses them on every tap. */
  a: SharedValue<number>;
  b: SharedValue<number>;
  calm: boolean;
  height?: number;
}

/** Two hearts that beat with two people's taps. A picture only: it takes no touches. */
export function HeartStage({ feed, a, b, calm, height = 190 }: HeartStageProps) {
  // 0 means not measured yet; the scene waits for a real width, while the cover shows at once.
  const [width, setWidth] = useState(0);
  const scene = useScene3D({ enabled: HEART_3D_ENABLED, userOn: true, calm, loader: sceneLoader, memory });
  const { Scene, tier } = scene;
  // A layout effect writes the calm flag into the feed before the screen is painted, with no new
  // scene for it.
  useLayoutEffect(() => setHeartCalm(feed, calm), [feed, calm]);

  return (
    <View
      aria-hidden
      importantForAccessibility="no-hide-descendants"
      style={[styles.stage, { height }]}
      onLayout={(event) => setWidth(Math.round(event.nativeEvent.layout.width))}
    >
      {Scene && tier !== 'off' && width > 0 ? (
        <View style={[styles.scene, { width, height }]}>
          <Scene
            feed={feed}
            W={width}
            H={height}
            tier={tier}
            active={scene.active}
            onFail={scene.onFail}
            onSlow={scene.onSlow}
            onReady={scene.onReady}
          />
        </View>
      ) : null}
      {scene.overlay ? null : (
        <View style={styles.cover}>
          <FallbackHearts a={a} b={b} />
        </View>
      )}
    </View>
  );
}

/**
 * Behind the scene and the cover alike, so the change from one to the other keeps the same ground.
 */
const NIGHT = '#2A0F1F';

const styles = StyleSheet.create({
  stage: { borderRadius: 22, overflow: 'hidden', backgroundColor: NIGHT, pointerEvents: 'none' },
  scene: { position: 'absolute', top: 0, left: 0 },
  cover: { ...StyleSheet.absoluteFill, backgroundColor: NIGHT },
});
