/*
 * Gallery cases for the search sheet with a small list of people: one choice from an asynchronous
 * search, several choices from the same search, and several from a fixed list. `Sales` holds the
 * open state and the confirmed choice for all three.
 */
import {useState} from 'react';
import {PickerField} from '../ui';
import type {CaseProps} from '../../../tools/gallery/case';
import {SearchSheet, type SearchSheetProps} from './SearchSheet';

type Person = {id: number; name: string};

/**
 * The ids run from 1000011 to 1000016, in the order of the names.
 */
const people: readonly Person[] = ['王芳', '陈晨', '李强', '赵敏', '周杰', '吴迪'].map((name, at) => ({
  id: 1000011 + at,
  name,
}));

/**
 * Stands in for a back end: it answers after 200 ms, and an empty keyword finds all six, since
 * each name includes the empty text.
 */
const find = async (keyword: string) => {
  await new Promise(done => setTimeout(done, 200));
  // Typing this word brings up the failed state of the sheet.
  if (keyword === '错误') throw new Error('offline');
  return people.filter(({name}) => name.includes(keyword));
};

/**
 * `sheet` is spread last, so a case can replace any prop set here.
 */
function Sales({log, ...sheet}: CaseProps & Partial<SearchSheetProps<Person>>) {
  const [isOpen, setOpen] = useState(false);
  const [value, setValue] = useState<readonly Person[]>([]);
  return (
    <>
      <PickerField text={value.map(({name}) => name).join('、')} onPress={() => setOpen(true)} />
      <SearchSheet
        title="选择销售"
        placeholder="请输入销售名称/ID"
        visible={isOpen}
        value={value}
        idOf={({id}) => id}
        labelOf={({name}) => name}
        marks={{match: 'all'}}
        onClose={() => setOpen(false)}
        onConfirm={chosen => {
          setValue(chosen);
          log(
            'onConfirm',
            chosen.map(({id}) => id),
          );
        }}
        {...sheet}
      />
    </>
  );
}

export const one = ({log}: CaseProps) => <Sales log={log} search={find} />;

export const several = ({log}: CaseProps) => (
  <Sales log={log} search={find} multiple chosenFirst countText={count => `已选择 ${count} 个销售`} />
);

/**
 * Without `search` the sheet filters `options` by label itself.
 */
export const fromOptions = ({log}: CaseProps) => <Sales log={log} options={people} multiple />;
