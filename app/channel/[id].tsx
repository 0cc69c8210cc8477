export { ChannelChat as default } from '@/channels/chat/ChannelChat';
export { RouteErrorScreen as ErrorBoundary } from '@/shell/RouteErrorScreen';
