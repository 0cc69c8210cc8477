export { FeelSettings as default } from '@/settings/device/FeelSettings';
export { RouteErrorScreen as ErrorBoundary } from '@/shell/RouteErrorScreen';
