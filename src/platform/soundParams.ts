type Params = ReactNavigation.RootParamList[keyof ReactNavigation.RootParamList];

type CallsOf<P> = P extends object
  ? { [Name in keyof P]-?: NonNullable<P[Name]> extends (...args: never[]) => void ? Name : never }[keyof P]
  : never;

/** Every parameter that is a function, whatever the route. */
const CALLS: Record<CallsOf<Params>, true> = { refresh: true, handleInit: true };

/** A screen's parameters, which may come from outside, without what should be a function and is none. */
export const soundParams = (params: object): object =>
  Object.fromEntries(
    Object.entries(params).filter(([name, value]) => !Object.hasOwn(CALLS, name) || typeof value === 'function'),
  );
