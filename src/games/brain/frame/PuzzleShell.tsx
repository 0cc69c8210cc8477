/*
 * Lays out the page around a puzzle: a header with back, title, day, favourite heart and help, and
 * the board below it. It holds no game state; the caller passes in the day, the streak and what
 * the buttons do. Whatever is given as over comes last, outside the body, so a pause screen is
 * drawn above header and board alike.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon } from '@/art/Icon';
import { usePlayedNow } from '@/nav/gameOnScreen';
import { FocusScreen } from '@/ui/activity';
import { fitOne } from '@/ui/fitText';
import { C, F } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import { HeaderHeart } from '../../catalogue/favourites/HeaderHeart';
import { gameTitle } from '../../catalogue/gameTitle';

interface PuzzleShellProps {
  game: string;
  /** Null in practice. */
  day: number | null;
  /** Days in a row. */
  streak: number;
  /**
   * Fills the whole screen, also behind the status bar, as the insets are padding inside it.
   */
  tint: string;
  onHelp: () => void;
  /**
   * Leaves the decision to the caller, who may first ask whether to go.
   */
  onBack: () => void;
  /** Beside the title. */
  aside?: ReactNode;
  /** Covers the whole page. */
  over?: ReactNode;
  /**
   * The board, which gets all the height under the header and at most 640 points of width,
   * centred.
   */
  children: ReactNode;
}

/** The page of every puzzle of the brain corner. */
export function PuzzleShell({ game, day, streak, tint, onHelp, onBack, aside, over, children }: PuzzleShellProps) {
  const { top, bottom } = useSafeAreaInsets();
  const title = gameTitle(game);
  // Called without condition, so whatever shows this shell counts as being played, in practice
  // too.
  usePlayedNow();
  return (
    <FocusScreen statusBar="dark" style={{ paddingTop: top, paddingBottom: bottom, backgroundColor: tint }}>
      <View style={styles.head}>
        <PressScale accessibilityLabel="Back" feedback="tick" onPress={onBack} style={styles.icon}>
          <Icon name="back" size={24} color={C.ink} weight="bold" />
        </PressScale>
        <View style={styles.words}>
          {/* Beside a clock there is no room for it to grow. */}
          <Text {...fitOne(0.8, aside ? 1 : undefined)} role="heading" style={styles.title}>
            {title}
          </Text>
          <Text {...fitOne()} style={styles.line}>
            {day === null ? 'Practice' : `Puzzle #${day}${streak > 0 ? `  ·  🔥 ${streak}` : ''}`}
          </Text>
        </View>
        {aside}
        <HeaderHeart gameKey={game} name={title} tone="light" />
        <PressScale accessibilityLabel="How to play" feedback="tick" onPress={onHelp} style={styles.icon}>
          <Text allowFontScaling={false} style={styles.question}>
            ?
          </Text>
        </PressScale>
      </View>
      <View style={styles.body}>{children}</View>
      {over}
    </FocusScreen>
  );
}

/**
 * The two buttons have a fixed width and the words take what is left, so a long title shrinks
 * instead of pushing them out. Its two lines need 24 + 15 = 39 of the 52 points in height.
 */
const styles = StyleSheet.create({
  head: { height: 52, flexDirection: 'row', alignItems: 'center', gap: 2, paddingHorizontal: 4 },
  icon: { width: 44, height: 48, alignItems: 'center', justifyContent: 'center' },
  words: { flex: 1, minWidth: 0 },
  title: { fontFamily: F.display, fontSize: 20, lineHeight: 24, letterSpacing: -0.4, color: C.ink },
  line: { fontFamily: F.bold, fontSize: 12, lineHeight: 15, color: C.muted },
  question: { fontFamily: F.display, fontSize: 20, color: C.ink },
  body: { flex: 1, width: '100%', maxWidth: 640, alignSelf: 'center' },
});
