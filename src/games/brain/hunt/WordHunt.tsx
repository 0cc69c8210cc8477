/*
 * Sets up the word hunt screen by handing the shared frame its board, colours, steps and a small
 * worked example.
 */
import { StyleSheet, Text } from 'react-native';
import { C, F } from '@/ui/tokens';
import { Brain2Frame } from '../frame/Brain2Frame';
import { HuntBoard } from './HuntBoard';

const STEPS = [
  { icon: '🔎', text: 'Read today’s theme. Words on that theme hide in the letter grid.' },
  { icon: '👆', text: 'Swipe through touching letters in any direction, even diagonally, to spell a word.' },
  { icon: '💡', text: 'Find every word. Stuck? A hint lights up the start of one.' },
];

/**
 * Levels are off because HuntBoard makes the same kind of grid whatever level it is given.
 */
export const WordHunt = () => (
  <Brain2Frame
    game="word-hunt"
    Board={HuntBoard}
    accent="#41A615"
    tint="#EFF8E8"
    levels={false}
    steps={STEPS}
    example={
      <Text allowFontScaling={false} accessibilityLabel="M, O, M, O, S, in a bent line" style={styles.example}>
        {'M O\n  M O S ✅'}
      </Text>
    }
  />
);

/**
 * The example bends MOMOS over two rows with spaces and a line break, so the spoken label spells
 * it out instead.
 */
const styles = StyleSheet.create({
  example: { alignSelf: 'center', padding: 8, borderRadius: 14, fontFamily: F.black, fontSize: 22, lineHeight: 28, letterSpacing: 3, color: C.ink, backgroundColor: '#DDF0D0' },
});
