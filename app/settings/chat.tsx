export { ChatSettings as default } from '@/settings/device/ChatSettings';
export { RouteErrorScreen as ErrorBoundary } from '@/shell/RouteErrorScreen';
