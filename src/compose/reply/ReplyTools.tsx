/*
 * Draws the row of tools for a reply: emoji toggle, GIF, photos and a rail of quick emoji. It
 * keeps no state of its own. Emoji and GIF presses go to the owner's callbacks, while photos go
 * through an action sheet straight to the media object, which does the picking, the limit and the
 * messages.
 */
import { Pressable, Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { haptic } from '@/ui/touch/haptic';
import { HRail } from '@/ui/HRail';
import { keepsFocus } from '@/ui/keepsFocus';
import { sheet } from '@/ui/layers/sheetQueue';
import { makeStyles, useColors } from '@/ui/theme';
import { minTouch, radius } from '@/ui/tokens';
import { QUICK_EMOJI } from './emoji';
import { REPLY_PHOTOS_MAX, type ReplyMedia } from './useReplyMedia';

interface ReplyToolsProps {
  /**
   * The object that the composer also draws its thumbnails from, so count and pictures agree.
   */
  media: ReplyMedia;
  /**
   * Only colours and marks the toggle; the composer decides whether the grid is open.
   */
  emojiOpen: boolean;
  onToggleEmoji: () => void;
  onOpenGifs: () => void;
  /**
   * Gets a quick emoji; the composer passes the same handler to the grid.
   */
  onEmoji: (emoji: string) => void;
}

function choosePhotos(media: ReplyMedia): void {
  haptic.tap();
  // Asked before the sheet opens, so nobody picks a source in vain. hasRoom shows the message
  // itself, hence the silent return.
  if (!media.hasRoom()) return;
  sheet.actions({
    title: 'Add photos',
    options: [
      { label: 'Photo library', icon: 'image', onPress: media.fromLibrary },
      { label: 'Camera', icon: 'camera', onPress: media.fromCamera },
      { label: 'Paste image or image link', icon: 'copy', onPress: media.paste },
    ],
  });
}

/** What a reply can have besides words. */
export function ReplyTools({ media, emojiOpen, onToggleEmoji, onOpenGifs, onEmoji }: ReplyToolsProps) {
  const styles = useStyles();
  const { link, textMuted, textSubtle } = useColors();
  // Counts photos only. Choosing a GIF drops them, so the count is then 0 and a new photo can take
  // the GIF's place.
  const count = media.photos.length;
  // Dims the icon but does not disable the button: a press must still reach hasRoom, which tells
  // the user about the limit.
  const full = count >= REPLY_PHOTOS_MAX;
  return (
    <View style={styles.row}>
      <Pressable role="button" aria-label="Emoji" aria-pressed={emojiOpen} aria-selected={emojiOpen} onPress={onToggleEmoji} style={styles.tool}>
        <Icon name="smile" size={22} color={emojiOpen ? link : textMuted} />
      </Pressable>
      <Pressable role="button" aria-label="GIF" onPress={onOpenGifs} style={styles.tool}>
        <Icon name="gif" size={24} color={textMuted} />
      </Pressable>
      <Pressable role="button" aria-label={`Add photos, ${count} of ${REPLY_PHOTOS_MAX}`} onPress={() => choosePhotos(media)} style={styles.tool}>
        <Icon name="image" size={22} color={full ? textSubtle : textMuted} />
      </Pressable>
      <View {...keepsFocus} style={styles.rail}>
        <HRail>
          {QUICK_EMOJI.map((emoji) => (
            <Pressable key={emoji} role="button" aria-label={`Insert ${emoji}`} onPress={() => onEmoji(emoji)} style={({ pressed }) => [styles.quick, pressed && styles.pressed]}>
              <Text allowFontScaling={false} style={styles.emoji}>
                {emoji}
              </Text>
            </Pressable>
          ))}
        </HRail>
      </View>
    </View>
  );
}

/**
 * The negative margin offsets the blank space around the first icon inside its touch area.
 */
const useStyles = makeStyles((c) => ({
  row: { flexDirection: 'row', alignItems: 'center', marginLeft: -12 },
  tool: { width: minTouch, height: 44, alignItems: 'center', justifyContent: 'center' },
  rail: { flex: 1 },
  quick: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center', borderRadius: radius.xs },
  pressed: { backgroundColor: c.pressed },
  emoji: { fontSize: 22, lineHeight: 30 },
}));
