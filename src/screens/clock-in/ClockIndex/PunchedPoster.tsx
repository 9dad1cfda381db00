import { CapturedPicture } from '@/shared/sharing/CapturedPicture';
import { usePosterCapture } from '@/shared/sharing/usePosterCapture';
import { PunchPoster } from '../parts/PunchPoster';

import type { PosterInfo } from '../parts/poster';

type Props = {
  info: PosterInfo;
  /** The editor's, which is shared in place of one that is taken here. */
  picture?: string;
  isSharing: boolean;
  onClose: () => void;
};

/** The poster of a punch, and the sheet that hands its picture on. Its `key` is all that the poster tells. */
export function PunchedPoster({ info, picture, isSharing, onClose }: Props) {
  const { poster, ...capture } = usePosterCapture(!picture);
  return (
    <>
      <PunchPoster info={info} poster={poster} />
      <CapturedPicture
        capture={picture ? { ...capture, imgurl: picture } : capture}
        isShow={isSharing}
        onClose={onClose}
      />
    </>
  );
}
