/*
 * Loads one question by its id and shows it in a sheet, with the answer below it if somebody has
 * given one. Photos of the question and of the answer share one zoom view, which lies beside the
 * loaded content and is driven by `photos`. The sheet is open as long as this is mounted, so
 * `hide` must make the owner take it away.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { CONST } from '@/base/CONST';
import { scaleSize } from '@/base/scale';
import { rowsOf } from '@/base/text';
import { askApi } from '@/services/endpoints';
import { useRecord } from '@/services/useRecord';
import { Answerer, AnswerPanel, Question, WholeAnswer } from '@/shared/questions/QuestionAndAnswer';
import { CloseButton } from '@/ui/CloseButton';
import { ImageZoomModal } from '@/ui/ImageZoomModal';
import { Loaded } from '@/ui/Loaded';
import { Sheet } from '@/ui/Sheet';

import type { Id } from '@/services/routeTypes';
import type { Answered } from '@/shared/questions/answered';

/** A question with its answer, over the course. */
export function AskAnswer({ id, hide }: { id: Id; hide: () => void }) {
  const { view } = useRecord({
    url: askApi.askInfo,
    params: { id },
    // The record lies one level down, under `info`; without it there is nothing to hand to the
    // content below.
    read: (data: { info?: Answered }) => data.info,
  });
  // Undefined means that the zoom view is closed; closing it sets this back.
  const [photos, setPhotos] = useState<{ urls: string[]; index: number }>();
  // Takes the list first and the place later, so each row of photos gets a handler bound to its
  // own list. A press on the second of three photos passes 1 and opens all three there.
  const show = (urls?: string[]) => (index: number) => setPhotos({ urls: rowsOf(urls), index });
  return (
    <Sheet isShow onClose={hide} closesOutside panelStyle={styles.panel}>
      <CloseButton onPress={hide} />
      <Loaded {...view}>
        {info => (
          <ScrollView style={styles.page} contentContainerStyle={styles.content}>
            <Question info={info} onPhoto={show(info.photos)} />
            {/* Nobody has answered where the academy names nobody. */}
            {info.answer?.name ? (
              <>
                <Answerer answer={info.answer} />
                <AnswerPanel>
                  <WholeAnswer info={info} videoWidth={CONST.width - 70} onPhoto={show(info.answer.answer_photos)} />
                </AnswerPanel>
              </>
            ) : null}
          </ScrollView>
        )}
      </Loaded>
      <ImageZoomModal
        isShowImage={!!photos}
        zoomImages={photos?.urls.map(url => ({ url }))}
        currShowImgIndex={photos?.index}
        callBack={() => setPhotos(undefined)}
      />
    </Sheet>
  );
}

/**
 * `page` takes the height that `panel` leaves it, so a long answer scrolls inside the sheet.
 */
const styles = StyleSheet.create({
  panel: { height: CONST.height - 180 },
  page: { flex: 1 },
  content: { paddingTop: scaleSize(56) },
});
