/*
 * Collects an edit in local state and hands it over whole on Save; the sheet itself sends nothing
 * to the server. Text, kept pictures, link card and tags start from the draft if there is one,
 * otherwise from the post. They are compared with the post, not with the draft, to tell whether
 * there is anything to save or to lose. An unchanged or thrown-away edit ends in onClose, while a
 * changed one that passes editError ends in onSave once the sheet has been told to close.
 */
import { useState } from 'react';
import { Pressable, ScrollView, Text, useWindowDimensions, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon } from '@/art/Icon';
import { findEntityRanges } from '@/core/posts/buzzMentions';
import { firstLink } from '@/core/posts/links';
import type { Post, PostMedia } from '@/core/records/post';
import { PlayBadge } from '@/media/video/PlayBadge';
import { Image } from '@/platform/image';
import { useDraggedSheet } from '@/ui/layers/useDraggedSheet';
import { Button3D } from '@/ui/Button3D';
import { haptic } from '@/ui/touch/haptic';
import { KeyboardSheet } from '@/ui/keyboard';
import { OverlayModal } from '@/ui/layers/overlay';
import { sheet } from '@/ui/layers/sheetQueue';
import { makeStyles, useColors, useKeyboardAppearance } from '@/ui/theme';
import { toast } from '@/ui/layers/toast';
import { C, F, minTouch, radius, typo } from '@/ui/tokens';
import { TypingInput } from '@/ui/TypingInput';
import { BuzzTagRow } from '../buzzTags/BuzzTagRow';
import { DetectChip } from '../buzzTags/DetectChip';
import { refOf, type TaggedBuzz, useComposerBuzz } from '../buzzTags/useComposerBuzz';
import { cardDismissed } from '../cardDismissed';
import { ComposerLinkPreview } from '../ComposerLinkPreview';
import { MentionSuggest } from '../MentionSuggest';
import { TextMeter } from '../TextMeter';
import { editDirty, editError, editMaxFor } from './editRules';
import type { PostEdit } from './postEdits';

interface PostEditSheetProps {
  post: Post;
  /** An edit to go on with. */
  draft?: PostEdit;
  onClose: () => void;
  /**
   * Called instead of onClose, so whoever shows the sheet has to take it away here too, as
   * PostEditHost does.
   */
  onSave: (edit: PostEdit) => void;
}

/**
 * Even a very long edit leaves this strip below the safe area free, where a press closes the
 * sheet.
 */
const TOP_GAP = 24;

/** Buzz pages that the text names come and go with it; the others stay until they are removed. */
function startingTags(text: string, tags: readonly TaggedBuzz[]) {
  // With tags A and B and a text that names only A, picks is [A] and attached is [B]. The includes
  // check compares objects, so it relies on findEntityRanges returning the very tags it was given.
  const named = findEntityRanges(text, tags).map(({ entity }) => entity);
  return { picks: named, attached: tags.filter((tag) => !named.includes(tag)) };
}

/**
 * Only tags with the source 'pick' count as the author's; others are neither shown here nor part
 * of the comparison on save.
 */
const tagsOf = ({ entities }: Post): TaggedBuzz[] =>
  entities.filter(({ source }) => source === 'pick').map(({ thumb, ...page }) => refOf({ ...page, dp_url: thumb }));

/** Changes the words, pictures, link card and Buzz tags of a post that is out. */
export function PostEditSheet({ post, draft, onClose, onSave }: PostEditSheetProps) {
  const styles = useStyles();
  const { placeholder } = useColors();
  const keyboardAppearance = useKeyboardAppearance();
  const window = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  const { close, closeThen, dimming, sliding } = useDraggedSheet(onClose);

  // A draft whose text was emptied stays empty, because ?? falls through to the post only for null
  // and undefined.
  const [text, setText] = useState(draft?.text ?? post.content ?? '');
  // While moved is true the input is forced to put its caret at this place. The next selection
  // change sets it back to false and leaves the caret to the input.
  const [caret, setCaret] = useState({ at: 0, moved: false });
  // Undefined means that no picture was removed and all stay; an empty list means that all were
  // removed.
  const [keep, setKeep] = useState(draft?.keep);
  // A link whose card was removed when the post was written, or never had one.
  const [bareLink] = useState(() => (post.link_preview ? null : firstLink(post.content)));
  // A draft without a card starts with its own first link dismissed. Otherwise this starts at
  // bareLink, so a card that the post didn't have doesn't appear by merely opening the sheet.
  const [dismissed, setDismissed] = useState(() => (draft?.noCard ? firstLink(draft.text) : bareLink));
  const buzz = useComposerBuzz(text, startingTags(text, draft?.tags ?? tagsOf(post)));
  // A post of 300 characters may grow to 500, one of 1200 may stay at 1200, and one of 3000 has to
  // come down to 2000.
  const max = editMaxFor(post.content);

  const noCard = cardDismissed(text, dismissed);
  // Sorting makes the order of the tags irrelevant: b, a against the post's A, B gives "a,b" on
  // both sides. toSorted works on copies, so buzz.ids keeps its own order.
  const tagsChanged = buzz.ids.toSorted().join() !== tagsOf(post).map(({ id }) => id.toLowerCase()).toSorted().join();
  // editDirty covers words and pictures; the link card and the tags need their own checks. A
  // reopened draft that differs from the post counts as changed at once, so leaving it asks first.
  const changed = editDirty(post, text, keep) || dismissed !== bareLink || tagsChanged;
  const save = () => {
    if (!changed) return close();
    // On an error the sheet stays open with everything in it, and only a toast says what is
    // missing.
    const error = editError(post, text, keep);
    if (error) {
      haptic.error();
      return toast.err(error, '✍️');
    }
    haptic.success();
    // Entities and tags are left out when the tags are as they were, so the save can tell
    // untouched tags from a list that was emptied. The tags themselves go along so that a reopened
    // draft can show them again.
    closeThen(() => onSave({ text, keep, noCard, ...(tagsChanged && { entities: buzz.ids, tags: buzz.tagged }) }));
  };
  const leave = async () => {
    const question = { title: 'Throw your changes away?', confirmLabel: 'Throw away', cancelLabel: 'Keep writing', destructive: true };
    // The question is asked only when something would be lost; an unchanged sheet closes straight
    // away.
    if (!changed || (await sheet.confirm(question))) close();
  };

  // Filtering the post's own list keeps the pictures in their old order, whatever the order in
  // keep.
  const media = post.media.filter(({ url }) => !keep || keep.includes(url));
  // The closing area comes before the sheet, so the sheet lies on top and a press on it doesn't
  // close anything.
  return (
    <OverlayModal transparent onRequestClose={() => void leave()}>
      <Animated.View style={[styles.cover, styles.dim, dimming]} />
      <KeyboardSheet style={[styles.holder, { paddingTop: top + TOP_GAP }]} accessibilityViewIsModal>
        <Pressable role="button" aria-label="Close editing" onPress={() => void leave()} style={styles.cover} />
        <Animated.View style={[styles.sheet, { paddingBottom: Math.max(bottom, 12) }, sliding]}>
          <View style={styles.head}>
            <Pressable role="button" aria-label="Cancel" onPress={() => void leave()} style={styles.cancel}>
              <Icon name="close" size={22} weight="bold" />
            </Pressable>
            <Text role="heading" numberOfLines={1} style={styles.title}>
              Edit post
            </Text>
            <Button3D label="Save" size="sm" onPress={save} />
          </View>
          <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.body}>
            <TypingInput
              multiline
              scrollEnabled={false}
              textAlignVertical="top"
              value={text}
              onChangeText={setText}
              selection={caret.moved ? { start: caret.at, end: caret.at } : undefined}
              onSelectionChange={({ nativeEvent }) => setCaret({ at: nativeEvent.selection.end, moved: false })}
              placeholder="Say it better"
              placeholderTextColor={placeholder}
              keyboardAppearance={keyboardAppearance}
              aria-label="Post text"
              maxFontSizeMultiplier={1.5}
              style={styles.field}
            />
            <MentionSuggest
              text={text}
              caret={caret.at}
              max={max}
              tags
              buzz
              onPick={(changed, at, page) => {
                setText(changed);
                // The text was replaced from outside the input, so the caret has to be moved as
                // well to the place that MentionSuggest gives.
                setCaret({ at, moved: true });
                // Only a picked Buzz page comes with a page to tag; other picks change just the
                // text.
                if (page) buzz.addPick(page);
              }}
            />
            <TextMeter length={text.length} max={max} />
            {media.length > 0 && (
              <View style={styles.tiles}>
                {media.map((item, i) => (
                  <Tile
                    key={item.url}
                    item={item}
                    name={item.type === 'video' ? 'video' : `photo ${i + 1}`}
                    onRemove={() => {
                      haptic.tick();
                      // Built from the pictures still shown, so removals add up: a, b, c without a
                      // gives [b, c], then without b gives [c]. Removing the last one is allowed
                      // here and refused on save.
                      setKeep(media.filter((other) => other !== item).map(({ url }) => url));
                    }}
                  />
                ))}
              </View>
            )}
            <ComposerLinkPreview text={text} dismissed={dismissed} onDismiss={setDismissed} maxWidth={window.width - 32} />
            <DetectChip text={text} tagged={buzz.tagged} onAdd={buzz.attach} />
            <BuzzTagRow tagged={buzz.tagged} onRemove={buzz.remove} />
            <Text style={styles.rules}>You can edit a post for 7 days. Everybody can see what it said before.</Text>
          </ScrollView>
        </Animated.View>
      </KeyboardSheet>
    </OverlayModal>
  );
}

/**
 * Prefers the smaller thumb and falls back to the media's own url. The name serves both the
 * picture's label and that of its remove button.
 */
function Tile({ item, name, onRemove }: { item: PostMedia; name: string; onRemove: () => void }) {
  const styles = useStyles();
  const isVideo = item.type === 'video';
  return (
    <View style={[styles.tile, isVideo && styles.video]}>
      <Image source={item.thumb ?? item.url} contentFit="cover" accessibilityLabel={name} style={styles.cover} />
      {isVideo && <PlayBadge size={34} />}
      <Pressable role="button" aria-label={`Remove ${name}`} hitSlop={10} onPress={onRemove} style={styles.remove}>
        <Icon name="close" size={14} color={C.white} weight="bold" />
      </Pressable>
    </View>
  );
}

/**
 * The cover style is shared by the dimmed backdrop, the closing area and a tile's picture.
 * flexShrink on the sheet lets it give way to the keyboard, so that its body scrolls instead of
 * running off the screen.
 */
const useStyles = makeStyles((c) => ({
  cover: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 },
  dim: { backgroundColor: c.overlay },
  holder: { justifyContent: 'flex-end' },
  sheet: { flexShrink: 1, borderTopLeftRadius: radius.xl, borderTopRightRadius: radius.xl, backgroundColor: c.elevated, overflow: 'hidden' },
  head: { flexDirection: 'row', alignItems: 'center', gap: 4, paddingTop: 10, paddingBottom: 6, paddingLeft: 6, paddingRight: 16 },
  cancel: { width: minTouch, height: minTouch, alignItems: 'center', justifyContent: 'center' },
  title: { ...typo.title3, flex: 1, color: c.text },
  body: { gap: 12, paddingHorizontal: 16, paddingBottom: 16 },
  field: {
    minHeight: 140,
    padding: 14,
    borderRadius: radius.lg,
    backgroundColor: c.surface2,
    fontFamily: F.heavy,
    fontSize: 20,
    lineHeight: 27,
    color: c.text,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  tile: { width: 92, height: 92, alignItems: 'center', justifyContent: 'center', overflow: 'hidden', borderRadius: radius.md, backgroundColor: c.mediaPlaceholder },
  video: { width: 128 },
  remove: {
    position: 'absolute',
    top: 5,
    right: 5,
    width: 26,
    height: 26,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 13,
    backgroundColor: 'rgba(14,26,31,0.72)',
  },
  rules: { ...typo.caption, padding: 12, borderRadius: radius.sm, color: c.textMuted, backgroundColor: c.surface2 },
}));
