export { GameErrorBoundary as ErrorBoundary } from '@/games/shell/GameErrorBoundary';
export { CouplesGame as default } from '@/shell/CouplesGame';
