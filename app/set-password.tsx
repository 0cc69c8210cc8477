export { SetNewPassword as default } from '@/auth/SetNewPassword';
export { RouteErrorScreen as ErrorBoundary } from '@/shell/RouteErrorScreen';
