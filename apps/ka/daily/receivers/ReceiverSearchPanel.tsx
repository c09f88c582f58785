import {useRequest} from '@library/shared/data';
import {call, listOf} from '@library/shared/http';
import {SearchField} from '@library/shared/search';
import {LoadState} from '@library/shared/ui';
import {useState} from 'react';
import {StyleSheet} from 'react-native';
import {type Theme, useTheme, View} from 'vantel';
import {type FoundEmployee, gatewayApi} from '../../app/api';
import type {ReceiverEmployee} from '../model/types';
import {ReceiverRows} from './ReceiverList';
import {EmployeeListItem} from './ReceiverRow';
import {employeeKey} from './selection';

type People = readonly ReceiverEmployee[];
const nobody: People = [];

async function findPeople(key_word: string): Promise<People> {
  const fields = {auth_required: false, key_word, limit: 50, active_only: true};
  const answer = await call(gatewayApi.getPersonFromVorm, fields);
  return listOf<FoundEmployee>(answer?.items).map(({employee_id, employee_name, department_name}) => ({
    employeeId: employee_id,
    employeeName: employee_name,
    departmentName: department_name,
  }));
}

export type ReceiverSearchPanelProps = {
  /** All receivers of the report. */
  value: People;
  onChange: (employee: ReceiverEmployee, isSelected: boolean) => void;
};

/** All chosen receivers, or the employees that a search by name finds. */
export function ReceiverSearchPanel({value, onChange}: ReceiverSearchPanelProps) {
  const looks = useTheme(panelLooks);
  const [isSearching, setSearching] = useState(false);
  const [keyword, setKeyword] = useState('');
  const found = useRequest<People>({
    request: () => findPeople(keyword),
    defaultData: nobody,
    trigger: [keyword],
    skip: keyword === '',
  });
  const chosen = new Map(value.map(person => [employeeKey(person), person]));
  const people = isSearching ? found.data : value;
  return (
    <View style={looks.panel}>
      <View style={looks.search}>
        <SearchField
          placeholder="请输入员工姓名搜索"
          delay={300}
          containerStyle={looks.bare}
          inputStyle={looks.field}
          onTyped={text => setSearching(text !== '')}
          onSearch={setKeyword}
        />
      </View>
      <LoadState
        isLoading={isSearching && (found.isLoading || keyword === '')}
        hasFailed={isSearching && found.error !== undefined}
        isEmpty={people.length === 0}
        onRetry={() => void found.reload()}
      >
        <ReceiverRows
          items={people}
          keyOf={employeeKey}
          selection={value}
          renderItem={person => {
            const receiver = chosen.get(employeeKey(person));
            return (
              <EmployeeListItem
                employee={person}
                selected={receiver !== undefined}
                disabled={receiver?.disabled}
                onSelected={isSelected => onChange(person, isSelected)}
              />
            );
          }}
        />
      </LoadState>
    </View>
  );
}

const panelLooks = (theme: Theme) =>
  StyleSheet.create({
    panel: {flex: 1},
    bare: {backgroundColor: 'transparent'},
    field: {backgroundColor: theme.color_bg_white},
    search: {paddingHorizontal: theme.padding_md, paddingTop: theme.padding_sm},
  });
