/*
 * Shows the chat of a page while it is live, and a note on when it opens otherwise. From top to
 * bottom come the voice room if there is one, the messages, and a field-like button that opens a
 * sheet to write in. Messages belong to the parent: a sent text goes out through `onSend` and
 * appears here only once it is in `messages`. The one thing kept here is whether the writing sheet
 * is open.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { BuzzIcon } from '@/art/BuzzIcon';
import { Avatar } from '@/ui/Avatar';
import { dense, fitOne } from '@/ui/fitText';
import { PressScale } from '@/ui/touch/PressScale';
import { makeStyles, useColors } from '@/ui/theme';
import { F, minTouch, radius } from '@/ui/tokens';
import type { AddaLabels } from './addaLabels';
import type { LiveMessage } from './addaRecords';
import { TextSheet } from './TextSheet';

/**
 * Serves as the button's words, its spoken label and the placeholder in the sheet, so all three
 * stay the same.
 */
const INVITE = 'Say something in the live chat';
/**
 * Handed to the writing sheet as its limit; messages that arrive aren't cut to it.
 */
const MESSAGE_MAX = 280;

interface LiveAddaProps {
  live: boolean;
  /**
   * Drawn in the order given, with `id` as the key, so ids must be unique within the list.
   */
  messages: readonly LiveMessage[];
  labels: AddaLabels;
  /** The voice room's name. */
  voice: string | null;
  /** Answers whether it went out. */
  onSend: (text: string) => Promise<boolean>;
  onVoice: () => void;
}

/** What the crowd of a page says while something is on. */
export function LiveAdda({ live, messages, labels, voice, onSend, onVoice }: LiveAddaProps) {
  const styles = useStyles();
  const { white } = useColors();
  const [writing, setWriting] = useState(false);
  // This return must stay below the hooks. A page can go live or stop while it is mounted, and
  // React needs the same hooks in the same order on each render. Going off air also unmounts the
  // writing sheet, if it was open.
  if (!live) {
    return (
      <Text style={styles.closed}>
        Live chat opens when this page goes LIVE (big matches, fests, launches). Polls and hot takes are open anytime.
      </Text>
    );
  }
  // Only a null `voice` hides the room's row. An empty list still draws the box, with the label
  // for emptiness in it. The sheet is mounted only while `writing` is true, and its `onClose` is
  // what turns that off.
  return (
    <View style={styles.column}>
      {voice !== null && (
        <PressScale aria-label={`Join voice room ${voice}`} onPress={onVoice} style={styles.voice}>
          <BuzzIcon name="live" size={20} color={white} />
          <Text {...fitOne(0.85, 1.3)} style={styles.voiceName}>
            Voice room is on · {voice}
          </Text>
        </PressScale>
      )}
      <View style={styles.box}>
        {messages.map(({ id, username, avatar_url, text }) => (
          <View key={id} style={styles.message}>
            <Avatar seed={username} url={avatar_url} size={24} />
            <Text maxFontSizeMultiplier={1.35} style={styles.text}>
              <Text style={styles.name}>{username}</Text> {text}
            </Text>
          </View>
        ))}
        {messages.length === 0 && <Text style={styles.empty}>{labels.empty}</Text>}
      </View>
      <PressScale aria-label={INVITE} onPress={() => setWriting(true)} style={styles.input}>
        <Text {...dense} style={styles.invite}>
          {INVITE}
        </Text>
      </PressScale>
      {writing && (
        <TextSheet title={labels.liveNow} placeholder={INVITE} max={MESSAGE_MAX} cta="Send" onSubmit={onSend} onClose={() => setWriting(false)} />
      )}
    </View>
  );
}

/**
 * `input` borrows the colours of a text field, but it is a button: typing happens in the sheet.
 * `flex: 1` with `minWidth: 0` makes long messages wrap beside the avatar.
 */
const useStyles = makeStyles((c) => ({
  closed: { padding: 16, borderRadius: radius.lg, fontFamily: F.semi, fontSize: 14, lineHeight: 20, color: c.textMuted, backgroundColor: c.surface2 },
  column: { gap: 10 },
  voice: { minHeight: minTouch, flexDirection: 'row', alignItems: 'center', gap: 10, paddingHorizontal: 16, borderRadius: radius.md, backgroundColor: c.red },
  voiceName: { flex: 1, minWidth: 0, fontFamily: F.heavy, fontSize: 15, color: c.white },
  box: { gap: 10, padding: 14, borderRadius: radius.lg, backgroundColor: c.surface2 },
  message: { flexDirection: 'row', alignItems: 'flex-start', gap: 8 },
  text: { flex: 1, minWidth: 0, paddingTop: 2, fontFamily: F.medium, fontSize: 15, lineHeight: 20, color: c.textBody },
  name: { fontFamily: F.heavy, color: c.text },
  empty: { paddingVertical: 12, textAlign: 'center', fontFamily: F.semi, fontSize: 14, lineHeight: 20, color: c.textMuted },
  input: {
    minHeight: minTouch,
    justifyContent: 'center',
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderRadius: radius.pill,
    borderWidth: 1.5,
    borderColor: c.inputBorder,
    backgroundColor: c.inputBg,
  },
  invite: { fontFamily: F.semi, fontSize: 15, color: c.placeholder },
}));
