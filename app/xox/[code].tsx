export { XoxLiveRoom as default } from '@/games/xox/XoxLiveRoom';
export { GameErrorBoundary as ErrorBoundary } from '@/games/shell/GameErrorBoundary';
