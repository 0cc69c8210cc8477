export { OwnProfile as default } from '@/profile/own/OwnProfile';
export { RouteErrorScreen as ErrorBoundary } from '@/shell/RouteErrorScreen';
