import { Pressable, Text, useWindowDimensions } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { IconMore } from '@/art/glyphs';
import { privacyChip, useChatPrivacy } from '@/core/chat/chatPrivacy';
import { dense } from '@/ui/fitText';
import { haptic } from '@/ui/touch/haptic';
import { sheet } from '@/ui/layers/sheet';
import { makeStyles, useColors } from '@/ui/theme';
import { minTouch, typo } from '@/ui/tokens';
import { openChatInfo } from './openChatInfo';
import { privacyWords } from './privacyWords';

const entering = FadeIn.duration(160);
const exiting = FadeOut.duration(120);
/** Below this the chip stands under the dots, and leaves the line to the friend's name. */
const ROOMY = 400;

interface ChatInfoButtonProps {
  peerId: string;
  name?: string;
  color?: string;
  /** Without it the button leads straight to the settings. */
  onSearch?: () => void;
}

/** At the end of a conversation's header: what is on, and what else there is. */
export function ChatInfoButton({ peerId, name, color, onSearch }: ChatInfoButtonProps) {
  const styles = useStyles();
  const { text } = useColors();
  const privacy = useChatPrivacy('dm', peerId);
  const chip = privacyChip(privacy);
  const stacked = useWindowDimensions().width < ROOMY;
  const press = () => {
    if (!onSearch) return openChatInfo('dm', peerId, name);
    haptic.tap();
    sheet.actions({
      title: name ? `@${name}` : 'Chat',
      options: [
        { label: 'Search in chat', icon: 'search', onPress: onSearch },
        { label: 'Chat settings', icon: 'settings', onPress: () => openChatInfo('dm', peerId, name) },
      ],
    });
  };
  return (
    <Pressable
      role="button"
      aria-label={[onSearch ? 'More options' : 'Chat settings', chip && privacyWords(privacy)].filter(Boolean).join('. ')}
      onPress={press}
      style={({ pressed }) => [styles.button, stacked && styles.stacked, pressed && styles.pressed]}
    >
      {chip !== '' && (
        <Animated.View entering={entering} exiting={exiting} style={[styles.chip, stacked && styles.small]}>
          <Text {...dense} numberOfLines={1} style={[styles.words, stacked && styles.smallWords]}>
            {chip}
          </Text>
        </Animated.View>
      )}
      <IconMore size={22} color={color ?? text} />
    </Pressable>
  );
}

const useStyles = makeStyles((c) => ({
  button: { minWidth: minTouch, minHeight: minTouch, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 6, paddingHorizontal: 8 },
  pressed: { opacity: 0.6 },
  chip: { paddingHorizontal: 8, paddingVertical: 3, borderRadius: 12, backgroundColor: c.blueSoft },
  stacked: { flexDirection: 'column-reverse', gap: 0, paddingHorizontal: 4 },
  small: { paddingHorizontal: 5, paddingVertical: 0 },
  smallWords: { fontSize: 10.5, lineHeight: 15 },
  words: { ...typo.captionStrong, fontSize: 12, lineHeight: 16, color: c.onBlueSoft },
}));
