import { useEffect } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import Animated, { Easing, FadeIn, FadeInUp, FadeOut, FadeOutUp } from 'react-native-reanimated';
import { useCalm } from '@/ui/calm';
import { useHeaderSpace } from '@/ui/GlassHeader';
import { C, F, radius } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { useRoomChat } from '../useRoomChat';
import { LineAvatar } from './RoomChatLineView';

const SHOWN_MS = 3000;
const easing = Easing.bezier(1 / 3, 1, 2 / 3, 1);
const DROP = FadeInUp.duration(220).easing(easing);
const RISE = FadeOutUp.duration(180);
const APPEAR = FadeIn.duration(140);
const VANISH = FadeOut.duration(120);

interface RoomChatToastProps {
  path: string;
  meId?: string;
  /** From the top of the screen. */
  top?: number;
}

/** The newest line, for a moment, while the chat is closed. */
export function RoomChatToast({ path, meId = '', top }: RoomChatToastProps) {
  const calm = useCalm();
  const header = useHeaderSpace();
  const { chat, snap } = useRoomChat(path, meId);
  const { toast, open, muted, mutedUsers } = snap;
  const n = toast?.n;
  const shown = toast !== null && !open && !muted && !mutedUsers.includes(toast.line.userId);

  useEffect(() => {
    if (n === undefined) return;
    const timer = setTimeout(() => chat.dismissToast(), SHOWN_MS);
    return () => clearTimeout(timer);
  }, [n, chat]);
  useEffect(() => {
    if (shown) haptic.tick();
  }, [shown, n]);

  return (
    <View style={[styles.band, { top: top ?? header - 4 }]}>
      {shown && (
        <Animated.View key={n} entering={calm ? APPEAR : DROP} exiting={calm ? VANISH : RISE} style={styles.holder}>
          <Pressable
            role="button"
            aria-live="polite"
            aria-label={`${toast.line.name} says ${toast.line.text}. Open room chat`}
            onPress={() => {
              haptic.tap();
              chat.setOpen(true);
            }}
            style={styles.pill}
          >
            <LineAvatar line={toast.line} size={22} />
            <Text numberOfLines={2} style={styles.text}>
              <Text style={styles.name}>{toast.line.name}</Text> {toast.line.text}
            </Text>
          </Pressable>
        </Animated.View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  band: { position: 'absolute', left: 16, right: 16, zIndex: 30, alignItems: 'flex-end', pointerEvents: 'box-none' },
  holder: { position: 'absolute', maxWidth: 320 },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingVertical: 8,
    paddingLeft: 9,
    paddingRight: 14,
    borderRadius: radius.md,
    backgroundColor: C.ink3,
  },
  text: { flexShrink: 1, fontFamily: F.semi, fontSize: 13.5, lineHeight: 18, color: '#FFFFFF' },
  name: { fontFamily: F.heavy, color: C.yellow },
});
