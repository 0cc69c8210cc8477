/*
 * Collects what a game needs before it starts: the size, the opponent, the level and the names.
 * Size, name and roster begin from what was saved last time, while mode and level start at the bot
 * and normal on each visit. Play runs begin, which settles the names, saves them and hands a
 * finished setup to onBegin. The live mode goes another way: it has no setup, and its door creates
 * a room with the chosen size.
 */
import { useState } from 'react';
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useSession } from '@/core/session/SessionProvider';
import { Button3D } from '@/ui/Button3D';
import { dense } from '@/ui/fitText';
import { KeyboardRoom, KeyboardScreen } from '@/ui/keyboard';
import { sfx } from '@/ui/sound/sfx';
import { TypingInput } from '@/ui/TypingInput';
import { C, F, radius } from '@/ui/tokens';
import { LiveDoor } from '../arcade/live/LiveDoor';
import { PlayersSetup } from '../roster/PlayersSetup';
import { defaultRoster, finalizeRoster, type RosterEntry } from '../roster/rosterRules';
import { loadRoster, saveRoster } from '../roster/savedRoster';
import { Segmented } from '../rooms/lobby/Choice';
import { RoomHead } from '../rooms/lobby/RoomHead';
import type { BoxLevel } from './boxBot';
import { boxRecord, type BoxMode, savedLadder, savedName, savedSize, saveName, saveSize } from './boxRecords';
import { cleanName, UNNAMED } from './boxLink';
import { BoxesRoomApi } from './BoxesRoomApi';
import { newBoxes } from './boxRules';
import { BoxSizePicker } from './BoxSizePicker';
import { BOX_COLORS } from './boxColors';
import type { BoxSetup } from './useBoxMatch';

/**
 * 'live' is no BoxMode, so it must be sorted out before a mode reaches boxRecord or a BoxSetup.
 */
const MODES: { value: BoxMode | 'live'; label: string }[] = [
  { value: 'bot', label: 'Bot' },
  { value: 'local', label: 'Pass it' },
  { value: 'link', label: 'By link' },
  { value: 'live', label: 'Live' },
];
/**
 * The label also ends up in the bot's name, as in "Bot · Smart", and the sub in the note under the
 * picker.
 */
export const BOX_LEVELS: { value: BoxLevel; label: string; sub: string }[] = [
  { value: 'easy', label: 'Chill', sub: 'Learning' },
  { value: 'normal', label: 'Smart', sub: 'No free boxes' },
  { value: 'hard', label: 'Savage', sub: 'Plays the long game' },
];

/**
 * Positions count from 0 and names from 1, so position 0 is "Player 1".
 */
const seatName = (position: number) => `Player ${position + 1}`;

/**
 * The later spread wins: a saved player covers the default for that seat, and a seat with nothing
 * saved keeps the default. The colour comes last, so a saved one can't replace the seat's own.
 */
function lastRoster(): RosterEntry[] {
  const saved = loadRoster('boxes', 'players') ?? [];
  return defaultRoster(2, seatName, BOX_COLORS).map((seat, i) => ({ ...seat, ...saved[i], color: BOX_COLORS[i]! }));
}

/**
 * The record shows only once a game has been counted: 3 wins and 1 loss add "3 won, 1 lost, 0
 * drawn". The first two returns leave just bot and link for boxRecord.
 */
function noteFor(mode: BoxMode | 'live', level: BoxLevel): string {
  if (mode === 'live') return 'Up to four, each on their own phone.';
  if (mode === 'local') return 'Close a box and you draw again.';
  const { w, l, d } = boxRecord(mode);
  const record = w + l + d > 0 ? ` · ${w} won, ${l} lost, ${d} drawn` : '';
  return (mode === 'link' ? 'Each move travels as a link' : BOX_LEVELS.find(({ value }) => value === level)!.sub) + record;
}

interface BoxFightStartProps {
  onBegin: (setup: BoxSetup) => void;
  onLeave: () => void;
}

/** Which board, and against whom. */
export function BoxFightStart({ onBegin, onLeave }: BoxFightStartProps) {
  const { height } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const username = useSession().me?.username ?? '';
  // Passed as a function, so storage is read on the first render only.
  const [size, setSize] = useState(savedSize);
  const [mode, setMode] = useState<BoxMode | 'live'>('bot');
  const [level, setLevel] = useState<BoxLevel>('normal');
  // An empty saved name counts as none and gives way to the username.
  const [name, setName] = useState(() => savedName() || username);
  const [roster, setRoster] = useState(lastRoster);

  function begin(): void {
    if (mode === 'live') return;
    // "You" would be somebody else on the friend's phone.
    const own = cleanName(name, mode === 'link' ? cleanName(username, 'Player 1') : 'You');
    saveName(own);
    // The friend's name isn't known yet. UNNAMED travels in its place, and the phone that opens
    // the link puts its own username there.
    let names: [string, string] = [own, mode === 'link' ? UNNAMED : `Bot · ${BOX_LEVELS.find(({ value }) => value === level)!.label}`];
    // A shared phone takes both names from the roster instead. The finalized players go back into
    // the state and into storage, so the fields, the game and the next visit agree.
    if (mode === 'local') {
      const players = finalizeRoster(roster, seatName);
      setRoster(players);
      saveRoster('boxes', 'players', players);
      names = [players[0]!.name, players[1]!.name];
    }
    sfx.play('whoosh');
    // Whoever holds this phone gets seat 0. The match screen pays no heed to it in local mode,
    // where nobody is "you".
    onBegin({ mode, level, names, seat: 0, game: newBoxes(size) });
  }

  // The preview grows with the window: 76 high up to a height of 640, about 143 at 800, and never
  // more than 180. In local mode the picker gets no preview and falls back to its plain tiles,
  // above the two player fields.
  return (
    <>
      <RoomHead title="Box Fight" sub="Close the box, keep the turn" onLeave={onLeave} />
      <KeyboardRoom restInset={bottom} enabled={mode === 'live'}>
        <KeyboardScreen contentContainerStyle={styles.body} showsVerticalScrollIndicator={false}>
          <BoxSizePicker
            value={size}
            ladder={savedLadder()}
            preview={mode === 'local' ? undefined : Math.min(180, Math.max(76, 76 + (height - 640) / 2.4))}
            onPick={(next) => {
              setSize(next);
              // Saved at the pick and not at Play, so the choice is kept even if no game follows.
              saveSize(next);
            }}
          />
          {mode === 'local' ? (
            <PlayersSetup
              value={roster}
              onChange={setRoster}
              mode="players"
              min={2}
              max={2}
              fixedCount
              fixedColors={BOX_COLORS}
              fallbackName={seatName}
              showLastNames={false}
            />
          ) : mode === 'live' ? null : (
            <TypingInput
              aria-label="Your name"
              placeholder="Your name"
              placeholderTextColor="rgba(255,255,255,0.6)"
              maxLength={16}
              value={name}
              onChangeText={setName}
              style={styles.name}
            />
          )}
        </KeyboardScreen>
        <View style={styles.dock}>
          <Segmented label="Against whom" value={mode} options={MODES} onChange={setMode} />
          {mode === 'bot' && <Segmented label="How strong" value={level} options={BOX_LEVELS} onChange={setLevel} />}
          <Text {...dense} style={styles.note}>
            {noteFor(mode, level)}
          </Text>
          {mode === 'live' ? <LiveDoor game="boxes" create={() => BoxesRoomApi.create(size)} /> : <Button3D label="Play" size="lg" onPress={begin} />}
        </View>
      </KeyboardRoom>
    </>
  );
}

/**
 * flexGrow lets the body fill the screen, so short content sits in the middle and longer content
 * still scrolls.
 */
const styles = StyleSheet.create({
  body: { flexGrow: 1, justifyContent: 'center', gap: 18, width: '100%', maxWidth: 520, alignSelf: 'center', padding: 14 },
  name: {
    height: 50,
    paddingHorizontal: 16,
    borderRadius: radius.lg,
    fontFamily: F.heavy,
    fontSize: 16,
    color: C.white,
    backgroundColor: 'rgba(255,255,255,0.1)',
  },
  dock: { width: '100%', maxWidth: 520, alignSelf: 'center', gap: 8, paddingHorizontal: 14, paddingBottom: 12 },
  note: { fontFamily: F.bold, fontSize: 13, lineHeight: 18, textAlign: 'center', color: 'rgba(255,255,255,0.8)' },
});
