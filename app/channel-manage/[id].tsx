export { ChannelManage as default } from '@/channels/manage/ChannelManage';
