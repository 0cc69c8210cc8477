export { SettingsHub as default } from '@/settings/hub/SettingsHub';
export { RouteErrorScreen as ErrorBoundary } from '@/shell/RouteErrorScreen';
