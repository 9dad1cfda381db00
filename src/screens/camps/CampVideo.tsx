/*
 * Plays a lesson that was left in storage, not in the route's params, with its questions as HTML
 * below and a button back. `readLesson` fetches and checks the stored text, and `useStoredLesson`
 * keeps the result as state. Until it is there, and also when it cannot be read, the screen shows
 * just the button.
 */
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { CONST } from '@/base/CONST';
import { toVideoHost } from '@/base/mediaUrl';
import { scaleSize } from '@/base/scale';
import { isNull, isRecord, textOf } from '@/base/text';
import { StatusBar } from '@/platform/statusBar';
import { closeScreen } from '@/services/navigation';
import { takeStored } from '@/services/openStored';
import { EmbeddedVideo } from '@/shared/player/EmbeddedVideo';
import { Card, cardPage, cardWidth } from '@/ui/Card';
import { HtmlText, HtmlTexts } from '@/ui/HtmlText';
import { lessonHtml } from './parts/campHtml';
import { FootButton } from './parts/FootButton';

import type { ScreenProps } from '@/services/routeTypes';

/** A lesson of a timetable, as far as it is shown here. */
type Lesson = { videourl?: string; img?: string; problem?: string };

/** Plays the lesson that the timetable hands over, with its questions below. */
export default function CampVideo({ route }: ScreenProps<'CampVideo'>) {
  // Empty on the first draw, so the video and the questions are checked separately. Without
  // questions a blank fills the page and keeps the button at its foot.
  const { videourl, img, problem } = useStoredLesson();
  return (
    <View style={styles.screen}>
      <StatusBar light />
      {videourl ? (
        <EmbeddedVideo
          video={{ uri: toVideoHost(textOf(videourl), 'label') }}
          thumbnail={isNull(img) ? undefined : img}
          autoplay
          playInBackground
          style={styles.video}
        />
      ) : null}
      <View style={styles.page}>
        {problem ? (
          <ScrollView contentContainerStyle={cardPage} tabIndex={0}>
            <Card>
              <HtmlTexts look={lessonHtml}>
                <HtmlText html={problem} width={cardWidth} />
              </HtmlTexts>
            </Card>
          </ScrollView>
        ) : (
          <View style={styles.blank} />
        )}
        <FootButton title="返回课表" onPress={() => closeScreen(route.key)} />
      </View>
    </View>
  );
}

function useStoredLesson(): Lesson {
  const [lesson, setLesson] = useState<Lesson>({});
  useEffect(() => {
    // Reading may outlast the screen; the flag, cleared on leaving, drops a lesson that comes too
    // late.
    let isThere = true;
    // The second handler receives a failed read as well as text that is not JSON; the lesson then
    // stays empty.
    readLesson().then(
      stored => isThere && setLesson(stored),
      error => console.log('The lesson could not be read', error),
    );
    return () => {
      isThere = false;
    };
  }, []);
  return lesson;
}

async function readLesson(): Promise<Lesson> {
  const stored: unknown = JSON.parse((await takeStored('CampVideo')) ?? '{}');
  // JSON may also be `null` or a number. Taking the fields out of `null` would throw while
  // drawing, so whatever is no record becomes an empty lesson.
  return isRecord(stored) ? stored : {};
}

const styles = StyleSheet.create({
  screen: { flex: 1, paddingTop: CONST.statusheight, backgroundColor: colors.black },
  video: { borderRadius: 0 },
  page: { flex: 1, paddingTop: scaleSize(8), backgroundColor: colors.ground },
  blank: { flex: 1 },
});
