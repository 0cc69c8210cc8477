export { ChannelInvite as default } from '@/channels/invite/ChannelInvite';
export { RouteErrorScreen as ErrorBoundary } from '@/shell/RouteErrorScreen';
