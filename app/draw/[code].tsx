export { DrawRoomScreen as default } from '@/games/draw/screens/DrawRoomScreen';
export { GameErrorBoundary as ErrorBoundary } from '@/games/shell/GameErrorBoundary';
