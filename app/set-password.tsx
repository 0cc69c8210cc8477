export { SetNewPassword as default } from '@/auth/SetNewPassword';
