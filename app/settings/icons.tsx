export { IconGallery as default } from '@/settings/help/IconGallery';
export { RouteErrorScreen as ErrorBoundary } from '@/shell/RouteErrorScreen';
