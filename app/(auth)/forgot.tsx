export { ForgotPassword as default } from '@/auth/ForgotPassword';
export { RouteErrorScreen as ErrorBoundary } from '@/shell/RouteErrorScreen';
