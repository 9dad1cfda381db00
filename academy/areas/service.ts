import { qrPng, qrTarget } from '../pictures/qr';
import type { Area } from '.';

const image = (text: string) => new Response(qrPng(text), { headers: { 'Content-Type': 'image/png' } });

/** The learning consultant, and the QR codes that lead to them and to pages of the web host. */
export const service: Area = (router, { learner }) => {
  const consultant = {
    service_wxewm: 'oss://Uploads/files/qr/consultant.png',
    gzh_Img: 'oss://Uploads/files/qr/official.png',
    share_ewm: 'oss://Uploads/files/qr/invite.png',
    service_ewm: 'oss://Uploads/files/qr/consultant.png',
  };
  router.get('api/User/getEwmInfo', () => consultant);
  router.get('api/Userdata/getEwmInfo', () => consultant);
  router.get('api/Shop/service', () => consultant);

  // Hands over the picture at `path`, for the app to keep it as a file. It is asked for QR codes only.
  router.get('api/Sysinfo/toRedirect', ({ fields, origin }) => {
    const path = String(fields.path);
    learner.knowsAdvisor ||= path.endsWith('/advisor.png');
    return image(qrTarget(path, origin));
  });

  router.get('api/Qrcode/getUserQrcode', ({ fields, origin }) =>
    image(fields.url ? Buffer.from(String(fields.url), 'base64').toString() : `${origin}web/invite`),
  );
};
