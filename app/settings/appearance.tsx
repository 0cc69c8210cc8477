export { AppearanceSettings as default } from '@/settings/appearance/AppearanceSettings';
export { RouteErrorScreen as ErrorBoundary } from '@/shell/RouteErrorScreen';
