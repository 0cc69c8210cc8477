import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Button3D } from '@/ui/Button3D';
import { sfx } from '@/ui/sound/sfx';
import { useColors } from '@/ui/theme';
import { F } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { asksOfOthers, useRematchAsks } from '../rematchAsks';

interface AskHostRematchProps {
  path: string;
  me: string;
  /** Ids of those who are still in the room. */
  here?: readonly string[];
  /** False when the frame did not go out. */
  send: (frame: { type: string }) => unknown;
  hostName?: string | null;
  tone?: 'dark' | 'light';
}

/** Only the host starts the next match; this is how everybody else says that they want one. */
export function AskHostRematch({ path, me, here, send, hostName, tone = 'dark' }: AskHostRematchProps) {
  const { textMuted: muted } = useColors();
  const [sent, setSent] = useState(false);
  const asks = useRematchAsks(path);
  // The room remembers it for a phone that was off.
  const asked = sent || asks.ids.includes(me);
  const { count: others } = asksOfOthers(asks, me, here);

  function ask(): void {
    if (send({ type: 'rematch_ask' }) === false) return;
    setSent(true);
    haptic.success();
    sfx.play('pop');
  }

  return (
    <View style={styles.box}>
      {asked ? (
        <Button3D
          label={`Asked ${hostName ? `@${hostName}` : 'the host'} ✓`}
          accessibilityLabel="Rematch asked. Waiting for the host"
          tone={tone === 'dark' ? 'ghost' : 'white'}
          size="lg"
          disabled
        />
      ) : (
        <Button3D label="Ask host to play again" accessibilityLabel="Ask the host to play again" size="lg" onPress={ask} />
      )}
      {others > 0 && (
        <Text aria-live="polite" style={[styles.line, { color: tone === 'dark' ? 'rgba(255,255,255,0.75)' : muted }]}>
          {`${others} other${others === 1 ? '' : 's'} want a rematch too`}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { gap: 8 },
  line: { fontFamily: F.semi, fontSize: 13, textAlign: 'center' },
});
