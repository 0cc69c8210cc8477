export { GameErrorBoundary as ErrorBoundary } from '@/games/shell/GameErrorBoundary';
export { LifeGame as default } from '@/shell/LifeGame';
