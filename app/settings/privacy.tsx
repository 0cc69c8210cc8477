export { PrivacySettings as default } from '@/settings/privacy/PrivacySettings';
export { RouteErrorScreen as ErrorBoundary } from '@/shell/RouteErrorScreen';
