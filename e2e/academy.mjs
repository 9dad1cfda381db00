import { serve } from '@hono/node-server';
import { tsImport } from 'tsx/esm/api';

const { createAcademy } = await tsImport('../academy/app.ts', import.meta.url);

/**
 * A sample academy of one's own on a free port. `answers` holds replies that differ from its own,
 * by path ("api/User/userCenter"); `requests` lists what arrives.
 */
export async function serveAcademy({ answers = {} } = {}) {
  const academy = createAcademy();
  const requests = [];
  const answer = request => {
    const path = new URL(request.url).pathname.replace(/^\/+(app|web)\/+/, '');
    if (request.method !== 'OPTIONS') requests.push({ method: request.method, path });
    if (!(path in answers) || request.method === 'OPTIONS') return academy.fetch(request);
    return Response.json(answers[path], { headers: { 'Access-Control-Allow-Origin': '*' } });
  };
  const server = await new Promise(ready => {
    const starting = serve({ fetch: answer, port: 0 }, () => ready(starting));
  });
  return {
    address: `http://localhost:${server.address().port}/`,
    requests,
    close: () => {
      server.closeAllConnections();
      server.close();
    },
  };
}
