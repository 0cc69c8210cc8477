/** Gets the GPU canvas ready; whoever draws without a component awaits this before importing Skia. */
export const loadCanvas = async (): Promise<void> => {};
