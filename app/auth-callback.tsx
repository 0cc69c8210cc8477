export { AuthCallback as default } from '@/auth/AuthCallback';
export { RouteErrorScreen as ErrorBoundary } from '@/shell/RouteErrorScreen';
