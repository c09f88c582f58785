import {Container} from '@library/components';
import {callGiven, usePageNavigation, useRouteParams} from '@library/core/navigation';
import {useRequest} from '@library/shared/data';
import {call, listOf} from '@library/shared/http';
import {OptionRow} from '@library/shared/pickers';
import {SearchField} from '@library/shared/search';
import {LoadState} from '@library/shared/ui';
import {useState} from 'react';
import {FlatList, StyleSheet} from 'react-native';
import {type Theme, Toast, useTheme, View} from 'vantel';
import {type FoundEmployee, gatewayApi} from '../../app/api';
import {hasAll, isChosen, toggleAll, togglePerson} from './choice';
import {ChosenPeople} from './ChosenPeople';

type People = readonly FoundEmployee[];

const none: People = [];

async function findPeople(key_word: string) {
  const fields = {key_word, limit: 50, auth_required: true, active_only: true};
  return (await call(gatewayApi.getPersonFromVorm, fields, {quiet: true}))?.items;
}

/** Whose data is wanted, of those that the user may see. */
export function PersonRange() {
  const looks = useTheme(rangeLooks);
  const [{employeeSelectedList, onSelectSuccess}] = useState(useRouteParams<'ka', 'PersonRange'>());
  const {navigatePrev} = usePageNavigation<'ka'>();
  const [keyword, setKeyword] = useState('');
  const [chosen, setChosen] = useState(() => listOf<FoundEmployee>(employeeSelectedList));
  const found = useRequest<People>({
    request: () => findPeople(keyword),
    defaultData: none,
    trigger: [keyword],
  });
  const choose = ({people, refusal}: ReturnType<typeof togglePerson>) => {
    if (refusal) Toast.info(refusal);
    setChosen(people);
  };
  return (
    <Container title="人员范围" style={looks.page}>
      <View style={looks.search}>
        <SearchField placeholder="请输入姓名" delay={300} onSearch={setKeyword} />
      </View>
      <View style={looks.list}>
        <LoadState {...found.state} isEmpty={found.data.length === 0}>
          <OptionRow
            isCheckBox
            hasCircle
            label="全选"
            isChosen={hasAll(chosen, found.data)}
            style={looks.all}
            onPress={() => choose(toggleAll(chosen, found.data))}
          />
          <FlatList
            data={found.data}
            extraData={chosen}
            keyExtractor={({employee_id}) => String(employee_id)}
            keyboardShouldPersistTaps="handled"
            keyboardDismissMode="on-drag"
            renderItem={({item}) => (
              <OptionRow
                isCheckBox
                hasCircle
                label={item.employee_name}
                description={item.department_name}
                isChosen={isChosen(chosen, item)}
                onPress={() => choose(togglePerson(chosen, item))}
              />
            )}
          />
        </LoadState>
      </View>
      <ChosenPeople
        people={chosen}
        onRemove={person => choose(togglePerson(chosen, person))}
        onConfirm={() => {
          callGiven(onSelectSuccess, chosen);
          navigatePrev();
        }}
      />
    </Container>
  );
}

const rangeLooks = (theme: Theme) =>
  StyleSheet.create({
    page: {backgroundColor: theme.color_bg_white},
    search: {paddingHorizontal: 16, paddingVertical: 8},
    list: {flex: 1},
    all: {borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: theme.color_divider_line},
  });
