/*
 * Presents a mini game before it starts: a scrolling page with art, name, length and rules, above
 * a dock with the difficulty, the number of players and Start. The choices are controlled, so
 * values come in as props and changes go out through callbacks. In windows less than 700 points
 * high, parts of the page are dropped to make room. From two players on, name fields appear and
 * the Start button names whoever goes first.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { PopIn } from '@/motion/PopIn';
import { Button3D, type ButtonTone } from '@/ui/Button3D';
import { dense, fitLines, fitOne } from '@/ui/fitText';
import { KeyboardScreen } from '@/ui/keyboard';
import { C, F, radius } from '@/ui/tokens';
import { GameIllustration } from '../play/art/GameIllustration';
import { Halo } from '../results/Halo';
import { Segmented } from '../rooms/lobby/Choice';
import { PlayersSetup } from '../roster/PlayersSetup';
import type { RosterEntry } from '../roster/rosterRules';
import { MINI_DIFFICULTIES, type MiniDifficulty, type MiniGame } from './miniGames';

interface MiniIntroProps {
  game: MiniGame;
  accent: string;
  /**
   * Takes the place of the game's illustration.
   */
  icon?: ReactNode;
  /** In place of the three steps. */
  panel?: ReactNode;
  /** How long it lasts, or what ends it. */
  length: string;
  /**
   * An extra line below the length; nothing is drawn when it is empty or absent.
   */
  note?: string;
  difficulty: MiniDifficulty;
  onDifficulty: (difficulty: MiniDifficulty) => void;
  /**
   * 1 means solo, which hides the name fields; the picker goes up to 4.
   */
  players: number;
  onPlayers: (players: number) => void;
  /** Those who play. */
  people: readonly RosterEntry[];
  onPeople: (people: RosterEntry[]) => void;
  /**
   * Names a position counted from 0, for a player whose own name is blank.
   */
  seatName: (position: number) => string;
  startTone?: ButtonTone;
  onStart: () => void;
}

/**
 * Brings the levels into the picker's shape. The id is the value that `onDifficulty` gets back;
 * the emoji belongs to the label alone.
 */
const LEVELS = MINI_DIFFICULTIES.map(({ id, label, emoji }) => ({ value: id, label: `${emoji} ${label}` }));
/** Letters that fill a small phone without a picture above them. */
const LONG_RULES = 220;
const PLAYERS = [1, 2, 3, 4].map((value) => ({ value, label: value === 1 ? 'Solo' : `${value} players` }));

/** What the game is, for whom, and how hard. */
export function MiniIntro(props: MiniIntroProps) {
  const { game, accent, icon, panel, length, note, difficulty, onDifficulty, players, onPlayers, people, onPeople, seatName, startTone, onStart } = props;
  // The dock lies outside the scrolling page, so it adds the bottom inset to its own 10 points to
  // clear the system bar.
  const { bottom } = useSafeAreaInsets();
  const { height } = useWindowDimensions();
  // The box around the picture scales with this: 92 makes it 138 wide, 150 makes it 225.
  const art = height < 700 ? 92 : 150;
  // When true, `people` must hold at least one entry, since the Start label reads the first. A
  // name of nothing but spaces falls back to `seatName(0)`.
  const together = players > 1;
  // On a small phone what can be chosen comes before what is pretty.
  const full = height < 700 && (together || !!panel);
  // Counts the letters of all steps together: 220 still keeps the picture, 221 drops it. Unlike
  // `full`, this leaves the description in place. A panel on a small phone sets `full` anyway, so
  // it doesn't matter that steps hidden by the panel are counted too.
  const wordy = height < 700 && game.steps.join('').length > LONG_RULES;
  // `!!note` turns an empty note into false, because React Native refuses a bare string outside
  // Text. PlayersSetup gets the same number as `min` and `max`, so the count is chosen in the dock
  // and the fields only set who plays. The steps are keyed by their text, so a game must not
  // repeat one.
  return (
    <View style={styles.fill}>
      <KeyboardScreen contentContainerStyle={styles.page} showsVerticalScrollIndicator={false}>
        {!full && !wordy && (
          <PopIn>
            <View style={[styles.art, { width: 1.5 * art, height: 1.2 * art }]}>
              <View style={styles.halo}>
                <Halo size={1.5 * art} color={accent} id={`intro-${game.id}`} />
              </View>
              {icon ?? <GameIllustration id={game.id} emoji={game.emoji} size={art} />}
            </View>
          </PopIn>
        )}
        <Text {...fitOne(0.6)} role="heading" style={styles.name}>
          {game.name}
        </Text>
        {!full && (
          <Text {...fitLines(2)} style={styles.desc}>
            {game.desc}
          </Text>
        )}
        <View style={[styles.length, { borderColor: accent }]}>
          <Text {...fitOne()} style={styles.lengthText}>
            {length}
          </Text>
        </View>
        {!!note && <Text style={styles.desc}>{note}</Text>}
        {together && (
          <View style={styles.people}>
            <PlayersSetup
              value={people}
              onChange={onPeople}
              mode="players"
              min={players}
              max={players}
              fixedCount
              fallbackName={seatName}
              showShuffle={false}
              showLastNames={false}
            />
          </View>
        )}
        {panel ?? (
          <View style={styles.steps}>
            {game.steps.map((step, i) => (
              <View key={step} style={styles.step}>
                <View style={[styles.number, { backgroundColor: accent }]}>
                  <Text allowFontScaling={false} style={styles.digit}>
                    {i + 1}
                  </Text>
                </View>
                <Text {...dense} style={styles.text}>
                  {step}
                </Text>
              </View>
            ))}
          </View>
        )}
      </KeyboardScreen>
      <View style={[styles.dock, { paddingBottom: bottom + 10 }]}>
        <Segmented label="How hard" value={difficulty} options={LEVELS} onChange={onDifficulty} />
        <Segmented label="Who plays" value={players} options={PLAYERS} onChange={onPlayers} />
        <Button3D label={together ? `Start with ${people[0]!.name.trim() || seatName(0)}` : 'Start'} size="lg" tone={startTone} onPress={onStart} />
      </View>
    </View>
  );
}

/**
 * `flexGrow` lets a short page centre itself while a long one still scrolls. The halo is a square
 * taller than its box, and the negative `top` centres it: with art of 150 the box is 180 high and
 * the halo 225, and 12.5% of 180 is 22.5, half of the 45 that stick out.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  page: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 5, paddingHorizontal: 16, paddingBottom: 8 },
  art: { alignItems: 'center', justifyContent: 'center' },
  halo: { position: 'absolute', top: '-12.5%', left: 0 },
  name: { fontFamily: F.display, fontSize: 32, lineHeight: 38, letterSpacing: -1, color: C.white },
  desc: { fontFamily: F.semi, fontSize: 15, lineHeight: 20, textAlign: 'center', color: 'rgba(255,255,255,0.8)' },
  length: { marginVertical: 4, paddingHorizontal: 12, paddingVertical: 4, borderRadius: radius.pill, borderWidth: 1.5 },
  lengthText: { fontFamily: F.black, fontSize: 11, lineHeight: 15, letterSpacing: 0.9, color: 'rgba(255,255,255,0.92)' },
  people: { alignSelf: 'stretch', marginTop: 4 },
  steps: { alignSelf: 'stretch', maxWidth: 480, marginTop: 4, gap: 8, padding: 12, borderRadius: radius.lg, backgroundColor: 'rgba(255,255,255,0.08)' },
  step: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  number: { width: 24, height: 24, alignItems: 'center', justifyContent: 'center', borderRadius: 12 },
  digit: { fontFamily: F.display, fontSize: 14, lineHeight: 18, color: C.ink },
  text: { flex: 1, fontFamily: F.bold, fontSize: 14, lineHeight: 18, color: C.white },
  dock: { width: '100%', maxWidth: 520, alignSelf: 'center', gap: 8, paddingHorizontal: 14, paddingTop: 6 },
});
