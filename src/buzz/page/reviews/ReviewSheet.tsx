/*
 * Holds a draft of the user's review and sends it as a whole when the button is pressed. The star
 * input, tags, text field and spoiler switch are controlled by that one draft and write back
 * through `change`, so `save` has a single object to send. A successful save tells the parent
 * first and then closes the sheet through its frame. A failed one leaves the sheet open with the
 * draft as it was.
 */
import { useEffect, useState } from 'react';
import { Pressable, ScrollView, Text, View } from 'react-native';
import { IconClose } from '@/art/icons';
import { failureText } from '@/core/failureText';
import { celebrate } from '@/motion/Confetti';
import { Button3D } from '@/ui/Button3D';
import { dense } from '@/ui/fitText';
import { haptic } from '@/ui/touch/haptic';
import { BottomSheet } from '@/ui/layers/BottomSheet';
import { sfx } from '@/ui/sound/sfx';
import { makeStyles, useColors, useKeyboardAppearance } from '@/ui/theme';
import { toast } from '@/ui/layers/toast';
import { F, minTouch, radius, typo } from '@/ui/tokens';
import { TypingInput } from '@/ui/TypingInput';
import { useDraggedSheet } from '@/ui/layers/useDraggedSheet';
import type { BandPalette } from '../../styles/bandPalette';
import { ensureContrast } from '../../styles/buzzColors';
import type { BuzzStyle } from '../../styles/entityStyles';
import { STYLE_KICKER } from '../../styles/styleWords';
import { REVIEW_CONFIG } from './reviewConfig';
import { REVIEW_MAX_CHARS, type ReviewInput } from './reviewRules';
import { type BuzzReview, ReviewsApi } from './ReviewsApi';
import { sheetSounds, starRatingSfx } from './reviewSounds';
import { ReviewTags } from './ReviewTags';
import { SpoilerSwitch } from './SpoilerSwitch';
import { StarRatingInput } from './StarRatingInput';

/**
 * How many pieces `celebrate` is asked for after a five-star save; lower ratings get no confetti.
 */
const CONFETTI = 16;

interface ReviewSheetProps {
  slug: string;
  name: string;
  style: BuzzStyle;
  /**
   * Colours the kicker above the name, except on generic pages, which take the theme's orange.
   */
  p: Pick<BandPalette, 'accent'>;
  /** The user's own review, when there is one already. */
  initial: BuzzReview | null;
  onClose: () => void;
  /**
   * Called after the server has accepted the review and before the sheet is closed.
   */
  onSaved: () => void;
}

/** Where a review is written, or written anew. */
export function ReviewSheet({ slug, name, style, p, initial, onClose, onSaved }: ReviewSheetProps) {
  const styles = useStyles();
  const { orange, elevated, placeholder, textMuted } = useColors();
  const keyboardAppearance = useKeyboardAppearance();
  // The close button and a finished save both go through `frame.close`, not straight to `onClose`,
  // so the sheet leaves the same way in both cases.
  const frame = useDraggedSheet(onClose);

  // The initialiser runs on the first render only, so a later `initial` doesn't overwrite what is
  // being typed. Just the four editable fields are copied, which keeps the id, votes and user out
  // of the request. Without an earlier review the rating is 0, meaning not chosen yet.
  const [draft, setDraft] = useState<ReviewInput>(() => {
    const { rating = 0, text = '', tags = [], spoiler = false } = initial ?? {};
    return { rating, text, tags, spoiler };
  });
  // Merges into the newest draft, not the one of this render, so two changes in quick succession
  // both survive.
  const change = (part: Partial<ReviewInput>) => setDraft((old) => ({ ...old, ...part }));
  const [saving, setSaving] = useState(false);
  // Warms the sounds again when the style changes. What `sfx.warm` returns is handed to React as
  // the effect's cleanup.
  useEffect(() => sfx.warm(sheetSounds(style)), [style]);

  const { rating, text } = draft;
  const save = async () => {
    // The same condition disables the button. Repeating it here keeps an unrated draft from being
    // sent, whatever calls `save`.
    if (rating === 0 || saving) return;
    setSaving(true);
    try {
      // Only the sent copy is trimmed. The field keeps its text untouched, so nothing jumps under
      // the user if the request fails.
      const { held } = await ReviewsApi.save(slug, { ...draft, text: text.trim() });
      haptic.success();
      sfx.play(starRatingSfx(style, rating));
      if (rating === 5) celebrate({ count: CONFETTI });
      // `held` means the review was stored but isn't shown to others yet, so the user is told not
      // to expect it on the page.
      toast.ok(held ? 'Saved. It shows to others once it is checked.' : 'Review posted');
      onSaved();
      frame.close();
    } catch (error) {
      // The sheet isn't closed on this path, so the user can press the button again without
      // retyping.
      haptic.error();
      sfx.play('wrong');
      toast.err(failureText(error, 'Could not save'));
    }
    // Reached after success and failure alike, because the catch doesn't rethrow. Without it a
    // failed save would leave the button disabled.
    setSaving(false);
  };

  const { label, sublabel, words, tags, spoilers, prompt } = REVIEW_CONFIG[style];
  // The accent is adjusted against the sheet's own background to stay readable. `initial` changes
  // just the button's label, since a first review and an update are the same request. The counter
  // uses `text.length`, which counts UTF-16 units, so one emoji takes two or more of the
  // characters left.
  return (
    <BottomSheet
      sheet={frame}
      closeLabel="Close"
      head={
        <View style={styles.head}>
          <View style={styles.names}>
            <Text {...dense} numberOfLines={1} style={[styles.kicker, { color: ensureContrast(style === 'generic' ? orange : p.accent, elevated) }]}>
              {`${STYLE_KICKER[style]} · ${label}`.toUpperCase()}
            </Text>
            <Text role="heading" maxFontSizeMultiplier={1.3} numberOfLines={1} style={styles.name}>
              {name}
            </Text>
            <Text {...dense} style={styles.sublabel}>
              {sublabel}
            </Text>
          </View>
          <Pressable role="button" aria-label="Close review sheet" onPress={frame.close} style={styles.close}>
            <IconClose size={20} color={textMuted} />
          </Pressable>
        </View>
      }
    >
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.body}>
        <View>
          <StarRatingInput
            value={rating}
            words={words}
            placeholder="Tap or slide across the stars"
            onChange={(stars) => {
              // `StarRatingInput` reports a rating only when it differs from the last one, so a
              // slide plays one sound per star crossed and not one per movement.
              sfx.play(starRatingSfx(style, stars));
              change({ rating: stars });
            }}
          />
          <View style={styles.scale}>
            <Text {...dense} style={styles.end}>
              1★ {words[0]}
            </Text>
            <Text {...dense} style={styles.end}>
              5★ {words[4]}
            </Text>
          </View>
        </View>
        <ReviewTags tags={tags} picked={draft.tags} onPick={(picked) => change({ tags: picked })} />
        <TypingInput
          multiline
          scrollEnabled={false}
          textAlignVertical="top"
          maxLength={REVIEW_MAX_CHARS}
          value={text}
          onChangeText={(typed) => change({ text: typed })}
          placeholder={prompt}
          placeholderTextColor={placeholder}
          keyboardAppearance={keyboardAppearance}
          aria-label={prompt}
          maxFontSizeMultiplier={1.5}
          style={styles.field}
        />
        <View style={styles.under}>
          {spoilers && <SpoilerSwitch on={draft.spoiler} onChange={(spoiler) => change({ spoiler })} />}
          <Text {...dense} style={styles.left}>
            {REVIEW_MAX_CHARS - text.length} left
          </Text>
        </View>
        <Text {...dense} style={styles.note}>
          Your own experience only. Be kind, no personal attacks. Reviews are checked by our safety filter.
        </Text>
      </ScrollView>
      <Button3D
        label={saving ? 'Saving...' : initial ? 'Update review' : 'Post review'}
        accessibilityLabel="Post review"
        disabled={rating === 0 || saving}
        onPress={() => void save()}
        style={styles.save}
      />
    </BottomSheet>
  );
}

/**
 * The negative margin of `under` takes 8 from the body's gap of 18, which puts the counter 10
 * below the field it belongs to. `left` fills the rest of the row and aligns right, so it keeps
 * its place when a style has no spoiler switch. `outlineWidth: 0` hides the browser's focus ring
 * on the web.
 */
const useStyles = makeStyles((c) => ({
  head: { flexDirection: 'row', alignItems: 'flex-start', paddingLeft: 16, paddingRight: 4 },
  names: { flex: 1, minWidth: 0, gap: 2 },
  kicker: { fontFamily: F.black, fontSize: 12, letterSpacing: 0.8 },
  name: { ...typo.title3, color: c.text },
  sublabel: { ...typo.caption, color: c.textMuted },
  close: { width: minTouch, height: minTouch, alignItems: 'center', justifyContent: 'center' },
  body: { gap: 18, paddingHorizontal: 16, paddingVertical: 10 },
  scale: { flexDirection: 'row', justifyContent: 'space-between', gap: 12, marginTop: 4 },
  end: { flexShrink: 1, fontFamily: F.semi, fontSize: 12.5, color: c.textMuted },
  field: {
    minHeight: 96,
    padding: 14,
    borderRadius: radius.md,
    backgroundColor: c.surface2,
    fontFamily: F.semi,
    fontSize: 16,
    lineHeight: 23,
    color: c.text,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  under: { flexDirection: 'row', alignItems: 'center', marginTop: -8 },
  left: { ...typo.caption, flex: 1, textAlign: 'right', color: c.textMuted },
  note: { ...typo.caption, color: c.textMuted },
  save: { marginHorizontal: 16, marginTop: 8 },
}));
