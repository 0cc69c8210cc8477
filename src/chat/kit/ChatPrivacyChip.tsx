import { Pressable, Text } from 'react-native';
import { type ChatPrivacy, privacyChip, useChatPrivacy } from '@/core/chat/chatPrivacy';
import { dense } from '@/ui/fitText';
import { makeStyles } from '@/ui/theme';
import { radius, slopFor, typo } from '@/ui/tokens';
import { openChatInfo } from './openChatInfo';
import { privacyWords } from './privacyWords';

const HEIGHT = 26;

interface ChatPrivacyChipProps {
  channelId: string;
  /** In a dark header. */
  dark?: boolean;
  /** Also when everything is off. */
  always?: boolean;
  /** Until the channel's own privacy is known. */
  fallback?: ChatPrivacy | null;
}

/** In a channel's header: what is on, and the way to change it. */
export function ChatPrivacyChip({ channelId, dark = false, always = false, fallback = null }: ChatPrivacyChipProps) {
  const styles = useStyles();
  const privacy = useChatPrivacy('channel', channelId) ?? fallback;
  const chip = privacyChip(privacy);
  if (!chip && !always) return null;
  const words = chip ? privacyWords(privacy) : 'Disappearing messages and screenshot protection are off';
  const text = chip && privacy?.disappear === 'off' ? `${chip} Protected` : chip;
  return (
    <Pressable
      role="button"
      aria-label={`${words}. Open chat info`}
      hitSlop={slopFor(HEIGHT)}
      onPress={() => openChatInfo('channel', channelId)}
      style={({ pressed }) => [styles.chip, dark && styles.dark, dark && !chip && styles.off, pressed && styles.pressed]}
    >
      <Text {...dense} style={[styles.text, dark && styles.onDark]}>
        {text || '⏱ Privacy'}
      </Text>
    </Pressable>
  );
}

const useStyles = makeStyles((c) => ({
  chip: { alignSelf: 'flex-start', minHeight: HEIGHT, justifyContent: 'center', paddingHorizontal: 10, borderRadius: radius.pill, backgroundColor: c.blueSoft },
  dark: { backgroundColor: 'rgba(255,255,255,0.18)' },
  off: { borderWidth: 1, borderStyle: 'dashed', borderColor: 'rgba(255,255,255,0.6)', backgroundColor: 'transparent', opacity: 0.85 },
  pressed: { opacity: 0.6 },
  text: { ...typo.captionStrong, fontSize: 12, lineHeight: 16, color: c.onBlueSoft },
  onDark: { color: c.white },
}));
