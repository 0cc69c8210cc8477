export { GameErrorBoundary as ErrorBoundary } from '@/games/shell/GameErrorBoundary';
export { PuzzlesHub as default } from '@/games/daily/hub/PuzzlesHub';
