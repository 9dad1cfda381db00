/**
 * An error in a press or a timer would end the app on a phone. From now on it is only reported, and
 * whatever is open stays. Yields what undoes that.
 */
export function surviveErrors(): () => void {
  const report = ErrorUtils.getGlobalHandler();
  ErrorUtils.setGlobalHandler(error => report(error, false));
  return () => ErrorUtils.setGlobalHandler(report);
}
