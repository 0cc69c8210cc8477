/*
 * Lets the user react to one answer on a roast card with a laugh or a roast and an optional
 * comment. The caller owns the tile, the chosen kind and the sending flag; only the comment being
 * written lives here. Choosing a kind goes out through `onKind` and comes back as a prop, which
 * also brings new suggestions. Sending hands over the trimmed comment and leaves closing to the
 * caller.
 */
import { memo, useMemo, useState } from 'react';
import { StyleSheet, Text, TextInput, View } from 'react-native';
import { ScrollView } from 'react-native-gesture-handler';
import { FireGlyph, LaughGlyph } from '@/art/RoastBlob';
import { ROAST_CARD_LIMITS } from '@/core/records/roastCard';
import { quoted } from '@/core/quoted';
import type { RoastQuota } from '@/core/records/roastQuota';
import { Button3D } from '@/ui/Button3D';
import { BottomSheet } from '@/ui/layers/BottomSheet';
import { useDraggedSheet } from '@/ui/layers/useDraggedSheet';
import { PressScale } from '@/ui/touch/PressScale';
import { C, F, radius, typo } from '@/ui/tokens';
import { type CardTile, commentSuggestions, quotaChip, type RoastKind } from '../cardRules';

interface ReactSheetProps {
  /**
   * Null means closed: nothing is rendered, and the comment is lost with the unmounted sheet.
   */
  tile: CardTile | null;
  kind: RoastKind;
  /**
   * Null while unknown; sending is then not held back by the quota.
   */
  quota: RoastQuota | null;
  /**
   * Joined with the tile's `ref` to pick the suggestions, so two tiles of one card have seeds of
   * their own.
   */
  seed: string;
  sending: boolean;
  onKind: (kind: RoastKind) => void;
  /**
   * Gets the comment without outer spaces. It may be empty, since a reaction needs no words.
   */
  onSend: (comment: string) => void;
  onClose: () => void;
  onInbox: () => void;
}

/** A laugh or a roast about one answer, with a few words if one likes. */
export const ReactSheet = memo(function ReactSheet({ tile, ...rest }: ReactSheetProps) {
  // The key ties the state to the tile: another `ref` mounts a fresh sheet with an empty comment,
  // so words meant for one answer can't end up under another. A change of `kind` keeps the key,
  // and with it the text.
  return tile && <OpenSheet key={tile.ref} tile={tile} {...rest} />;
});

/**
 * `as const` keeps the kinds as literals, so they fit `onKind` without a cast.
 */
const CHOICES = [
  { kind: 'laugh', label: 'Laughed', Glyph: LaughGlyph, fill: C.yellow },
  { kind: 'roast', label: 'Roast this', Glyph: FireGlyph, fill: '#FF9600' },
] as const;

function OpenSheet({ tile, kind, quota, seed, sending, onKind, onSend, onClose, onInbox }: ReactSheetProps & { tile: CardTile }) {
  const sheet = useDraggedSheet(onClose);
  // Tapping a suggestion replaces all that was typed; it isn't appended.
  const [comment, setComment] = useState('');
  // Memoised because each keystroke renders the sheet again; the list is worked out anew only when
  // the kind, the seed or the tile changes.
  const ideas = useMemo(() => commentSuggestions(kind, `${seed}:${tile.ref}`), [kind, seed, tile.ref]);
  // With 0 left the button is disabled and the quota line turns red, but the user can still write,
  // switch the kind or go to the inbox.
  const isOut = !!quota && quota.left <= 0;
  // `keyboardShouldPersistTaps` lets a tap on a choice or suggestion count while the keyboard is
  // open; by default the first tap would just close it. The foot sits outside the scroll view, so
  // quota and button stay in sight however long the list is.
  return (
    <BottomSheet
      sheet={sheet}
      closeLabel="Close roast composer"
      style={styles.sheet}
      grabber="rgba(255,255,255,0.3)"
      head={
        <View style={styles.head}>
          <Text style={styles.kicker}>YOU ARE REACTING TO</Text>
          <Text style={styles.title}>{tile.title}</Text>
          <Text numberOfLines={3} style={styles.quote}>{quoted(tile.body)}</Text>
        </View>
      }
    >
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.body}>
        <View accessibilityRole="radiogroup" style={styles.choices}>
          {CHOICES.map(({ kind: choice, label, Glyph, fill }) => {
            // Read from the prop, not from the tap, so the mark moves only once the caller has
            // taken over the new kind.
            const checked = choice === kind;
            return (
              <PressScale key={choice} accessibilityRole="radio" accessibilityLabel={label} aria-checked={checked} onPress={() => onKind(choice)} style={[styles.choice, checked && { backgroundColor: fill }]}>
                <Glyph size={20} />
                <Text style={[styles.choiceText, checked && { color: C.ink }]}>{label}</Text>
              </PressScale>
            );
          })}
        </View>
        <TextInput
          multiline
          value={comment}
          onChangeText={setComment}
          maxLength={ROAST_CARD_LIMITS.commentMax}
          placeholder="Add a comment (optional)"
          placeholderTextColor="rgba(255,255,255,0.6)"
          accessibilityLabel="Comment"
          style={styles.input}
        />
        <Text style={styles.count}>
          {comment.length}/{ROAST_CARD_LIMITS.commentMax} · roast the take, not the person. No handles or numbers.
        </Text>
        {ideas.map((idea) => (
          <PressScale key={idea} accessibilityRole="button" accessibilityLabel={`Use: ${idea}`} onPress={() => setComment(idea)} style={styles.idea}>
            <Text style={styles.ideaText}>{idea}</Text>
          </PressScale>
        ))}
        {quota?.nudge && (
          <PressScale accessibilityRole="button" accessibilityLabel="Reply to your roasts first" onPress={onInbox} style={styles.idea}>
            <Text style={[styles.ideaText, { color: C.yellow }]}>
              {quota.unanswered} {quota.unanswered === 1 ? 'person is' : 'people are'} waiting for your reply. Reply to them first?
            </Text>
          </PressScale>
        )}
      </ScrollView>
      <View style={styles.foot}>
        <Text style={[styles.quota, isOut && { color: '#FF8A80' }]}>{quotaChip(quota)}</Text>
        <Button3D label={sending ? 'SENDING…' : 'SEND ROAST'} accessibilityLabel="Send roast" tone="yellow" disabled={sending || isOut} onPress={() => onSend(comment.trim())} />
      </View>
    </BottomSheet>
  );
}

/**
 * The quota text may shrink, which leaves the send button its full width in a narrow foot.
 */
const styles = StyleSheet.create({
  sheet: { backgroundColor: C.ink2, borderTopWidth: 3, borderTopColor: '#FF9600' },
  head: { paddingHorizontal: 16, paddingBottom: 12, gap: 4 },
  kicker: { ...typo.overline, color: 'rgba(255,255,255,0.72)' },
  title: { ...typo.captionStrong, color: C.white },
  quote: { fontFamily: F.bold, fontSize: 17, lineHeight: 23, color: C.white },
  body: { paddingHorizontal: 16, paddingBottom: 12, gap: 8 },
  choices: { flexDirection: 'row', gap: 8 },
  choice: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 6, minHeight: 48, borderRadius: radius.md, backgroundColor: 'rgba(255,255,255,0.1)' },
  choiceText: { ...typo.captionStrong, fontSize: 15, color: C.white },
  input: { minHeight: 64, padding: 12, borderRadius: radius.md, fontFamily: F.medium, fontSize: 16, lineHeight: 22, color: C.white, backgroundColor: C.ink, textAlignVertical: 'top' },
  count: { ...typo.caption, fontSize: 12, color: 'rgba(255,255,255,0.72)' },
  idea: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 12, paddingVertical: 8, borderRadius: radius.md, backgroundColor: 'rgba(255,255,255,0.07)' },
  ideaText: { ...typo.caption, fontSize: 14, color: C.white },
  foot: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12, paddingHorizontal: 16, paddingTop: 8 },
  quota: { ...typo.captionStrong, flexShrink: 1, color: '#FF9600' },
});
