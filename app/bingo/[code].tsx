export { BingoRoomScreen as default } from '@/games/bingo/screens/BingoRoomScreen';
export { GameErrorBoundary as ErrorBoundary } from '@/games/shell/GameErrorBoundary';
