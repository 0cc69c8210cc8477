export { ChannelPeople as default } from '@/channels/people/ChannelPeople';
export { RouteErrorScreen as ErrorBoundary } from '@/shell/RouteErrorScreen';
