export { SnakeShowdownEntry as default } from '@/games/snake-showdown/SnakeShowdownEntry';
export { GameErrorBoundary as ErrorBoundary } from '@/games/shell/GameErrorBoundary';
