/*
 * Takes a typed squad code and joins with it. The keyboard's submit key and the button both run
 * `join`, which checks the code, calls `joinSquad` and on success closes the sheet before opening
 * the squad. A failure leaves the sheet and the typed code in place for another try.
 */
import { useState } from 'react';
import { Text } from 'react-native';
import { failureText } from '@/core/failureText';
import { RoomCodeInput } from '@/games/rooms/lobby/RoomCodeInput';
import { sameScreen } from '@/nav/sameScreen';
import { Button3D } from '@/ui/Button3D';
import { toast } from '@/ui/layers/toastStore';
import { haptic } from '@/ui/touch/haptic';
import { useAlone } from '@/ui/useAlone';
import { G } from '../../rooms/lobby/gameLook';
import { joinSquad, openSquad } from '../squadActions';
import { useSquad } from '../squadStore';
import { isSquadCode } from '../squadView';
import { sheetField } from './sheetField';
import { SquadSheetFrame } from './SquadSheetFrame';

/** Into a squad by the code that a friend has told. */
export function JoinCodeSheet({ onClose }: { onClose: () => void }) {
  const [code, setCode] = useState('');
  const { busy, alone } = useAlone();
  // Code of the squad the member is in, or null. Typing any other code brings up the note about
  // being moved out.
  const held = useSquad((squad) => squad.code);

  const join = (close: (then: () => void) => void) => {
    // The button is disabled for a malformed code, but the keyboard's submit key is not, so the
    // check is needed here as well.
    if (!isSquadCode(code)) {
      haptic.warn();
      toast.err('Squad codes are 6 letters and numbers.');
      return;
    }
    // Taken before the wait, to compare with the screen at the end. If the member has gone
    // elsewhere meanwhile, the sheet closes without pulling them to the squad.
    const stillHere = sameScreen();
    void alone(async () => {
      try {
        await joinSquad(code);
        haptic.success();
        toast.ok('You’re in the squad', '🛋️');
        close(() => stillHere() && openSquad());
      } catch (error) {
        haptic.error();
        toast.err(failureText(error, 'Could not join that squad'));
      }
    });
  };
  return (
    <SquadSheetFrame title="Join a squad" sub="Type the 6-character code your friend shared" onClose={onClose}>
      {(close) => (
        <>
          <RoomCodeInput
            aria-label="Squad code"
            placeholder="ABC234"
            placeholderTextColor={G.faint}
            autoFocus
            value={code}
            onChangeText={setCode}
            onSubmitEditing={() => join(close)}
            style={[sheetField.field, sheetField.code]}
          />
          {held !== null && held !== code && <Text style={sheetField.note}>Joining moves you out of your current squad.</Text>}
          <Button3D label="Join squad" size="lg" disabled={!isSquadCode(code)} loading={busy} onPress={() => join(close)} />
        </>
      )}
    </SquadSheetFrame>
  );
}
