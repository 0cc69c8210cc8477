/*
 * Takes a room code from one partner and opens that couples room. Typed text passes through
 * cleanRoomCode before it reaches state, and isRoomCode on that cleaned text decides whether the
 * button works. The button and the keyboard's submit key share one handler.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { RoomCodeInput } from '@/games/rooms/lobby/RoomCodeInput';
import { cleanRoomCode, isRoomCode } from '@/games/rooms/roomCodes';
import { pushOnce } from '@/nav/pushOnce';
import { useColors } from '@/ui/theme';
import { PressScale } from '@/ui/touch/PressScale';
import { lightHaptic } from '../kit/feel';
import { useHubStyles } from './useHubStyles';

export function JoinCode() {
  const s = useHubStyles();
  const { textMuted } = useColors();
  const [code, setCode] = useState('');
  const ready = isRoomCode(code);
  // The check is repeated here because the keyboard can submit while the button is disabled. The
  // haptic sits here too, so both ways in feel alike; the button's own feedback is set to none.
  const join = () => {
    if (!ready) return;
    lightHaptic();
    pushOnce(`/couples-room/${code}`);
  };
  return (
    <View style={s.join}>
      <Text style={s.joinTitle}>Have a code from your partner?</Text>
      <View style={s.joinRow}>
        <RoomCodeInput
          value={code}
          onChangeText={(typed) => setCode(cleanRoomCode(typed))}
          placeholder="ABC234"
          placeholderTextColor={textMuted}
          aria-label="Room code from your partner, 6 characters"
          onSubmitEditing={join}
          style={s.code}
        />
        <PressScale feedback="none" accessibilityRole="button" accessibilityLabel="Join" disabled={!ready} aria-disabled={!ready} onPress={join} style={[s.joinButton, !ready && s.off]}>
          <Text style={s.joinLabel}>Join</Text>
        </PressScale>
      </View>
    </View>
  );
}
