/*
 * Shows a sheet for answering one inbox item and hands the trimmed text to its caller. The draft
 * lives in the sheet, while the open item and the sending flag belong to the caller. Pressing send
 * therefore does not close anything: the sheet goes when the caller passes null as the item.
 * Because the sheet is keyed by the item's id, another item starts with an empty draft.
 */
import { useState } from 'react';
import { StyleSheet, Text, TextInput, View } from 'react-native';
import { quoted } from '@/core/quoted';
import { Button3D } from '@/ui/Button3D';
import { BottomSheet } from '@/ui/layers/BottomSheet';
import { useDraggedSheet } from '@/ui/layers/useDraggedSheet';
import { C, F, radius, typo } from '@/ui/tokens';
import { type InboxItem, inboxHeadline, THREAD_LIMITS } from '../threadRecords';

interface ReplySheetProps {
  /**
   * Null means that no sheet is shown.
   */
  item: InboxItem | null;
  sending: boolean;
  onSend: (text: string) => void;
  onClose: () => void;
}

/** Answers a roast, which opens a thread. */
export const ReplySheet = ({ item, ...rest }: ReplySheetProps) => item && <OpenSheet key={item.id} item={item} {...rest} />;

/**
 * Apart from ReplySheet so that the draft is mounted and dropped together with an item. If a send
 * fails and the caller keeps the item, the draft is still there for another try.
 */
function OpenSheet({ item, sending, onSend, onClose }: ReplySheetProps & { item: InboxItem }) {
  const sheet = useDraggedSheet(onClose);
  const [draft, setDraft] = useState('');
  // A draft of spaces becomes empty and keeps the button disabled. The length limit applies to the
  // untrimmed draft, so what is sent can be shorter but not longer.
  const text = draft.trim();
  return (
    <BottomSheet
      sheet={sheet}
      closeLabel="Close reply"
      style={styles.sheet}
      grabber="rgba(255,255,255,0.3)"
      head={
        <View style={styles.head}>
          <Text style={styles.title}>{inboxHeadline(item)}</Text>
          {item.comment && <Text style={styles.comment}>{quoted(item.comment)}</Text>}
        </View>
      }
    >
      <View style={styles.body}>
        <TextInput
          multiline
          autoFocus
          value={draft}
          onChangeText={setDraft}
          maxLength={THREAD_LIMITS.msgMax}
          placeholder="Roast them back…"
          placeholderTextColor="rgba(255,255,255,0.6)"
          accessibilityLabel="Reply"
          style={styles.input}
        />
        <Text style={styles.note}>Replying opens a roast thread. Text only, no handles or numbers. One message each reveals you both.</Text>
        <Button3D label={sending ? 'SENDING…' : 'SEND REPLY'} accessibilityLabel="Send reply" tone="yellow" disabled={sending || !text} onPress={() => onSend(text)} />
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  sheet: { backgroundColor: C.ink2 },
  head: { gap: 4, paddingHorizontal: 16, paddingBottom: 12 },
  title: { ...typo.headline, color: C.white },
  comment: { fontFamily: F.bold, fontSize: 16, lineHeight: 22, color: C.yellow },
  body: { gap: 10, paddingHorizontal: 16 },
  input: { minHeight: 88, padding: 12, borderRadius: radius.md, fontFamily: F.medium, fontSize: 16, lineHeight: 22, color: C.white, backgroundColor: C.ink, textAlignVertical: 'top' },
  note: { ...typo.caption, color: 'rgba(255,255,255,0.72)' },
});
