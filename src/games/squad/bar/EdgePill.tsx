/*
 * Draws the squad as a small tab on the right edge, with up to three stacked faces above the
 * number of members. A tap anywhere on it opens the squad; it has no button for the game and only
 * turns its border green while one is on.
 */
import { memo } from 'react';
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { bannerFadeIn, bannerFadeOut } from '@/ui/layers/bannerMotion';
import { C, F } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import { SquadAvatar } from '../AvatarStack';
import { openSquad } from '../squadActions';
import { barAction, onlineCount } from '../squadView';
import type { BarProps } from './Dock';

/**
 * Also the base for stacking: zIndex runs 3, 2, 1, so each face lies over the one below it.
 */
const FACES = 3;

/** The squad at the edge of every other screen. */
export const EdgePill = memo(function EdgePill({ view, me, room }: BarProps) {
  // The pill hangs at 36% of the window's height, 288 on a window of 800, and follows when the
  // window changes.
  const { height } = useWindowDimensions();
  const { name, members, activity } = view;
  const action = barAction(view, me, room);
  // No action, or one that only offers to pick, leaves the pill in its quiet look.
  const live = action !== null && action.kind !== 'pick';
  // Spoken text counts who is online, whereas the number drawn counts all members, so the two can
  // differ.
  const label = `Squad ${name}. ${onlineCount(view)} online.${live ? ` ${activity?.title ?? 'A game'} is on.` : ''}`;
  return (
    <Animated.View entering={bannerFadeIn} exiting={bannerFadeOut} style={[styles.place, { top: Math.round(0.36 * height) }]}>
      <PressScale aria-label={label} accessibilityHint="Opens the squad" feedback="tick" hitSlop={8} onPress={() => openSquad()} style={[styles.pill, live && styles.live]}>
        {members.slice(0, FACES).map((m, i) => (
          <View key={m.id} style={[{ zIndex: FACES - i }, i > 0 && styles.tucked]}>
            <SquadAvatar m={m} size={26} />
          </View>
        ))}
        <Text allowFontScaling={false} style={styles.count}>
          {members.length}
        </Text>
      </PressScale>
    </Animated.View>
  );
});

const styles = StyleSheet.create({
  place: { position: 'absolute', right: 0 },
  pill: {
    alignItems: 'center',
    paddingVertical: 6,
    paddingHorizontal: 4,
    borderTopLeftRadius: 18,
    borderBottomLeftRadius: 18,
    borderWidth: 1,
    borderRightWidth: 0,
    borderColor: 'rgba(206,130,255,0.32)',
    backgroundColor: 'rgba(24,14,40,0.9)',
  },
  live: { borderWidth: 1.5, borderRightWidth: 0, borderColor: C.green },
  tucked: { marginTop: -10 },
  count: { marginTop: 2, fontFamily: F.black, fontSize: 11, lineHeight: 14, color: '#FFFFFF' },
});
