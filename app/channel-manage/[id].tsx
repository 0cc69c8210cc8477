export { ChannelManage as default } from '@/channels/manage/ChannelManage';
export { RouteErrorScreen as ErrorBoundary } from '@/shell/RouteErrorScreen';
