export { CricketRoomScreen as default } from '@/games/cricket/screens/CricketRoomScreen';
export { GameErrorBoundary as ErrorBoundary } from '@/games/shell/GameErrorBoundary';
