import type { Area } from '../shared/academy';
import { Learner } from '../shared/learner';
import { LEARNER } from '../shared/people';
import { qrPng, qrTarget } from '../shared/pictures/qr';

const image = (text: string) => new Response(qrPng(text), { headers: { 'Content-Type': 'image/png' } });

/** The learning consultant, and the QR codes that lead to them and to pages of the web host. */
export const service: Area = academy => {
  const learner = academy.record(Learner);
  const consultant = {
    service_wxewm: 'oss://Uploads/files/qr/consultant.png',
    gzh_Img: 'oss://Uploads/files/qr/official.png',
    share_ewm: 'oss://Uploads/files/qr/invite.png',
    service_ewm: 'oss://Uploads/files/qr/consultant.png',
  };
  academy.get('api/User/getEwmInfo', () => consultant);
  academy.get('api/Userdata/getEwmInfo', () => consultant);
  academy.get('api/Shop/service', () => consultant);

  // Hands over the picture at `path`, for the app to keep it as a file. It is asked for QR codes only.
  academy.get('api/Sysinfo/toRedirect', ({ origin, role, text }) => {
    const path = text('path');
    learner.knowsAdvisor ||= role === LEARNER && path.endsWith('/advisor.png');
    return image(qrTarget(path, origin));
  });

  academy.get('api/Qrcode/getUserQrcode', ({ origin, text }) =>
    image(Buffer.from(text('url'), 'base64').toString() || `${origin}web/invite`),
  );
};
