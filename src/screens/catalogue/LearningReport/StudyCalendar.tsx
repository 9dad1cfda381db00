import { Card } from '@/ui/Card';
import { studiedThisMonth, StudyMonth } from '@/ui/StudyMonth';
import { getMonthStudyCalendar, type ReportOverview, type StudyReportData } from './report';

type Props = { study: StudyReportData; overview: ReportOverview };

/** The days of this month, with a leaf for each on which something was learned. */
export function StudyCalendar({ study, overview }: Props) {
  const studied = getMonthStudyCalendar(study, overview);
  return (
    <Card title="学习日历" marked="under" link={studiedThisMonth(studied)}>
      <StudyMonth studied={studied} />
    </Card>
  );
}
