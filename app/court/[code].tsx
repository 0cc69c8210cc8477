export { CourtRoomScreen as default } from '@/games/court/screens/CourtRoomScreen';
export { GameErrorBoundary as ErrorBoundary } from '@/games/shell/GameErrorBoundary';
