/*
 * Route parameters choose between two ledgers, one for coins and one for points, and each then
 * pages through its own list. Both turn a row into the same three things, a movement, an income
 * flag and a finished amount text, so that a single card can draw either kind. The coin ledger
 * also keeps a balance in state, which starts from the route and is replaced when a
 * `changeBalance` event brings a new one. The points ledger has no header and holds nothing beyond
 * its list.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { scaleSize } from '@/base/scale';
import { firstSet, same, textOf } from '@/base/text';
import { mallApi } from '@/services/endpoints';
import { useAppEvent } from '@/services/events';
import { push } from '@/services/navigation';
import { byPlace, usePagedList } from '@/services/usePagedList';
import { Card, cardPage } from '@/ui/Card';
import { MainButton } from '@/ui/MainButton';
import { Menu, MenuRow } from '@/ui/MenuRow';
import { PagedList } from '@/ui/PagedList';
import { Screen } from '@/ui/Screen';
import { Text } from '@/ui/Text';
import { amountOf } from './parts/prices';

import type { Id, ScreenProps } from '@/services/routeTypes';

type Movement = { title?: string; time?: string; add_time?: string; subtitle?: string };
/** Coins bring their own sign. */
type ProfitRecord = Movement & { money?: Id };
/** Points are gained where `type` is 1, and spent where it is 2. */
type IntegralRecord = Movement & { num?: Id; type?: Id };

const POINTS = 2;

// What came in and what went out, of coins or of points
export default function Assetsdetail({ route }: ScreenProps<'Assetsdetail'>) {
  // `Number` lets the text '2' from a route count like the number 2. Any other value, a missing
  // one included, ends in the coin ledger.
  if (Number(firstSet(route.params, ['tabs_id', 'type'])) === POINTS) return <PointsLedger />;
  return <CoinLedger balance={textOf(firstSet(route.params, ['coin', 'profit'])) || '0.00'} />;
}

function CoinLedger({ balance: first }: { balance: string }) {
  // The route's balance is only the starting value. A later change of the prop would not be
  // followed; from here on the event below sets it.
  const [balance, setBalance] = useState(first);
  const list = usePagedList<ProfitRecord>({
    url: mallApi.profitList,
    params: page => ({ isanswer: 1, isdel: 0, ...page }),
    idOf: byPlace,
  });
  useAppEvent('changeBalance', ({ coin }) => {
    // An event without `coin` leaves the shown balance as it is, but the list is still fetched
    // again.
    if (coin !== undefined) setBalance(textOf(coin));
    list.refresh({ keepsRows: true });
  });
  return (
    <Screen title="青禾币明细" cards>
      <PagedList
        {...list.view}
        isshowempy
        emptymsg="暂无信息"
        contentStyle={cardPage}
        listHeaderView={() => <CoinHeader balance={balance} />}
        renderItemView={record => (
          <MovementCard
            movement={record}
            isIncome={amountOf(record.money) > 0}
            amount={`${amountOf(record.money) > 0 ? '+' : ''}${textOf(record.money) || 0}青禾币`}
          />
        )}
      />
    </Screen>
  );
}

const CoinHeader = ({ balance }: { balance: string }) => (
  <View style={styles.header}>
    <Card style={styles.balance}>
      <View style={styles.words}>
        <Text look="note">可提现青禾币</Text>
        <Text look="figure" lines={1} adjustsFontSizeToFit>
          {balance}
        </Text>
      </View>
      <MainButton title="去提现" onPress={() => push('Withdrawal')} />
    </Card>
    <Menu>
      <MenuRow label="提现记录" onPress={() => push('WithdrawalRecords')} />
    </Menu>
  </View>
);

/**
 * Looked up by the text of `type`, so 1 and '1' both give '+'. An unknown type finds nothing, and
 * the amount then goes without a sign.
 */
const SIGNS: Record<string, string> = { 1: '+', 2: '-' };

function PointsLedger() {
  const list = usePagedList<IntegralRecord>({
    url: mallApi.integralList,
    params: page => ({ type: 1, ...page }),
    idOf: byPlace,
  });
  return (
    <Screen title="小禾穗明细" cards>
      <PagedList
        {...list.view}
        isshowempy
        emptymsg="暂无信息"
        contentStyle={cardPage}
        tabIndex={0}
        renderItemView={record => (
          <MovementCard
            movement={record}
            isIncome={same(record.type, 1)}
            amount={`${SIGNS[String(record.type)] ?? ''}${textOf(record.num) || 0}小禾穗`}
          />
        )}
      />
    </Screen>
  );
}

/**
 * `amount` is ready to print, because the ledgers sign differently. Coins get a '+' only above
 * zero, so 5 becomes '+5青禾币' while -3 stays '-3青禾币'; points take their sign from the record's
 * type.
 */
type MovementProps = { movement: Movement; isIncome: boolean; amount: string };

/**
 * `add_time` stands in where `time` is missing or empty. A subtitle that is not a text is left out
 * instead of being drawn.
 */
const MovementCard = ({ movement: { title, time, add_time, subtitle }, isIncome, amount }: MovementProps) => (
  <Card>
    <View style={styles.line}>
      <View style={styles.words}>
        <Text bold lines={2}>
          {title}
        </Text>
        <Text look="note">{time || add_time}</Text>
      </View>
      <Text color={isIncome ? 'honey' : 'green'}>{amount}</Text>
    </View>
    {subtitle && typeof subtitle === 'string' ? (
      <Text look="small" color="soft" style={styles.subtitle}>
        {subtitle}
      </Text>
    ) : null}
  </Card>
);

const styles = StyleSheet.create({
  header: { gap: scaleSize(24) },
  balance: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(20) },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: scaleSize(16) },
  words: { flex: 1, gap: scaleSize(4) },
  subtitle: { marginTop: scaleSize(12) },
});
