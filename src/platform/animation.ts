/** Whether animations run beside the script. */
export const nativeDriver = true;

/** Whether nothing may move by itself. A phone's own setting takes care of what the system moves. */
export const rests = (): boolean => false;
