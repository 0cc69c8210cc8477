export { MemeOfDay as default } from '@/match/memes/MemeOfDay';
export { RouteErrorScreen as ErrorBoundary } from '@/shell/RouteErrorScreen';
