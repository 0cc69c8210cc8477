export { CricketLobby as default } from '@/games/cricket/screens/CricketLobby';
export { GameErrorBoundary as ErrorBoundary } from '@/games/shell/GameErrorBoundary';
