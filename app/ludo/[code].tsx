export { LudoRoomScreen as default } from '@/games/ludo/screens/LudoRoomScreen';
export { GameErrorBoundary as ErrorBoundary } from '@/games/shell/GameErrorBoundary';
