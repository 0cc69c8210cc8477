/*
 * Shows the entrance to Atlas: the shared party lobby filled with this game's texts, and inside it
 * a grid of modes that acts as one radio group. A tap on a card keeps its id in local state, which
 * marks the card and is what create hands to the API. Join is passed on as it is, without a mode.
 * Picking a card calls no API by itself.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { MATTE, s } from '@/games/rooms/lobby/matte';
import { PartyLobby } from '@/games/rooms/lobby/PartyLobby';
import { F, radius } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import { AtlasApi } from '../AtlasApi';
import { ATLAS_MODES } from '../atlasView';
import { ATLAS_HOW } from './atlasHow';

/** Where a room of Atlas is opened or joined. */
export function AtlasLobby() {
  // The create callback is built again at each render, so it sends the mode picked last. The first
  // id has to be one of ATLAS_MODES, or no card is marked while create still sends it.
  const [mode, setMode] = useState('places');
  return (
    <PartyLobby
      game="atlas"
      title="Atlas."
      subtitle="Last letter, first word"
      kicker="🌍 LIVE · 2–12 PLAYERS · 5 MIN"
      tagline="The back-bench classic. India → Agra → Amritsar… name it before the clock eats you. No repeats, no made-up places."
      how={ATLAS_HOW}
      create={() => AtlasApi.create(mode)}
      join={AtlasApi.join}
      footnote="🛡️ Words are checked against our list, so no arguing about whether 'Xyzpur' is real."
    >
      <Text accessibilityRole="header" style={s.label}>
        Pick a mode
      </Text>
      <View role="radiogroup" aria-label="Pick a mode" style={styles.grid}>
        {ATLAS_MODES.map(({ id, label, emoji, blurb }) => (
          <PressScale
            key={id}
            role="radio"
            aria-label={`${label}. ${blurb}`}
            aria-checked={id === mode}
            feedback="tick"
            sound={id === mode ? undefined : 'tap'}
            scaleTo={0.97}
            onPress={() => setMode(id)}
            style={[styles.card, id === mode && styles.on]}
          >
            <Text allowFontScaling={false} style={styles.emoji}>
              {emoji}
            </Text>
            <Text maxFontSizeMultiplier={1.4} style={styles.label}>
              {label}
            </Text>
            <Text maxFontSizeMultiplier={1.4} style={styles.blurb}>
              {blurb}
            </Text>
          </PressScale>
        ))}
      </View>
    </PartyLobby>
  );
}

/**
 * Two cards of 46% and the gap fit in a row, a third doesn't; flexGrow then fills what is left, so
 * a lone last card is as wide as the row. The border is there in both states and only changes
 * colour, so nothing moves when a card is picked.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  card: { flexGrow: 1, flexBasis: '46%', gap: 2, padding: 12, borderRadius: radius.md, borderWidth: 2, borderColor: MATTE.line, backgroundColor: MATTE.card },
  on: { borderColor: MATTE.accent },
  emoji: { fontSize: 28, lineHeight: 36 },
  label: { fontFamily: F.black, fontSize: 15, lineHeight: 20, color: '#FFFFFF' },
  blurb: { fontFamily: F.semi, fontSize: 12, lineHeight: 16, color: MATTE.dim },
});
