/*
 * Starts the academy over HTTP on ACADEMY_PORT, or 4100 when unset.
 */
import { serve } from '@hono/node-server';
import { createAcademy } from './app';

const port = Number(process.env.ACADEMY_PORT ?? 4100);

serve({ fetch: createAcademy().fetch, port }, () => console.log(`示例学院 http://localhost:${port}/`));
