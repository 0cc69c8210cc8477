/*
 * Shows the cups as a 3D scene with pressable tiles over it, or the children while `overlay` is
 * off. One feed object lasts as long as the component: layout effects write the level, seed, open
 * cup and used cups into it, and the scene is handed that same object. Picks come from the tiles,
 * not from the scene.
 */
import { type ReactNode, useLayoutEffect, useRef, useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { F } from '@/ui/tokens';
import { useScene3D } from '../useScene3D';
import { CUPS, closeFeed, dealFeed, dressFeed, makeCupFeed, markUsed, openFeed } from './cupFeed';
import { GRID_BOTTOM, GRID_TOP, themeFor } from './cupLook';
import { CUP_3D_ENABLED, memory, sceneLoader } from './cupScene';

interface CupStageProps {
  /** 1 to 4: the later, the darker the room. */
  level: number;
  /** Another one shuffles the cups. */
  seed: number;
  /** Cups that are done. */
  used: readonly number[];
  /** The cup that is lifted. */
  open: number | null;
  disabled: boolean;
  calm: boolean;
  onPick: (cup: number) => void;
  /** The flat board, where there are no cups and until they stand. */
  children: ReactNode;
}

/** Six clay cups to choose from. */
export function CupStage({ level, seed, used, open, disabled, calm, onPick, children }: CupStageProps) {
  // 0 until the first layout, which holds the scene back while it has no size.
  const [W, setW] = useState(0);
  const [feed] = useState(() => makeCupFeed(level));
  // Tells a cup that has just closed from a first render with none open, when there is nothing to
  // close.
  const wasOpen = useRef<number | null>(null);
  const { Scene, tier, overlay, active, onFail, onSlow, onReady } = useScene3D({ enabled: CUP_3D_ENABLED, userOn: true, calm, loader: sceneLoader, memory });
  // Follows the width: 300 wide gives 231 high.
  const H = Math.round(W * 0.77);

  // Layout effects run in the order written, so a new feed is dressed and dealt before a cup opens
  // or is marked.
  useLayoutEffect(() => dressFeed(feed, level, calm), [feed, level, calm]);
  useLayoutEffect(() => dealFeed(feed, seed, Date.now()), [feed, seed]);
  useLayoutEffect(() => {
    // Going straight from cup 2 to cup 4 only calls `openFeed`; `closeFeed` waits until `open` is
    // null again.
    if (open !== null) openFeed(feed, open, Date.now());
    else if (wasOpen.current !== null) closeFeed(feed, Date.now());
    wasOpen.current = open;
  }, [feed, open]);
  // `seed` is listed so that the marks are written again after each new deal, even when `used` is
  // the same array.
  useLayoutEffect(() => markUsed(feed, used), [feed, used, seed]);

  return (
    <View
      style={[styles.stage, overlay && { height: H, backgroundColor: themeFor(level).bg }]}
      onLayout={(event) => setW(Math.round(event.nativeEvent.layout.width))}
    >
      {Scene && tier !== 'off' && W > 0 ? (
        <View style={[styles.scene, { width: W, height: H, opacity: overlay ? 1 : 0 }]}>
          <Scene feed={feed} W={W} H={H} tier={tier} active={active} onFail={onFail} onSlow={onSlow} onReady={onReady} />
        </View>
      ) : null}
      {overlay
        ? Array.from({ length: CUPS }, (_, i) => (
            <CupTile key={i} i={i} used={used.includes(i)} disabled={disabled} W={W} H={H} onPress={() => onPick(i)} />
          ))
        : children}
    </View>
  );
}

interface CupTileProps {
  i: number;
  used: boolean;
  disabled: boolean;
  W: number;
  H: number;
  onPress: () => void;
}

/** Covers a cup, and says which one it is. */
function CupTile({ i, used, disabled, W, H, onPress }: CupTileProps) {
  // The grid's top and bottom are shares of the height, and two rows split what lies between. With
  // W at 300, index 4 falls in the middle column of the second row: its left is 104 and its width
  // 92, which leaves 4 points free on either side.
  const row = (H * (GRID_BOTTOM - GRID_TOP)) / 2;
  const place = {
    left: ((i % 3) * W) / 3 + 4,
    top: H * GRID_TOP + Math.floor(i / 3) * row + 4,
    width: W / 3 - 8,
    height: row - 8,
  };
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`Cup ${i + 1}${used ? ', done' : ''}`}
      aria-disabled={disabled || used}
      disabled={disabled || used}
      onPress={onPress}
      style={[styles.tile, place]}
    >
      <View style={[styles.pill, used && styles.done]}>
        <Text maxFontSizeMultiplier={1.2} style={styles.number}>
          {used ? '✓' : i + 1}
        </Text>
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  stage: { overflow: 'hidden', borderRadius: 22 },
  scene: { position: 'absolute', top: 0, left: 0 },
  tile: { position: 'absolute', alignItems: 'center', justifyContent: 'flex-end', paddingBottom: 2 },
  pill: { minWidth: 26, height: 22, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 8, borderRadius: 11, backgroundColor: 'rgba(0,0,0,0.62)' },
  done: { backgroundColor: 'rgba(0,0,0,0.4)' },
  number: { fontFamily: F.bold, fontSize: 12, color: '#FFFFFF' },
});
