/*
 * Loads the learner's courses and shows them as rows that open the course page. The reply decides
 * between two branches: a list with entries is drawn by `Courses`, while an empty or absent one
 * sets off a second request, for the consultant. Each request has its own `Loaded`, the second
 * nested in the first, so the consultant's state shows only once the list is known to be empty.
 */
import { ScrollView } from 'react-native';

import { settings } from '@/base/settings';
import { rowsOf } from '@/base/text';
import { coreApi } from '@/services/endpoints';
import { navigate } from '@/services/navigation';
import { useRecord } from '@/services/useRecord';
import { ConsultantCard } from '@/shared/consultant/ConsultantCard';
import { useConsultant } from '@/shared/consultant/useConsultant';
import { Card, cardPage } from '@/ui/Card';
import { Loaded } from '@/ui/Loaded';
import { Screen } from '@/ui/Screen';
import { CourseRow, RowsHeading } from './parts/CourseRow';

import type { Id } from '@/services/routeTypes';

type Reply = {
  list?: { id: Id; cid?: Id; app_img?: string; name?: string }[];
  study?: { course_id: Id; course_img?: string; course_name?: string; chapter_name?: string };
};

// The learner's own courses, or the way to a consultant for who has none
export default function MyCourseList() {
  const { record, view } = useRecord<Reply>({ url: coreApi.myCourseList });
  // While the list is still loading `record` is undefined, so `isNeeded` is falsy and no
  // consultant is requested before it is known that there are no courses.
  const consultant = useConsultant({ type: 'course', isNeeded: record && !record.list?.length });
  return (
    <Screen title="我的课程" cards>
      <Loaded {...view}>
        {({ list, study }) =>
          list?.length ? (
            <ScrollView contentContainerStyle={cardPage}>
              <Courses list={list} study={study} />
            </ScrollView>
          ) : (
            <Loaded {...consultant.view}>
              {({ service_wxewm }) =>
                service_wxewm && (
                  <ScrollView contentContainerStyle={cardPage}>
                    <ConsultantCard title="您没有课程信息" {...consultant} />
                  </ScrollView>
                )
              }
            </Loaded>
          )
        }
      </Loaded>
    </Screen>
  );
}

/**
 * Both headings depend on `study.course_id`, so an empty array in place of `study` leaves the
 * plain list. Rows are keyed by place, which stays unique even if an id comes twice.
 */
const Courses = ({ list, study }: Reply) => (
  <Card>
    {study?.course_id ? (
      <>
        <RowsHeading text="上次学习到" />
        <CourseRow
          {...(study.course_img
            ? { picture: study.course_img }
            : { picture: settings.defaultCover, kind: 'listCourseCover' })}
          name={study.course_name}
          note={study.chapter_name}
          onPress={() => navigate('CourseDetailAli', { id: study.course_id, tabs_id: 2, is_buy: 1 })}
        />
        <RowsHeading text="我的课程" />
      </>
    ) : null}
    {rowsOf(list).map(({ id, cid, app_img, name }, place) => (
      <CourseRow
        key={place}
        picture={app_img}
        kind="courseCover"
        name={name}
        onPress={() => navigate('CourseDetailAli', { id, tabs_id: 2, is_buy: 1, cid })}
      />
    ))}
  </Card>
);
