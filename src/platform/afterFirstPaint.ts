/** Waits until the first screen stands, for what parents must not wait for. */
export const afterFirstPaint = new Promise<void>(resolve => {
  setTimeout(resolve, 300);
});
