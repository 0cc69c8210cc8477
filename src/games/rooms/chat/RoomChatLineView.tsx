import { memo } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { Avatar } from '@/ui/Avatar';
import { C, F, radius } from '@/ui/tokens';
import type { RoomChatLine } from '../roomChatStore';

const LONG_PRESS_MS = 350;
const WEB_LINK = /^https?:\/\//i;

const clockOf = (at: number) => {
  const time = new Date(at);
  return `${time.getHours()}:${String(time.getMinutes()).padStart(2, '0')}`;
};

/** Their picture, or the emoji that they play with. */
export function LineAvatar({ line: { name, avatar }, size }: { line: RoomChatLine; size: number }) {
  if (!avatar || WEB_LINK.test(avatar)) return <Avatar seed={name} url={avatar} size={size} />;
  return (
    <View style={[styles.tile, { width: size, height: size, borderRadius: size / 2 }]}>
      <Text allowFontScaling={false} style={{ fontSize: 0.58 * size }}>
        {avatar}
      </Text>
    </View>
  );
}

interface LineProps {
  line: RoomChatLine;
  mine: boolean;
  onLong: (line: RoomChatLine) => void;
}

export const Line = memo(function Line({ line, mine, onLong }: LineProps) {
  const who = mine ? 'You' : line.name;
  const time = clockOf(line.at);
  return (
    <Pressable
      accessible
      accessibilityLabel={`${who}, ${time}: ${line.text}`}
      accessibilityHint={mine ? undefined : 'Long press to report or mute'}
      disabled={mine}
      delayLongPress={LONG_PRESS_MS}
      onLongPress={() => onLong(line)}
      style={[styles.line, mine && styles.mine]}
    >
      {!mine && <LineAvatar line={line} size={28} />}
      <View style={[styles.bubble, mine ? styles.myBubble : styles.theirBubble]}>
        <Text numberOfLines={1} style={[styles.who, mine && styles.onGreen]}>
          {who} · {time}
        </Text>
        <Text style={[styles.text, mine && styles.onGreen, line.masked && styles.masked]}>{line.text}</Text>
      </View>
    </Pressable>
  );
});

const styles = StyleSheet.create({
  tile: { alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(255,255,255,0.12)' },
  line: { flexDirection: 'row', alignItems: 'flex-end', alignSelf: 'flex-start', gap: 8, maxWidth: '86%', marginVertical: 4 },
  mine: { alignSelf: 'flex-end' },
  bubble: { flexShrink: 1, paddingHorizontal: 12, paddingTop: 7, paddingBottom: 9, borderRadius: radius.md },
  myBubble: { borderBottomRightRadius: 4, backgroundColor: C.green },
  theirBubble: { borderBottomLeftRadius: 4, backgroundColor: 'rgba(255,255,255,0.12)' },
  who: { fontFamily: F.bold, fontSize: 11.5, lineHeight: 16, color: 'rgba(255,255,255,0.72)' },
  text: { fontFamily: F.semi, fontSize: 15, lineHeight: 20, color: '#FFFFFF' },
  // White is too pale on this green.
  onGreen: { color: '#081216' },
  masked: { fontStyle: 'italic', opacity: 0.7 },
});
