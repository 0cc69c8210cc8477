export { RoastsInboxScreen as default } from '@/match/threads/RoastsInboxScreen';
export { RouteErrorScreen as ErrorBoundary } from '@/shell/RouteErrorScreen';
