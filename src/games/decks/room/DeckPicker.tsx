/*
 * Lets the room swap its deck without leaving the lobby. Two lists, the user's own decks and the
 * community's, are loaded, merged and filtered down to those that can be played live here. A tap
 * sends the chosen id to the server and closes the sheet. The choice is not handed back to the
 * caller, which reads its deck from the room.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { FlatList } from 'react-native-gesture-handler';
import { Emoji } from '@/art/Emoji';
import { useLoad } from '@/core/cache/useLoad';
import { failureText } from '@/core/failureText';
import { dense } from '@/ui/fitText';
import { BottomSheet } from '@/ui/layers/BottomSheet';
import { toast } from '@/ui/layers/toastStore';
import { useDraggedSheet } from '@/ui/layers/useDraggedSheet';
import { F, radius } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import { G, GT } from '../../rooms/lobby/gameLook';
import { AiGames } from '../AiGames';
import { DeckRoomApi } from '../live/DeckRoomApi';
import { canPlayLive, isCouplesLike } from '../open/canPlayLive';

interface DeckPickerProps {
  code: string;
  /** The deck on the table. */
  now: string;
  onClose: () => void;
}

/** Another deck for the same room: one's own first, then everybody's. */
export function DeckPicker({ code, now, onClose }: DeckPickerProps) {
  const sheet = useDraggedSheet(onClose);
  const mine = useLoad('games:mine', AiGames.mine);
  const shared = useLoad('games:community', AiGames.community);
  const [busy, setBusy] = useState(false);
  // Keyed by id, so a deck that is in both lists appears once. It keeps its early place among the
  // own decks but takes the data of the community entry, because a later set overwrites the value
  // and not the position. A list still loading counts as empty.
  const all = new Map([...(mine.data ?? []), ...(shared.data ?? [])].map((deck) => [deck.id, deck]));
  // Couples decks need their own test: canPlayLive can be true for them, but their rooms are of
  // another kind than this one.
  const decks = [...all.values()].filter((deck) => deck.id !== now && !isCouplesLike(deck) && canPlayLive(deck));

  // One request at a time: busy disables all rows from the tap on.
  const choose = async (id: string) => {
    setBusy(true);
    try {
      await DeckRoomApi.setDeck(code, id);
      sheet.close();
    } catch (error) {
      toast.err(failureText(error, 'That deck didn’t come. Try again.'));
      // Released on failure alone, so another deck can be tried. After a success the rows stay
      // disabled while the sheet closes.
      setBusy(false);
    }
  };
  return (
    <BottomSheet
      sheet={sheet}
      closeLabel="Keep this deck"
      grabber={G.faint}
      style={styles.sheet}
      head={
        <Text accessibilityRole="header" style={[GT.title, styles.head]}>
          Pick another deck
        </Text>
      }
    >
      <FlatList
        data={decks}
        keyExtractor={({ id }) => id}
        style={styles.list}
        renderItem={({ item: { id, title, emoji, cards } }) => (
          <PressScale feedback="tick" disabled={busy} accessibilityLabel={`${title}, ${cards.length} cards`} onPress={() => void choose(id)} style={styles.row}>
            <Emoji e={emoji} size={30} />
            <View style={styles.words}>
              <Text {...dense} numberOfLines={2} style={styles.title}>
                {title}
              </Text>
              <Text {...dense} style={styles.sub}>
                {cards.length} cards
              </Text>
            </View>
          </PressScale>
        )}
        ListEmptyComponent={<Text style={[GT.body, styles.head]}>{mine.loading || shared.loading ? 'Shuffling through the shelf…' : (shared.error ?? 'No other deck yet.')}</Text>}
      />
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  sheet: { backgroundColor: G.raised },
  head: { paddingHorizontal: 20, paddingTop: 8, paddingBottom: 12 },
  list: { maxHeight: 420, flexGrow: 0 },
  row: { minHeight: 58, flexDirection: 'row', alignItems: 'center', gap: 13, marginHorizontal: 14, paddingHorizontal: 8, borderRadius: radius.md },
  words: { flex: 1, minWidth: 0 },
  title: { fontFamily: F.heavy, fontSize: 16, lineHeight: 21, color: '#FFFFFF' },
  sub: { fontFamily: F.semi, fontSize: 13, lineHeight: 18, color: 'rgba(255,255,255,0.72)' },
});
