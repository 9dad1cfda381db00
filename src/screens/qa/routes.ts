import type { Id, Label, LoadScreen, Routes } from '@/services/routeTypes';

export type QaParams = {
  QDetail: { id: Id };
  /** A question of the older, paid kind. */
  QOldDetail: { id: Id; name?: string };
  QSearch: { titId?: 1 } | undefined; // not read
  /** Questions found by a keyword (1) or carrying a label (2). */
  SearchList: { content?: string; type?: 1 | 2 } | undefined;
  /** Those who answer, with their prices. */
  talist: undefined;
  /** Writing a question to the answerer `taid`. */
  quiz: { taid?: Id; taname?: string; asklimit?: Id } | undefined;
  /** Buying the question service. */
  buy: undefined;
  /** The question service on trial. */
  wikipediawelfare: undefined;
  /** Hot questions. */
  RecommandList: undefined;
  /** Rating an answer. */
  QEvaluate: { askId: Id; refresh?: () => void };
  /** The learner's own questions (1), collections (2) and drafts (3); `stype` is the tab among the questions. */
  wikipediamylist: { type?: 1 | 2 | 3; stype?: 1 | 2 | 3 } | undefined;
  /** Rewards that the learner paid. */
  exceptionalorderList: undefined;
  /** Paid questions and answers. */
  queorderlist: undefined;
  /** Questions that `taid` has answered; without it the viewer's own. */
  wikipediahaveans: { taid?: Id } | undefined;
  /** Questions that wait for an answer by `taid`. */
  wikipediatoanslist: { taid?: Id } | undefined;
  /** Writing an answer. With `type` 0 a professor starts with a voice message. */
  wikipediaanswer:
    { askid?: Id; is_professor?: 0 | 1; type?: Id; refresh?: (answered: { askid?: Id }) => void } | undefined;
  /** Choosing labels for a question; `label_list` are the names it has. */
  addqueslabel: {
    askid?: Id;
    label_list?: string[];
    refresh?: (chosen: { askid: Id; labels: Label[] }) => void;
  };
  /** Questions and comments that wait for approval. */
  checkcomment: undefined;
  /** Approving one question, or handing it to an assistant. */
  temaskd: { askid: Id; refresh?: (approved: { askid: Id }) => void };
  /** How many questions a professor takes on each day. */
  calendarset: { askuserid: Id };
};

export const qaRoutes: Routes<QaParams> = {
  QDetail: { screen: () => import('./QDetail/QDetail') },
  QOldDetail: { screen: () => import('./QOldDetail/QOldDetail') },
  QSearch: { screen: () => import('./QSearch'), slide: true },
  SearchList: { screen: () => import('./SearchList'), slide: true },
  talist: { screen: () => import('./talist') },
  quiz: { screen: () => import('./quiz/quiz') },
  buy: { screen: () => import('./buy') },
  wikipediawelfare: { screen: () => import('./wikipediawelfare/wikipediawelfare') },
  RecommandList: { screen: () => import('./RecommandList'), slide: true },
  QEvaluate: { screen: () => import('./QEvaluate/QEvaluate'), slide: true },
  wikipediamylist: { screen: () => import('./wikipediamylist/wikipediamylist') },
  exceptionalorderList: { screen: () => import('./exceptionalorderList') },
  queorderlist: { screen: () => import('./queorderlist') },
  wikipediahaveans: { screen: () => import('./wikipediahaveans/wikipediahaveans') },
  wikipediatoanslist: { screen: () => import('./wikipediatoanslist') },
  wikipediaanswer: { screen: () => import('./wikipediaanswer/wikipediaanswer') },
  addqueslabel: { screen: () => import('./addqueslabel') },
  checkcomment: { screen: () => import('./checkcomment/checkcomment') },
  temaskd: { screen: () => import('./temaskd') },
  calendarset: { screen: () => import('./calendarset') },
};

export const qaTabs: { Queans: LoadScreen } = { Queans: () => import('./Queans/Queans') };
