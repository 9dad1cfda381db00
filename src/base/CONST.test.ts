/** The configuration of a phone of that size. */
function phoneOf(os: 'android' | 'ios', width: number, height: number) {
  // CONST reads the screen size once, when it is loaded, so every phone needs fresh modules.
  // Unlike jest.mock, doMock is not hoisted: it can use the arguments but must run before the
  // require.
  let made!: typeof import('./CONST') & typeof import('./scale');
  jest.isolateModules(() => {
    jest.doMock('@/platform/os', () => ({ phone: { os } }));
    jest.doMock('@/platform/screen', () => ({
      screenSize: () => ({ width, height }),
      pixelRatio: () => 3,
      statusBarHeight: () => (os === 'android' ? 24 : undefined),
    }));
    made = { ...require('./CONST'), ...require('./scale') };
  });
  return made;
}

// The design is 750 wide, so on 375 a length of 28 becomes 14 and 25 becomes 12.5, rounded to 13.
test.each([
  ['android', 375, { 28: 14, 25: 13, 1: 1, '-20': 1 }],
  ['ios', 375, { 28: 14, 25: 13, 1: 0.5, '-20': 0.5 }],
  // Whole results stay whole, whatever a processor makes of 414 / 750.
  ['android', 414, { 375: 207, 750: 414 }],
] as const)('%s, %i wide: lengths of the design become %j', (os, width, lengths) => {
  const { scaleSize } = phoneOf(os, width, 812);
  for (const [design, length] of Object.entries(lengths)) expect(scaleSize(Number(design))).toBe(length);
});

// Android reports its own 24. iOS reports nothing here, so the height decides: 896 already gives
// 44, 812 gives 34.
test.each([
  ['android', 900, 24, 50],
  ['ios', 896, 44, 44],
  ['ios', 812, 34, 44],
] as const)('%s, %i high: status bar %i, title bar %i', (os, height, status, title) => {
  const { CONST } = phoneOf(os, 375, height);
  expect([CONST.statusheight, CONST.topbar_height]).toEqual([status, title]);
});
