/*
 * Provides the surroundings of a trend game: safe margins, gradient, head and a centred column for
 * the game itself. It also routes the back button through the exit guard. Round state, pausing and
 * the how-to stay with the game, which learns of the leave question through `onAsk`.
 */
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { usePlayedNow } from '@/nav/gameOnScreen';
import { FocusScreen } from '@/ui/activity';
import { C } from '@/ui/tokens';
import { endOfIstDay } from '../../puzzles/dayKeys';
import { useGameExitGuard } from '../../rooms/exit/useGameExitGuard';
import { lifeSaveKey } from '../lifeSaves';
import { LifeHead } from './LifeHead';
import { leaveLife } from './leaveLife';
import { TREND_BG } from './trendLook';

interface TrendShellProps {
  game: string;
  day: number;
  /**
   * Decides both the wording of the head and what the guard is told about saving.
   */
  practice: boolean;
  /** Something was done that leaving would lose or park. */
  underWay: boolean;
  onHelp: () => void;
  /** True while the player is asked whether to leave. */
  onAsk?: (asking: boolean) => void;
  children: ReactNode;
}

/** The neon room of the trend games. */
export function TrendShell({ game, day, practice, underWay, onHelp, onAsk, children }: TrendShellProps) {
  // The insets pad the screen, while the gradient is positioned absolutely and fills it behind the
  // content.
  const { top, bottom } = useSafeAreaInsets();
  usePlayedNow();
  // A daily is announced as saved, with the same key that `useTrendSave` writes to and the end of
  // its day as the limit. Practice goes in as fresh and without a key, since nothing of it is
  // kept.
  const leave = useGameExitGuard(practice ? 'fresh' : 'saved', underWay, {
    saveKey: practice ? undefined : lifeSaveKey(game),
    savedUntil: endOfIstDay(day),
    onAsk,
    leave: leaveLife,
  });
  return (
    <FocusScreen statusBar="light" style={{ paddingTop: top, paddingBottom: bottom, backgroundColor: C.ink }}>
      <LinearGradient colors={TREND_BG} style={StyleSheet.absoluteFill} />
      <LifeHead
        game={game}
        round={practice ? 'Practice · no streak pressure' : `Daily #${day} · same for everyone today`}
        onBack={() => leave()}
        onHelp={onHelp}
      />
      <View style={styles.body}>{children}</View>
    </FocusScreen>
  );
}

/**
 * On wide screens the column stops at 560 points and stays in the middle.
 */
const styles = StyleSheet.create({
  body: { flex: 1, width: '100%', maxWidth: 560, alignSelf: 'center' },
});
