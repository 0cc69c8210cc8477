export { GameErrorBoundary as ErrorBoundary } from '@/games/shell/GameErrorBoundary';
export { CouplesRoomScreen as default } from '@/games/couples/live/CouplesRoomScreen';
