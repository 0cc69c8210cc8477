/*
 * Shows a card that invites the phone's owner into a game a squad member has started, with a bar
 * that runs out over its stay. The stay is short over a busy screen and a minute on an idle one,
 * and it changes while the card is up if the screen does. A card moves from shown to late, when
 * only an invisible touch shield is left, and then to gone. It can return from there if the game
 * on its first page ends, so the state has to outlive the card itself.
 */
import { useEffect, useState } from 'react';
import { Text, View } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Avatar } from '@/ui/Avatar';
import { Button3D } from '@/ui/Button3D';
import { knowsCalm } from '@/ui/ease';
import { fitLines } from '@/ui/fitText';
import { bannerBottomOut, bannerFadeIn, bannerTopOut } from '@/ui/layers/bannerMotion';
import { makeStyles } from '@/ui/theme';
import { C, F, radius } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import { UNDERWAY_MS, useArrivalTouch } from '@/ui/touch/useArrivalTouch';
import { GameBadge } from '../GameBadge';
import { openSquadGame, passSquadGame } from '../squadActions';
import { pickForActivity } from '../squadPicks';
import type { SquadActivity, SquadView } from '../squadView';
import { SQUAD_DOCK_H, dockBottom } from './Dock';

/**
 * The last three props describe the screen behind the card and may change during its life; they
 * decide how long it stays and how the game opens.
 */
interface ProposalToastProps {
  activity: SquadActivity;
  view: SquadView;
  docked: boolean;
  /** The game takes the place of what is on screen. */
  replace: boolean;
  /** The path of what is on screen. */
  page: string;
  /** Where nothing else goes on, such as on a result. */
  idle: boolean;
}

const AT_REST_MS = 60_000;

/** Somebody has started a game for everybody. */
export function ProposalToast({ activity, view, docked, replace, page, idle }: ProposalToastProps) {
  const styles = useStyles();
  const { top, bottom } = useSafeAreaInsets();
  // Over the dock it stays 20 seconds, otherwise 10.
  const briefly = docked ? 20_000 : 10_000;
  // The chosen stay in milliseconds. It doubles as a record of which stay is in force, which the
  // checks below compare with AT_REST_MS.
  const [lasts, setLasts] = useState(idle ? AT_REST_MS : briefly);
  const [phase, setPhase] = useState<'shown' | 'late' | 'gone'>('shown');
  // Never updated: it keeps the page the card first appeared on, so a lobby opened later doesn't
  // bring back a card that has run out.
  const [firstPage] = useState(page);
  // Measured while the card is shown, since the shield that follows has no content to give it a
  // height.
  const [height, setHeight] = useState(0);
  const left = useSharedValue(1);
  const pointerEvents = useArrivalTouch(phase);
  // The game on this page has ended, and who missed the card while it ran would sit there alone.
  if (idle && page === firstPage && lasts !== AT_REST_MS) {
    // Setting state during render is allowed here because it makes its own condition false: lasts
    // is now AT_REST_MS, so the next pass skips it. For the same reason a card that has used up
    // its minute stays gone while the page stays idle.
    setLasts(AT_REST_MS);
    setPhase('shown');
  }
  // A room that is still opening looks idle, and a result may lead to a rematch.
  if (!idle && phase === 'shown' && lasts === AT_REST_MS) setLasts(briefly);
  // Runs again when lasts changes, so a new stay begins with a full bar and its whole time. Going
  // from 60 to 10 seconds after one second gives ten more, not nine.
  useEffect(() => {
    left.set(1);
    left.set(withTiming(0, { duration: lasts, easing: Easing.linear, ...knowsCalm }));
    // Both timers start together: with a stay of 10,000 the card turns late at 10,000 and is gone
    // UNDERWAY_MS after that.
    const timers = [setTimeout(() => setPhase('late'), lasts), setTimeout(() => setPhase('gone'), lasts + UNDERWAY_MS)];
    // Clears both, or timers of the former stay would end the new one too soon.
    return () => timers.forEach(clearTimeout);
  }, [lasts, left]);
  const running = useAnimatedStyle(() => ({ transform: [{ scaleX: left.get() }] }));
  // Renders nothing but keeps its state as long as the parent keeps it mounted, which is what lets
  // a result bring the card back.
  if (phase === 'gone') return null;

  const { game, mode, emoji, title, startedBy } = activity;
  const name = startedBy.name.replace(/^@/, '');
  // Undefined when the starter is no longer among the members; the avatar then falls back to the
  // name from the activity.
  const starter = view.members.find(({ id }) => id === startedBy.id);
  // Docked, it stands 10 above the dock's top edge; otherwise it hangs 8 below the top inset. The
  // shield takes the same place as the card.
  const place = docked ? { bottom: dockBottom(bottom) + SQUAD_DOCK_H + 10 } : { top: top + 8 };
  // A tap that was meant for the card makes no move in the game behind it.
  if (phase === 'late') return <View style={[styles.place, place, styles.late, { height }]} />;
  return (
    <Animated.View pointerEvents="box-none" onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)} entering={bannerFadeIn} exiting={docked ? bannerBottomOut : bannerTopOut} style={[styles.place, place]}>
      <View role="alert" aria-live="polite" aria-label={`@${name} started ${title}. Join or not now.`} style={[styles.card, { pointerEvents }]}>
        <View style={styles.row}>
          <View>
            <GameBadge pick={pickForActivity(game, mode) ?? { game, mode, emoji, color: C.purple }} size={46} />
            <View style={styles.face}>
              <Avatar seed={starter?.name ?? name} url={starter?.avatarUrl} size={22} />
            </View>
          </View>
          <View style={styles.words}>
            <Text style={styles.kicker}>SQUAD GAME</Text>
            <Text {...fitLines(2)} style={styles.title}>
              @{name} started {title}
            </Text>
          </View>
        </View>
        <View style={[styles.row, styles.buttons]}>
          <PressScale aria-label="Not now" feedback="tick" onPress={passSquadGame} style={styles.later}>
            <Text style={styles.laterText}>Not now</Text>
          </PressScale>
          <Button3D label={`Join ${emoji}`} size="sm" accessibilityLabel={`Join ${title}`} onPress={() => openSquadGame({ replace })} />
        </View>
        <Animated.View style={[styles.time, running]} />
      </View>
    </Animated.View>
  );
}

const useStyles = makeStyles((c) => ({
  place: { position: 'absolute', left: 12, right: 12, alignItems: 'center' },
  // Without a colour, phones let touches through.
  late: { backgroundColor: '#00000001' },
  card: {
    width: '100%',
    maxWidth: 440,
    gap: 8,
    padding: 14,
    overflow: 'hidden',
    borderRadius: radius.lg,
    backgroundColor: c.elevated,
    boxShadow: '0 8px 22px rgba(0,0,0,0.28)',
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 14 },
  buttons: { justifyContent: 'flex-end', gap: 6 },
  face: { position: 'absolute', right: -6, bottom: -6, borderRadius: 13, borderWidth: 2, borderColor: c.elevated },
  words: { flex: 1, minWidth: 0 },
  kicker: { fontFamily: F.black, fontSize: 10.5, letterSpacing: 1.2, color: c.textMuted },
  title: { fontFamily: F.heavy, fontSize: 15.5, lineHeight: 20, color: c.text },
  later: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 14 },
  laterText: { fontFamily: F.heavy, fontSize: 14.5, color: c.textMuted },
  time: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 3, transformOrigin: 'left', backgroundColor: c.purple },
}));
