/** Paths of the signed-out screens. */
export const SIGN_IN = '/(auth)/sign-in?mode=signin';
export const SIGN_UP = '/(auth)/sign-in?mode=signup';
/**
 * The same path as SIGN_IN and SIGN_UP with another query, so a changed path has to change in all
 * three.
 */
export const SIGN_UP_WITH_GOOGLE = '/(auth)/sign-in?mode=signup&google=1';
export const CHECK_EMAIL = '/(auth)/check-email';
export const ENTER_CODE = '/(auth)/enter-code';
export const FORGOT = '/(auth)/forgot';
export const SET_PASSWORD = '/set-password';
export const HOME = '/';
