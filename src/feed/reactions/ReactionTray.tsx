/*
 * Shows the row of reactions that can be picked, with the hovered one lifted and labelled and the
 * others slightly shrunk. The parent owns the state: it passes the layout, the hovered index and
 * the current reaction, and each item animates towards what these say. A sticky tray takes touches
 * itself, through its items and a backdrop that closes it, while any other tray lets touches
 * through and merely mirrors `hover`. In calm mode the items neither move nor scale.
 */
import { memo, useEffect } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import Animated, { FadeIn, useAnimatedStyle, useSharedValue, withDelay, withSpring } from 'react-native-reanimated';
import { POST_REACTIONS, type PostReaction, REACTION_META } from '@/core/posts/reactionRules';
import { useCalm } from '@/ui/calm';
import { knowsCalm } from '@/ui/ease';
import { DENSE_MAX_SCALE } from '@/ui/textScale';
import { useTheme } from '@/ui/theme';
import { C, F } from '@/ui/tokens';
import { ReactionIcon } from '../ReactionIcon';
import type { TrayState } from './useReactionTray';

interface ReactionTrayProps {
  state: TrayState;
  /**
   * Index into `POST_REACTIONS`. A negative value means that nothing is hovered, and then no item
   * is dimmed either.
   */
  hover: number;
  current: PostReaction | null;
  onPick: (index: number) => void;
  onClose: () => void;
  /** For use over pictures. */
  dark?: boolean;
}

export function ReactionTray({ state: { layout, sticky }, hover, current, onPick, onClose, dark = false }: ReactionTrayProps) {
  const { isDark } = useTheme();
  const calm = useCalm();
  const { x, y, w, h, item, below } = layout;
  return (
    <View accessibilityViewIsModal={sticky} aria-modal={sticky} style={[styles.layer, { pointerEvents: sticky ? 'auto' : 'none' }]}>
      {sticky && <Pressable role="button" aria-label="Close reactions" onPress={onClose} style={styles.layer} />}
      <Animated.View
        entering={FadeIn.duration(calm ? 120 : 140)}
        style={[
          styles.tray,
          dark || isDark ? styles.dark : styles.light,
          { left: x, top: y, width: w, height: h, borderRadius: h / 2 },
        ]}
      >
        {POST_REACTIONS.map((r, i) => (
          <TrayItem
            key={r}
            r={r}
            i={i}
            size={item}
            hovered={i === hover}
            dim={hover >= 0 && i !== hover}
            chosen={r === current}
            below={below}
            calm={calm}
            onPress={sticky ? onPick : undefined}
          />
        ))}
      </Animated.View>
    </View>
  );
}

interface TrayItemProps {
  r: PostReaction;
  i: number;
  size: number;
  hovered: boolean;
  dim: boolean;
  chosen: boolean;
  /**
   * Moves the hovered item down instead of up and puts its label under the cell.
   */
  below: boolean;
  calm: boolean;
  /**
   * Missing while the tray isn't sticky; the item is then drawn without a `Pressable`.
   */
  onPress?: (index: number) => void;
}

/**
 * Both springs are underdamped, so they overshoot a little: 11 / (2 * sqrt(320 * 0.6)) is about
 * 0.4, and below 1 a spring swings past its goal.
 */
const arriving = { damping: 11, stiffness: 320, mass: 0.6 };
const hovering = { damping: 10, stiffness: 380, mass: 0.5 };

export const TrayItem = memo(function TrayItem({ r, i, size, hovered, dim, chosen, below, calm, onPress }: TrayItemProps) {
  const { label, color } = REACTION_META[r];
  // Calm mode starts at the end value, because the effect below doesn't run the entrance then.
  const shown = useSharedValue(calm ? 1 : 0);
  const lifted = useSharedValue(0);
  // Items arrive one after the other, 24 ms apart: the first at once, the fourth after 72 ms.
  useEffect(() => {
    if (!calm) shown.set(withDelay(24 * i, withSpring(1, arriving)));
  }, [shown, calm, i]);
  // One value holds three states: 1 is hovered, 0 at rest, -1 dimmed because another item is
  // hovered. A single spring can thus run from any state to any other without a jump.
  useEffect(() => {
    if (calm) lifted.set(hovered ? 1 : 0);
    else lifted.set(withSpring(hovered ? 1 : dim ? -1 : 0, { ...hovering, ...knowsCalm }));
  }, [lifted, calm, hovered, dim]);

  // Splits `lifted` into its positive and negative half. With a size of 40 and the tray above, a
  // hovered item ends at -15.2 and scale 1.55, a dimmed one at scale 0.88. `now` multiplies the
  // scale, so items also grow from nothing as they arrive.
  const moving = useAnimatedStyle(() => {
    const now = shown.get();
    if (calm) return { opacity: now };
    const lift = Math.max(0, lifted.get());
    const shrink = Math.max(0, -lifted.get());
    return {
      opacity: now,
      transform: [
        { translateY: (1 - now) * 14 + lift * size * (below ? 0.3 : -0.38) },
        { scale: now * (1 + 0.55 * lift - 0.12 * shrink) },
      ],
    };
  });

  const cell = { width: size, height: size };
  // The lane reaches 60 beyond the cell on both sides, which lets a label be wider than its icon
  // and stay centred. The dot marks the current reaction and gives way to the label during hover.
  const content = (
    <>
      <ReactionIcon r={r} size={size * 0.82} animated={hovered} />
      {hovered && (
        <View style={[styles.lane, below ? { top: size + 2 } : { bottom: size + 4 }]}>
          <Text
            numberOfLines={1}
            maxFontSizeMultiplier={DENSE_MAX_SCALE}
            style={[styles.label, calm && styles.calmLabel, { backgroundColor: color, color: r === 'wow' ? C.ink : C.white }]}
          >
            {label}
          </Text>
        </View>
      )}
      {chosen && !hovered && <View style={[styles.dot, { backgroundColor: color }]} />}
    </>
  );
  // `front` raises the hovered cell, which would otherwise be covered by the siblings drawn after
  // it.
  return (
    <Animated.View style={[styles.cell, cell, hovered && styles.front, moving]}>
      {onPress ? (
        <Pressable
          role="button"
          aria-label={`React ${label}`}
          aria-selected={chosen}
          aria-pressed={chosen}
          hitSlop={4}
          onPress={() => onPress(i)}
          style={[styles.cell, cell]}
        >
          {content}
        </Pressable>
      ) : (
        content
      )}
    </Animated.View>
  );
});

/**
 * Calm cells don't scale, so `calmLabel` sets size 13 directly, close to the 9 * 1.55 = 13.95 that
 * a lifted label reaches.
 */
const styles = StyleSheet.create({
  layer: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 },
  tray: { position: 'absolute', flexDirection: 'row', padding: 8 },
  light: { backgroundColor: 'rgba(255,255,255,0.97)', boxShadow: '0px 8px 24px rgba(14,26,31,0.18)' },
  dark: { backgroundColor: 'rgba(37,47,50,0.97)' },
  cell: { alignItems: 'center', justifyContent: 'center' },
  front: { zIndex: 1 },
  lane: { position: 'absolute', left: -60, right: -60, alignItems: 'center' },
  // It grows with its cell.
  label: {
    fontFamily: F.heavy,
    fontSize: 9,
    lineHeight: 12,
    paddingHorizontal: 6,
    paddingVertical: 2,
    borderRadius: 8,
    overflow: 'hidden',
  },
  calmLabel: { fontSize: 13, lineHeight: 17, paddingHorizontal: 9 },
  dot: { position: 'absolute', bottom: -2, width: 5, height: 5, borderRadius: 2.5 },
});
