/** New fields for a record, or what makes them of the old ones. */
export type Change<Value> = Partial<Value> | ((value: Value) => Partial<Value>);

export const changed = <Value>(value: Value, fields: Change<Value>): Value => ({
  ...value,
  ...(typeof fields === 'function' ? fields(value) : fields),
});
