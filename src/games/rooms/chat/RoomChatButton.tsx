import { Pressable, StyleSheet, Text } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { Icon } from '@/art/Icon';
import { C, F } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { useRoomChat } from '../useRoomChat';
import { OpenRoomChat } from './OpenRoomChat';

interface RoomChatButtonProps {
  /** Of the room's socket. */
  path: string;
  meId?: string;
  tone?: 'dark' | 'light';
}

/** Opens the room's chat and counts what wasn't read. */
export function RoomChatButton({ path, meId = '', tone = 'dark' }: RoomChatButtonProps) {
  const { chat, snap } = useRoomChat(path, meId);
  const { unread, muted } = snap;
  const news = unread > 0;
  const state = muted ? ', muted' : news ? `, ${unread} unread` : '';
  return (
    <>
      <Pressable
        role="button"
        aria-label={`Room chat${state}`}
        onPress={() => {
          haptic.tap();
          chat.setOpen(true);
        }}
        style={styles.button}
      >
        <Icon name="chat" size={24} color={tone === 'dark' ? C.white : C.ink} active={news} />
        {muted && <Animated.View key="muted" entering={FadeIn.duration(160)} style={styles.dot} />}
        {!muted && news && (
          <Animated.View key={Math.min(unread, 10)} entering={FadeIn.duration(160)} style={styles.badge}>
            <Text allowFontScaling={false} style={styles.count}>
              {unread > 9 ? '9+' : unread}
            </Text>
          </Animated.View>
        )}
      </Pressable>
      <OpenRoomChat path={path} meId={meId} />
    </>
  );
}

const styles = StyleSheet.create({
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  dot: { position: 'absolute', top: 9, right: 8, width: 9, height: 9, borderRadius: 5, backgroundColor: C.hare },
  badge: {
    position: 'absolute',
    top: 3,
    right: 1,
    minWidth: 18,
    height: 18,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 4,
    borderRadius: 9,
    // White needs a deeper red than the brand's.
    backgroundColor: '#D92B30',
  },
  count: { fontFamily: F.black, fontSize: 11, lineHeight: 14, color: '#FFFFFF' },
});
