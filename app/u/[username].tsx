export { UserProfile as default } from '@/profile/other/UserProfile';
export { RouteErrorScreen as ErrorBoundary } from '@/shell/RouteErrorScreen';
