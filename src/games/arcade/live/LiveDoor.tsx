/*
 * Offers the two ways into a live room: typing a friend's code or opening a new room. Both go
 * through the same entry hook, which tells by its busy state which of the two buttons shows that
 * it is loading.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button3D } from '@/ui/Button3D';
import { F, radius } from '@/ui/tokens';
import { useRoomEntry } from '../../rooms/entry/useRoomEntry';
import { RoomCodeInput } from '../../rooms/lobby/RoomCodeInput';
import { roomHref } from '../../rooms/openRoom';

interface LiveDoorProps {
  game: 'xox' | 'boxes';
  /**
   * Makes the room on the server and resolves to its code; the caller supplies it, so this screen
   * needs no knowledge of the game's settings.
   */
  create: () => Promise<{ code: string }>;
}

/** Opens a live room, or the one that a friend has opened. */
export function LiveDoor({ game, create }: LiveDoorProps) {
  const [code, setCode] = useState('');
  // The route is built from the code of the room that was entered, which for a new room isn't
  // known until `create` has answered.
  const entry = useRoomEntry(game, (opened) => roomHref(game, opened), 'push');
  // Serves both the keyboard's submit key and the Join button.
  const join = () => void entry.join(code);
  return (
    <>
      <View style={styles.row}>
        <RoomCodeInput
          placeholder="FRIEND’S CODE"
          placeholderTextColor="rgba(255,255,255,0.6)"
          value={code}
          onChangeText={setCode}
          onSubmitEditing={join}
          style={styles.code}
        />
        <Button3D label="Join" tone="ghost" loading={entry.busy === 'join'} onPress={join} style={styles.join} />
      </View>
      <Button3D label="Open a room" size="lg" loading={entry.busy === 'create'} onPress={() => void entry.create(create)} />
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8 },
  code: {
    flex: 1,
    minWidth: 0,
    height: 48,
    paddingHorizontal: 14,
    borderRadius: radius.md,
    borderWidth: 1,
    borderColor: 'rgba(255,255,255,0.3)',
    backgroundColor: 'rgba(255,255,255,0.08)',
    fontFamily: F.black,
    fontSize: 16,
    letterSpacing: 2,
    color: '#FFFFFF',
  },
  join: { width: 96 },
});
