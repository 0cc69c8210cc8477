export { ChannelNotices as default } from '@/channels/notices/ChannelNotices';
