export { CheckYourEmail as default } from '@/auth/CheckYourEmail';
