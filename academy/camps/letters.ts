import type { Area } from '../shared/academy';
import { Classes } from './classes';
import { archivePictures } from './letterPictures';

/** What the academy writes to who studies in a class: the letter of admission, and the paper of the archive. */
export const letters: Area = academy => {
  const classes = academy.record(Classes);

  academy.get('api/Trainingmall/notice', ({ number, viewer }) => {
    const camp = classes.find(number('id'));
    return {
      info: {
        id: camp.id,
        type: camp.kind,
        name: camp.name,
        username: viewer.nickname,
        no: `QH${camp.start_time.slice(0, 4)}${String(camp.id).padStart(2, '0')}${String(viewer.id).padStart(4, '0')}`,
        // Who has enrolled in a class that is still to begin has no day of admission yet.
        add_time: camp.state === 2 ? '' : `${camp.start_time} 09:30:00`,
        share_ewm: 'oss://Uploads/files/qr/camps.png',
      },
    };
  });

  for (const [name, drawing] of Object.entries(archivePictures))
    academy.picture(`static/images/Trainingcamp/${name}`, drawing);
};
