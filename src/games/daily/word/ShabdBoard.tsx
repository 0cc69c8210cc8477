/*
 * Draws the five-letter board and runs a round on it: typing, guessing, hints and the ending.
 * Guesses and revealed places live in one state object, which `keep` both shows and saves, while
 * the rules and the scoring come from `shabdDaily`. The word being typed is separate and isn't
 * saved. Colours on the keys, the closing sound and the final result each wait until the tiles
 * have had time to turn.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { MASCOT_STILL } from '@/art/mascot/MascotFace';
import { isRecord } from '@/core/records/readers';
import { juice } from '@/motion/juice';
import { useLater } from '@/motion/useLater';
import { useShake } from '@/motion/useShake';
import { Image } from '@/platform/image';
import { dense, fitLines, fitOne } from '@/ui/fitText';
import { C, F } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { keyStates } from '../../puzzles/letterMarks';
import { LetterKeys } from '../../puzzles/LetterKeys';
import { LetterRow } from '../../puzzles/LetterRow';
import type { DailyShellApi } from '../frame/DailyShell';
import { HintButton } from '../../puzzles/frame/HintButton';
import { useNotice } from '../../puzzles/frame/useNotice';
import {
  isShabdGuess, isShabdOver, scoreShabd, SHABD_DAILY_HINTS, SHABD_DAILY_TRIES, shabdDailyHint, type ShabdPuzzle, shabdResult,
  type ShabdState,
} from './shabdDaily'; // prettier-ignore

const FRESH: ShabdState = { guesses: [], revealed: [] };
/**
 * Must agree with the five letters that `isShabdGuess` demands, or a full row could never be
 * entered.
 */
const LENGTH = 5;
/**
 * How long the keys and the closing sound wait for the tiles of a new guess. With `calm` there is
 * no wait.
 */
const TURNED_MS = 1100;
/** What a clue of two lines and the gaps take from the rows. */
const BESIDE_ROWS = 114;

/**
 * Saved data may hold anything, and a place outside 0 to 4 would point at no letter.
 */
const isPlace = (value: unknown): value is number => Number.isInteger(value) && (value as number) >= 0 && (value as number) < LENGTH;

/**
 * A save of the wrong shape starts a fresh round. In one of the right shape, bad entries are
 * dropped singly, and guesses beyond the sixth are cut because there are no rows for them.
 */
function restored(saved: unknown): ShabdState {
  if (!isRecord(saved) || !Array.isArray(saved.guesses) || !Array.isArray(saved.revealed)) return FRESH;
  return { guesses: saved.guesses.filter(isShabdGuess).slice(0, SHABD_DAILY_TRIES), revealed: saved.revealed.filter(isPlace) };
}

export function ShabdBoard({ daily, api }: { daily: ShabdPuzzle; api: DailyShellApi }) {
  const { word, clue } = daily;
  const { calm, accent, persist, complete } = api;
  const { width, height } = useWindowDimensions();
  /** A call's strip and the phone's own bars leave less of a low screen. */
  const [room, setRoom] = useState(Infinity);
  // The size the window would allow, between 40 and 58. On a 390 by 844 screen the width gives
  // 65.2 and the height 374 / 6 - 8 = 54.3, so 54.3 wins.
  const wished = Math.max(40, Math.min(58, (width - 64) / LENGTH, (height - 470) / SHABD_DAILY_TRIES - 8));
  // The measured room can shrink the tiles further, down to 30. With a room of 400, (400 - 114) /
  // 6 = 47.7 becomes 47. Before the first layout the room is infinite and `wished` decides alone.
  const size = Math.floor(Math.max(30, Math.min(wished, (room - BESIDE_ROWS) / SHABD_DAILY_TRIES)));
  // The save is read once, at mount. Later renders go by this state, and a new `api.saved` doesn't
  // replace it.
  const [state, setState] = useState(() => restored(api.saved));
  const [typed, setTyped] = useState('');
  const [notice, say] = useNotice();
  const shaking = useShake();
  const later = useLater();
  const { guesses, revealed } = state;
  const over = isShabdOver(state, word);
  /** The keys tell nothing that the tiles haven't turned over yet. */
  const [turned, setTurned] = useState(guesses.length);

  // An effect event sees the latest puzzle and state without being a dependency, so an ordinary
  // render doesn't restart the countdown.
  const finish = useEffectEvent(() => complete(shabdResult(daily, state)));
  // Runs for a round that ends now and also for one restored already finished. The 2000 ms outlast
  // the turning tiles, and the cleanup stops `complete` from being called after the board has
  // gone.
  useEffect(() => {
    if (!over) return;
    const timer = setTimeout(() => finish(), calm ? 300 : 2000);
    return () => clearTimeout(timer);
  }, [over, calm]);

  // Each change to the round goes through here, so screen and save stay together. The result is
  // computed from `next`, as `state` still holds the old round until the next render. While the
  // round goes on, the second argument is false.
  const keep = (next: ShabdState) => {
    setState(next);
    persist(next, isShabdOver(next, word) && shabdResult(daily, next));
  };
  const enter = () => {
    if (over) return;
    // A short word costs no try: the row shakes and what was typed stays. Any five letters count,
    // since no word list is consulted.
    if (!isShabdGuess(typed)) {
      shaking.shake(10);
      haptic.error();
      say(`Type ${LENGTH} letters first`);
      return;
    }
    const next = { ...state, guesses: [...guesses, typed] };
    keep(next);
    setTyped('');
    // Until this runs, the keys show the marks of the earlier guesses, so they can't give away the
    // new row. The count comes from `next`, because `guesses` here is still the list without the
    // new word.
    later(() => setTurned(next.guesses.length), calm ? 0 : TURNED_MS);
    // While the round goes on, the flip sounds at once. The closing sound would betray the
    // outcome, so it waits for the tiles.
    if (!isShabdOver(next, word)) juice.flip();
    else later(typed === word ? juice.success : juice.reveal, calm ? 0 : TURNED_MS);
  };
  const hint = () => {
    const place = shabdDailyHint(word, guesses, revealed);
    // A negative place means there is nothing left to reveal. The limit is checked here too, so it
    // doesn't hang on the button being disabled.
    if (place < 0 || revealed.length >= SHABD_DAILY_HINTS) return;
    juice.reveal();
    // A hint is saved at once, so leaving and coming back doesn't give it back. It can't end the
    // round, as that depends on the guesses.
    keep({ ...state, revealed: [...revealed, place] });
  };
  const left = SHABD_DAILY_HINTS - revealed.length;
  // With MANGO and places 0 and 3 revealed this reads "M _ _ G _".
  const pattern = word.split('').map((letter, i) => (revealed.includes(i) ? letter : '_')).join(' ');

  return (
    <View style={styles.fill}>
      <ScrollView onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout.height)} contentContainerStyle={styles.stage} showsVerticalScrollIndicator={false}>
        <View accessible accessibilityLabel={`Clue: ${clue}`} style={[styles.clue, { borderColor: accent }]}>
          <Image source={MASCOT_STILL['05-winking']} contentFit="contain" style={styles.face} />
          <View style={styles.words}>
            <Text {...dense} style={styles.over}>
              TODAY’S CLUE{revealed.length > 0 && <Text style={styles.pattern}>{`   ${pattern}`}</Text>}
            </Text>
            <Text {...fitLines(2, 0.75)} style={styles.clueText}>
              {clue}
            </Text>
          </View>
        </View>
        <View style={styles.rows}>
          {Array.from({ length: SHABD_DAILY_TRIES }, (_, row) => {
            // Undefined for rows not played yet. Such a row gets no marks, and shows letters just
            // when it is the one being typed in.
            const guess = guesses[row];
            // After two guesses this is the row with index 2. Once the round is over no row is
            // current, also when a win leaves rows empty.
            const current = row === guesses.length && !over;
            return (
              <LetterRow
                key={row}
                letters={guess ?? (current ? typed : '')}
                length={LENGTH}
                size={size}
                marks={guess === undefined ? undefined : scoreShabd(guess, word)}
                current={current}
                won={guess === word}
                style={current && shaking.style}
              />
            );
          })}
        </View>
      </ScrollView>
      <View style={styles.dock}>
        <HintButton
          label={left > 0 ? `Hint: reveal a letter (${left} left)` : 'No hints left'}
          disabled={over || left === 0}
          accent={accent}
          onPress={hint}
        />
        <LetterKeys
          states={keyStates(guesses.slice(0, turned), word)}
          onKey={(letter) => !over && setTyped((text) => (text.length < LENGTH ? text + letter : text))}
          onDelete={() => setTyped((text) => text.slice(0, -1))}
          onEnter={enter}
        />
        <Text {...fitOne(0.7, 1.05)} style={styles.legend}>
          Green = right spot · Yellow = wrong spot · Grey = not in the word
        </Text>
      </View>
      {notice}
    </View>
  );
}

/**
 * `flexGrow` lets the stage fill a tall screen, where the clue and rows spread out evenly, and
 * still scroll when they need more height than there is.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  stage: { flexGrow: 1, alignItems: 'center', justifyContent: 'space-evenly', gap: 8, paddingTop: 2, paddingBottom: 8 },
  clue: {
    minHeight: 54,
    alignSelf: 'stretch',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    marginHorizontal: 14,
    paddingVertical: 5,
    paddingRight: 12,
    borderWidth: 2,
    borderRadius: 17,
    backgroundColor: C.white,
  },
  face: { width: 52, height: 54, marginTop: -8, marginLeft: 2 },
  words: { flex: 1, minWidth: 0 },
  over: { fontFamily: F.black, fontSize: 10.5, lineHeight: 14, letterSpacing: 0.9, color: '#8A5A00' },
  pattern: { fontSize: 13, color: C.ink },
  clueText: { fontFamily: F.heavy, fontSize: 15, lineHeight: 19, color: C.ink },
  rows: { gap: 6 },
  dock: { gap: 8, paddingTop: 8, paddingHorizontal: 5, paddingBottom: 6, borderTopLeftRadius: 22, borderTopRightRadius: 22, backgroundColor: '#F3E3BA' },
  legend: { fontFamily: F.bold, fontSize: 11, lineHeight: 14, textAlign: 'center', color: '#5F4A17' },
});
