/*
 * Finds the game that the route names, loads its deck and hands both to `PartyMatch`. `PartyGame`
 * picks the game, `Evening` starts the load and keeps its promise, and `DealtGame` suspends on
 * that promise until the cards are there, with a plain dark view shown meanwhile.
 */
import { useLocalSearchParams } from 'expo-router';
import { Suspense, use, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { LookGlyph } from '@/channels/appearance/LookGlyph';
import { useAppearance } from '@/channels/appearance/useAppearance';
import { C } from '@/ui/tokens';
import { findGame, LAUNCH_GAMES, type LaunchGame } from '../catalogue/launchGames';
import { GameIllustration } from '../play/art/GameIllustration';
import { cinemaBrief } from '../pass-the-phone/cinemaBrief';
import { type Deck, deckOf } from './deckOf';
import { PartyMatch } from '../pass-the-phone/PartyMatch';

/** A film, song or party game for one phone. */
export function PartyGame() {
  const { id } = useLocalSearchParams<{ id: string }>();
  // An unknown id opens the first launch game instead of failing.
  const game = findGame(String(id)) ?? LAUNCH_GAMES[0]!;
  // The key gives another game a fresh `Evening`; without it the deck of the earlier game would
  // stay in its state.
  return <Evening key={game.id} game={game} />;
}

/** Each visit asks for its cards anew: some may have come since the last one. */
function Evening({ game }: { game: LaunchGame }) {
  // The promise is kept above the Suspense boundary. State of a component that suspends on its
  // first render is thrown away, so a promise made in `DealtGame` would be asked for again and
  // again.
  const [deck] = useState(() => deckOf(game));
  return (
    <Suspense fallback={<View style={styles.night} />}>
      <DealtGame game={game} deck={deck} />
    </Suspense>
  );
}

function DealtGame({ game, deck }: { game: LaunchGame; deck: Promise<Deck> }) {
  const { id, name, icon, color, region, kind, tag, spec } = game;
  const { bank, cards } = use(deck);
  const look = useAppearance().game({ id, icon, color, name });
  // Film and song games keep their own name and illustration; party games take both from the
  // player's chosen look, where it has a glyph.
  const cinema = region !== 'party';
  const music = kind === 'songs';
  return (
    <PartyMatch
      gameId={id}
      bank={bank}
      spec={{ ...spec, cards }}
      tag={tag}
      label={cinema ? name : look.label}
      cinema={cinema ? { ...cinemaBrief(spec.gameType, music), music } : undefined}
      glyph={(size) =>
        !cinema && (look.image ?? look.icon) ? (
          <LookGlyph emoji={look.emoji} icon={look.icon} image={look.image} size={size} iconColor={C.white} />
        ) : (
          <GameIllustration id={id} emoji={look.emoji} size={size} />
        )
      }
    />
  );
}

const styles = StyleSheet.create({ night: { flex: 1, backgroundColor: C.night } });
