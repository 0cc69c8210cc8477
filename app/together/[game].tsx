export { TogetherGame as default } from '@/games/together/TogetherGame';
export { GameErrorBoundary as ErrorBoundary } from '@/games/shell/GameErrorBoundary';
