export { PlayDeck as default } from '@/games/decks/open/PlayDeck';
export { GameErrorBoundary as ErrorBoundary } from '@/games/shell/GameErrorBoundary';
