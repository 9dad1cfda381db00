const asked = new URLSearchParams(location.search).get('os');
if (asked) sessionStorage.setItem('os', asked);

/** The phone that the browser plays: Android, or iOS with `?os=ios` in the first address of a tab. */
export const phone: { os: 'android' | 'ios' } = {
  os: sessionStorage.getItem('os') === 'ios' ? 'ios' : 'android',
};
