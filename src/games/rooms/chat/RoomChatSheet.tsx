import { type ReactNode, useEffect, useRef, useState } from 'react';
import { FlatList, Pressable, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { Icon, type IconName } from '@/art/Icon';
import { failureText } from '@/core/failureText';
import { firstLetters } from '@/core/firstLetters';
import { DISMISS_ON_DRAG } from '@/ui/dismissOnDrag';
import { BottomSheet } from '@/ui/layers/BottomSheet';
import { sheet as ask } from '@/ui/layers/sheetQueue';
import { toast } from '@/ui/layers/toastStore';
import { useDraggedSheet } from '@/ui/layers/useDraggedSheet';
import { sfx } from '@/ui/sound/sfx';
import { C, F, radius } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { PressScale } from '@/ui/touch/PressScale';
import { TypingInput } from '@/ui/TypingInput';
import { G, GT } from '../lobby/gameLook';
import type { RoomChatLine } from '../roomChatStore';
import { cleanChatInput, QUICK_CHATS, reportRoomChat, ROOM_CHAT_MAX, setUserMuted, toggleChatMuted, useRoomChat } from '../useRoomChat';
import { Line } from './RoomChatLineView';

const NOTICE_MS = 3000;
/** A little more than is sent, so that nobody's last word stops in the middle. */
const FIELD_MAX = ROOM_CHAT_MAX + 20;
const COUNTED_FROM = 20;

const keyOf = ({ id }: RoomChatLine) => id;

interface RoomChatSheetProps {
  path: string;
  meId: string;
  onClose: () => void;
}

export function RoomChatSheet({ path, meId, onClose }: RoomChatSheetProps) {
  const { chat, snap } = useRoomChat(path, meId);
  const { lines, call, connected, muted, mutedUsers } = snap;
  const height = Math.min(560, 0.66 * useWindowDimensions().height);
  const sheet = useDraggedSheet(onClose, height);
  const [text, setText] = useState(chat.draft);
  const write = (typed: string) => {
    setText(typed);
    chat.keepDraft(typed);
  };
  const { notice, tell } = useNotice();

  const seen = useRef(snap.note?.n ?? 0);
  useEffect(
    () =>
      chat.subscribe(() => {
        const { note } = chat.getSnapshot();
        if (!note || note.n === seen.current) return;
        seen.current = note.n;
        haptic.warn();
        tell(note.text);
      }),
    [chat, tell],
  );

  const send = (said: string, typed: boolean) => {
    const outcome = chat.send(said);
    if (outcome === 'ok') {
      haptic.tick();
      sfx.play('messageSent');
      if (typed) write('');
    } else if (outcome === 'slow') tell('Easy! Slow down a sec ⏳');
    else if (outcome === 'offline') tell('Reconnecting… try again in a second.');
  };
  const heard = lines.filter(({ userId }) => !mutedUsers.includes(userId)).toReversed();
  const left = ROOM_CHAT_MAX - Array.from(cleanChatInput(text, Infinity)).length;
  const empty = text.trim() === '';
  const offer = offerMenu(path);

  return (
    <BottomSheet
      sheet={sheet}
      closeLabel="Close room chat"
      grabber={G.faint}
      style={[styles.sheet, { height }]}
      head={
        <View style={styles.head}>
          <View style={styles.words}>
            <Text accessibilityRole="header" numberOfLines={1} style={styles.title}>
              Room chat
            </Text>
            <Text numberOfLines={1} style={styles.sub}>
              {connected ? 'Keep it fun · no spoilers' : 'Reconnecting…'}
              {mutedUsers.length > 0 && ` · ${mutedUsers.length} muted`}
            </Text>
          </View>
          {mutedUsers.length > 0 && (
            <Pill label="Unmute all players" onPress={() => unmute(mutedUsers)}>
              Unmute
            </Pill>
          )}
          <Pill role="switch" icon={muted ? 'speaker-off' : 'bell'} on={muted} label="Mute chat pop-ups" onPress={toggleChatMuted}>
            {muted ? 'Muted' : 'Pop-ups'}
          </Pill>
          <Pressable role="button" aria-label="Close" onPress={sheet.close} style={styles.close}>
            <Icon name="close" size={20} color="#FFFFFF" />
          </Pressable>
        </View>
      }
    >
      {heard.length > 0 ? (
        <FlatList
          inverted
          data={heard}
          keyExtractor={keyOf}
          renderItem={({ item }) => <Line line={item} mine={item.userId === meId} onLong={offer} />}
          initialNumToRender={14}
          windowSize={7}
          keyboardShouldPersistTaps="handled"
          keyboardDismissMode={DISMISS_ON_DRAG}
          style={styles.fill}
          contentContainerStyle={styles.lines}
        />
      ) : (
        <View style={styles.empty}>
          <Icon name="channels" size={44} color={G.faint} weight="fill" />
          <Text style={styles.hint}>Say hi. Trash talk welcome, spoilers not.</Text>
        </View>
      )}
      {call && (
        <PressScale role="button" accessibilityHint="Closes the chat" onPress={sheet.close} style={styles.call}>
          <Text numberOfLines={1} maxFontSizeMultiplier={1.4} style={styles.callText}>
            {call}
          </Text>
          <Icon name="chevron-down" size={18} color={G.onAccent} />
        </PressScale>
      )}
      {notice && (
        <Animated.Text entering={FadeIn.duration(140)} exiting={FadeOut.duration(140)} aria-live="assertive" style={styles.notice}>
          {notice}
        </Animated.Text>
      )}
      <FlatList
        horizontal
        data={QUICK_CHATS}
        keyExtractor={String}
        renderItem={({ item }) => (
          <PressScale aria-label={`Send ${item}`} feedback="none" onPress={() => send(item, false)} style={styles.quick}>
            <Text style={styles.quickText}>{item}</Text>
          </PressScale>
        )}
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        style={styles.strip}
        contentContainerStyle={styles.quicks}
      />
      <View style={styles.composer}>
        <TypingInput
          aria-label="Chat message"
          placeholder="Message the room…"
          placeholderTextColor={G.muted}
          value={text}
          onChangeText={(typed) => write(firstLetters(typed, FIELD_MAX))}
          returnKeyType="send"
          submitBehavior="submit"
          onSubmitEditing={() => send(text, true)}
          style={styles.field}
        />
        {left <= COUNTED_FROM && <Text style={[styles.left, left < 0 && styles.over]}>{left}</Text>}
        <PressScale
          aria-label="Send message"
          aria-disabled={empty}
          disabled={empty}
          feedback="none"
          onPress={() => send(text, true)}
          style={[styles.send, empty && styles.off]}
        >
          <Icon name="send" size={20} color="#081216" active />
        </PressScale>
      </View>
    </BottomSheet>
  );
}

/** A line above the composer that goes by itself. */
function useNotice() {
  const [notice, setNotice] = useState<string | null>(null);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  const [tell] = useState(() => (text: string) => {
    clearTimeout(timer.current);
    setNotice(text);
    timer.current = setTimeout(() => setNotice(null), NOTICE_MS);
  });
  return { notice, tell };
}

function unmute(users: readonly string[]): void {
  for (const id of users) setUserMuted(id, false);
  toast.info('Unmuted everyone.', '🔊');
}

const offerMenu = (path: string) => (line: RoomChatLine) => {
  haptic.tap();
  const { name, userId, text, masked } = line;
  ask.actions({
    title: name,
    message: masked ? undefined : `“${text}”`,
    options: [
      {
        label: `Mute ${name}`,
        icon: 'speaker-off',
        onPress: () => {
          setUserMuted(userId, true);
          toast.info(`Muted ${name} in room chats.`, '🔇');
        },
      },
      { label: 'Report message', icon: 'flag', destructive: true, onPress: () => void report(path, line) },
    ],
  });
};

async function report(path: string, line: RoomChatLine): Promise<void> {
  try {
    await reportRoomChat(path, line);
    toast.ok('Reported. Thanks for keeping it fun.', '🛡️');
  } catch (error) {
    toast.err(failureText(error, 'Could not report right now.'));
  }
}

interface PillProps {
  icon?: IconName;
  label: string;
  onPress: () => void;
  role?: 'switch';
  on?: boolean;
  children: ReactNode;
}

function Pill({ label, onPress, role, icon, on = false, children }: PillProps) {
  return (
    <PressScale
      role={role}
      aria-checked={role && on}
      aria-label={label}
      feedback="tick"
      onPress={onPress}
      hitSlop={6}
      style={[styles.pill, on && styles.pillOn]}
    >
      {icon && <Icon name={icon} size={15} color={on ? C.ink : '#FFFFFF'} weight="fill" />}
      <Text numberOfLines={1} style={[styles.pillText, on && styles.pillTextOn]}>
        {children}
      </Text>
    </PressScale>
  );
}

const styles = StyleSheet.create({
  sheet: { backgroundColor: G.surface, paddingBottom: 8 },
  fill: { flex: 1 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 6, paddingLeft: 16, paddingRight: 6, paddingBottom: 6 },
  words: { flex: 1, minWidth: 0 },
  title: { ...GT.title, fontSize: 20 },
  sub: { fontFamily: F.semi, fontSize: 12.5, color: G.muted },
  pill: { flexDirection: 'row', alignItems: 'center', gap: 5, height: 36, paddingHorizontal: 11, borderRadius: radius.pill, backgroundColor: 'rgba(255,255,255,0.1)' },
  pillOn: { backgroundColor: '#FFFFFF' },
  pillText: { fontFamily: F.heavy, fontSize: 12.5, color: '#FFFFFF' },
  pillTextOn: { color: C.ink },
  close: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  lines: { paddingHorizontal: 16, paddingVertical: 8 },
  empty: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 6, paddingHorizontal: 32 },
  hint: { fontFamily: F.semi, fontSize: 14.5, textAlign: 'center', color: G.muted },
  notice: { paddingHorizontal: 16, paddingVertical: 6, fontFamily: F.heavy, fontSize: 13.5, textAlign: 'center', color: C.yellow },
  call: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    minHeight: 44,
    marginHorizontal: 16,
    paddingHorizontal: 14,
    borderRadius: radius.md,
    backgroundColor: G.accentDark,
  },
  callText: { flexShrink: 1, fontFamily: F.heavy, fontSize: 15, color: G.onAccent },
  strip: { flexGrow: 0, flexShrink: 0 },
  quicks: { gap: 8, paddingHorizontal: 16, paddingVertical: 8 },
  quick: { height: 40, justifyContent: 'center', paddingHorizontal: 14, borderRadius: 20, backgroundColor: C.ink3 },
  quickText: { fontFamily: F.heavy, fontSize: 14, color: '#FFFFFF' },
  composer: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 16 },
  field: {
    flex: 1,
    minWidth: 0,
    height: 46,
    paddingHorizontal: 16,
    borderRadius: 23,
    backgroundColor: 'rgba(255,255,255,0.1)',
    fontFamily: F.semi,
    fontSize: 16,
    color: '#FFFFFF',
  },
  left: { minWidth: 24, fontFamily: F.heavy, fontSize: 13, textAlign: 'center', color: G.muted },
  over: { color: '#FF8A8A' },
  send: { width: 46, height: 46, alignItems: 'center', justifyContent: 'center', borderRadius: 23, backgroundColor: C.green },
  off: { opacity: 0.4 },
});
