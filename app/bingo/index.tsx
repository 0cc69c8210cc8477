export { BingoLobby as default } from '@/games/bingo/screens/BingoLobby';
export { GameErrorBoundary as ErrorBoundary } from '@/games/shell/GameErrorBoundary';
