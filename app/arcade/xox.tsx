export { GameErrorBoundary as ErrorBoundary } from '@/games/shell/GameErrorBoundary';
export { XoxScreen as default } from '@/games/xox/XoxScreen';
