/** Whether the landing tab stays empty when the app starts: a test of another screen need not wait for it. */
export const landing = { isLeftOut: false };
