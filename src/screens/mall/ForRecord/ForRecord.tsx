/*
 * Loads the orders page by page and draws a `RecordRow` for each. Rows find their own way to an
 * order or a book; only sharing a course is passed up to this page.
 */
import { mallApi } from '@/services/endpoints';
import { useBusy } from '@/services/useBusy';
import { usePagedList } from '@/services/usePagedList';
import { cardPage } from '@/ui/Card';
import { PagedList } from '@/ui/PagedList';
import { Screen } from '@/ui/Screen';
import { weixinShare, type ExchangeRecord } from './record';
import { RecordRow } from './RecordRow';

// What was bought in the mall, and the way to use it
export default function ForRecord() {
  const list = usePagedList<ExchangeRecord>({ url: mallApi.orderList });
  // One for the whole list, not one for each row, so sharing runs through the same guard whichever
  // row was pressed.
  const once = useBusy();
  return (
    <Screen title="兑换记录" cards>
      <PagedList
        {...list.view}
        isshowempy
        emptymsg="暂无信息"
        contentStyle={cardPage}
        renderItemView={record => <RecordRow record={record} onShare={() => void once(() => weixinShare(record))} />}
      />
    </Screen>
  );
}
