import { askApi } from '@/services/endpoints';
import { withoutOnlyBreak } from '@/shared/questions/answered';
import { OrderList } from './parts/OrderList';
import { paidQuestion } from './parts/orders';

// What the learner paid to read answers, and to ask
export default function PaidQuestions() {
  return (
    <OrderList
      title="付费订单"
      url={askApi.myOrders}
      payInfo={askApi.getAskOrderInfo}
      toText={withoutOnlyBreak}
      detailOf={paidQuestion}
    />
  );
}
