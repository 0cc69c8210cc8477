/*
 * Layout helpers for the demos: a wrapping row, a muted caption, and a row of buttons made from a
 * record of labels and actions.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Button3D } from '../Button3D';
import { useColors } from '../theme';
import { typo } from '../tokens';

/** States side by side. */
export const Row = ({ children }: { children?: ReactNode }) => <View style={styles.row}>{children}</View>;

export function Note({ children }: { children?: ReactNode }) {
  return <Text style={[typo.caption, { color: useColors().textMuted }]}>{children}</Text>;
}

/** Small white buttons, one for each thing to try. */
export function Tries({ of }: { of: Record<string, () => unknown> }) {
  // `void` drops what an action returns, so an async action is not awaited here and has to deal
  // with its own result.
  return (
    <Row>
      {Object.entries(of).map(([label, run]) => (
        <Button3D key={label} label={label} tone="white" size="sm" onPress={() => void run()} />
      ))}
    </Row>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 10 } });
