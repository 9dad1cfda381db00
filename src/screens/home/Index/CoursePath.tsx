/*
 * Gives the shared course overview its texts and decides where a press on it leads. Both blocks
 * get the same courses and the same handler, which receives a list of courses and not a single
 * one.
 */
import { navigate, push } from '@/services/navigation';
import { DiseaseCourse, StudyPath } from '@/shared/studyPath/StudyPath';

import type { CourseRow, StageTexts } from '@/shared/studyPath/path';

const TEXTS: StageTexts = {
  理: ['明理识本', '由浅入深，认识中医底层逻辑'],
  法: ['辨证立则', '循序渐进，掌握治病原则方法'],
  方: ['立方组方', '理法相合，理解组方和加减'],
  药: ['识药用药', '识药性、懂配伍、会应用'],
};

const openCatalogue = () => push('Study', { type: 3 });

function openCourse(courses: CourseRow[]) {
  const [course] = courses;
  // The length is tested first, so an empty list never gets as far as `course.id`. One course with
  // an id opens its own page; none, several, or one without an id lead to the catalogue.
  if (courses.length !== 1 || !course.id) return openCatalogue();
  navigate('CourseDetailAli', { id: course.id, tabs_id: 2, is_buy: course.is_buy || 0 });
}

/** What to learn, and in which order. */
export const CoursePath = ({ courses }: { courses: CourseRow[] }) => (
  <>
    <StudyPath
      courses={courses}
      title="如何轻松系统学中医"
      intro="碎片化的学习可以入门，但系统学习才能真正用得上。从理法方药开始，由浅入深，循序渐进。"
      texts={TEXTS}
      link="全部课程"
      onLink={openCatalogue}
      whole
      onPress={openCourse}
    />
    <DiseaseCourse
      courses={courses}
      text="每一讲围绕一个常见病，串起理、法、方、药，看懂完整辨治思路。"
      onPress={openCourse}
    />
  </>
);
