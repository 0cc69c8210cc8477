export { ChitRoomScreen as default } from '@/games/chits/room/ChitRoomScreen';
export { GameErrorBoundary as ErrorBoundary } from '@/games/shell/GameErrorBoundary';
