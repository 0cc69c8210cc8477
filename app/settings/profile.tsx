export { EditProfile as default } from '@/profile/edit/EditProfile';
export { RouteErrorScreen as ErrorBoundary } from '@/shell/RouteErrorScreen';
