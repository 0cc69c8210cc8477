export { BoxesLiveRoom as default } from '@/games/boxes/BoxesLiveRoom';
export { GameErrorBoundary as ErrorBoundary } from '@/games/shell/GameErrorBoundary';
