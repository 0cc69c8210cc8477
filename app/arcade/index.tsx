export { ArcadeHub as default } from '@/games/arcade/ArcadeHub';
export { GameErrorBoundary as ErrorBoundary } from '@/games/shell/GameErrorBoundary';
