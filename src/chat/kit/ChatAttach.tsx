import { useState } from 'react';
import { ActivityIndicator, Pressable, View } from 'react-native';
import { Icon, type IconName } from '@/art/Icon';
import { clipboardHasImage, pasteAndUploadImage, pickAndUploadImage } from '@/compose/chatMedia';
import { GifSheet } from '@/compose/GifSheet';
import { haptic } from '@/ui/touch/haptic';
import { sheet } from '@/ui/layers/sheet';
import { makeStyles, useColors } from '@/ui/theme';
import { useAlone } from '@/ui/useAlone';
import { type TakeMedia, useMediaSending } from './useMediaSending';

interface ChatAttachProps {
  onSend: TakeMedia;
  disabled?: boolean;
  /** The words need the room: GIFs and stickers are in the menu, too. */
  narrow?: boolean;
  /** Only where the chat has polls. */
  onPoll?: () => void;
}

/** What can be sent besides words: at the left of the message field. */
export function ChatAttach({ onSend, disabled = false, narrow = false, onPoll }: ChatAttachProps) {
  const styles = useStyles();
  const { primary, textMuted, textSubtle } = useColors();
  const { busy, upload, sendNow } = useMediaSending(onSend);
  const [open, setOpen] = useState(false);
  const [tab, setTab] = useState<'gifs' | 'stickers'>('gifs');
  const ink = disabled ? textSubtle : textMuted;

  const browse = (wanted: typeof tab) => {
    setTab(wanted);
    setOpen(true);
  };
  // What lies in the clipboard takes a moment to find out.
  const { alone } = useAlone();
  const openMenu = async () => {
    haptic.tap();
    const hasImage = await clipboardHasImage();
    const paste = {
      label: hasImage ? 'Paste image from clipboard' : 'Paste image link',
      icon: 'copy',
      onPress: () => void upload(pasteAndUploadImage),
    } as const;
    sheet.actions({
      title: 'Send',
      options: [
        ...(hasImage ? [paste] : []),
        { label: 'Photo library', icon: 'image', onPress: () => void upload(() => pickAndUploadImage('library')) },
        { label: 'Camera', icon: 'camera', onPress: () => void upload(() => pickAndUploadImage('camera')) },
        { label: 'GIFs & stickers', icon: 'gif', onPress: () => browse('gifs') },
        ...(onPoll ? [{ label: 'Poll', icon: 'radar', onPress: onPoll } as const] : []),
        ...(hasImage ? [] : [paste]),
      ],
    });
  };
  const direct = (label: string, icon: IconName, wanted: typeof tab) => (
    <Pressable
      role="button"
      aria-label={label}
      disabled={disabled}
      onPress={() => {
        haptic.tap();
        browse(wanted);
      }}
      style={styles.button}
    >
      <Icon name={icon} size={22} color={ink} />
    </Pressable>
  );

  return (
    <View style={styles.row}>
      <Pressable
        role="button"
        aria-label="Attach photo"
        aria-busy={busy}
        disabled={disabled || busy}
        onPress={() => void alone(openMenu)}
        style={styles.button}
      >
        {busy ? <ActivityIndicator size="small" color={primary} /> : <Icon name="paperclip" size={22} color={ink} />}
      </Pressable>
      {!narrow && direct('GIFs', 'gif', 'gifs')}
      {!narrow && direct('Stickers', 'sticker', 'stickers')}
      <GifSheet visible={open} initialTab={tab} onClose={() => setOpen(false)} onPick={(media) => void sendNow(media)} />
    </View>
  );
}

const useStyles = makeStyles(() => ({
  row: { flexDirection: 'row' },
  button: { width: 42, height: 46, alignItems: 'center', justifyContent: 'center' },
}));
