export { ShowdownRoomScreen as default } from '@/games/snake-showdown/ShowdownRoomScreen';
export { GameErrorBoundary as ErrorBoundary } from '@/games/shell/GameErrorBoundary';
