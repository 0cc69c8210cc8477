/** What leads out of the app: links, mail addresses, handles, and numbers long enough to ring. */
const DETAILS = /(?:https?:\/\/|www\.)\S+|[\w.+-]+@[\w-]+(?:\.[\w-]+)*|(?<!\w)@[\w.]{2,}|\b[\w-]+\.(?:com|net|org|gg)\b(?:\/\S*)?|\b[\w-]+\.(?:in|me|io|ly|link|app)\/\S+|\+?\d(?:[\s().-]*\d){9,}/giu;

/** Whether a text holds contact details. */
export const hasPii = (text: string): boolean => text.search(DETAILS) >= 0;

export const withoutPii = (text: string): string => text.replace(DETAILS, '').replace(/\s+/g, ' ').trim();
