export { NotificationSettings as default } from '@/settings/notifications/NotificationSettings';
export { RouteErrorScreen as ErrorBoundary } from '@/shell/RouteErrorScreen';
