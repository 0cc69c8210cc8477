export { RoastMatchScreen as default } from '@/match/RoastMatchScreen';
export { RouteErrorScreen as ErrorBoundary } from '@/shell/RouteErrorScreen';
