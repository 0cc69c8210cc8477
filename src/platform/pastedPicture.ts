/** A picture that was pasted into a text field, or why it can't be had. */
export type PastedPicture = { uri: string; type?: string; fileSize?: number } | { error: string };

/** Tells of pictures pasted into the field with this native id. The phone's own text field takes text alone. */
export const onPastedPicture = (_fieldId: string, _listener: (picture: PastedPicture) => void): (() => void) => () => {};
