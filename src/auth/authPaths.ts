/** Paths of the signed-out screens. */
export const SIGN_IN = '/(auth)/sign-in?mode=signin';
export const SIGN_UP = '/(auth)/sign-in?mode=signup';
export const FORGOT = '/(auth)/forgot';
export const SET_PASSWORD = '/set-password';
export const HOME = '/';
