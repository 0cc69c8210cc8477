export { RoastCardEditor as default } from '@/match/card/RoastCardEditor';
export { RouteErrorScreen as ErrorBoundary } from '@/shell/RouteErrorScreen';
