import type { Routes } from '@/services/routeTypes';

export type AiParams = {
  /** The AI assistant: earlier questions and the box for a new one. */
  AqHistory: { name?: string } | undefined;
  /** The AI assistant answers the question stored on the device as `aqcontent`; `aq` is not read. */
  AqDetail: { aq?: 1; refresh?: () => void; name?: string } | undefined;
  /** The test that ends in a learning plan. */
  Plan: undefined;
  DiagnosisTrainingHome: undefined;
  DiagnosisTrainingUnit: undefined;
  DiagnosisTrainingPractice: undefined;
  DiagnosisTrainingSummary: undefined;
};

export const aiRoutes: Routes<AiParams> = {
  AqHistory: { screen: () => import('./AqHistory/AqHistory'), slide: true },
  AqDetail: { screen: () => import('./AqDetail/AqDetail'), slide: true },
  Plan: { screen: () => import('./Plan/Plan'), slide: true },
  DiagnosisTrainingHome: { screen: () => import('./DiagnosisTrainingHome'), slide: true },
  DiagnosisTrainingUnit: { screen: () => import('./DiagnosisTrainingUnit'), slide: true },
  DiagnosisTrainingPractice: {
    screen: () => import('./DiagnosisTrainingPractice/DiagnosisTrainingPractice'),
    slide: true,
  },
  DiagnosisTrainingSummary: { screen: () => import('./DiagnosisTrainingSummary'), slide: true },
};
