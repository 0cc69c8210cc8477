/*
 * Draws the bar above a game: back button, round line over the title, an optional extra and the
 * help button. It holds no state and decides nothing; presses go straight to the callbacks of the
 * frame around it. Both `LifeFrame` and `TrendShell` use it, so a change here shows in both kinds
 * of room.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { fitOne } from '@/ui/fitText';
import { C, F } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import { gameTitle } from '../../catalogue/gameTitle';

interface LifeHeadProps {
  /**
   * The catalogue id, from which the title is looked up.
   */
  game: string;
  /** Which round this is, above the title. */
  round: string;
  /**
   * The frames pass the leave function of their exit guard here, so a press may lead to a question
   * first.
   */
  onBack: () => void;
  onHelp: () => void;
  /** Beside the title. */
  aside?: ReactNode;
}

/** The head of every game of Desi Life. */
export function LifeHead({ game, round, onBack, onHelp, aside }: LifeHeadProps) {
  // The `aside` may be false or absent, in which case React draws nothing and the words take the
  // room.
  return (
    <View style={styles.head}>
      <PressScale accessibilityLabel="Back" onPress={onBack} style={styles.icon}>
        <Icon name="back" size={24} color={C.white} weight="bold" />
      </PressScale>
      <View style={styles.words}>
        <Text {...fitOne(0.7, 1)} style={styles.round}>
          {round}
        </Text>
        <Text {...fitOne()} role="heading" style={styles.title}>
          {gameTitle(game)}
        </Text>
      </View>
      {aside}
      <PressScale accessibilityLabel="How to play" onPress={onHelp} style={styles.icon}>
        <Text allowFontScaling={false} style={styles.question}>
          ?
        </Text>
      </PressScale>
    </View>
  );
}

/**
 * `minWidth: 0` lets the words shrink beside the fixed 44-point buttons, so a long title can't
 * push them out. The question mark ignores the system font size for the same reason: its box
 * doesn't grow.
 */
const styles = StyleSheet.create({
  head: { width: '100%', maxWidth: 640, height: 48, flexDirection: 'row', alignItems: 'center', alignSelf: 'center', paddingHorizontal: 4 },
  icon: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  words: { flex: 1, minWidth: 0 },
  round: { fontFamily: F.black, fontSize: 11, lineHeight: 14, letterSpacing: 0.6, textTransform: 'uppercase', color: '#FFC98A' },
  title: { fontFamily: F.display, fontSize: 21, lineHeight: 25, letterSpacing: -0.4, color: C.white },
  question: { fontFamily: F.display, fontSize: 20, color: C.white },
});
