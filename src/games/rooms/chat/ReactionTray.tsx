import { useRef } from 'react';
import { type LayoutChangeEvent, ScrollView, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import type { Raw } from '@/core/records/readers';
import { useCalm } from '@/ui/calm';
import { sfx } from '@/ui/sound/sfx';
import { haptic } from '@/ui/touch/haptic';
import { REACT_SEND_GAP_MS, ROOM_REACT_KINDS, type RoomReactKind, roomReactions } from '../roomReactions';
import { TrayButton } from './TrayButton';

export interface ReactFrame extends Raw {
  type: 'react';
  e: RoomReactKind;
  target?: string;
  count?: number;
  durationMs?: number;
}

interface ReactionTrayProps {
  path: string;
  /** False when the frame didn't go out. */
  send: (frame: ReactFrame) => unknown;
  /** What they are thrown at. */
  target?: string;
  tone?: 'dark' | 'light';
  size?: number;
  style?: StyleProp<ViewStyle>;
  onLayout?: (event: LayoutChangeEvent) => void;
}

/** Stickers to throw into the room: a tap throws one, holding rains them. */
export function ReactionTray({ path, send, target, tone = 'dark', size = 34, style, onLayout }: ReactionTrayProps) {
  const calm = useCalm();
  const sentAt = useRef(0);
  const aimed = target ? { target } : {};

  const tap = (kind: RoomReactKind) => {
    const now = Date.now();
    if (now - sentAt.current < REACT_SEND_GAP_MS) return;
    if (send({ type: 'react', e: kind, ...aimed }) === false) return;
    sentAt.current = now;
    roomReactions.local(path, kind, target);
    haptic.tick();
    sfx.play('reactPick', 0.6);
  };
  const burst = (kind: RoomReactKind, count: number, durationMs: number) => {
    sentAt.current = Date.now();
    send({ type: 'react', e: kind, ...aimed, ...(count > 1 && { count, durationMs }) });
  };

  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      onLayout={onLayout}
      style={[styles.strip, style]}
      contentContainerStyle={styles.row}
    >
      {ROOM_REACT_KINDS.map((kind) => (
        <TrayButton
          key={kind}
          kind={kind}
          size={size}
          bg={tone === 'dark' ? 'rgba(255,255,255,0.09)' : 'rgba(14,26,31,0.07)'}
          calm={calm}
          onTap={() => tap(kind)}
          onBurst={(count, durationMs) => burst(kind, count, durationMs)}
          onSpawn={() => roomReactions.local(path, kind, target)}
        />
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  strip: { flexGrow: 0, flexShrink: 0 },
  row: { flexGrow: 1, justifyContent: 'center', gap: 2, paddingHorizontal: 8 },
});
