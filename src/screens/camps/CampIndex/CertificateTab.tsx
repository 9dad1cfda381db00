/*
 * Requests one class's certificate record and lays it out as a scrolling page: the certificate, a
 * heading that says whether the learner graduated, the rules, the total score and the graduation
 * exams. `camp.type` picks both the wording of the rules and the kind passed to the certificate.
 * The request is paused while the tab is closed, and the `changeDom` event loads again when it is
 * open.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { margin } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { isOne, isRecord, rowsOf, same } from '@/base/text';
import { campApi } from '@/services/endpoints';
import { useAppEvent } from '@/services/events';
import { useRecord } from '@/services/useRecord';
import { CampNoData } from '@/ui/CampNoData';
import { Loaded } from '@/ui/Loaded';
import { Text } from '@/ui/Text';
import { Waiting } from '@/ui/Waiting';
import { Certificate, type CampCertificate } from './Certificate';
import { ExamRow } from './ExamRow';

import type { Id } from '@/services/routeTypes';
import type { TabProps } from './tabs';

/** What it takes to get the certificate. */
const ruleOf = (kind: Id | undefined): string =>
  same(kind, 2)
    ? '本研修课遵循“公正、诚信、务实”原则开展证书评审。学员需按要求完成全部学习任务，且综合成绩达60分及以上，方可获得结业证书。综合成绩=章节学习心得平均成绩×30%+结业考试成绩×70%'
    : '学习班按照“公正、诚信、准确”的原则开展教学证书评审工作，学员需按要求完成每周学习任务，并按要求参加周考试，且综合成绩达到60分及60分以上方可获得学习班结业证书。综合成绩计算标准:综合成绩分数=周考试平均成绩30%+学习心得平均成绩10%+结业考试成绩60%';

/** 结业证书: the certificate, or what is still missing for it. */
export function CertificateTab({ campId, camp, plan, isOpen }: TabProps) {
  // `read` turns an answer without `is_finish` into undefined. An `is_finish` of 0 passes, because
  // the test is against undefined and not for truth, and the page then says 您暂未获得结业证书.
  const { view, load } = useRecord<CampCertificate>({
    url: campApi.certificate,
    params: { traincampid: campId },
    // Without it nobody has said whether the learner has graduated.
    read: certificate => (certificate.is_finish === undefined ? undefined : certificate),
    paused: !isOpen,
  });
  useAppEvent('changeDom', () => {
    if (isOpen) load();
  });
  // Needs nothing but `camp.type`, so it can be shown without a certificate: after a failed
  // request the learner still reads what is required.
  const rule = (
    <Section title="获得证书的说明：">
      <Text look="small" color="soft">
        {ruleOf(camp.type)}
      </Text>
    </Section>
  );
  // The score is printed as it came; the percentages in the rules are text and are not applied
  // here. A missing score becomes NaN, fails `> 0` and prints 0, while 85.5 prints as 85.5.
  return (
    <ScrollView contentContainerStyle={styles.page} tabIndex={0}>
      {view.hasFailed && rule}
      <Loaded {...view} waiting={<Waiting style={styles.waiting} />}>
        {certificate => (
          <>
            <Certificate certificate={certificate} kind={camp.type} />
            <Text look="heading" center>
              {isOne(certificate.is_finish) ? '恭喜您顺利结业' : '您暂未获得结业证书'}
            </Text>
            {rule}
            <View style={[styles.section, styles.score]}>
              <Text look="heading">综合成绩分数</Text>
              <Text style={styles.figure}>{Number(certificate.score) > 0 ? certificate.score : 0}</Text>
            </View>
            <Exams certificate={certificate} planId={plan?.id} />
          </>
        )}
      </Loaded>
    </ScrollView>
  );
}

type SectionProps = { title: string; children: ReactNode };

const Section = ({ title, children }: SectionProps) => (
  <View style={styles.section}>
    <Text look="heading">{title}</Text>
    {children}
  </View>
);

/**
 * `planId` is undefined when the class has no current plan. `ExamRow` then falls back to its
 * default, so the exam opens with `planid` 0.
 */
function Exams({ certificate, planId }: { certificate: CampCertificate; planId?: Id }) {
  // Entries that are not records are dropped first, since the rows below read `exam.id` for their
  // key.
  const exams = rowsOf(certificate.examList).filter(isRecord);
  return (
    <Section title="结业考试">
      {exams.length === 0 && <CampNoData emptymsg="暂无考试信息" nodatastyle={styles.empty} />}
      {exams.map(exam => (
        <View key={exam.id} style={styles.exam}>
          <ExamRow exam={exam} planId={planId} />
        </View>
      ))}
    </Section>
  );
}

/**
 * `score` is laid over `section` in one style array: it keeps the white padded block and turns it
 * into a row, with the label left and the figure right.
 */
const styles = StyleSheet.create({
  waiting: { paddingVertical: scaleSize(120) },
  page: { gap: scaleSize(20), paddingBottom: scaleSize(60) },
  section: { gap: scaleSize(16), padding: margin, backgroundColor: colors.white },
  score: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  figure: { fontSize: scaleSize(60), lineHeight: scaleSize(76), fontWeight: 'bold' },
  exam: { paddingVertical: scaleSize(24), borderBottomWidth: scaleSize(1), borderColor: colors.line },
  empty: { height: scaleSize(500), justifyContent: 'center' },
});
