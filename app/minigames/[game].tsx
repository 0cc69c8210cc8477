export { GameErrorBoundary as ErrorBoundary } from '@/games/shell/GameErrorBoundary';
export { MiniGame as default } from '@/shell/MiniGame';
