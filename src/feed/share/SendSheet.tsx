/*
 * Draws the sheet for sending something to people and runs the sending. The caller owns who is
 * picked and passes in the list, the count and the request; the sheet itself keeps the search
 * words, the note and whether a request is under way. What is typed in the search goes back to the
 * caller through `targets`. Success closes the sheet, while a failure leaves it open with the
 * picks and the note for another try.
 */
import { type ReactNode, useState } from 'react';
import { Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { failureText } from '@/core/failureText';
import { sameSession } from '@/core/session/epoch';
import { toggleCapped } from '@/core/sharePicks';
import { Image } from '@/platform/image';
import { Button3D } from '@/ui/Button3D';
import { BottomSheet } from '@/ui/layers/BottomSheet';
import { toast } from '@/ui/layers/toast';
import type { useDraggedSheet } from '@/ui/layers/useDraggedSheet';
import { makeStyles, useColors, useKeyboardAppearance } from '@/ui/theme';
import { haptic } from '@/ui/touch/haptic';
import { F, radius, typo } from '@/ui/tokens';
import { TypingInput } from '@/ui/TypingInput';

interface SendSheetProps {
  frame: ReturnType<typeof useDraggedSheet>;
  height: number;
  thumb: { url: string | null; size: number };
  title: string;
  subtitle: string;
  /** Choose what `targets` lists. */
  tabs?: ReactNode;
  searchLabel: string;
  /** Who fits the words that were typed. */
  targets: (query: string) => ReactNode;
  /** How many are picked. */
  count: number;
  /** Ways out of the app, while nobody is. */
  waysOut: ReactNode;
  noteMax: number;
  sendLabel: string;
  /** Gives what tells the user that it was sent. */
  send: (note: string) => Promise<() => void>;
  /**
   * Fallback words for failureText; when the server gives a reason, such as "Not now.", that is
   * shown instead.
   */
  failure: string;
}

/** The list with somebody more, or less; a full one says so and stays. */
export function pickTarget(picked: readonly string[], id: string, max: number, many: 'friends' | 'groups'): readonly string[] {
  // Gives back a list whether or not the cap was hit, so the caller can store the result without
  // asking. With a `max` of 10, an eleventh pick brings the warning.
  const { list, capped } = toggleCapped(picked, id, max);
  if (capped) {
    haptic.warn();
    toast.info(`Up to ${max} ${many} at a time.`);
  } else haptic.tick();
  return list;
}

/** Sends something to people in the app, with a note, or takes it out of the app. */
export function SendSheet({ frame, height, thumb, title, subtitle, tabs, searchLabel, targets, count, waysOut, noteMax, sendLabel, send, failure }: SendSheetProps) {
  const styles = useStyles();
  const { textSubtle, placeholder } = useColors();
  // Shared by the search and the note. The hook has to run on every render, so it is called here
  // and not beside the note field, which comes and goes.
  const typing = { keyboardAppearance: useKeyboardAppearance(), placeholderTextColor: placeholder };
  const [query, setQuery] = useState('');
  // Kept here and not in the field, which is gone while nobody is picked: unpicking the last
  // friend and picking another brings the words back.
  const [note, setNote] = useState('');
  const [busy, setBusy] = useState(false);

  const submit = async () => {
    // `busy` stops a second press from sending the same thing twice while a request runs.
    if (count === 0 || busy) return;
    // Taken before the request, so that the check afterwards compares with the session that
    // started it.
    const stillSigned = sameSession();
    setBusy(true);
    try {
      const tell = await send(note);
      // Whoever is signed in by now did not send this, so there is neither a toast nor a buzz. The
      // catch below makes the same check for errors.
      if (!stillSigned()) return;
      haptic.success();
      // Tells of it only after the request has succeeded and the session has been checked; `send`
      // itself just prepares the message.
      tell();
      frame.close();
    } catch (error) {
      if (!stillSigned()) return;
      haptic.error();
      toast.err(failureText(error, failure));
    }
    // Needed after a failure above all: with `busy` still set, the button could not try again.
    setBusy(false);
  };

  return (
    <BottomSheet
      sheet={frame}
      closeLabel="Close"
      head={
        <View style={styles.head}>
          {thumb.url !== null && <Image source={thumb.url} contentFit="cover" style={[styles.thumb, { width: thumb.size, height: thumb.size }]} />}
          <View style={styles.words}>
            <Text role="heading" numberOfLines={1} style={styles.title}>
              {title}
            </Text>
            <Text numberOfLines={1} style={styles.subtitle}>
              {subtitle}
            </Text>
          </View>
        </View>
      }
      style={[styles.sheet, { height }]}
    >
      {tabs}
      <View style={styles.search}>
        <Icon name="search" size={18} color={textSubtle} />
        <TypingInput
          {...typing}
          value={query}
          onChangeText={setQuery}
          placeholder={searchLabel}
          autoCapitalize="none"
          autoCorrect={false}
          aria-label={searchLabel}
          style={styles.searchText}
        />
      </View>
      {targets(query)}
      {count === 0 ? (
        <View style={styles.ways}>{waysOut}</View>
      ) : (
        <TypingInput
          {...typing}
          value={note}
          onChangeText={setNote}
          placeholder="Add a note"
          multiline
          maxLength={noteMax}
          aria-label="Note"
          style={styles.note}
        />
      )}
      <Button3D label={sendLabel} disabled={count === 0} loading={busy} onPress={() => void submit()} />
    </BottomSheet>
  );
}

const useStyles = makeStyles((c) => {
  // The outline of width 0 takes away the browser's focus ring. `as const` keeps 'solid' a
  // literal, as the style types ask for.
  const typed = { fontFamily: F.semi, fontSize: 16, color: c.text, outlineStyle: 'solid', outlineWidth: 0 } as const;
  // The box that the search row and the note have in common. The search is fixed at 44, while the
  // note grows with its lines from 48 to 88.
  const field = { marginVertical: 12, paddingHorizontal: 14, borderRadius: radius.md, backgroundColor: c.surface2 };
  return {
    sheet: { paddingHorizontal: 16 },
    head: { minHeight: 52, flexDirection: 'row', alignItems: 'center', gap: 12 },
    thumb: { borderRadius: radius.sm, backgroundColor: c.mediaPlaceholder },
    words: { flex: 1 },
    title: { ...typo.title3, color: c.text },
    subtitle: { ...typo.caption, color: c.textMuted },
    search: { ...field, height: 44, flexDirection: 'row', alignItems: 'center', gap: 8 },
    searchText: { ...typed, flex: 1, height: 44 },
    ways: { flexDirection: 'row', justifyContent: 'space-evenly', paddingVertical: 12 },
    note: { ...field, ...typed, minHeight: 48, maxHeight: 88, paddingVertical: 12 },
  };
});
