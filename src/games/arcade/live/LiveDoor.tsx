import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { failureText } from '@/core/failureText';
import { Button3D } from '@/ui/Button3D';
import { toast } from '@/ui/layers/toastStore';
import { F, radius } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { closedRoomNotice } from '../../rooms/entry/closedRoomNotice';
import { useSingleFlight } from '../../rooms/entry/useSingleFlight';
import { RoomCodeInput } from '../../rooms/lobby/RoomCodeInput';
import { openRoom } from '../../rooms/openRoom';
import { roomCodeProblem } from '../../rooms/roomCodes';

interface LiveDoorProps {
  game: 'xox' | 'boxes';
  create: () => Promise<{ code: string }>;
}

/** Opens a live room, or the one that a friend has opened. */
export function LiveDoor({ game, create }: LiveDoorProps) {
  const [code, setCode] = useState('');
  const [busy, setBusy] = useState(false);
  const single = useSingleFlight();
  const open = single(async () => {
    haptic.tap();
    setBusy(true);
    try {
      openRoom(game, (await create()).code);
    } catch (error) {
      toast.err(failureText(error, 'Could not create a room.'), '📡');
    }
    setBusy(false);
  });
  const join = single(async () => {
    const problem = roomCodeProblem(code);
    if (problem) toast.info(problem, '🔢');
    else if (!(await closedRoomNotice(game, code))) openRoom(game, code);
  });
  return (
    <>
      <View style={styles.row}>
        <RoomCodeInput
          placeholder="FRIEND’S CODE"
          placeholderTextColor="rgba(255,255,255,0.6)"
          value={code}
          onChangeText={setCode}
          onSubmitEditing={() => void join()}
          style={styles.code}
        />
        <Button3D label="Join" tone="ghost" onPress={() => void join()} style={styles.join} />
      </View>
      <Button3D label="Open a room" size="lg" loading={busy} onPress={() => void open()} />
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
