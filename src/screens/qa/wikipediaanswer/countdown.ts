/** At least two digits. */
const _addNumber = (part: number) => String(part).padStart(2, '0');

/** How long there is still to answer, from whole seconds. */
export function countdownText(seconds: number): string {
  const [day, hour, minute] = [86400, 3600, 60].map(unit => Math.floor(seconds / unit));
  const days = day > 0 ? `${_addNumber(day)}天` : '';
  const [hours, minutes, rest] = [hour % 24, minute % 60, seconds % 60].map(_addNumber);
  return ` 剩余${days}${hours}时${minutes}分${rest}秒将付款退还至学友账户`;
}
