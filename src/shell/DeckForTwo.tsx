/*
 * Loads one deck by the `id` in the link and hands it to the couples game as a spec. Until a deck
 * is there, a plain page shows either the loading mark or the error with a retry.
 */
import { useLocalSearchParams } from 'expo-router';
import { Text } from 'react-native';
import { MarkPulse } from '@/art/MarkPulse';
import { useLoad } from '@/core/cache/useLoad';
import { AiCouplesDeck } from '@/games/couples/deck/AiCouplesDeck';
import { Btn } from '@/games/couples/kit/Btn';
import { CouplesPage } from '@/games/couples/kit/CouplesPage';
import { useSSheet } from '@/games/couples/kit/theme';
import { AiGames } from '@/games/decks/AiGames';
import { deckToSpec } from '@/games/decks/deckToSpec';

/** `/couples/deck?id=…`: a deck that was made for two, on one phone. */
export function DeckForTwo() {
  const s = useSSheet();
  const { id = '' } = useLocalSearchParams<{ id?: string }>();
  const { data: deck, error, loading, reload } = useLoad(`deck:${id}`, () => AiGames.get(id));
  // A deck in hand wins over an error or a running reload. The key starts the game afresh when the
  // id changes.
  if (deck) return <AiCouplesDeck key={id} spec={deckToSpec(deck)} />;
  return (
    <CouplesPage centred title="For the two of you">
      {loading || !error ? (
        <MarkPulse size={48} label="Loading game" />
      ) : (
        <>
          <Text style={[s.body, s.centred]}>{error}</Text>
          <Btn label="Try again" onPress={() => void reload()} />
        </>
      )}
    </CouplesPage>
  );
}
