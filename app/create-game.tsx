export { CreateGame as default } from '@/games/decks/create/CreateGame';
export { GameErrorBoundary as ErrorBoundary } from '@/games/shell/GameErrorBoundary';
