import { Hono } from 'hono';
import { cors } from 'hono/cors';
import { areas } from './areas';
import { Exams } from './exams';
import { Learner } from './learner';
import { OlderQuestions } from './older';
import { page } from './pages';
import { Posts } from './posts';
import { Progress } from './progress';
import { Questions } from './questions';
import { Router } from './router';
import { createStorage } from './storage';

/**
 * A fresh academy, all in memory: what people do in the app stays until it is dropped.
 * `/app/` answers the app's calls, `/web/` is the web host, `/oss/` the stored files.
 */
export function createAcademy(): Hono {
  // Addresses are put together from bases that end in "/" and paths that begin with it.
  const app = new Hono({ getPath: request => new URL(request.url).pathname.replace(/\/{2,}/g, '/') });
  const router = new Router();
  const storage = createStorage(router);
  const learner = new Learner();
  const progress = new Progress();
  const records = {
    learner,
    posts: new Posts(learner),
    progress,
    exams: new Exams(progress),
    questions: new Questions(),
    older: new OlderQuestions(learner),
  };
  for (const area of areas) area(router, records);

  app.use(cors({ origin: '*', allowHeaders: ['Content-Type', 'Range'], exposeHeaders: ['Content-Range'] }));
  app.on(['GET', 'POST'], ['/app/*', '/web/api/*', '/web/oss/*'], context =>
    router.answer(context.req.path.replace(/^\/(app|web)\//, ''), context),
  );
  app.get('/web/:name{.*}', page);
  app.post('/oss/', storage.upload);
  app.get('/oss/:address{.+}', storage.download);
  app.get('/', context => context.text('示例学院已启动'));
  return app;
}
