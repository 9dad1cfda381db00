import { routes } from './routes';

import type { Route } from '@/services/routeTypes';

// An area that spreads over another's name, or a route that loses its way in, changes these numbers.
test('every route is there, with its way in', () => {
  const all = Object.values<Route>(routes);
  expect({
    all: all.length,
    sliding: all.filter(route => route.slide).length,
  }).toEqual({ all: 142, sliding: 58 });
});
