/** Whether animations run beside the script. */
export const nativeDriver = true;
