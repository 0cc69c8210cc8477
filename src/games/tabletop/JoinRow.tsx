import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button3D } from '@/ui/Button3D';
import { F } from '@/ui/tokens';
import { TypingInput } from '@/ui/TypingInput';
import { G, GR } from '../rooms/lobby/gameLook';
import { roomCodeInput } from '../rooms/roomCodes';

interface JoinRowProps {
  onJoin: (code: string) => void;
  /** What the door is at, as its `useRoomEntry` tells it. */
  busy: string | null;
}

/** Into the room of a friend. */
export function JoinRow({ onJoin, busy }: JoinRowProps) {
  const [code, setCode] = useState('');
  return (
    <View style={styles.row}>
      <TypingInput
        aria-label="Room code"
        placeholder="ROOM CODE"
        placeholderTextColor={G.muted}
        autoCapitalize="characters"
        autoCorrect={false}
        returnKeyType="go"
        value={code}
        onChangeText={(typed) => setCode(roomCodeInput(typed))}
        onSubmitEditing={() => onJoin(code)}
        style={styles.code}
      />
      <Button3D label="Join" tone="ghost" loading={busy === 'join'} disabled={busy !== null && busy !== 'join'} onPress={() => onJoin(code)} style={styles.join} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8 },
  code: {
    flex: 1,
    minWidth: 0,
    height: 48,
    paddingHorizontal: 14,
    borderRadius: GR.button,
    backgroundColor: G.raised,
    fontFamily: F.black,
    fontSize: 18,
    letterSpacing: 3,
    color: G.text,
  },
  join: { width: 96 },
});
