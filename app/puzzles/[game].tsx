export { GameErrorBoundary as ErrorBoundary } from '@/games/shell/GameErrorBoundary';
export { PuzzleGame as default } from '@/shell/PuzzleGame';
