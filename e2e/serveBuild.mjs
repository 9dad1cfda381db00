/*
 * Serves a built folder over HTTP, preparing an answer at the first request for a path and keeping
 * it in memory for the next ones.
 */
import { readFileSync } from 'node:fs';
import { createServer } from 'node:http';
import { extname, join } from 'node:path';
import { gzipSync } from 'node:zlib';
import { SAMPLE } from '../scripts/servers.mjs';

const TYPES = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css',
  '.json': 'application/json',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.ttf': 'font/ttf',
};

/**
 * The root path shows the fallback at work: joined to the folder it is a directory, reading it
 * throws, and index.html is sent.
 */
function fileOf(folder, path) {
  try {
    return { type: extname(path), data: readFileSync(join(folder, path)) };
  } catch {
    // Every other address is a screen of the app.
    return { type: '.html', data: readFileSync(join(folder, 'index.html')) };
  }
}

/** Serves a browser build on a free port, like a web host: packed, every screen under its address. */
export async function serveBuild(folder, { academy = SAMPLE } = {}) {
  // A file changed after its first request is still served as it was.
  const ready = new Map();
  const prepare = path => {
    const { type, data } = fileOf(folder, path);
    const isText = ['.html', '.js', '.css', '.json', '.svg'].includes(type);
    const headers = { 'Content-Type': TYPES[type] ?? 'application/octet-stream' };
    if (!isText) return { headers, data };
    // Texts get the academy's address in place of the sample one; other files keep their bytes,
    // which decoding as text would spoil.
    return {
      headers: { ...headers, 'Content-Encoding': 'gzip' },
      data: gzipSync(data.toString('utf8').replaceAll(SAMPLE, academy)),
    };
  };
  const server = createServer((request, response) => {
    const path = decodeURIComponent(new URL(request.url, 'http://app').pathname);
    if (!ready.has(path)) ready.set(path, prepare(path));
    const { headers, data } = ready.get(path);
    response.writeHead(200, { ...headers, 'Content-Length': data.length }).end(data);
  });
  // The port is known only once the server listens.
  await new Promise(listening => server.listen(0, listening));
  return {
    origin: `http://localhost:${server.address().port}/`,
    close: () => {
      // close alone would wait for connections that the browser keeps open.
      server.closeAllConnections();
      server.close();
    },
  };
}
