import { coreApi } from '@/services/endpoints';
import { useRecord } from '@/services/useRecord';
import { same, textOf } from '@/base/text';
import { DatePicker, OptionPicker, RegionPicker, type Region } from '@/ui/WheelSheet';

import type { Id } from '@/services/routeTypes';
import type { Option } from '@/ui/Wheel';

/** What a learner tells of themselves by choosing. */
export type Personal = {
  /** "1990/03/05" */
  birth?: string;
  sex?: Id;
  province?: string;
  province_code?: Id;
  city?: string;
  city_code?: Id;
  area?: string;
  area_code?: Id;
  partitionid?: Id;
  /** The profession's name. */
  requireType?: string;
};

export type ProfileWheel = 'birth' | 'sex' | 'region' | 'profession';

const FIRST_DAY = new Date(1900, 1, 1);

const SEXES = [
  { value: '0', label: '保密' },
  { value: '1', label: '男' },
  { value: '2', label: '女' },
];

export const sexLabel = (sex: Id | undefined): string => SEXES.find(({ value }) => same(value, sex))?.label ?? '女';

export const regionText = ({ province, city, area }: Personal): string =>
  [province, city, area].filter(Boolean).join(' ');

/** "1990/03/05" */
const dateText = (date: Date): string =>
  [date.getFullYear(), date.getMonth() + 1, date.getDate()].map(part => String(part).padStart(2, '0')).join('/');

/** The stored birthday as a day; today where there is none. */
function birthDate(birth: string | undefined): Date {
  const [year, month, day] = textOf(birth).split(/\D/).map(Number);
  return year && month && day ? new Date(year, month - 1, day) : new Date();
}

/** The provinces with their cities and districts; none until they have come. `load` asks again where they have not. */
export function useRegions() {
  const { record = [], load } = useRecord({
    url: coreApi.getAreaList,
    read: ({ list }: { list?: Region[] }) => (Array.isArray(list) ? list : undefined),
  });
  return { regions: record, load };
}

/** The professions and the regions to choose from. */
function useChoices() {
  const { record: professions = [] } = useRecord({
    url: coreApi.getRequireType,
    read: ({ list }: { list?: { id: string; sarea_name: string }[] }): Option[] | undefined =>
      list?.map(({ id, sarea_name }) => ({ value: id, label: sarea_name })),
  });
  return { professions, regions: useRegions().regions };
}

type Props = {
  profile: Personal;
  open?: ProfileWheel;
  onClose: () => void;
  onChange: (fields: Personal) => void;
  /** The birthday is looked for from today on, also where one is known. */
  fromToday?: boolean;
};

/** The wheels for birthday, sex, region and profession; their choices are asked for beforehand. */
export function ProfileWheels({ profile, open, onClose, onChange, fromToday }: Props) {
  const { professions, regions } = useChoices();
  const sheet = (title: string, which: ProfileWheel) => ({ title, isShow: open === which, onClose });
  return (
    <>
      <DatePicker
        {...sheet('日期选择', 'birth')}
        min={FIRST_DAY}
        max={new Date()}
        value={fromToday ? new Date() : birthDate(profile.birth)}
        onChoose={date => onChange({ birth: dateText(date) })}
      />
      <OptionPicker
        {...sheet('性别选择', 'sex')}
        options={SEXES}
        value={profile.sex}
        onChoose={({ value }) => onChange({ sex: value })}
      />
      <RegionPicker
        {...sheet('地区选择', 'region')}
        tree={regions}
        value={[profile.province_code, profile.city_code, profile.area_code]}
        onChoose={([first, second, third]) =>
          onChange({
            province_code: first.id,
            province: first.name,
            city_code: second?.id,
            city: second?.name,
            area_code: third?.id,
            area: third?.name,
          })
        }
      />
      <OptionPicker
        {...sheet('职业选择', 'profession')}
        options={professions}
        value={profile.partitionid}
        onChoose={({ value, label }) => onChange({ partitionid: value, requireType: label })}
      />
    </>
  );
}
