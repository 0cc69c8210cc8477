import { router, useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { PartyLobby } from '@/games/rooms/lobby/PartyLobby';
import { P } from '@/games/rooms/stage/stageLook';
import { F, radius } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import { PartyApi } from '../PartyApi';
import { isPartyMode, modeMeta, PARTY_MODES, type PartyModeId } from '../partyModes';

/** Where a party room is opened or joined, and the way to Top Ten alone. */
export function PartyHome() {
  const { mode: wanted } = useLocalSearchParams<{ mode?: string }>();
  const [mode, setMode] = useState<PartyModeId>(isPartyMode(wanted) ? wanted : 'imposter');
  const { how } = modeMeta(mode);
  return (
    <PartyLobby
      game="party"
      title="Party Room"
      subtitle="Six games, one room"
      kicker="🎉 LIVE · 2–10 PLAYERS · 5 MIN"
      tagline="Everyone plays on their own phone. Change the game any time, nobody has to leave."
      how={how}
      create={() => PartyApi.create(mode)}
      join={PartyApi.join}
      footnote="🛡️ Points only, never money. Only your username is shown."
    >
      <View role="radiogroup" aria-label="Pick a game" style={styles.modes}>
        {PARTY_MODES.map(({ id, emoji, title, tagline }) => {
          const on = id === mode;
          return (
            <PressScale
              key={id}
              role="radio"
              aria-label={`${title}. ${tagline}`}
              aria-checked={on}
              feedback="tick"
              sound="tap"
              onPress={() => setMode(id)}
              style={[styles.mode, on && styles.on]}
            >
              <Text aria-hidden style={styles.emoji}>
                {emoji}
              </Text>
              <View style={styles.words}>
                <Text style={styles.title}>{title}</Text>
                <Text style={styles.tagline}>{tagline}</Text>
              </View>
              <View style={[styles.mark, on && styles.marked]}>{on && <Icon name="check" size={14} color="#081216" weight="bold" />}</View>
            </PressScale>
          );
        })}
      </View>
      <PressScale aria-label="Top Ten alone. 60 seconds, ten hidden answers" onPress={() => router.push('/party/solo')} style={styles.solo}>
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

const styles = StyleSheet.create({
  modes: { gap: 8, marginTop: 16 },
  mode: {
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
  tagline: { fontFamily: F.semi, fontSize: 12.5, lineHeight: 17, color: P.dim },
  mark: { width: 24, height: 24, alignItems: 'center', justifyContent: 'center', borderRadius: 12, borderWidth: 2, borderColor: 'rgba(255,255,255,0.35)' },
  marked: { borderColor: P.accent, backgroundColor: P.accent },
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
