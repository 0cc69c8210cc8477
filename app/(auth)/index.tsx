export { Welcome as default } from '@/auth/Welcome';
export { RouteErrorScreen as ErrorBoundary } from '@/shell/RouteErrorScreen';
