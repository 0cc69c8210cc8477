export { AccountSettings as default } from '@/settings/help/AccountSettings';
export { RouteErrorScreen as ErrorBoundary } from '@/shell/RouteErrorScreen';
