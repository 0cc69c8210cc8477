/*
 * Takes a room code and opens that deck room. What is typed passes through `cleanRoomCode` before
 * it is stored, so `isRoomCode`, the field and the route all work on the same cleaned text. The
 * button and the keyboard's submit key both end in `join`.
 */
import { useState } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { pushOnce } from '@/nav/pushOnce';
import { Button3D } from '@/ui/Button3D';
import { dense } from '@/ui/fitText';
import { makeStyles } from '@/ui/theme';
import { F, radius } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { RoomCodeInput } from '../../rooms/lobby/RoomCodeInput';
import { cleanRoomCode, isRoomCode } from '../../rooms/roomCodes';

/** The way into a friend's deck battle. */
export function JoinDeckCode({ style }: { style?: StyleProp<ViewStyle> }) {
  const themed = useStyles();
  const [code, setCode] = useState('');
  const valid = isRoomCode(code);
  const join = () => {
    // The disabled button doesn't cover the keyboard's submit key, which calls `join` with
    // whatever is there. Without this check an unfinished code would be opened as a room.
    if (!valid) return;
    haptic.tap();
    pushOnce(`/deck-room/${code}`);
    // Clears the field after the route has been built, so an old code isn't waiting if the player
    // returns to this panel.
    setCode('');
  };
  return (
    <View style={[themed.panel, style]}>
      <Text {...dense} style={themed.label}>
        GOT A DECK BATTLE CODE?
      </Text>
      <View style={styles.row}>
        <RoomCodeInput
          aria-label="Room code, 6 letters and numbers"
          placeholder="ABC234"
          placeholderTextColor={themed.hint.color}
          value={code}
          onChangeText={(typed) => setCode(cleanRoomCode(typed))}
          autoComplete="off"
          onSubmitEditing={join}
          maxFontSizeMultiplier={1.2}
          style={themed.field}
        />
        <Button3D label="Join" accessibilityLabel="Join room" tone="blue" disabled={!valid} onPress={join} style={styles.join} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  join: { width: 92 },
});

/**
 * `hint` is never used as a style. It holds the themed colour for the placeholder, which the input
 * takes as a plain colour value.
 */
const useStyles = makeStyles((c) => ({
  panel: { gap: 8, padding: 14, borderRadius: radius.lg, backgroundColor: c.surface },
  label: { fontFamily: F.black, fontSize: 12, letterSpacing: 0.8, color: c.textMuted },
  hint: { color: c.placeholder },
  field: { flex: 1, minWidth: 0, height: 50, paddingHorizontal: 14, borderRadius: radius.md, backgroundColor: c.surface2, fontFamily: F.display, fontSize: 22, letterSpacing: 5, color: c.text },
}));
