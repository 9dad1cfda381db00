/*
 * Loads the invitation posters and lets the learner turn through them, share one or save it. The
 * picture isn't taken of the poster on the page but of a second copy, drawn far off to the left in
 * the look that friends get. circleIndex follows the carousel, and taken holds on to one poster
 * while its picture is made. Two ShownPoster objects keep the visible posters and the hidden one
 * apart.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { scaleSize } from '@/base/scale';
import { saveFile } from '@/services/albumSave';
import { mallApi } from '@/services/endpoints';
import { withMediaPermission } from '@/services/MsgInfo';
import { asFile, shareImage } from '@/services/share';
import { useBusy } from '@/services/useBusy';
import { useRecord } from '@/services/useRecord';
import { Poster, ShownPoster } from '@/shared/sharing/Poster';
import { ShareActions } from '@/shared/sharing/SharePanel';
import { takePicture } from '@/shared/sharing/takePicture';
import { Carousel } from '@/ui/Carousel';
import { Loaded } from '@/ui/Loaded';
import { Screen } from '@/ui/Screen';
import { InvitePoster } from './InvitePoster';
import { postersOf, type InvitePosterItem } from './posters';

// Posters that invite friends, each with the learner's own code
export default function InvitePost() {
  // With fewer than two posters nothing is drawn inside Loaded, neither a carousel nor the share
  // actions.
  const { view } = useRecord({ url: mallApi.invitePoster, read: postersOf });
  return (
    <Screen title="邀请好友一起学习">
      <Loaded {...view}>{posters => (posters.length > 1 ? <Posters posters={posters} /> : null)}</Loaded>
    </Screen>
  );
}

/** Their dots stand below them. */
const HEIGHT = scaleSize(860 + 56);

function Posters({ posters }: { posters: InvitePosterItem[] }) {
  const [circleIndex, setCircleIndex] = useState(0);
  // The one that is on its way, whatever is turned to meanwhile.
  const [taken, setTaken] = useState<InvitePosterItem>();
  // Made by the state's initialiser, so one object lasts through all renders: the one that the
  // hidden Poster is given is the one that takePicture works on.
  const [poster] = useState(() => new ShownPoster());
  // Those to turn through: one that the connection has lost is tried again whenever something is done with them.
  const [shown] = useState(() => new ShownPoster());
  const once = useBusy();

  // Sharing and saving differ only in use, which gets the picture and is skipped where none was
  // made.
  const takePhoto = (use: (picture: string) => Promise<unknown>) =>
    once(async () => {
      shown.retry();
      // Set before the waiting begins. If the learner turns from poster 2 to poster 0 meanwhile,
      // the hidden copy still draws poster 2, because taken goes before circleIndex there.
      setTaken(posters[circleIndex]);
      const picture = await takePicture(poster);
      // Let go whether or not there is a picture, and before use starts, so the hidden copy is
      // back with the carousel while the sharing goes on.
      setTaken(undefined);
      if (picture) await use(picture);
    });

  const turned = (index: number) => {
    shown.retry();
    setCircleIndex(index);
  };

  return (
    <>
      <ScrollView contentContainerStyle={styles.page}>
        <Poster of={shown}>
          <Carousel pages={posters} height={HEIGHT} still onLight onPage={turned}>
            {item => (
              <View style={styles.middle}>
                <InvitePoster item={item} />
              </View>
            )}
          </Carousel>
        </Poster>
        <ShareActions
          onShare={platform => takePhoto(picture => shareImage(platform, picture))}
          onSave={() => takePhoto(picture => withMediaPermission(() => saveFile(asFile(picture))))}
        />
      </ScrollView>
      <View style={styles.backstage} pointerEvents="none" aria-hidden>
        <Poster of={poster}>
          <InvitePoster item={taken ?? posters[circleIndex]} isSent />
        </Poster>
      </View>
    </>
  );
}

/**
 * The backstage poster needs a real layout to be photographed, so it is moved out of sight and not
 * left out of the tree. Its absolute position keeps it from taking room on the page.
 */
const styles = StyleSheet.create({
  page: { flexGrow: 1, justifyContent: 'center' },
  middle: { alignItems: 'center' },
  backstage: { position: 'absolute', top: 0, left: -10000 },
});
