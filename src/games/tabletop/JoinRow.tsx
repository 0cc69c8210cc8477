/*
 * Pairs a code field with a Join button. The typed code lives here and leaves only through onJoin,
 * from the keyboard's submit or from the button.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button3D } from '@/ui/Button3D';
import { F } from '@/ui/tokens';
import { RoomCodeInput } from '../rooms/lobby/RoomCodeInput';
import { G, GR } from '../rooms/lobby/gameLook';

interface JoinRowProps {
  /**
   * Gets the text as the field reported it, with no check here, so it has to cope with an empty
   * string.
   */
  onJoin: (code: string) => void;
  /** What the door is at, as its `useRoomEntry` tells it. */
  busy: string | null;
}

/** Into the room of a friend. */
export function JoinRow({ onJoin, busy }: JoinRowProps) {
  const [code, setCode] = useState('');
  // With busy 'join' the button shows loading; any other value that is not null disables it, so a
  // second way in cannot start meanwhile.
  return (
    <View style={styles.row}>
      <RoomCodeInput
        placeholderTextColor={G.muted}
        value={code}
        onChangeText={setCode}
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
