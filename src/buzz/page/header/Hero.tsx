/*
 * Puts a follow and a share button inside the hero and plays a short celebration when someone
 * starts to follow. Whether the page is followed is owned by the parent: a press calls back, and
 * the label, icon and colours change once the new `following` prop arrives. Only the button's
 * scale lives here, as a shared value that animates without rendering again.
 */
import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withSequence, withSpring, withTiming } from 'react-native-reanimated';
import { Icon } from '@/art/Icon';
import { celebrate } from '@/motion/Confetti';
import { useCalm } from '@/ui/calm';
import { fitOne } from '@/ui/fitText';
import { PressScale } from '@/ui/touch/PressScale';
import { C, F, radius, slopFor } from '@/ui/tokens';
import { ESPRESSO, ORANGE } from '../../board/boardColors';
import type { BuzzEntityPage } from '../../buzzEntityPage';
import { entityEmoji } from '../../buzzRules';
import type { BuzzImageEditor } from '../../pictures/useBuzzImageEditor';
import { BuzzHero } from './BuzzHero';
import { followLabel } from './followLabel';

/**
 * A minimum and not a fixed height, so larger text can stretch the buttons. The touch slop is
 * worked out from the same number.
 */
const BUTTON_H = 46;

interface HeroProps {
  d: BuzzEntityPage;
  top: number;
  meta?: string | null;
  following: boolean;
  onFollow: () => void;
  onShare: () => void;
  editor: BuzzImageEditor;
}

/** The hero with its two buttons. */
export const HeroImpl = memo(function HeroImpl({ d, top, meta, following, onFollow, onShare, editor }: HeroProps) {
  const { name } = d.entity;
  const calm = useCalm();
  const scale = useSharedValue(1);
  const popping = useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }));

  const follow = () => {
    // `following` still holds the state from before the press, so the celebration plays on a
    // follow and not on an unfollow. Calm mode skips both the bounce and the confetti.
    if (!following && !calm) {
      // Shrinks to 92% in 80 ms, then springs back. Damping 9 is far below the critical value of
      // about 36 (2 × √320), so the button overshoots its full size before it settles.
      scale.set(withSequence(withTiming(0.92, { duration: 80 }), withSpring(1, { damping: 9, stiffness: 320, mass: 1 })));
      celebrate({ emojis: [entityEmoji(d.entity), '🔥'], count: 14 });
    }
    // Outside the condition, because unfollowing and calm mode must reach the parent too.
    onFollow();
  };
  return (
    <BuzzHero d={d} top={top} meta={meta} modes={editor.modes} onEdit={editor.open} onRetry={editor.retry}>
      <View style={styles.actions}>
        <Animated.View style={[styles.wide, popping]}>
          <PressScale
            aria-label={followLabel(name, following)}
            aria-selected={following}
            feedback="none"
            hitSlop={slopFor(BUTTON_H)}
            onPress={follow}
            style={[styles.button, styles.follow, following && styles.followOn]}
          >
            <Icon name={following ? 'check' : 'plus'} size={17} color={following ? C.white : ESPRESSO} />
            <Text {...fitOne()} style={[styles.label, !following && styles.labelOnOrange]}>
              {following ? 'Following' : 'Follow'}
            </Text>
          </PressScale>
        </Animated.View>
        <PressScale aria-label={`Share ${name}`} feedback="none" hitSlop={slopFor(BUTTON_H)} onPress={onShare} style={[styles.button, styles.share]}>
          <Icon name="share" size={18} color={C.white} />
          <Text {...fitOne()} style={styles.label}>
            Share
          </Text>
        </PressScale>
      </View>
    </BuzzHero>
  );
});

/**
 * The row itself lets touches through and only its buttons catch them. followOn is listed after
 * follow in the style array, so it replaces the colours but keeps the 1.5 border, and the button's
 * size doesn't jump.
 */
const styles = StyleSheet.create({
  actions: { flexDirection: 'row', gap: 10, marginTop: 4, pointerEvents: 'box-none' },
  wide: { flex: 1 },
  button: {
    minHeight: BUTTON_H,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 7,
    paddingHorizontal: 18,
    borderRadius: radius.pill,
  },
  follow: { borderWidth: 1.5, borderColor: ORANGE, backgroundColor: ORANGE },
  followOn: { borderColor: 'rgba(255,255,255,0.60)', backgroundColor: 'rgba(255,255,255,0.10)' },
  share: { borderWidth: 1, borderColor: 'rgba(255,255,255,0.14)', backgroundColor: 'rgba(0,0,0,0.45)' },
  label: { fontFamily: F.black, fontSize: 15.5, color: C.white },
  labelOnOrange: { color: ESPRESSO },
});
