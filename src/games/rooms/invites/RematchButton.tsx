import { router } from 'expo-router';
import { useEffect, useRef } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { Button3D, type ButtonTone } from '@/ui/Button3D';
import { RematchApi } from '../RematchApi';
import { rematchFromRoom } from '../rematch/startRematch';
import { useRematch } from './useRematch';

interface RematchButtonProps {
  game: string;
  code: string;
  style?: StyleProp<ViewStyle>;
  tone?: ButtonTone;
}

/** For results of rooms that close: a new room with the same people. */
export function RematchButton({ game, code, style, tone = 'purple' }: RematchButtonProps) {
  const first = useRef({ game, code });
  useEffect(() => void RematchApi.record(first.current.game, first.current.code).catch(() => {}), []);
  const { busy, rematch } = useRematch(
    () => rematchFromRoom(game, code),
    {
      ready: (invited) => `Rematch room ready${invited > 0 ? ` · invited ${invited}` : ''} 🔁`,
      fresh: 'Set this one up again from the lobby.',
    },
    router.replace,
  );
  return <Button3D label="REMATCH" accessibilityLabel="Rematch with the same players" tone={tone} loading={busy} onPress={rematch} style={style} />;
}
