import { useState } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { ShakeToRoast } from '@/motion/ShakeToRoast';
import { Button3D } from '@/ui/Button3D';
import { C, radius } from '@/ui/tokens';
import { RoomCodeInput } from './RoomCodeInput';
import { s } from './matte';

interface JoinByCodeProps {
  /** False for a code that led nowhere. */
  onJoin: (code: string) => Promise<boolean>;
  /** What the lobby is at, as its `useRoomEntry` tells it. */
  busy: string | null;
  fieldStyle?: StyleProp<ViewStyle>;
}

/** The other way into a lobby's game: somebody else's room. */
export function JoinByCode({ onJoin, busy, fieldStyle }: JoinByCodeProps) {
  const [code, setCode] = useState('');
  const [misses, setMisses] = useState(0);
  const join = async () => {
    if (!(await onJoin(code))) setMisses((times) => times + 1);
  };
  return (
    <>
      <View style={s.orRow}>
        <View style={s.orLine} />
        <Text style={s.orText}>or join with a code</Text>
        <View style={s.orLine} />
      </View>
      <ShakeToRoast trigger={misses} haptics={false} announce="That room code did not work." flashColor={C.red} flashRadius={radius.md} style={s.codeRow}>
        <RoomCodeInput
          placeholderTextColor="rgba(255,255,255,0.6)"
          value={code}
          onChangeText={setCode}
          onSubmitEditing={() => void join()}
          style={[s.code, fieldStyle]}
        />
        <Button3D label="JOIN" tone="blue" loading={busy === 'join'} disabled={busy !== null} onPress={() => void join()} style={styles.join} />
      </ShakeToRoast>
    </>
  );
}

const styles = StyleSheet.create({
  join: { width: 116 },
});
