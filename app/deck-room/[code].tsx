export { DeckRoomScreen as default } from '@/games/decks/room/DeckRoomScreen';
export { GameErrorBoundary as ErrorBoundary } from '@/games/shell/GameErrorBoundary';
