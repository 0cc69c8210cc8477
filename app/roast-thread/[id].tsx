export { RoastThreadScreen as default } from '@/match/threads/RoastThreadScreen';
export { RouteErrorScreen as ErrorBoundary } from '@/shell/RouteErrorScreen';
