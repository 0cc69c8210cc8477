export { UserProfile as default } from '@/profile/UserProfile';
export { RouteErrorScreen as ErrorBoundary } from '@/shell/RouteErrorScreen';
