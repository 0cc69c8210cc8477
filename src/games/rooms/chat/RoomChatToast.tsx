import { useEffect, useEffectEvent } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import Animated, { Easing, FadeIn, FadeInUp, FadeOut, FadeOutUp } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useActive } from '@/ui/activity';
import { useCalm } from '@/ui/calm';
import { dense } from '@/ui/fitText';
import { C, F, radius } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { HEAD_HEIGHT } from '../lobby/RoomHead';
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
  /** Below the head, where a clock runs in it. */
  below?: boolean;
}

/** The newest line, for a moment, while the chat is closed. It covers a title, never the code or the table. */
export function RoomChatToast({ path, meId = '', below = false }: RoomChatToastProps) {
  const calm = useCalm();
  const { top } = useSafeAreaInsets();
  const { chat, snap } = useRoomChat(path, meId);
  const { toast, open, muted, mutedUsers } = snap;
  const n = toast?.n;
  const shown = toast !== null && !open && !muted && !mutedUsers.includes(toast.line.userId);

  useEffect(() => {
    if (n === undefined) return;
    const timer = setTimeout(() => chat.dismissToast(), SHOWN_MS);
    return () => clearTimeout(timer);
  }, [n, chat]);
  const active = useActive();
  const feel = useEffectEvent(() => active && haptic.tick());
  useEffect(() => {
    if (shown) feel();
  }, [shown, n]);

  return (
    <View style={[styles.band, { top: top + (below ? HEAD_HEIGHT + 4 : 1) }]}>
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
            <Text {...dense} numberOfLines={2} style={styles.text}>
              <Text style={styles.name}>{toast.line.name}</Text> {toast.line.text}
            </Text>
          </Pressable>
        </Animated.View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  band: { position: 'absolute', left: 48, right: 52, zIndex: 30, alignItems: 'flex-end', pointerEvents: 'box-none' },
  holder: { position: 'absolute', maxWidth: 320 },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingVertical: 5,
    paddingLeft: 9,
    paddingRight: 14,
    borderRadius: radius.md,
    backgroundColor: C.ink3,
  },
  text: { flexShrink: 1, fontFamily: F.semi, fontSize: 13.5, lineHeight: 18, color: '#FFFFFF' },
  name: { fontFamily: F.heavy, color: C.yellow },
});
