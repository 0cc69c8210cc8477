/*
 * Reads and changes what belongs to the signed-in user: profile, pictures, privacy settings,
 * college, account deletion and referrals. A method takes its path from the routes, sends the
 * request through the helpers in calls and passes the raw answer through readers, so screens get
 * typed values instead of whatever the server sent. Nothing is kept here between calls. Where a
 * setting is changed and returned, the value comes from the server's answer and not from the
 * argument.
 */
import { cleanPrivacyPrefs, type PrivacyPrefs } from '../people/privacyPrefs';
import { toBootstrap, type Bootstrap } from '../records/bootstrap';
import { toMe, type OwnProfile } from '../records/profile';
import { num, objectOf, str, strArray, strOrNull, type Raw } from '../records/readers';
import { get, patch, post, remove, subject } from './calls';
import {
  bootstrapPath,
  claimReferralPath,
  mePath,
  myAvatarPath,
  myCollegePath,
  myCoverPath,
  myDeletionPath,
  myPrivacyPath,
  myReferralPath,
  myRoastMatchPath,
  myShopPrivacyPath,
} from './routes';

/**
 * Goes out unchanged as the PATCH body. JSON drops keys that are undefined but keeps null, so
 * leaving out `displayName` and setting it to null are two different requests.
 */
export interface OwnProfileChanges {
  displayName?: string | null;
  username?: string;
  bio?: string;
  roastTags?: string[];
  languages?: string[];
  city?: string;
  state?: string | null;
  showCity?: boolean;
  avatarUrl?: string;
  birthDate?: string;
  gender?: string;
  memeVibe?: number[];
}

interface ShopPrivacy {
  /** Whether the server offers the setting at all. */
  available: boolean;
  sharePurchases: boolean;
}

export interface ReferralStatus {
  code: string;
  link: string;
  deepLink: string;
  pending: number;
  qualified: number;
  in_review: number;
  claimed: boolean;
  howItWorks: string;
}

/**
 * Only an explicit false hides the user; a missing field reads as visible.
 */
const toVisible = (raw: Raw) => ({ visible: raw.visible !== false });

export const apiAccount = {
  bootstrap: async (): Promise<Bootstrap> => toBootstrap(await get(bootstrapPath())),

  // An answer without `me` rejects with status 502 instead of yielding an empty profile.
  me: async (): Promise<OwnProfile> => toMe(subject(await get(mePath()), 'me')),

  /** `pending` names the fields that the server took but will store only later. */
  updateMe: async (changes: OwnProfileChanges): Promise<{ pending: string[] }> => ({
    pending: strArray((await patch(mePath(), changes)).pending),
  }),

  async removeAvatar(): Promise<{ url: string | null }> {
    return { url: strOrNull((await remove(myAvatarPath())).url) };
  },

  async removeCover(): Promise<void> {
    await remove(myCoverPath());
  },

  async verifyCollege(): Promise<{ college: { name: string } }> {
    const { college } = await post(myCollegePath());
    return { college: { name: str(objectOf(college).name) } };
  },

  async requestDeletion(): Promise<{ scheduledFor: string }> {
    return { scheduledFor: str((await post(myDeletionPath())).scheduledFor) };
  },

  // Same path as `requestDeletion`: POST schedules the deletion and DELETE withdraws it.
  async cancelDeletion(): Promise<void> {
    await remove(myDeletionPath());
  },

  privacyPrefs: async (): Promise<PrivacyPrefs> => cleanPrivacyPrefs(await get(myPrivacyPath())),

  // Takes just the settings that change, yet resolves to the full set, cleaned the same way as in
  // `privacyPrefs`.
  setPrivacyPrefs: async (change: Partial<PrivacyPrefs>): Promise<PrivacyPrefs> =>
    cleanPrivacyPrefs(await patch(myPrivacyPath(), change)),

  roastMatchPrefs: async (): Promise<{ visible: boolean }> => toVisible(await get(myRoastMatchPath())),

  setRoastMatchVisible: async (visible: boolean): Promise<{ visible: boolean }> =>
    toVisible(await patch(myRoastMatchPath(), { visible })),

  async shopPrivacy(): Promise<ShopPrivacy> {
    const { available, sharePurchases } = await get(myShopPrivacyPath());
    // Sharing needs a real true from the server. A missing field, 1 or 'true' reads as off, the
    // opposite default of `toVisible`.
    return { available: available === true, sharePurchases: sharePurchases === true };
  },

  async setShopPrivacy(sharePurchases: boolean): Promise<void> {
    await patch(myShopPrivacyPath(), { sharePurchases });
  },

  async referral(): Promise<ReferralStatus> {
    const raw = await get(myReferralPath());
    return {
      code: str(raw.code),
      link: str(raw.link),
      deepLink: str(raw.deepLink),
      pending: num(raw.pending),
      qualified: num(raw.qualified),
      in_review: num(raw.in_review),
      claimed: raw.claimed === true,
      howItWorks: str(raw.howItWorks),
    };
  },

  // A null or empty `deviceId` becomes undefined and so is left out of the body. The answer is
  // handed on unread.
  claimReferral: (code: string, deviceId?: string | null): Promise<Raw> =>
    post(claimReferralPath(), { code, deviceId: deviceId || undefined }),
};
