import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon } from '@/art/Icon';
import { FocusScreen } from '@/ui/activity';
import { fitOne } from '@/ui/fitText';
import { C, F } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import { gameTitle } from '../../catalogue/gameTitle';
import { LifeIllustration } from '../../play/art/LifeIllustration';
import { useGameExitGuard } from '../../rooms/exit/useGameExitGuard';
import { lifeSaveKey } from '../lifeSaves';
import { leaveLife } from './leaveLife';
import { TREND_BG } from './trendLook';

interface TrendShellProps {
  game: string;
  day: number;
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
  const { top, bottom } = useSafeAreaInsets();
  const leave = useGameExitGuard(practice ? 'fresh' : 'saved', underWay, {
    saveKey: practice ? undefined : lifeSaveKey(game),
    onAsk,
    leave: leaveLife,
  });
  return (
    <FocusScreen statusBar="light" style={{ paddingTop: top, paddingBottom: bottom, backgroundColor: C.ink }}>
      <LinearGradient colors={TREND_BG} style={StyleSheet.absoluteFill} />
      <View style={styles.head}>
        <PressScale accessibilityLabel="Back" onPress={() => leave()} style={styles.round}>
          <Icon name="back" size={22} color={C.white} weight="bold" />
        </PressScale>
        <LifeIllustration id={game} size={34} />
        <View style={styles.words}>
          <Text {...fitOne()} role="heading" style={styles.title}>
            {gameTitle(game)}
          </Text>
          <Text {...fitOne()} style={styles.sub}>
            {practice ? 'Practice · no streak pressure' : `Daily #${day} · same for everyone today`}
          </Text>
        </View>
        <PressScale accessibilityLabel="How to play" onPress={onHelp} style={styles.round}>
          <Text allowFontScaling={false} style={styles.question}>
            ?
          </Text>
        </PressScale>
      </View>
      <View style={styles.body}>{children}</View>
    </FocusScreen>
  );
}

const styles = StyleSheet.create({
  head: { width: '100%', maxWidth: 560, height: 54, flexDirection: 'row', alignItems: 'center', alignSelf: 'center', gap: 8, paddingHorizontal: 8 },
  round: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center', borderRadius: 22, backgroundColor: 'rgba(255,255,255,0.1)' },
  words: { flex: 1, minWidth: 0 },
  title: { fontFamily: F.display, fontSize: 20, lineHeight: 24, letterSpacing: -0.4, color: C.white },
  sub: { fontFamily: F.bold, fontSize: 11.5, lineHeight: 15, color: 'rgba(255,255,255,0.7)' },
  question: { fontFamily: F.display, fontSize: 20, color: C.white },
  body: { flex: 1, width: '100%', maxWidth: 560, alignSelf: 'center' },
});
