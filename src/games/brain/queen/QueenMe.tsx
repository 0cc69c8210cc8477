/*
 * Hands the Queen Me board, its colours, rules and a small example to the shared Brain2Frame.
 */
import { StyleSheet, Text } from 'react-native';
import { Brain2Frame } from '../frame/Brain2Frame';
import { QueenBoard } from './QueenBoard';

/**
 * The tap order told here has to match what QueenBoard does with a tap.
 */
const STEPS = [
  { icon: '👑', text: 'Place one crown in every row, every column and every colour zone.' },
  { icon: '🚫', text: 'Crowns can’t touch each other, not even diagonally.' },
  { icon: '👆', text: 'Tap once for ✕ (your notes), twice for 👑. Fastest solve flexes hardest.' },
];

/**
 * The example is drawn in emoji, so it carries a spoken label of its own.
 */
export const QueenMe = () => (
  <Brain2Frame
    game="queen-me"
    Board={QueenBoard}
    accent="#9D71E0"
    tint="#F5EEFF"
    steps={STEPS}
    example={
      <Text allowFontScaling={false} accessibilityLabel="A crown between two others' zones" style={styles.example}>
        {'🟪👑🟪\n🟨🟨🟨'}
      </Text>
    }
  />
);

const styles = StyleSheet.create({ example: { fontSize: 30, lineHeight: 36, textAlign: 'center' } });
