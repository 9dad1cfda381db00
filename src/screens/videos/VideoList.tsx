/*
 * Shows the short videos as cards, loaded page by page, and opens the pager with the id of the
 * pressed card and the page it came from. That page is worked out from the card's place: with 2
 * rows a page, place 2 gives ceil(3 / 2) = page 2. Figures changed elsewhere come back through an
 * event and are written into the loaded row.
 */
import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { CONST } from '@/base/CONST';
import { replaceLegacyDomain, toVideoHost } from '@/base/mediaUrl';
import { scaleSize } from '@/base/scale';
import { textOf } from '@/base/text';
import { mallApi } from '@/services/endpoints';
import { useAppEvent } from '@/services/events';
import { push } from '@/services/navigation';
import { usePagedList } from '@/services/usePagedList';
import { PagedList } from '@/ui/PagedList';
import { VItem } from './parts/VItem';

import type { ShortVideo } from './parts/records';

/** The page of the list on which a card stands, counted from 0. */
const pageOf = (place: number) => Math.ceil((place + 1) / CONST.global.pagesize);

// All short videos as cards. There is no title bar; the phone's own way back leads out
export default function VideoList() {
  const { view, patch } = usePagedList<ShortVideo>({
    url: mallApi.videoList,
    toRow: video => ({ ...video, img: toVideoHost(replaceLegacyDomain(textOf(video.img)), 'slashes') }),
  });
  // The id only finds the row. Everything else in the event is laid over it, so `{ id: 3,
  // likenums: 8 }` changes one figure of video 3.
  useAppEvent('changeShortVideo', ({ id, ...figures }) => patch(id, figures));
  return (
    <View style={styles.screen}>
      <PagedList
        {...view}
        contentStyle={styles.cards}
        renderItemView={(video, place) => (
          <VItem video={video} onPress={() => push('Video', { id: video.id, page: pageOf(place) })} hasCounts />
        )}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, paddingTop: CONST.statusheight, backgroundColor: colors.ground },
  cards: { paddingBottom: scaleSize(32) },
});
