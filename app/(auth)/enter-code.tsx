export { EnterCode as default } from '@/auth/EnterCode';
export { RouteErrorScreen as ErrorBoundary } from '@/shell/RouteErrorScreen';
