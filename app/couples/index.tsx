export { GameErrorBoundary as ErrorBoundary } from '@/games/shell/GameErrorBoundary';
export { CouplesHub as default } from '@/games/couples/hub/CouplesHub';
