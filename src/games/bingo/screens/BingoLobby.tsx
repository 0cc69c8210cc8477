/*
 * Lets someone open a bingo room or enter one by its code. Both tabs share one `useRoomEntry`, so
 * while either request runs, both buttons are held back. The host's choices stay in local state
 * until `create` checks the moments and sends everything at once. Nothing typed or chosen is lost
 * by changing tabs or folding the options, because the state lives above the parts that come and
 * go.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { cutAt } from '@/core/cutAt';
import { Api } from '@/core/rest/Api';
import { useRoomEntry } from '@/games/rooms/entry/useRoomEntry';
import { Segmented } from '@/games/rooms/lobby/Choice';
import { GamePicture } from '@/games/rooms/invites/GamePicture';
import { RoomCodeInput } from '@/games/rooms/lobby/RoomCodeInput';
import { LobbyHero } from '@/games/rooms/lobby/LobbyHero';
import { MATTE, s } from '@/games/rooms/lobby/matte';
import { LOBBY_SCRIM, RoomBackdrop } from '@/games/rooms/lobby/RoomBackdrop';
import { FocusScreen } from '@/ui/activity';
import { Button3D } from '@/ui/Button3D';
import { GlassHeader, useHeaderSpace } from '@/ui/GlassHeader';
import { KeyboardScreen } from '@/ui/keyboard';
import { toast } from '@/ui/layers/toastStore';
import { F, radius } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import { TypingInput } from '@/ui/TypingInput';
import { BINGO_DECKS, deckById } from '../bingoRules';
import { CARD_SIZES } from './cardSizes';

type Tab = 'host' | 'join';
/**
 * The `value` decides which half of the page is drawn. Anything but 'join' shows the host's side.
 */
const TABS: readonly { value: Tab; label: string }[] = [
  { value: 'host', label: 'Host a game' },
  { value: 'join', label: 'Join with code' },
];
/**
 * The control works with numbers, so 0 and 1 stand for `fullHouse` false and true.
 * `Number(fullHouse)` goes in and `next === 1` comes back.
 */
const GOALS = [
  { value: 0, label: 'One complete line' },
  { value: 1, label: 'All squares' },
];
/**
 * Each line is also its own React key, so no two may read the same.
 */
const GUIDE = ['1. Host shares a code. Everyone joins.', '2. See a moment happen? Tap its square.', '3. Complete a row, column or diagonal to win.'];
/**
 * Drawn as one row of a small card. The words are hidden from screen readers, which get a single
 * label for the whole row instead.
 */
const EXAMPLE = ['✓ Photo', '✓ Chai', '✓ Dance'];
/**
 * The same limit as the 25 given to `lines` in the room's settings. The message below and the hint
 * above the input spell the number out, so a change has to reach them too.
 */
const MOST_MOMENTS = 25;
/**
 * Measures a line after trimming. The room refuses moments under 3 characters as well, and one bad
 * moment there costs the whole list, so this check must not be looser than the room's.
 */
const fits = ({ length }: string) => length >= 3 && length <= 60;

/** Where a room of moments bingo is opened or joined. */
export function BingoLobby() {
  // The header is drawn after the page and lies over it, so the content starts this far down.
  const top = useHeaderSpace();
  const { bottom } = useSafeAreaInsets();
  const [tab, setTab] = useState<Tab>('host');
  // Goes through `deckById` instead of using the word itself: if there were no such deck, the
  // first one would be chosen and a chip would still be ticked.
  const [deckId, setDeck] = useState(deckById('family').id);
  const [code, setCode] = useState('');
  // Kept to 3 or 5 although the control hands back a plain number, which is why its `onChange`
  // turns anything but 5 into 3.
  const [size, setSize] = useState<3 | 5>(3);
  const [fullHouse, setFullHouse] = useState(false);
  // Folds the extra options away without resetting them. A goal or moments set there are still
  // sent when hidden.
  const [expanded, setExpanded] = useState(false);
  // One raw text, split into moments on `create`. It is cut at 2000 characters, which leaves room
  // for a full list: 25 × 60 plus 24 line breaks is 1524.
  const [moments, setMoments] = useState('');
  const entry = useRoomEntry('bingo');
  // True for a join as well as a create, so a second tap can't start another request from either
  // button.
  const loading = entry.busy !== null;
  // Feeds the description under the chips. The request itself sends `deckId`.
  const deck = deckById(deckId);

  // Shared by the button and the keyboard's submit key. `void` marks the promise as deliberately
  // not awaited.
  const join = () => void entry.join(code, Api.bingoJoin);
  const create = () => {
    // Blank lines drop out before the count, so ' Photo ', an empty line and 'Dance' make two
    // moments, 'Photo' and 'Dance'.
    const custom = moments.split('\n').map((line) => line.trim()).filter(Boolean);
    // `every` is true for an empty list, so a host who adds no moments passes.
    if (custom.length > MOST_MOMENTS || !custom.every(fits)) {
      // Nothing is sent and the text stays in place, so the host can put it right and try again.
      toast.info('Use up to 25 moments, each 3–60 characters long.', '✍️');
      return;
    }
    // With no moments, `custom.length && …` gives 0, and spreading 0 adds no field, so `custom` is
    // left out instead of being sent empty. The call is wrapped in a function so that `entry` can
    // start it.
    void entry.create(() => Api.bingoCreate(deckId, { size, fullHouse, ...(custom.length && { custom }) }));
  };

  return (
    <FocusScreen statusBar="light" style={styles.screen}>
      <RoomBackdrop />
      <KeyboardScreen keyboardShouldPersistTaps="handled" contentContainerStyle={[styles.page, { paddingTop: top, paddingBottom: bottom + 32 }]}>
        <LobbyHero
          picture={<GamePicture game="bingo" emoji="🎉" size={92} />}
          kicker="LIVE · 2–50 PLAYERS"
          title="Spot it. Tap it. Bingo!"
          line="Watch for little moments at your function. Each phone gets a different card."
        />
        <View style={styles.guide}>
          {GUIDE.map((line) => (
            <Text key={line} style={styles.text}>
              {line}
            </Text>
          ))}
          <View accessible accessibilityLabel="Example: three marked squares in one row form a winning line" style={styles.row}>
            {EXAMPLE.map((text) => (
              <Text key={text} aria-hidden numberOfLines={1} maxFontSizeMultiplier={1.2} style={styles.example}>
                {text}
              </Text>
            ))}
          </View>
          <Text style={styles.dim}>The centre is already marked. Winners are detected automatically.</Text>
        </View>
        <Segmented label="Host or join" value={tab} options={TABS} onChange={setTab} />
        {tab === 'join' ? (
          <>
            <Text style={s.label}>Your host’s room code</Text>
            <RoomCodeInput
              aria-label="Six-character room code"
              placeholder="ABC234"
              placeholderTextColor="rgba(255,255,255,0.5)"
              value={code}
              onChangeText={setCode}
              onSubmitEditing={join}
              style={[s.code, styles.code]}
            />
            <Button3D label="Join game" size="lg" loading={loading} disabled={loading || code.length < 6} onPress={join} />
            <Text style={s.foot}>Play together at the same function. An internet connection is needed.</Text>
          </>
        ) : (
          <>
            <Text style={s.label}>What are you celebrating?</Text>
            <View role="radiogroup" aria-label="What are you celebrating?" style={styles.chips}>
              {BINGO_DECKS.map(({ id, title, emoji, occasion }) => {
                // Shown by a tick as well as by colour, so the choice can be read without telling
                // the two greens apart.
                const on = id === deckId;
                // The chip shows the occasion while its label gives the deck's title, so screen
                // readers hear a different name from the one on screen.
                return (
                  <PressScale key={id} role="radio" aria-label={title} aria-checked={on} feedback="tick" onPress={() => setDeck(id)} style={[styles.chip, on && styles.on]}>
                    <Text maxFontSizeMultiplier={1.4} style={styles.text}>
                      {on ? '✓ ' : ''}
                      {emoji} {occasion}
                    </Text>
                  </PressScale>
                );
              })}
            </View>
            <View style={styles.guide}>
              <Text style={styles.deck}>{deck.title}</Text>
              <Text style={styles.text}>{deck.blurb}</Text>
              <Text style={styles.dim}>For example: {deck.squares[0]}</Text>
            </View>
            <Text style={s.label}>Choose your card</Text>
            <Segmented label="Choose your card" value={size as number} options={CARD_SIZES} onChange={(next) => setSize(next === 5 ? 5 : 3)} />
            <Text style={[styles.dim, styles.under]}>
              {size === 3 ? '8 moments + a free centre. Bigger text, a quicker win.' : '24 moments + a free centre. Best for a longer gathering.'}
            </Text>
            <Pressable role="button" aria-expanded={expanded} onPress={() => setExpanded((open) => !open)} style={styles.more}>
              <Text style={styles.moreText}>{expanded ? 'Hide host options −' : 'More host options +'}</Text>
            </Pressable>
            {expanded && (
              <>
                <Text style={[s.label, styles.first]}>How to win</Text>
                <Segmented label="How to win" value={Number(fullHouse)} options={GOALS} onChange={(next) => setFullHouse(next === 1)} />
                <Text style={[styles.dim, styles.under]}>{fullHouse ? 'Mark every moment on your card. This takes longer.' : 'Any row, column or diagonal counts.'}</Text>
                <Text style={s.label}>Your own moments (optional)</Text>
                <Text style={styles.dim}>One per line, up to 25. Keep them short, kind and easy to spot. The occasion pack fills the remaining spaces.</Text>
                <TypingInput
                  multiline
                  aria-label="Custom bingo moments, one per line"
                  placeholder={'Someone asks for a group photo\nA cousin requests a song'}
                  placeholderTextColor="rgba(255,255,255,0.5)"
                  value={moments}
                  onChangeText={(typed) => setMoments(cutAt(typed, 2000))}
                  style={styles.moments}
                />
              </>
            )}
            <Button3D label="Create room & invite family" size="lg" loading={loading} disabled={loading} onPress={create} style={styles.create} />
            <Text style={s.foot}>2–50 players · Each player or family team uses one phone.</Text>
          </>
        )}
      </KeyboardScreen>
      <GlassHeader tone="dark" scrim={LOBBY_SCRIM} title="Family Function Bingo" subtitle="Little moments. Everyone included." />
    </FocusScreen>
  );
}

/**
 * Where a style here is listed after one from `s`, as with `code`, it wins over the shared one for
 * the same property.
 */
const styles = StyleSheet.create({
  screen: { backgroundColor: MATTE.bg },
  page: { paddingHorizontal: 16 },
  guide: { gap: 5, marginVertical: 14, padding: 14, borderRadius: radius.lg, borderWidth: 1, borderColor: MATTE.line, backgroundColor: MATTE.card },
  text: { fontFamily: F.heavy, fontSize: 14.5, lineHeight: 20, color: '#FFFFFF' },
  dim: { fontFamily: F.semi, fontSize: 13.5, lineHeight: 19, color: 'rgba(255,255,255,0.72)' },
  row: { flexDirection: 'row', gap: 6, marginVertical: 4 },
  example: { flex: 1, paddingVertical: 9, borderRadius: radius.sm, overflow: 'hidden', fontFamily: F.black, fontSize: 13, lineHeight: 17, textAlign: 'center', color: '#081216', backgroundColor: '#8BE04A' },
  code: { flex: 0, marginBottom: 14, textAlign: 'center', letterSpacing: 8 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  chip: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 13, borderRadius: radius.md, borderWidth: 2, borderColor: MATTE.line, backgroundColor: MATTE.card },
  on: { borderColor: MATTE.accent, backgroundColor: '#1D3319' },
  deck: { fontFamily: F.display, fontSize: 20, lineHeight: 25, color: '#FFFFFF' },
  under: { marginTop: 8 },
  more: { minHeight: 48, justifyContent: 'center' },
  moreText: { fontFamily: F.black, fontSize: 14.5, color: '#8BE04A' },
  first: { marginTop: 4 },
  moments: { minHeight: 110, marginTop: 10, padding: 14, borderRadius: radius.md, backgroundColor: MATTE.card, fontFamily: F.semi, fontSize: 16, lineHeight: 23, textAlignVertical: 'top', color: '#FFFFFF' },
  create: { marginTop: 12 },
});
