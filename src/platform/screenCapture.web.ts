/**
 * A page can neither prevent nor notice a screenshot, so these resolve at once and the listener is
 * never called.
 */
export const canBlockCapture: boolean = false;

export const blockCapture = async (_key: string): Promise<void> => {};
export const allowCapture = async (_key: string): Promise<void> => {};
export const onScreenshot = (_listener: () => void) => () => {};
