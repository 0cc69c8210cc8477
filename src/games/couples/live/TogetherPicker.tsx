/*
 * Lets the host choose a Together game and its mood, and shows the partner the same choice without
 * a way to change it. What is selected comes from the room in `v`. A tap only sends a `settings`
 * frame through `tx`, and the new choice appears when `v` arrives with it.
 */
import { Text, View } from 'react-native';
import type { Raw } from '@/core/records/readers';
import { Chip } from '../kit/Chip';
import { useSSheet } from '../kit/theme';
import { TG_HEATS, TG_META, tgAdult, type TgGame } from '../rules/togetherGames';
import { coupleCue } from '../stage/coupleCue';
import { TG_ART, TG_ORDER } from '../stage/togetherLook';
import { GameRow } from './GameRow';
import type { CouplesRoom } from './protocol';

interface TogetherPickerProps {
  v: CouplesRoom;
  isHost: boolean;
  /** Whether both may see 18+ games. */
  adultBoth: boolean;
  tx: (frame: Raw) => boolean;
  /** Whether the host has the list before them. */
  gamesOpen?: boolean;
}

/** Which of the ten, and in what mood: the host chooses, the other sees. */
export function TogetherPicker({ v, isHost, adultBoth, tx, gamesOpen = true }: TogetherPickerProps) {
  const s = useSSheet();
  const { tgGame, heat } = v;
  // The partner gets one group with the chosen game; while there is none, the group is empty and
  // isn't drawn at all.
  const playing: readonly { title: string; games: readonly TgGame[] }[] = [{ title: 'Playing', games: tgGame ? [tgGame] : [] }];
  // A closed list leaves the host with the moods alone.
  const groups = isHost ? (gamesOpen ? TG_ORDER : []) : playing;
  // Takes only the fields that change; the room keeps its old value for those left out.
  const set = (change: Raw) => {
    coupleCue('lock');
    tx({ type: 'settings', ...change });
  };
  return (
    <>
      {tgGame && (
        <>
          <Text style={s.kicker}>Mood</Text>
          <View accessibilityRole="radiogroup" accessibilityLabel="Mood" style={s.wrap}>
            {TG_HEATS.filter((each) => isHost || each.heat === heat).map((each) => {
              // Whether a mood is locked depends on the game as well, so the same mood can be open
              // for one game and locked for another. The room's `settings` act applies the 18+
              // rule once more.
              const locked = tgAdult(tgGame, each.heat) && !adultBoth;
              return (
                <Chip
                  key={each.heat}
                  radio
                  label={each.heat === 2 ? `${each.name} · 18+` : each.name}
                  a11y={`${each.name}. ${each.line}`}
                  on={each.heat === heat}
                  disabled={!isHost || locked}
                  onPress={() => each.heat !== heat && set({ heat: each.heat })}
                />
              );
            })}
          </View>
          <Text style={s.small}>{`${TG_HEATS[heat - 1]!.line}. Skip any card, any time.`}</Text>
        </>
      )}
      {groups.map(({ title, games }) =>
        games.length === 0 ? null : (
          <View key={title} accessibilityRole="radiogroup" accessibilityLabel={title} style={{ gap: 8 }}>
            <Text style={s.kicker}>{title}</Text>
            {games.map((id) => {
              // A game that is 18+ by itself is disabled here in every mood. The partner's row
              // gets no `onPress`.
              const { name, rule, adult } = TG_META[id];
              return (
                <GameRow
                  key={id}
                  meta={{ name: adult ? `${name} · 18+` : name, line: rule, art: TG_ART[id] }}
                  on={id === tgGame}
                  disabled={adult && !adultBoth}
                  onPress={isHost ? () => id !== tgGame && set({ game: id }) : undefined}
                />
              );
            })}
          </View>
        ),
      )}
    </>
  );
}
