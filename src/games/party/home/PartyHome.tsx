/*
 * Opens or joins a party room, with the game to start on chosen here. One mode state ties the page
 * together: the cards change it, the rules text follows it, and creating a room sends it along.
 * Joining doesn't use it, as the code leads to a room that has its own game. The card at the
 * bottom leaves for the solo screen and needs no room.
 */
import { useLocalSearchParams } from 'expo-router';
import { StyleSheet, Text, View } from 'react-native';
import { GameCards } from '@/games/rooms/lobby/GameCards';
import { PartyLobby } from '@/games/rooms/lobby/PartyLobby';
import { P } from '@/games/rooms/stage/stageLook';
import { pushOnce } from '@/nav/pushOnce';
import { F, radius } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import { useKeyedState } from '@/ui/useKeyedState';
import { PartyApi } from '../PartyApi';
import { isPartyMode, modeMeta, PARTY_MODES, type PartyModeId } from '../partyModes';

/**
 * Built once from the list of modes, so a mode added there appears here without further work. The
 * cards call the tagline line.
 */
const GAMES = PARTY_MODES.map(({ id, emoji, title, tagline }) => ({ id, emoji, title, line: tagline }));

/** Where a party room is opened or joined, and the way to Top Ten alone. */
export function PartyHome() {
  // Comes from the route, so it may be absent or hold any text; the type is no check.
  const { mode: wanted } = useLocalSearchParams<{ mode?: string }>();
  // A name that isn't a party mode falls back on imposter, so modeMeta below is only asked for
  // modes that exist.
  const [mode, setMode] = useKeyedState<PartyModeId>(wanted, isPartyMode(wanted) ? wanted : 'imposter');
  const { how } = modeMeta(mode);
  return (
    <PartyLobby
      game="party"
      mode={mode}
      title="Party Room"
      subtitle="Six games, one room"
      kicker="🎉 LIVE · 2–10 PLAYERS · 5 MIN"
      tagline="Everyone plays on their own phone. Change the game any time, nobody has to leave."
      how={how}
      create={() => PartyApi.create(mode)}
      join={PartyApi.join}
      footnote="🛡️ Points only, never money. Only your username is shown."
    >
      <GameCards game="party" games={GAMES} value={mode} onChange={setMode} />
      <PressScale aria-label="Top Ten alone. 60 seconds, ten hidden answers" onPress={() => pushOnce('/party/solo')} style={styles.solo}>
        <Text aria-hidden style={styles.emoji}>
          🔟
        </Text>
        <View style={styles.words}>
          <Text style={styles.title}>Nobody around?</Text>
          <Text style={styles.tagline}>Top Ten alone: 60 seconds, ten hidden answers.</Text>
        </View>
        <Text style={styles.play}>PLAY</Text>
      </PressScale>
    </PartyLobby>
  );
}

/**
 * Words needs minWidth 0 beside flex 1, so that long text wraps inside the card and doesn't push
 * PLAY out of the row.
 */
const styles = StyleSheet.create({
  emoji: { fontSize: 24 },
  words: { flex: 1, minWidth: 0, gap: 1 },
  title: { fontFamily: F.black, fontSize: 15.5, color: '#FFFFFF' },
  tagline: { fontFamily: F.semi, fontSize: 12.5, lineHeight: 17, color: P.dim },
  solo: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginTop: 14,
    padding: 14,
    borderRadius: radius.md,
    borderWidth: 1.5,
    borderColor: 'rgba(255,200,0,0.4)',
    backgroundColor: '#2B2A16',
  },
  play: { fontFamily: F.black, fontSize: 14, letterSpacing: 0.6, color: P.warn },
});
