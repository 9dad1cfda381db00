import { courses } from '../../courses';
import { letter } from '../../exams';
import { dimensions, quiz } from './quiz';
import type { Area } from '..';

/** The courses that help with each dimension; with the last one the app helps itself. */
const COURSES = [[3, 1, 4], [5, 7, 9], [10], [8, 9], []];

const REQUIRED = 1;
const ADVANCED = 2;
const OPTIONAL = 3;

/** The test that ends in a learning plan. It remembers who the learner is, so the profile is asked for once. */
export const assessment: Area = (router, { progress }) => {
  let profile: object | undefined;

  router.post('api/Dimension/saveCustomerIdentity', ({ fields, number }) => {
    const { province = '', city = '' } = fields;
    if (number('gender')) profile = { gender: number('gender'), age_range: number('age_range'), province, city };
    return { has_profile: Number(profile !== undefined), ...profile };
  });

  router.get('api/Dimension/getQuizQuestions', () =>
    quiz.map(({ dimension, content, explanation, options }, index) => ({
      id: index + 1,
      dimension_type: dimension,
      dimension_name: dimensions[dimension - 1][0],
      dimension_description: dimensions[dimension - 1][1],
      content,
      explanation,
      options: options.map(([text, score], place) => ({
        id: index * 10 + place,
        label: letter(place),
        content: text,
        score,
      })),
    })),
  );

  router.get('api/Dimension/getDimensionCourses', ({ number }) => {
    // Beginners need the first course of each dimension, people of the trade also the others.
    const isOfTheTrade = number('identity_type') > 2;
    return COURSES.flatMap((ids, dimension) =>
      ids.map((id, place) => {
        const course = courses.find(each => each.id === id)!;
        const learned = progress.finishedOf(course);
        return {
          dim_type: dimension + 1,
          course_name: `《${course.name}》`,
          percent: Math.round((learned / course.chapters.length) * 100),
          learned_chapters: learned,
          total_chapters: course.chapters.length,
          recommend_level: place === 0 ? REQUIRED : isOfTheTrade ? ADVANCED : OPTIONAL,
        };
      }),
    );
  });

  router.post('api/Dimension/saveQuizRecord', () => null);
};
