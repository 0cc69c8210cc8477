export { HelpSettings as default } from '@/settings/help/HelpSettings';
export { RouteErrorScreen as ErrorBoundary } from '@/shell/RouteErrorScreen';
