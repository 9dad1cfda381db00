import { letter } from '../catalogue/selfTests';
import type { Area } from '../shared/academy';
import { courses } from '../shared/courses';
import { Progress } from '../shared/progress';
import { dimensions, quiz } from './quiz';

/** The courses that help with each dimension; with the last one the app helps itself. */
const COURSES = [[3, 1, 4], [5, 7, 9], [10], [8, 9], []];

const REQUIRED = 1;
const ADVANCED = 2;
const OPTIONAL = 3;

/** The test that ends in a learning plan. It remembers who somebody is, so the profile is asked for once. */
export const assessment: Area = academy => {
  const progress = academy.record(Progress);
  const profiles = new Map<number, object>();

  academy.post('api/Dimension/saveCustomerIdentity', ({ number, text, signedIn, viewer }) => {
    const id = signedIn ? viewer.id : 0;
    if (number('gender')) {
      const [province, city] = [text('province'), text('city')];
      profiles.set(id, { gender: number('gender'), age_range: number('age_range'), province, city });
    }
    return { has_profile: Number(profiles.has(id)), ...profiles.get(id) };
  });

  academy.get('api/Dimension/getQuizQuestions', () =>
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

  academy.get('api/Dimension/getDimensionCourses', ({ number, isLearner }) => {
    // Beginners need the first course of each dimension, people of the trade also the others.
    const isOfTheTrade = number('identity_type') > 2;
    return COURSES.flatMap((ids, dimension) =>
      ids.map((id, place) => {
        const course = courses.find(each => each.id === id)!;
        const learned = isLearner ? progress.finishedOf(course) : 0;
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

  academy.post('api/Dimension/saveQuizRecord', () => null);
};
