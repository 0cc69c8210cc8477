/*
 * Chooses what to draw for the section id in the route. The checks run from special to general: a
 * section with an href redirects, then a lobby of its own wins, then a plain list of games, then
 * the deck shelf. An id that matches nothing gets an empty grid with a way back.
 */
import { type Href, Redirect, useLocalSearchParams } from 'expo-router';
import { useNavContent } from '@/nav/useNavContent';
import { FocusScreen } from '@/ui/activity';
import { sectionById } from '../../catalogue/sections';
import { DeckShelf } from '../../decks/shelf/DeckShelf';
import { GridEmpty } from '../grid/GridEmpty';
import { GridTop } from '../grid/GridTop';
import { goBackToPlay } from '../grid/goBackToPlay';
import { GameGridList } from '../grid/GameGridList';
import { CatalogueSection } from './CatalogueSection';
import { CinemaLobby } from './CinemaLobby';
import { LifeLobby } from './LifeLobby';
import { LiveFriendsLobby } from './LiveFriendsLobby';
import { QuickPlayLobby } from './QuickPlayLobby';

const LOBBIES = new Map([
  ['life', <LifeLobby key="life" />],
  ['brain', <QuickPlayLobby key="brain" />],
  ['live', <LiveFriendsLobby key="live" />],
  ['cinema', <CinemaLobby key="cinema" />],
]);

/** One section of the catalogue, each with a face of its own. */
export function PlaySectionScreen() {
  const { section: id } = useLocalSearchParams<{ section: string }>();
  useNavContent('play-section', true);
  const section = sectionById(id);
  if (section?.href) return <Redirect href={section.href as Href} />;
  // Looked up by the id from the route, so a lobby opens even if sectionById finds no section.
  const lobby = LOBBIES.get(id);
  if (lobby) return lobby;
  if (section?.games) return <CatalogueSection section={section} />;
  // Keyed by id, so moving to another section mounts a new shelf and carries no state over.
  if (section) return <DeckShelf key={id} section={section} />;
  return (
    <FocusScreen>
      <GameGridList groups={[]} header={<GridTop title="Games" />} empty={<GridEmpty text="Section not found." action="Go back" onAction={goBackToPlay} />} />
    </FocusScreen>
  );
}
