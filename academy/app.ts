import { Hono } from 'hono';
import { cors } from 'hono/cors';
import * as areas from './areas';
import { Academy } from './shared/academy';
import { picture } from './shared/pictures';
import { createStorage } from './shared/storage';

/**
 * A fresh academy, all in memory: what people do in the app stays until it is dropped.
 * `/app/` answers the app's calls, `/web/` is the web host, `/oss/` the stored files.
 */
export function createAcademy(): Hono {
  // Addresses are put together from bases that end in "/" and paths that begin with it.
  const app = new Hono({ getPath: request => new URL(request.url).pathname.replace(/\/{2,}/g, '/') });
  const academy = new Academy();
  const storage = createStorage(academy);
  for (const area of Object.values(areas)) area(academy);

  app.use(cors({ origin: '*', allowHeaders: ['Content-Type', 'Range'], exposeHeaders: ['Content-Range'] }));
  app.on(['GET', 'POST'], ['/app/*', '/web/api/*', '/web/oss/*'], context =>
    academy.answer(context.req.path.replace(/^\/(app|web)\//, ''), context),
  );
  app.get('/web/:name{.+\\.(?:png|jpe?g|gif)}', context =>
    picture(context, context.req.param('name'), academy.drawings),
  );
  app.get('/web/:name{.*}', context => academy.show(context.req.param('name'), context));
  app.post('/oss/', storage.upload);
  app.get('/oss/:address{.+}', storage.download);
  app.get('/', context => context.text('示例学院已启动'));
  return app;
}
