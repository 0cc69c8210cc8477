export { ChannelNotices as default } from '@/channels/notices/ChannelNotices';
export { RouteErrorScreen as ErrorBoundary } from '@/shell/RouteErrorScreen';
