/*
 * Fetches the courses that one card opens, lists them, and sends a tapped course to where it is
 * studied. A tap goes through `handleLearn`: if the card has a service to claim, the service
 * dialog comes first, and its study button carries on with the remembered course. Otherwise
 * `goStudy` asks `wayTo` and then navigates, opens the appointment dialog or shows a toast. The
 * page draws the rows, while `useStudy` owns the dialogs, their records and the course in hand.
 */
import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { CONST } from '@/base/CONST';
import { corner } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { isRecord, rowsOf } from '@/base/text';
import { askApi, coreApi, mallApi } from '@/services/endpoints';
import { navigate } from '@/services/navigation';
import { useRecord } from '@/services/useRecord';
import { CampNoData } from '@/ui/CampNoData';
import { Card, cardPage } from '@/ui/Card';
import { Image } from '@/ui/Image';
import { Loaded } from '@/ui/Loaded';
import { Screen } from '@/ui/Screen';
import { SmallButton } from '@/ui/SmallButton';
import { Text } from '@/ui/Text';
import { cardPicture } from '../parts/cardPictures';
import { AppointmentDialog } from './AppointmentDialog';
import { ServiceDialog, type Service } from './ServiceDialog';
import { wayTo, type CardCourse } from './study';
import { useWhenNeeded } from './useWhenNeeded';

import type { Id, ScreenProps } from '@/services/routeTypes';

type Courses = { list?: CardCourse[]; is_service?: Id };

const codeOf = ({ service_wxewm }: { service_wxewm?: string }) => service_wxewm || undefined;
/**
 * The service may be nested in `info` or lie flat in the answer, and `info` wins when it is there.
 * One with neither name nor price is none: `{ info: { price: 99 } }` gives `{ price: 99 }`, and
 * `{}` gives undefined.
 */
const serviceOf = ({ info, ...data }: Service & { info?: Service }) => {
  const service = info ?? data;
  return service.name || service.price ? service : undefined;
};

// The courses that a card opens
export default function CardCourseList({ route }: ScreenProps<'CardCourseList'>) {
  const { id, source } = route.params;
  const isBook = source === 'book';
  // The route's `id` is sent for a card only; the list for a book is asked for without parameters.
  const { record, view } = useRecord<Courses>(
    isBook ? { url: mallApi.bookMyCardsVideoList } : { url: mallApi.cardReceivedCourses, params: { card_id: id } },
  );
  // While the record is loading, or when it has no `is_service`, the fallback 1 makes this false
  // and a course starts at once. With 0 on a card it is true, and the service dialog comes first.
  const { handleLearn, dialogs } = useStudy(!isBook && Number(record?.is_service ?? 1) !== 1);
  return (
    <Screen title="课程列表" cards>
      <Loaded {...view}>
        {({ list }) => (
          <FlatList
            data={rowsOf(list).filter(isRecord) as CardCourse[]}
            keyExtractor={(_, place) => String(place)}
            renderItem={({ item }) => <CourseRow course={item} onLearn={() => handleLearn(item)} />}
            ListEmptyComponent={<CampNoData emptymsg="暂无课程信息" nodatastyle={styles.empty} />}
            contentContainerStyle={cardPage}
          />
        )}
      </Loaded>
      {dialogs}
    </Screen>
  );
}

/** Starts a course, or shows who has to be asked first. `hasService`: the card brings a service that is still to be claimed. */
function useStudy(hasService: boolean) {
  // The course that was tapped when the service dialog opened. The dialog's study button does
  // nothing without it.
  const [current, setCurrent] = useState<CardCourse>();
  const [showServiceModal, setShowServiceModal] = useState(false);
  const [showAppointmentModal, setShowAppointmentModal] = useState(false);
  // These records are paused, so mounting the page asks for none of them. The first two are needed
  // when the service dialog opens, the third when a course turns out to need the consultant.
  const askinfo = useWhenNeeded({ url: mallApi.askEquity, read: serviceOf });
  const ewminfo = useWhenNeeded({ url: askApi.getEwmInfo, read: codeOf });
  const courseEwminfo = useWhenNeeded({ url: coreApi.getEwmInfo, params: { type: 'course' }, read: codeOf });

  const goStudy = (course: CardCourse) => {
    const way = wayTo(course);
    if (!way) return CONST.WToast('暂无学习地址');
    if (way.to === 'consultant') {
      setShowAppointmentModal(true);
      return courseEwminfo.need();
    }
    // Closed before leaving, so that the dialog is not still open when the learner comes back to
    // this page.
    setShowServiceModal(false);
    if (way.to === 'course') navigate('CourseDetailAli', way.params);
    else navigate('ws', way.params);
  };

  const handleLearn = (course: CardCourse) => {
    if (!hasService) return goStudy(course);
    setCurrent(course);
    setShowServiceModal(true);
    askinfo.need();
    ewminfo.need();
  };

  // While the service is on its way the dialog gets undefined and leaves its sentence out. After a
  // failure it gets `{}`, and the sentence appears with the fallback price 0.00.
  const dialogs = (
    <>
      <ServiceDialog
        isShow={showServiceModal}
        onClose={() => setShowServiceModal(false)}
        onStudy={() => current && goStudy(current)}
        service={askinfo.record ?? (askinfo.hasFailed ? {} : undefined)}
        code={ewminfo}
      />
      <AppointmentDialog
        isShow={showAppointmentModal}
        onClose={() => setShowAppointmentModal(false)}
        code={courseEwminfo}
      />
    </>
  );
  return { handleLearn, dialogs };
}

const CourseRow = ({ course, onLearn }: { course: CardCourse; onLearn: () => void }) => (
  <Card style={styles.row}>
    <Image source={cardPicture(course.img, 'course')} style={styles.picture} contentFit="cover" />
    <View style={styles.words}>
      <Text bold lines={2}>
        {course.name}
      </Text>
      <View style={styles.button}>
        <SmallButton title="开始学习" look="main" onPress={onLearn} />
      </View>
    </View>
  </Card>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: scaleSize(24) },
  picture: {
    width: scaleSize(214),
    height: scaleSize(132),
    borderRadius: corner.small,
    backgroundColor: colors.sand,
  },
  words: { flex: 1, justifyContent: 'space-between', gap: scaleSize(12) },
  button: { alignSelf: 'flex-end' },
  empty: { paddingTop: scaleSize(200) },
});
