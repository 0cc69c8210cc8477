export { RouteErrorScreen as ErrorBoundary } from '@/shell/RouteErrorScreen';
export { RemovedGame as default } from '@/games/play/grid/RemovedGame';
