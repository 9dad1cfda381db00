/*
 * Keeps uploaded files in memory and serves them back, with sample content for addresses nobody
 * has uploaded to. `upload` checks the form and stores the bytes under their `key`. `download`
 * looks there first, and only then chooses by query, extension and path. The map is the one state
 * they share; it belongs to a single `createStorage` call and ends with the process.
 */
import type { Context } from 'hono';
import type { Academy } from './academy';
import { extensionOf, sampleFile, sendFile, typeOf } from './files';
import { picture } from './pictures';
import { qrPng, qrTarget } from './pictures/qr';

const FOLDER = 'Uploads/files/app/';

/** The stored files: what people upload, and a picture, film or paper for every other address. */
export function createStorage(academy: Academy) {
  const uploads = new Map<string, Uint8Array<ArrayBuffer>>();

  academy.get('api/Sysinfo/getOssWeb', ({ origin }) => ({
    accessid: 'sample-academy',
    host: `${origin}oss/`,
    policy: 'c2FtcGxl',
    signature: 'c2FtcGxl',
    dir: FOLDER,
  }));

  return {
    async upload(context: Context): Promise<Response> {
      const { key, file } = await context.req.parseBody();
      if (typeof key !== 'string' || !(file instanceof Blob)) return context.text('key and file are needed', 400);
      // What else lies here is the academy's own, like the news of a new version.
      if (!key.startsWith(FOLDER)) return context.text(`only ${FOLDER} takes files`, 403);
      // A second upload with the same `key` replaces the first.
      uploads.set(key, new Uint8Array(await file.arrayBuffer()));
      return context.body(null, 200);
    },

    download(context: Context): Response | Promise<Response> {
      const address = context.req.param('address') ?? '';
      const range = context.req.header('Range');
      const uploaded = uploads.get(address);
      if (uploaded) return sendFile(uploaded, typeOf(address), range);

      // A video's first picture.
      if (context.req.query('x-oss-process')?.startsWith('video/snapshot'))
        return picture(context, 'bamboo.jpg', academy.drawings);
      // The snapshot query has to be tested before this, since such an address still ends in `mp4`
      // and would get the film.
      const extension = extensionOf(address);
      if (extension === 'json') return context.json({ enabled: false });
      // `/video/upright-9001.mp4` matches here; one step later it would get `sample.mp4`.
      if (/\/upright[^/]*\.mp4$/.test(address)) return sendFile(sampleFile('upright.mp4'), typeOf(address), range);
      if (['pdf', 'mp3', 'mp4'].includes(extension))
        return sendFile(sampleFile(`sample.${extension}`), typeOf(address), range);
      // Codes end in `png`, so they must be caught before the general picture below.
      if (address.includes('/qr/')) {
        return sendFile(qrPng(qrTarget(address, `${new URL(context.req.url).origin}/`)), 'image/png');
      }
      return picture(context, address, academy.drawings);
    },
  };
}
