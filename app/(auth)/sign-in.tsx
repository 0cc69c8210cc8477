export { SignIn as default } from '@/auth/SignIn';
export { RouteErrorScreen as ErrorBoundary } from '@/shell/RouteErrorScreen';
