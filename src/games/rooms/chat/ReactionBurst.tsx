import { memo, type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useLatest } from '@/motion/useLatest';
import { useCalm } from '@/ui/calm';
import { knowsCalm } from '@/ui/ease';
import { F } from '@/ui/tokens';
import { floating } from './floating';
import { ReactionLayer, type ReactionLayerProps } from './ReactionLayer';

const KEPT = 18;

interface EmojiFloater {
  id: number;
  e: string;
  name: string;
  x: number;
}

export interface ReactionBurstHandle {
  fire: (e: string, name?: string) => void;
}

interface ReactionBurstProps extends Omit<ReactionLayerProps, 'path' | 'rise'> {
  /** Shows the stickers of this room as well. */
  path?: string;
  ref?: Ref<ReactionBurstHandle>;
}

/** Emoji that a screen lets rise by itself. */
export function ReactionBurst({ bottom = 120, path, ref, ...layer }: ReactionBurstProps) {
  const [floaters, setFloaters] = useState<readonly EmojiFloater[]>([]);
  const lastId = useRef(0);
  useImperativeHandle(ref, () => ({
    fire(e, name = '') {
      lastId.current += 1;
      const floater = { id: lastId.current, e, name, x: 8 + 78 * Math.random() };
      setFloaters((old) => [...old, floater].slice(-KEPT));
    },
  }));
  const [remove] = useState(() => (id: number) => setFloaters((old) => old.filter((f) => f.id !== id)));
  return (
    <View aria-hidden style={[styles.layer, { bottom }]}>
      {floaters.map((f) => (
        <FloatingEmoji key={f.id} f={f} onDone={remove} />
      ))}
      {path && <ReactionLayer path={path} bottom={0} {...layer} />}
    </View>
  );
}

export const FloatingEmoji = memo(function FloatingEmoji({ f, onDone }: { f: EmojiFloater; onDone: (id: number) => void }) {
  const calm = useCalm();
  const latest = useLatest({ calm, onDone });
  const t = useSharedValue(0);
  const { id } = f;
  useEffect(() => {
    const done = () => latest.current.onDone(id);
    t.set(
      withTiming(1, { duration: latest.current.calm ? 900 : 2200, easing: Easing.out(Easing.cubic), ...knowsCalm }, () => {
        'worklet';
        scheduleOnRN(done);
      }),
    );
  }, [id, latest, t]);
  const flying = useAnimatedStyle(() =>
    floating(t.get(), { up: calm ? 80 : 340, sway: calm ? 0 : Math.sin(9 * t.get() + id) * 18, big: 1, calm }, false),
  );
  return (
    <Animated.View style={[styles.column, { left: `${f.x}%` }, flying]}>
      <Text allowFontScaling={false} style={styles.emoji}>
        {f.e}
      </Text>
      {f.name !== '' && (
        <Text numberOfLines={1} style={styles.name}>
          {f.name}
        </Text>
      )}
    </Animated.View>
  );
});

const styles = StyleSheet.create({
  layer: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 15, overflow: 'hidden', pointerEvents: 'none' },
  column: { position: 'absolute', bottom: 0, alignItems: 'center' },
  emoji: { fontSize: 38 },
  name: {
    maxWidth: 80,
    paddingHorizontal: 7,
    borderRadius: 9,
    overflow: 'hidden',
    backgroundColor: 'rgba(8,18,22,0.72)',
    fontFamily: F.heavy,
    fontSize: 11,
    lineHeight: 18,
    color: '#FFFFFF',
  },
});
