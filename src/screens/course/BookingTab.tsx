import { ConsultantCard } from '@/ui/ConsultantCard';

import type { useConsultant } from '@/ui/useConsultant';

/** How to get a trial lesson. */
export const BookingTab = ({ consultant }: { consultant: ReturnType<typeof useConsultant> }) => (
  <ConsultantCard title="方式一" ewminfo={consultant.ewminfo} ewmbase64={consultant.ewmbase64} />
);
