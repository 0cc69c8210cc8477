export { SnakesRoomScreen as default } from '@/games/snakes/screens/SnakesRoomScreen';
export { GameErrorBoundary as ErrorBoundary } from '@/games/shell/GameErrorBoundary';
