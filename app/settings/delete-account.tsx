export { DeleteAccount as default } from '@/auth/DeleteAccount';
export { RouteErrorScreen as ErrorBoundary } from '@/shell/RouteErrorScreen';
