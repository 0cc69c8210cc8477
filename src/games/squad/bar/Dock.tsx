/*
 * Draws the squad as a floating bar above the tab bar, with faces, name and a status line, plus a
 * button when there is something to do. Tapping the bar opens the squad, while the button either
 * leads to picking a game or opens the one that is on. It slides out of the way by shared values
 * from the navigation chrome and overlays, without a React render per frame. Its height and bottom
 * offset are exported so that other cards can be placed above it.
 */
import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { chromeHide } from '@/nav/chrome';
import { barPadding, DOCK_GAP, TAB_BAR_H } from '@/nav/tabBarSpace';
import { Button3D } from '@/ui/Button3D';
import { fitLines, fitOne } from '@/ui/fitText';
import { bannerBottomOut, bannerFadeIn } from '@/ui/layers/bannerMotion';
import { overlayShown } from '@/ui/layers/overlay';
import { F } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import { AvatarStack } from '../AvatarStack';
import { openSquad, openSquadGame } from '../squadActions';
import { barAction, dockLine, type SquadView } from '../squadView';
import { useCramped } from '../useCramped';

/**
 * Shared with EdgePill, so both forms of the bar take the same input and barAction judges them
 * alike.
 */
export interface BarProps {
  view: SquadView;
  me: string;
  /** The code of the room on screen. */
  room: string | null;
}

/**
 * Fixed, because the proposal card adds it to dockBottom to sit above the dock. Change it here and
 * the rounded ends, at half of it, follow.
 */
export const SQUAD_DOCK_H = 60;
/**
 * Distance from the screen's bottom edge to the dock: the padding for the inset, the tab bar and
 * the gap.
 */
export const dockBottom = (inset: number): number => barPadding(inset) + TAB_BAR_H + DOCK_GAP;

/** The squad over the tab bar. */
export const Dock = memo(function Dock({ view, me, room }: BarProps) {
  const bottom = dockBottom(useSafeAreaInsets().bottom);
  // How far down the dock must travel to leave the screen: its offset, its own height and 24 to
  // spare. With a bottom of 90 that makes 174.
  const away = bottom + SQUAD_DOCK_H + 24;
  // The stronger of the two signals sets the shift, so they don't add up: chrome at 0.5 and no
  // overlay moves it half of away. Only an overlay fades it as well.
  const hiding = useAnimatedStyle(() => ({
    opacity: 1 - overlayShown.get(),
    transform: [{ translateY: Math.max(chromeHide.get(), overlayShown.get()) * away }],
  }));
  const cramped = useCramped();
  // Null means there is nothing to offer, and the button is left out.
  const action = barAction(view, me, room);
  const { name, members, activity } = view;
  // The full line is for screen readers, even when a cramped screen shows the shorter one.
  const line = dockLine(view);
  const picks = action?.kind === 'pick';
  // Picking happens on the squad screen; the other kinds of action go to the game itself.
  const act = () => (picks ? openSquad() : openSquadGame());
  // Entering and exiting sit on the outer view and hiding on the inner one, so the two animations
  // don't compete for the same view's style.
  return (
    <Animated.View pointerEvents="box-none" entering={bannerFadeIn} exiting={bannerBottomOut} style={[styles.place, { bottom }]}>
      <Animated.View style={[styles.dock, activity && !activity.ended && styles.on, hiding]}>
        <PressScale aria-label={`Squad ${name}. ${line}.`} accessibilityHint="Opens the squad" feedback="tick" onPress={() => openSquad()} style={styles.about}>
          <AvatarStack members={members} size={34} max={cramped ? 2 : 3} />
          <View style={styles.words}>
            <Text {...fitLines(cramped ? 2 : 1)} style={[styles.name, cramped && styles.dense]}>
              {name}
            </Text>
            <Text {...fitOne(0.8)} style={styles.line}>
              {dockLine(view, cramped)}
            </Text>
          </View>
        </PressScale>
        {action && (
          <Button3D
            label={picks ? 'Pick game' : action.label}
            tone={picks ? 'yellow' : 'game'}
            size="sm"
            accessibilityLabel={picks ? 'Pick a game for the squad' : `${action.label} ${activity?.title ?? 'game'}`}
            onPress={act}
          />
        )}
      </Animated.View>
    </Animated.View>
  );
});

const styles = StyleSheet.create({
  place: { position: 'absolute', left: 12, right: 12, alignItems: 'center' },
  dock: {
    width: '100%',
    maxWidth: 440,
    height: SQUAD_DOCK_H,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingLeft: 12,
    paddingRight: 8,
    borderRadius: SQUAD_DOCK_H / 2,
    borderWidth: 1,
    borderColor: 'rgba(206,130,255,0.32)',
    backgroundColor: 'rgba(24,14,40,0.97)',
    boxShadow: '0 8px 18px rgba(0,0,0,0.22)',
  },
  on: { borderColor: 'rgba(88,204,2,0.55)' },
  about: { flex: 1, minWidth: 0, height: 52, flexDirection: 'row', alignItems: 'center', gap: 9 },
  words: { flex: 1, minWidth: 0 },
  name: { fontFamily: F.heavy, fontSize: 14, lineHeight: 18, color: '#FFFFFF' },
  dense: { fontSize: 13.5, lineHeight: 16 },
  line: { fontFamily: F.semi, fontSize: 12, lineHeight: 16, color: 'rgba(255,255,255,0.7)' },
});
