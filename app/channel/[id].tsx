export { ChannelChat as default } from '@/channels/chat/ChannelChat';
