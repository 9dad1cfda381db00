import type { Id, Label, Routes } from '@/services/routeTypes';

export type QaStaffParams = {
  /** Writing a question to the answerer `taid`. */
  quiz: { taid?: Id; taname?: string; asklimit?: Id } | undefined;
  /** Buying the question service. */
  buy: undefined;
  /** The question service on trial. */
  wikipediawelfare: undefined;
  /** Rating an answer. */
  QEvaluate: { askId: Id; refresh?: () => void };
  /** The learner's own questions (1), collections (2) and drafts (3); `stype` is the tab among the questions. */
  wikipediamylist: { type?: 1 | 2 | 3; stype?: 1 | 2 | 3 } | undefined;
  /** Rewards that the learner paid. */
  exceptionalorderList: undefined;
  /** Paid questions and answers. */
  queorderlist: undefined;
  /** Hot questions. */
  RecommandList: undefined;
  /** Questions that wait for an answer by `taid`. */
  wikipediatoanslist: { taid: Id };
  /** Questions that `taid` has answered; without it the viewer's own. */
  wikipediahaveans: { taid?: Id } | undefined;
  /** Writing an answer. With `type` 0 a professor starts with a voice message. */
  wikipediaanswer: { askid: Id; is_professor?: 0 | 1; type?: Id; refresh?: (answered: { askid: Id }) => void };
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

export const qaStaffRoutes: Routes<QaStaffParams> = {
  quiz: {},
  buy: {},
  wikipediawelfare: {},
  QEvaluate: { slide: true },
  wikipediamylist: {},
  exceptionalorderList: {},
  queorderlist: {},
  RecommandList: { slide: true },
  wikipediatoanslist: {},
  wikipediahaveans: {},
  wikipediaanswer: {},
  addqueslabel: {},
  checkcomment: {},
  temaskd: {},
  calendarset: {},
};
