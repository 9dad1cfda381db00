/*
 * Loads the answers of one class and shows each as a card with a video, a name and a like button.
 * `read` cleans the reply into a plain `answers` array, and both the rendering and the likes work
 * on that shape. A like goes to the server first and is then applied to the one matching answer in
 * the loaded record. Closing the tab pauses the request and takes the players out of the cards.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { pictureUrl, replaceLegacyDomain, toVideoHost } from '@/base/mediaUrl';
import { scaleSize } from '@/base/scale';
import { isRecord, rowsOf, same } from '@/base/text';
import { campApi } from '@/services/endpoints';
import { useAppEvent } from '@/services/events';
import { useBusy } from '@/services/useBusy';
import { useRecord } from '@/services/useRecord';
import { EmbeddedVideo } from '@/shared/player/EmbeddedVideo';
import { CampNoData } from '@/ui/CampNoData';
import { Card } from '@/ui/Card';
import { Loaded } from '@/ui/Loaded';
import { Text } from '@/ui/Text';
import { like, type Likeable } from '../parts/like';
import { LikeButton } from '../parts/LikeButton';

import type { TabProps } from './tabs';

type Answer = Likeable & {
  name?: string;
  /** Its cover. */
  img?: string;
  videourl?: string;
};

/** 教授答疑: the professors' answers to the class, as videos. */
export function ProfessorsTab({ campId, isOpen }: TabProps) {
  // The first type is the reply as it arrives, the second what `read` makes of it. `change` works
  // on the second, so it sees `answers` and not `answeringlist`.
  const { view, load, change } = useRecord<{ answeringlist?: Answer[] }, { answers: Answer[] }>({
    url: campApi.getAnswerList,
    params: { traincampid: campId },
    read: ({ answeringlist }) => ({ answers: rowsOf(answeringlist).filter(answer => isRecord(answer)) }),
    paused: !isOpen,
  });
  useAppEvent('changeDom', () => isOpen && load());
  // Guards the likes, with the id of the answer as the key for each call.
  const once = useBusy();
  const likeAnswer = (answer: Answer) =>
    once(
      async () => {
        // What comes back is a function that updates a record, or nothing if the like did not go
        // through; then the list stays as it is.
        const liked = await like(campApi.answeringLike, answer, {}, '点赞');
        if (!liked) return;
        // The update is applied to the answer as it stands in the record now, not to the one
        // captured at the press, so changes made in between are kept. The other answers pass
        // through as the same objects.
        change(({ answers }) => ({ answers: answers.map(each => (same(each.id, answer.id) ? liked(each) : each)) }));
      },
      { of: answer.id },
    );
  // The notice for no answers appears after a load that brought none. An answer without a picture
  // passes undefined as its thumbnail, so no address is built from a missing name.
  return (
    <Loaded {...view}>
      {({ answers }) => (
        <ScrollView contentContainerStyle={styles.page}>
          {answers.length === 0 && <CampNoData emptymsg="暂无教授答疑" nodatastyle={styles.empty} />}
          {answers.map(answer => (
            <Card key={answer.id} style={styles.card}>
              {/* Nobody hears a video of a tab that is closed. */}
              {isOpen && (
                <EmbeddedVideo
                  video={{ uri: toVideoHost(answer.videourl ?? '', 'label') }}
                  thumbnail={answer.img ? replaceLegacyDomain(pictureUrl(answer.img)) : undefined}
                  fullScreen="button"
                  playInBackground
                />
              )}
              <View style={styles.foot}>
                <Text bold style={styles.name}>
                  {answer.name}
                </Text>
                <LikeButton record={answer} title="点赞" onPress={() => likeAnswer(answer)} />
              </View>
            </Card>
          ))}
        </ScrollView>
      )}
    </Loaded>
  );
}

const styles = StyleSheet.create({
  page: { gap: scaleSize(20), paddingVertical: scaleSize(20) },
  empty: { height: scaleSize(600), justifyContent: 'center' },
  card: { gap: scaleSize(20) },
  foot: { flexDirection: 'row', alignItems: 'flex-start', gap: scaleSize(24) },
  name: { flex: 1 },
});
