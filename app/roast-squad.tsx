export { RoastSquad as default } from '@/match/squad/RoastSquad';
export { RouteErrorScreen as ErrorBoundary } from '@/shell/RouteErrorScreen';
