export { SoundSettings as default } from '@/settings/device/SoundSettings';
export { RouteErrorScreen as ErrorBoundary } from '@/shell/RouteErrorScreen';
