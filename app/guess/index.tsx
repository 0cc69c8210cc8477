export { GuessLobby as default } from '@/games/guess/screens/GuessLobby';
export { GameErrorBoundary as ErrorBoundary } from '@/games/shell/GameErrorBoundary';
