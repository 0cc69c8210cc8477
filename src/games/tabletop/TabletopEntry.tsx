/*
 * Offers the ways into a board game: create a room, create one and invite friends, join by code,
 * or play against bots. They all go through useRoomEntry, whose single busy value tells which one
 * is under way and holds back the others. The game's id picks the room type for the API and the
 * drawing on top. Options come from the parent as plain data beside the controls that change them,
 * so this screen sends them without knowing what they mean.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { GameIllustration } from '@/games/play/art/GameIllustration';
import { useRoomEntry } from '@/games/rooms/entry/useRoomEntry';
import { alpha, G, GR } from '@/games/rooms/lobby/gameLook';
import type { HowStep } from '@/games/rooms/lobby/gameRules';
import { TabletopApi } from '@/games/rooms/TabletopApi';
import { Button3D } from '@/ui/Button3D';
import { fitOne } from '@/ui/fitText';
import { F } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import { EntryCard } from './EntryCard';
import { EntryPage } from './EntryPage';
import { JoinRow } from './JoinRow';

interface TabletopEntryProps {
  /** Also the first piece of its rooms' paths. */
  game: string;
  title: string;
  emoji: string;
  tagline: string;
  how: readonly HowStep[];
  /** What a new room is asked for. */
  options?: Record<string, unknown>;
  /**
   * Just the controls. What they choose has to come back through options, or a new room won't hear
   * of it.
   */
  optionsUi?: ReactNode;
  /** Offers a table against bots. */
  bots?: boolean;
  /** With three of them, not one. */
  botsFirst?: boolean;
  /** The board, in place of the game's drawing. */
  preview?: ReactNode;
}

/**
 * Number of bots, then the word for the table. The card shows one seat more, for the player: 1 bot
 * reads as 2, 'Duel', and 3 bots as 4, 'Full table'.
 */
const TABLES = [[1, 'Duel'], [2, 'Trio'], [3, 'Full table']] as const; // prettier-ignore

/** The door to a board game. */
export function TabletopEntry(props: TabletopEntryProps) {
  const { game, title, emoji, tagline, how, options = {}, optionsUi, bots = false, botsFirst = false, preview } = props;
  const { busy, create, join } = useRoomEntry(game);
  // Read once, on the first render; if botsFirst changes later, the choice stays as it was.
  const [many, setMany] = useState(botsFirst ? 3 : 1);

  // Both friend buttons create under the name 'create', so 'Create room' shows the spinner for
  // either of them, while 'Invite friends' is merely disabled. The invite flag is what tells them
  // apart.
  const host = (invite: boolean) => void create(() => TabletopApi.create(game, options), 'create', invite);
  // solo and bots come after the spread, so they win over options of the same name. The options
  // chosen for a room with friends apply to this table too.
  const quick = () => void create(() => TabletopApi.create(game, { ...options, solo: true, bots: many }), 'bots');
  // True while something other than own is running. During 'bots' it disables 'Create room' but
  // not 'Let’s play', which shows its spinner instead; when busy is null it is false for both.
  const others = (own: string) => busy !== null && busy !== own;

  // The preview wins over the drawing when there is one. The bot card and the options card are
  // left out entirely when the game has none. A typed code goes through join first, and the API
  // gets the code that join hands back.
  return (
    <EntryPage art={preview ?? <GameIllustration id={game} emoji={emoji} size={84} />} kicker="QUIPZY GAME NIGHT" title={title} tagline={tagline} how={how}>
      <EntryCard label="PLAY WITH FRIENDS">
        <Button3D label="Create room" tone="game" size="lg" loading={busy === 'create'} disabled={others('create')} onPress={() => host(false)} />
        <Button3D
          label="Invite friends"
          accessibilityLabel="Invite friends. Creates your room, then opens the friend picker"
          tone="ghost"
          disabled={busy !== null}
          onPress={() => host(true)}
        />
        <JoinRow busy={busy} onJoin={(code) => void join(code, (known) => TabletopApi.join(game, known))} />
      </EntryCard>

      {bots && (
        <EntryCard label="QUICK PLAY · YOUR OWN TABLE" note="You + computer opponents · half XP · no invite needed">
          <View role="radiogroup" aria-label="Computer opponents" style={styles.row}>
            {TABLES.map(([n, word]) => (
              <PressScale
                key={n}
                role="radio"
                aria-label={`${n} bot${n > 1 ? 's' : ''}`}
                aria-checked={n === many}
                feedback="tick"
                onPress={() => setMany(n)}
                style={[styles.table, n === many && styles.chosen]}
              >
                <Text {...fitOne()} style={styles.seats}>
                  {n + 1}
                </Text>
                <Text {...fitOne(0.7)} style={styles.word}>
                  {word}
                </Text>
              </PressScale>
            ))}
          </View>
          <Button3D label="Let’s play" tone="yellow" size="lg" loading={busy === 'bots'} disabled={others('bots')} onPress={quick} />
        </EntryCard>
      )}

      {optionsUi && <EntryCard label="CUSTOMIZE YOUR GAME">{optionsUi}</EntryCard>}
    </EntryPage>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8 },
  table: {
    flex: 1,
    minHeight: 58,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: GR.button,
    borderWidth: 2,
    borderColor: 'transparent',
    backgroundColor: G.raised,
  },
  chosen: { borderColor: G.accent, backgroundColor: alpha(G.accent, 0x1f / 255) },
  seats: { fontFamily: F.display, fontSize: 22, lineHeight: 26, color: G.text },
  word: { fontFamily: F.heavy, fontSize: 12, lineHeight: 16, color: G.muted },
});
