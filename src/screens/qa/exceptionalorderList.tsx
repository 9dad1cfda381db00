/*
 * Sets up the shared order list for rewards; this `payInfo` also makes `OrderList` treat them as
 * gifts that may repeat.
 */
import { askApi } from '@/services/endpoints';
import { OrderList } from './parts/OrderList';
import { rewardedQuestion } from './parts/orders';

// Rewards that the learner gave
export default function Rewards() {
  return (
    <OrderList
      title="我的打赏"
      url={askApi.myRewardOrders}
      payInfo={askApi.getAskRewardOrderInfo}
      keepsRows
      detailOf={rewardedQuestion}
    />
  );
}
