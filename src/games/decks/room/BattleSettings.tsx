/*
 * Shows the room's deck and its two settings, cards a game and seconds a card, above the start of
 * a battle. Values come from useRoomSettings, which is given the room's settings and the send
 * function, and a tap on a segment goes back through its change function. The deck itself is
 * changed elsewhere, in the DeckPicker opened from here.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Emoji } from '@/art/Emoji';
import { dense } from '@/ui/fitText';
import { C, F, radius } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import { Segmented } from '../../rooms/lobby/Choice';
import { useRoomSettings } from '../../rooms/lobby/useRoomSettings';
import { DECK_ROOM_ROUNDS, DECK_ROOM_SECS } from '../live/deckRoomView';
import { DeckPicker } from './DeckPicker';
import type { DeckBattle } from './useDeckBattle';

interface BattleSettingsProps {
  room: DeckBattle;
  /**
   * When false, the settings stay readable but their segments are disabled and the Change button
   * is not drawn.
   */
  mayChange: boolean;
  send: (frame: Record<string, unknown>) => boolean;
}

/**
 * Both option lists are built once at load, since the allowed values are constants. The cast
 * widens the literal types to number.
 */
const ROUNDS = DECK_ROOM_ROUNDS.map((value) => ({ value: value as number, label: String(value) }));
/**
 * Zero is a real choice and reads as Auto; 20 would read as "20 s".
 */
const SECS = DECK_ROOM_SECS.map((value) => ({ value: value as number, label: value ? `${value} s` : 'Auto' }));

/** The deck on the table, how many of its cards, and how fast. */
export function BattleSettings({ room, mayChange, send }: BattleSettingsProps) {
  // The segments show these settings and not room.settings directly. Each change returns just the
  // field that was touched.
  const { settings, change } = useRoomSettings(room.settings, send);
  const { id, emoji, title, cards } = room.deck;
  // The picker is mounted only while this is true, so its busy flag starts afresh at each opening.
  const [picking, setPicking] = useState(false);
  return (
    <View style={styles.box}>
      <View style={styles.deck}>
        <Emoji e={emoji} size={34} />
        <View style={styles.words}>
          <Text {...dense} numberOfLines={2} style={styles.title}>
            {title}
          </Text>
          <Text {...dense} style={styles.sub}>
            {cards} cards for live play
          </Text>
        </View>
        {mayChange && (
          <PressScale accessibilityLabel="Pick another deck" onPress={() => setPicking(true)} style={styles.change}>
            <Text {...dense} style={styles.changeText}>
              Change
            </Text>
          </PressScale>
        )}
      </View>
      <Text {...dense} style={styles.label}>
        CARDS A GAME
      </Text>
      <Segmented label="Cards a game" value={settings.rounds} options={ROUNDS} onChange={(rounds) => change(() => ({ rounds }))} disabled={!mayChange} />
      <Text {...dense} style={styles.label}>
        SECONDS A CARD
      </Text>
      <Segmented label="Seconds a card" value={settings.secs} options={SECS} onChange={(secs) => change(() => ({ secs }))} disabled={!mayChange} />
      {picking && <DeckPicker code={room.code} now={id} onClose={() => setPicking(false)} />}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { gap: 7, marginTop: 4 },
  deck: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12, borderRadius: radius.lg, backgroundColor: '#F6EBFF' },
  words: { flex: 1, minWidth: 0 },
  title: { fontFamily: F.display, fontSize: 18, lineHeight: 22, color: C.ink },
  sub: { fontFamily: F.bold, fontSize: 13, lineHeight: 18, color: '#3B4549' },
  change: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 8 },
  changeText: { fontFamily: F.heavy, fontSize: 14.5, color: '#6A2FB0' },
  label: { marginTop: 4, fontFamily: F.black, fontSize: 11, letterSpacing: 0.9, color: 'rgba(255,255,255,0.78)' },
});
