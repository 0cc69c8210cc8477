export { SettingsLayout as default } from '@/shell/SettingsLayout';
export { RouteErrorScreen as ErrorBoundary } from '@/shell/RouteErrorScreen';
