export { ChitLobby as default } from '@/games/chits/lobby/ChitLobby';
export { GameErrorBoundary as ErrorBoundary } from '@/games/shell/GameErrorBoundary';
