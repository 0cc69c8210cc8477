export { GameErrorBoundary as ErrorBoundary } from '@/games/shell/GameErrorBoundary';
export { BoxFight as default } from '@/games/boxes/BoxFight';
