export { LudoEntry as default } from '@/games/ludo/screens/LudoEntry';
export { GameErrorBoundary as ErrorBoundary } from '@/games/shell/GameErrorBoundary';
