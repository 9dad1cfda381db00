import type { Id, Routes } from '@/services/routeTypes';

type Camp = { traincampid: Id; name?: string };

/** `id` is the filled-in paper. */
type Paper = { id: Id; traincampid: Id; name?: string };

export type CampsParams = {
  /** The learner's classes. Their rows open the assistant's menu when `askUserType` is 2. */
  CampList: { type?: Id; askUserType?: Id } | undefined;
  CampIndex: { traincampid: Id };
  /** Plays the lesson stored on the device as `CampVideo`. */
  CampVideo: undefined;
  ExhibitDetail: { id: Id; name?: string };
  /** The letter of admission to the class `id`. */
  Entrance: { id: Id; name?: string };
  CampLearningFiles: undefined;
  CampExam: { id: Id; planid?: Id; name?: string };
  CampViewExam: { id: Id; planid?: Id; name?: string };
  /** The teaching assistant's menu of a class. */
  TaCamp: Camp;
  /** Papers to grade. */
  CheckExam: Camp;
  /** Grading a paper. */
  Examines: Paper;
  ViewExamines: Paper;
  /** Grading one question again, the one stored on the device as `examinesinfo`. */
  Editexamines: { id: Id; traincampid: Id };
  /** The exhibits of a class, for its assistant. */
  TaTopics: Camp;
  /** A new exhibit. */
  PublishTopic: Camp;
  /** Questions and learning notes that wait for the assistant. */
  TainterActive: Camp;
  /** Answering a question about the lessons. */
  WaitfbDetail: { id: Id; name?: string };
  /** The same question once it is answered. */
  fbDetail: { id: Id; name?: string };
  /** Grading a learning note. */
  TipsDetail: { id: Id; name?: string };
  /** All camps on offer. */
  CList: undefined;
  /** One camp on offer. */
  CDetail: { id: Id };
  /** Learning notes from all camps. */
  StudyTips: undefined;
};

export const campsRoutes: Routes<CampsParams> = {
  CampList: { screen: () => import('./CampList'), slide: true },
  CampIndex: { screen: () => import('./CampIndex/CampIndex'), slide: true },
  CampVideo: { screen: () => import('./CampVideo'), slide: true },
  ExhibitDetail: { screen: () => import('./ExhibitDetail/ExhibitDetail'), header: 'shared', slide: true },
  Entrance: { screen: () => import('./Entrance/Entrance'), header: 'shared', slide: true },
  CampLearningFiles: { screen: () => import('./CampLearningFiles/CampLearningFiles') },
  CampExam: { screen: () => import('./CampExam/CampExam'), header: 'shared', slide: true },
  CampViewExam: { screen: () => import('./CampViewExam'), header: 'shared', slide: true },
  TaCamp: { screen: () => import('./TaCamp'), header: 'shared', slide: true },
  CheckExam: { screen: () => import('./CheckExam'), header: 'shared', slide: true },
  Examines: { screen: () => import('./Examines'), header: 'shared', slide: true },
  ViewExamines: { screen: () => import('./ViewExamines'), header: 'shared', slide: true },
  Editexamines: { screen: () => import('./Editexamines'), slide: true },
  TaTopics: { screen: () => import('./TaTopics'), header: 'shared', slide: true },
  PublishTopic: { screen: () => import('./PublishTopic'), header: 'shared', slide: true },
  TainterActive: { screen: () => import('./TainterActive'), header: 'shared', slide: true },
  WaitfbDetail: { screen: () => import('./WaitfbDetail'), header: 'shared', slide: true },
  fbDetail: { screen: () => import('./fbDetail'), header: 'shared', slide: true },
  TipsDetail: { screen: () => import('./TipsDetail'), header: 'shared', slide: true },
  CList: { screen: () => import('./CList'), slide: true },
  CDetail: { screen: () => import('./CDetail/CDetail'), slide: true },
  StudyTips: { screen: () => import('./StudyTips'), slide: true },
};
