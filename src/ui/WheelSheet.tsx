import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { scaleSize } from '@/base/scale';
import { Sheet } from './Sheet';
import { SheetBar } from './SheetBar';
import { same } from '@/base/text';
import { Wheel, Wheels, type Option } from './Wheel';

type Value = Option['value'];

type SheetProps = { title: string; isShow: boolean; onClose: () => void };

type Props = SheetProps & {
  /** The options of every column, given what stands in the columns before it. */
  columns: ((chosen: Value[]) => Option[])[];
  value: (Value | undefined | null)[];
  /** The columns hold numbers: one that is too high becomes the highest, as the 31st does in February. */
  numeric?: boolean;
  onChoose: (chosen: Value[]) => void;
};

/** What stands in every column: the wished value where it is possible, else the first. */
function settle({ columns, numeric }: Props, wished: Props['value']) {
  const chosen: Value[] = [];
  const options = columns.map((column, i) => {
    const all = column(chosen);
    const last = all[all.length - 1];
    const instead = numeric && Number(wished[i]) > Number(last?.value) ? last : all[0];
    const option = all.find(each => same(each.value, wished[i])) ?? instead;
    if (option) chosen.push(option.value);
    return all;
  });
  return { chosen, options };
}

/** A bottom sheet with one wheel or several linked ones. */
const WheelSheet = (props: Props) => (
  <Sheet isShow={props.isShow} name={props.title} onClose={props.onClose} closesOutside>
    <Columns {...props} />
  </Sheet>
);

function Columns(props: Props) {
  const { title, columns, value, onChoose, onClose } = props;
  // One for each column, also where nothing has been chosen yet.
  const [wished, setWished] = useState(() => columns.map((_, i) => value[i]));
  const { chosen, options } = settle(props, wished);
  // What stands in the middle of each wheel that turns.
  const passing = useRef<Props['value']>([]);
  return (
    <View style={styles.panel}>
      <SheetBar
        title={title}
        onCancel={onClose}
        onAction={() => {
          const taken = settle(
            props,
            wished.map((each, i) => passing.current[i] ?? each),
          ).chosen;
          if (taken.length > 0) onChoose(taken);
          onClose();
        }}
      />
      <Wheels>
        {options.map((column, i) => (
          <Wheel
            key={i}
            options={column}
            value={chosen[i]}
            onTurn={next => (passing.current[i] = next)}
            // Two wheels may come to rest at nearly the same time.
            onChange={next => setWished(old => old.map((each, column) => (column === i ? next : each)))}
          />
        ))}
      </Wheels>
    </View>
  );
}

/** One choice out of a list. */
export const OptionPicker = ({
  options,
  value,
  onChoose,
  ...sheet
}: SheetProps & { options: Option[]; value?: Value | null; onChoose: (option: Option) => void }) => (
  <WheelSheet
    {...sheet}
    columns={[() => options]}
    value={[value]}
    onChoose={([chosen]) => onChoose(options.find(option => option.value === chosen)!)}
  />
);

export type Region = { id: Value; name: string; child?: Region[] };

const toOptions = (regions: Region[] = []): Option[] => regions.map(({ id, name }) => ({ value: id, label: name }));

/** The branches of the region tree along some ids, as far as they are known. */
function along(tree: Region[], ids: Value[]): Region[] {
  const path: Region[] = [];
  for (const id of ids) {
    const region = (path.length ? (path[path.length - 1].child ?? []) : tree).find(each => same(each.id, id));
    if (!region) break;
    path.push(region);
  }
  return path;
}

type RegionProps = SheetProps & {
  tree: Region[];
  value: (Value | undefined)[];
  onChoose: (regions: Region[]) => void;
  /** Without districts. */
  isCoarse?: boolean;
};

/** Province, city and district. */
export function RegionPicker({ tree, onChoose, isCoarse, ...sheet }: RegionProps) {
  const columns: Props['columns'] = [
    () => toOptions(tree),
    chosen => toOptions(along(tree, chosen)[0]?.child),
    chosen => toOptions(along(tree, chosen)[1]?.child),
  ];
  return (
    <WheelSheet
      {...sheet}
      columns={isCoarse ? columns.slice(0, 2) : columns}
      onChoose={chosen => onChoose(along(tree, chosen))}
    />
  );
}

const range = (from: number, to: number, unit: string): Option[] =>
  Array.from({ length: to - from + 1 }, (_, i) => ({ value: from + i, label: `${from + i}${unit}` }));

/** A day from `min` to `max`. */
export function DatePicker({
  value,
  min,
  max,
  onChoose,
  ...sheet
}: SheetProps & { value: Date; min: Date; max: Date; onChoose: (date: Date) => void }) {
  const [firstYear, lastYear] = [min.getFullYear(), max.getFullYear()];
  const months = ([year]: Value[]) =>
    range(year === firstYear ? min.getMonth() + 1 : 1, year === lastYear ? max.getMonth() + 1 : 12, '月');
  const days = ([year, month]: Value[]) => {
    const inMonth = (date: Date) => date.getFullYear() === year && date.getMonth() + 1 === month;
    const length = new Date(Number(year), Number(month), 0).getDate();
    return range(inMonth(min) ? min.getDate() : 1, inMonth(max) ? max.getDate() : length, '日');
  };
  return (
    <WheelSheet
      {...sheet}
      numeric
      columns={[() => range(firstYear, lastYear, '年'), months, days]}
      value={[value.getFullYear(), value.getMonth() + 1, value.getDate()]}
      onChoose={([year, month, day]) => onChoose(new Date(Number(year), Number(month) - 1, Number(day)))}
    />
  );
}

const styles = StyleSheet.create({ panel: { paddingBottom: scaleSize(40) } });
