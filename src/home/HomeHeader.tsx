/*
 * Lays out the top of Home: the identity row, the level bar and those shelves that are to appear
 * at once. What it shows depends on the profile, the room on the screen, the hour, and which
 * screens and optional parts the app has. The identity row takes `headStyle` from its parent,
 * while the level row and the shelves keep their own look. Each piece is wrapped in `Arriving` or
 * `SafePart`, for its entrance or to set it apart from the rest.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { type ComponentProps, type ReactNode, useSyncExternalStore } from 'react';
import { Text, useWindowDimensions, View } from 'react-native';
import Animated, { FadeInUp } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { OwnProfile } from '@/core/records/profile';
import { useSession } from '@/core/session/SessionProvider';
import { openDrawer } from '@/nav/drawer';
import { hasScreen } from '@/nav/knownScreens';
import { onAppState } from '@/platform/appState';
import { Avatar } from '@/ui/Avatar';
import { useCalm } from '@/ui/calm';
import { dense, fitOne } from '@/ui/fitText';
import { PressScale } from '@/ui/touch/PressScale';
import { SafePart } from '@/ui/SafePart';
import { makeStyles, makeThemed } from '@/ui/theme';
import { F, home, levelFor, slopFor } from '@/ui/tokens';
import { useReturn } from '@/ui/useReturn';
import { Flame } from './Flame';
import { HOME_PARTS } from './shelves/homeParts';
import { greetingFor, homeHeaderLayout } from './headerLayout';
import { MessagesButton } from './MessagesButton';

interface HomeHeaderProps {
  me: OwnProfile | null;
  /** Of the identity row, which gives way to the bar that takes its place. */
  headStyle: ComponentProps<typeof Animated.View>['style'];
}

/**
 * An optional part, read once when the module loads; each use has to check that it is there.
 */
const { Points } = HOME_PARTS;
/**
 * The least share of the track that is filled, so that a new level at 0 still shows a 3% sliver,
 * while a progress of 0.4 gives 40%.
 */
const LEAST_FILL = 0.03;
const useLevelFill = makeThemed((_, scheme) => home[scheme].plumPink);
const LEFT = { x: 0, y: 0.5 };
const RIGHT = { x: 1, y: 0.5 };
/**
 * Returns a plain number, as a store snapshot must compare equal between renders; a fresh `Date`
 * would differ each time.
 */
const hourNow = () => new Date().getHours();

/** Who is here, how far they have come, and what else is going on. */
export function HomeHeader({ me, headStyle }: HomeHeaderProps) {
  const styles = useStyles();
  const levelFill = useLevelFill();
  const { top } = useSafeAreaInsets();
  const { width, fontScale } = useWindowDimensions();
  // The app state serves only as the signal to read the clock again, so a greeting from the
  // morning is replaced when the app returns in the evening.
  const hour = useSyncExternalStore(onAppState, hourNow, hourNow);
  const messages = hasScreen('/friends');
  // Widths set aside for the two optional items; a missing one takes no room. The 44 matches
  // `SIZE` in the messages button and has to change with it.
  const room = { icon: messages ? 44 : 0, points: Points ? 76 : 0 };
  // `compact` moves the points from the identity row to the level row, where they appear in the
  // small size; they are never in both.
  const { compact, shortGreet } = homeHeaderLayout(width, fontScale, room);
  // Leaves out shelves whose screen the app doesn't have. Of the rest only those marked `atOnce`
  // are drawn here; `HomeShelves` draws the others among the posts.
  const shelves = HOME_PARTS.shelves.filter(({ opens }) => hasScreen(opens));
  // Without a profile the header still renders in full, at 0 XP, with stand-by names and a streak
  // of 0.
  const xp = me?.xp ?? 0;
  const { level, progress, toNext } = levelFor(xp);
  // A game elsewhere may have moved the streak and the level.
  const { refreshMe } = useSession();
  // Fires on coming back to the screen, not on the first showing. The new values arrive through
  // `me`, so the result isn't awaited.
  useReturn(() => void refreshMe());

  return (
    <View style={{ paddingTop: top + 8 }}>
      <Animated.View style={[styles.row, headStyle]}>
        <Arriving>
          <PressScale aria-label="Open menu" hitSlop={slopFor(40)} onPress={openDrawer}>
            <Avatar seed={me?.username || 'you'} url={me?.avatar_url} size={40} />
          </PressScale>
        </Arriving>
        <Arriving style={styles.words}>
          <Text {...fitOne(0.8)} style={styles.greeting}>
            {greetingFor(hour, shortGreet)}
          </Text>
          <Text {...fitOne(0.6)} style={styles.name}>
            @{me?.username || 'roaster'}
          </Text>
        </Arriving>
        <Arriving delay={60}>
          <Flame n={me?.streak_count ?? 0} />
        </Arriving>
        {Points && !compact && (
          <Arriving delay={120}>
            <Points fallback={xp} size="md" />
          </Arriving>
        )}
        {messages && (
          <Arriving delay={170}>
            <MessagesButton />
          </Arriving>
        )}
      </Animated.View>

      <Arriving delay={260} style={styles.levelRow}>
        <Text {...dense} style={styles.level}>
          LVL {level}
        </Text>
        <View style={styles.track}>
          <LinearGradient
            colors={levelFill}
            start={LEFT}
            end={RIGHT}
            style={[styles.fill, { width: `${Math.max(progress, LEAST_FILL) * 100}%` }]}
          />
        </View>
        <Text {...dense} style={styles.toGo}>
          {toNext} XP to go
        </Text>
        {Points && compact && <Points fallback={xp} size="sm" />}
      </Arriving>

      {shelves.map(
        ({ key, Shelf, atOnce }) =>
          atOnce && (
            <SafePart key={key} source={`shelf:${key}`}>
              <Shelf />
            </SafePart>
          ),
      )}
    </View>
  );
}

interface ArrivingProps {
  /**
   * In milliseconds. The callers step it up from left to right, 0, 60, 120 and 170, and the level
   * row follows at 260.
   */
  delay?: number;
  style?: ComponentProps<typeof Animated.View>['style'];
  children: ReactNode;
}

/** The parts of the header fade down into place one after another. */
function Arriving({ delay = 0, style, children }: ArrivingProps) {
  // Under `calm` no entrance is passed at all, so the parts stand in place from the first frame.
  const calm = useCalm();
  return (
    <Animated.View entering={calm ? undefined : FadeInUp.delay(delay)} style={style}>
      {children}
    </Animated.View>
  );
}

const useStyles = makeStyles((c) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 16 },
  words: { flex: 1, minWidth: 0, marginLeft: 2 },
  greeting: { fontFamily: F.display, fontSize: 18, lineHeight: 23, letterSpacing: -0.4, color: c.text },
  name: { fontFamily: F.semi, fontSize: 13, lineHeight: 17, color: c.textMuted },
  levelRow: { flexDirection: 'row', alignItems: 'center', gap: 10, paddingHorizontal: 16, marginTop: 14, marginBottom: 16 },
  level: { fontFamily: F.heavy, fontSize: 13, color: c.text },
  track: { flex: 1, height: 8, borderRadius: 4, overflow: 'hidden', backgroundColor: c.separatorBand },
  fill: { height: 8, borderRadius: 4 },
  toGo: { fontFamily: F.semi, fontSize: 13, color: c.textMuted },
}));
