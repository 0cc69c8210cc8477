export { SnakesEntry as default } from '@/games/snakes/screens/SnakesEntry';
export { GameErrorBoundary as ErrorBoundary } from '@/games/shell/GameErrorBoundary';
