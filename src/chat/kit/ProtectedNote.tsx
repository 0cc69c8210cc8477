/*
 * Shows a pressable line telling the user that a chat is screenshot-protected, and opens that
 * chat's info when pressed. The chat's privacy is looked up by kind and id, turned into a sentence
 * for Android by protectNotice, and drawn only if there is such a sentence. The optional name
 * plays no part in the lookup and is just handed on to openChatInfo.
 */
import { Pressable, Text } from 'react-native';
import { Icon } from '@/art/Icon';
import { type ChatKind, type ChatPrivacy, protectNotice, useChatPrivacy } from '@/core/chat/chatPrivacy';
import { fitLines } from '@/ui/fitText';
import { makeStyles, useColors } from '@/ui/theme';
import { typo } from '@/ui/tokens';
import { openChatInfo } from './openChatInfo';

interface ProtectedNoteProps {
  kind: ChatKind;
  id: string;
  name?: string;
  /** Until the chat's own privacy is known. */
  fallback?: ChatPrivacy | null;
}

/** Says why a screenshot of this chat would be black. */
export function ProtectedNote({ kind, id, name, fallback = null }: ProtectedNoteProps) {
  const styles = useStyles();
  const { link } = useColors();
  // The stored privacy wins over the fallback, which counts only while the hook gives null or
  // undefined. Both may be missing, so protectNotice also has to accept null.
  const notice = protectNotice(useChatPrivacy(kind, id) ?? fallback, 'android');
  if (!notice) return null;
  return (
    <Pressable
      role="button"
      accessibilityHint="Opens chat privacy settings"
      onPress={() => openChatInfo(kind, id, name)}
      style={({ pressed }) => [styles.note, pressed && styles.pressed]}
    >
      <Icon name="shield" size={16} color={link} />
      <Text {...fitLines(2)} style={styles.text}>
        {notice}
      </Text>
    </Pressable>
  );
}

const useStyles = makeStyles((c) => ({
  note: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 16, paddingVertical: 8, backgroundColor: c.blueSoft },
  pressed: { opacity: 0.7 },
  text: { ...typo.caption, flex: 1, fontSize: 12.5, color: c.onBlueSoft },
}));
