import { useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { PartyLobby } from '@/games/rooms/lobby/PartyLobby';
import { P } from '@/games/rooms/stage/stageLook';
import { F, radius } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import { ChitApi } from '../ChitApi';
import { CHIT_GAMES } from '../chitGames';
import { CHIT_MODES, type ChitMode, isChitMode } from '../chitModes';

/** Where a chit room is opened or joined. */
export function ChitLobby() {
  const { mode: wanted } = useLocalSearchParams<{ mode?: string }>();
  const [mode, setMode] = useState<ChitMode>(isChitMode(wanted) ? wanted : 'kqtp');
  const { title, players, blurb, how } = CHIT_GAMES[mode];
  return (
    <PartyLobby
      game="chits"
      title={title}
      subtitle="King Queen · Sita Rama · Jodi · Mayhem"
      kicker={`📜 LIVE CHIT GAMES · ${players.toUpperCase()}`}
      tagline={`${blurb} Everyone plays on their own phone. Your chit stays on your screen.`}
      how={how}
      create={() => ChitApi.create(mode)}
      join={ChitApi.join}
      footnote="🛡️ Points only, never money. Only your username is shown."
    >
      <View role="radiogroup" aria-label="Pick a game" style={styles.list}>
        {CHIT_MODES.map((id) => {
          const game = CHIT_GAMES[id];
          const on = id === mode;
          return (
            <PressScale
              key={id}
              role="radio"
              aria-label={`${game.title}. ${game.players}`}
              aria-checked={on}
              feedback="tick"
              sound="tap"
              onPress={() => setMode(id)}
              style={[styles.card, on && styles.on]}
            >
              <Text aria-hidden style={styles.emoji}>
                {game.emoji}
              </Text>
              <View style={styles.words}>
                <Text style={styles.title}>{game.title}</Text>
                <Text numberOfLines={2} style={styles.blurb}>
                  {game.players} · {game.blurb}
                </Text>
              </View>
              <View style={[styles.dot, on && styles.filled]} />
            </PressScale>
          );
        })}
      </View>
      <Text style={styles.hint}>Short on friends? Add bots in the room.</Text>
    </PartyLobby>
  );
}

const styles = StyleSheet.create({
  list: { gap: 8, marginTop: 16 },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 60,
    paddingHorizontal: 14,
    paddingVertical: 9,
    borderRadius: radius.md,
    borderWidth: 2,
    borderColor: P.line,
    backgroundColor: P.card,
  },
  on: { borderColor: P.accent, backgroundColor: '#1B3218' },
  emoji: { fontSize: 24 },
  words: { flex: 1, minWidth: 0, gap: 1 },
  title: { fontFamily: F.black, fontSize: 15.5, color: '#FFFFFF' },
  blurb: { fontFamily: F.semi, fontSize: 12.5, lineHeight: 17, color: P.dim },
  dot: { width: 22, height: 22, borderRadius: 11, borderWidth: 2, borderColor: 'rgba(255,255,255,0.35)' },
  filled: { borderWidth: 7, borderColor: P.accent },
  hint: { marginTop: 14, fontFamily: F.semi, fontSize: 13, textAlign: 'center', color: P.dim },
});
