import { useLocalSearchParams } from 'expo-router';
import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { RoomBackdrop } from '../lobby/RoomBackdrop';
import { RoomClosed } from './RoomClosed';
import { RoomLoading } from './RoomLoading';
import { useRoomGate } from './useRoomGate';

const CODE = /^[A-Za-z2-9]{6}$/;
const HEAD = 64;

function codeOf(param: string | string[] | undefined): string | null {
  const code = [param].flat()[0] ?? '';
  return CODE.test(code) ? code.toUpperCase() : null;
}

/** A room's route: the room itself starts only once it is known to be open. */
export function withRoomGate<Props extends object>(game: string, Screen: ComponentType<Props>): ComponentType<Props> {
  function RoomGate(props: Props) {
    const code = codeOf(useLocalSearchParams<{ code?: string | string[] }>().code);
    const { top } = useSafeAreaInsets();
    const gate = useRoomGate(game, code);
    if (gate.state === 'closed') return <RoomClosed code={code ?? ''} winner={gate.winner} ended={gate.ended} />;
    if (gate.state === 'checking') {
      return (
        <View style={styles.page}>
          <RoomBackdrop />
          <RoomLoading code={code ?? undefined} paddingTop={top + HEAD} />
        </View>
      );
    }
    return <Screen {...props} />;
  }
  RoomGate.displayName = `RoomGate(${Screen.displayName || Screen.name || game})`;
  return RoomGate;
}

const styles = StyleSheet.create({ page: { flex: 1 } });
