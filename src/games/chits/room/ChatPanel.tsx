/*
 * Shows the newest lines of a room's chat above a bar for writing one. Lines come from the chat
 * hook for the path, are cut to those since the given time, and then to the last few. What is
 * typed goes back out through the same hook.
 */
import { StyleSheet, Text, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { GuessBar } from '@/games/rooms/stage/GuessBar';
import { P } from '@/games/rooms/stage/stageLook';
import { ROOM_CHAT_MAX, useRoomChatLines } from '@/games/rooms/useRoomChat';
import { F } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';

/**
 * Applied after the time filter, so older lines don't use up one of the three places.
 */
const SHOWN = 3;

interface ChatPanelProps {
  path: string;
  me: string;
  /** By the server's clock. What was said before was about another thief. */
  since: number;
}

/** The room's chat while somebody is looking for a thief. */
export function ChatPanel({ path, me, since }: ChatPanelProps) {
  const { lines: all, send } = useRoomChatLines(path, me);
  // Inclusive: a line said in the very millisecond the phase began still counts.
  const lines = all.filter(({ at }) => at >= since);
  const say = (text: string) => {
    // The tick is felt only for a line that went out, and GuessBar is handed the same answer.
    const sent = send(text);
    if (sent) haptic.tick();
    return sent;
  };
  return (
    <View style={styles.box}>
      {lines.length === 0 && <Text style={styles.line}>Room chat is open. Make your case.</Text>}
      {lines.slice(-SHOWN).map(({ id, userId, name, text }) => (
        <Animated.Text key={id} entering={FadeIn.duration(200)} numberOfLines={2} style={styles.line}>
          <Text style={[styles.name, userId === me && styles.mine]}>{userId === me ? 'you' : name}: </Text>
          {text}
        </Animated.Text>
      ))}
      <GuessBar label="Chat message" placeholder="Accuse, defend, bluff…" button="SEND" tone="blue" max={ROOM_CHAT_MAX} onSubmit={say} />
    </View>
  );
}

const styles = StyleSheet.create({
  box: { gap: 4 },
  line: { fontFamily: F.semi, fontSize: 13.5, lineHeight: 18, color: '#FFFFFF' },
  name: { fontFamily: F.black, color: P.dim },
  mine: { color: '#A5ED6E' },
});
