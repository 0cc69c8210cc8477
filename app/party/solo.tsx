export { Top10Solo as default } from '@/games/party/solo/Top10Solo';
export { GameErrorBoundary as ErrorBoundary } from '@/games/shell/GameErrorBoundary';
