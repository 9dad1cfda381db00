import { routes } from './routes';

import type { Route } from '@/services/routeTypes';

// An area that spreads over another's name, or a route that loses its title bar, changes these numbers.
test('every route is there, with its title bar and its way in', () => {
  const all = Object.values<Route>(routes);
  expect({
    all: all.length,
    shared: all.filter(route => route.header === 'shared').length,
    standard: all.filter(route => route.header === 'standard').length,
    sliding: all.filter(route => route.slide).length,
  }).toEqual({ all: 142, shared: 25, standard: 1, sliding: 58 });
});
