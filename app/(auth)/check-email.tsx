export { CheckYourEmail as default } from '@/auth/CheckYourEmail';
export { RouteErrorScreen as ErrorBoundary } from '@/shell/RouteErrorScreen';
