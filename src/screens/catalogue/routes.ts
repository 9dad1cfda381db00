import type { Id, Routes } from '@/services/routeTypes';

/** `typeId` is the test, `answerId` one filled-in sheet of it. */
type Sheet = { typeId: Id; answerId: Id; name?: string };

export type CatalogueParams = {
  /** The catalogue: courses (3) or the question bank (2) first. */
  Study: { type?: 2 | 3 } | undefined;
  Courselist: undefined;
  MyCourseList: undefined;
  AllCourseProgress: undefined;
  /** The tests of one question bank, which `typeId` names here. */
  TestList: { typeId: Id; name?: string };
  /** Answering a test: the ordinary (0) or the advanced one (1). */
  TestIndex: { typeId: Id; pattern: 0 | 1; name?: string };
  TestParsing: Sheet;
  TestPoster: Sheet;
  TestHistory: { typeId: Id; name?: string };
  LearningReport: undefined;
};

export const catalogueRoutes: Routes<CatalogueParams> = {
  Study: { screen: () => import('./Study/Study') },
  Courselist: { screen: () => import('./Courselist'), slide: true },
  MyCourseList: { screen: () => import('./MyCourseList') },
  AllCourseProgress: { screen: () => import('./AllCourseProgress/AllCourseProgress') },
  TestList: { screen: () => import('./TestList'), slide: true },
  TestIndex: { screen: () => import('./TestIndex/TestIndex'), header: 'shared', slide: true },
  TestParsing: { screen: () => import('./TestParsing/TestParsing'), header: 'shared', slide: true },
  TestPoster: { screen: () => import('./TestPoster/TestPoster'), header: 'shared', slide: true },
  TestHistory: { screen: () => import('./TestHistory'), header: 'shared', slide: true },
  LearningReport: { screen: () => import('./LearningReport/LearningReport') },
};
