import {useState} from 'react';
import {IndustryPicker} from './IndustryPicker';
import type {IndustryOption, IndustrySelection} from './selection';

const beauty = {value: 1901, label: '美妆', level: 1};
const below = ['护肤', '彩妆'].map((label, at): IndustryOption => ({
  value: 190_101 + at,
  label,
  level: 2,
  parentValue: beauty.value,
  parentLabel: beauty.label,
  parentLevel: 1,
  children: [],
}));

export function IndustryPickers() {
  const [industry, setIndustry] = useState<IndustrySelection>([
    [beauty, {value: 190_101, label: '护肤', level: 2}],
  ]);
  return (
    <IndustryPicker
      industry={industry}
      onChange={setIndustry}
      industryLoading={false}
      industryOptions={[
        {...beauty, children: below},
        {value: 1902, label: '食品', level: 1, children: []},
      ]}
      updateIndustryOptions={async () => undefined}
      place={{cardCode: 'gallery'}}
    />
  );
}
