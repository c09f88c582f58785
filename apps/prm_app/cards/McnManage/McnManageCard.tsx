import {useStoredValues} from '@library/shared/data';
import {BottomSheet} from '@library/shared/ui';
import {useState} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {Icon, Text, type Theme, useTheme, View} from 'vantel';
import {channelApi, type PeriodScope} from '../../api/endpoints';
import {HomeCardFrame} from '../../components/card/HomeCardFrame';
import {NameText} from '../../components/card/NameText';
import {useCardRequest} from '../../components/card/useCardRequest';
import {formatDeptRequestParams} from '../../components/home/departments';
import type {ChannelCardProps} from '../../components/home/LazyCardLoader';
import {DateRangeFilter} from '../../components/widgets/DateRangeFilter';
import {formatDateRangeParams, getDefaultDateRangeValue} from '../../components/widgets/dateRange';
import {channelEvents} from '../../events';
import {institutionColumns} from './columns';
import {McnCreators} from './McnCreators';
import {SearchedTable} from '../../components/tables/SearchedTable';
import {useSortedSearch} from '../../components/tables/useSortedSearch';

const place = {cardName: 'MCN经营情况', cardCode: 'mcn_manage'};
const ROWS = 10;
const SHEET_HEIGHT = 600;

function Institutions({scope}: {scope: PeriodScope}) {
  const looks = useTheme(cardLooks);
  const sortedSearch = useSortedSearch();
  const creatorSearch = useSortedSearch();
  const {data, ...state} = useCardRequest(channelApi.getMcnManage, {...scope, ...sortedSearch.fields});
  const [isWhole, setWhole] = useState(false);
  const [chosen, setChosen] = useState({name: '', isOpen: false});
  const rows = data?.managePerformanceVOList ?? [];
  const table = {
    ...state,
    sortedSearch,
    columns: institutionColumns(name => setChosen({name, isOpen: true})),
  };
  return (
    <>
      <SearchedTable {...table} rows={rows.slice(0, ROWS)} />
      {rows.length > ROWS && (
        <Pressable
          accessibilityRole="button"
          style={looks.more}
          onPress={() => {
            setWhole(true);
            channelEvents.reportLookMore(place);
          }}
        >
          <Text style={looks.moreText}>查看更多</Text>
          <Icon name="right" size={12} color={looks.moreText.color} />
        </Pressable>
      )}
      <BottomSheet visible={isWhole} onClose={() => setWhole(false)} title="明细" height={SHEET_HEIGHT}>
        <View style={looks.sheet}>
          <SearchedTable {...table} isWhole rows={rows} />
        </View>
      </BottomSheet>
      <BottomSheet
        visible={chosen.isOpen}
        onClose={() => setChosen(({name}) => ({name, isOpen: false}))}
        title={<NameText name={chosen.name} title="名称" />}
        height={SHEET_HEIGHT}
      >
        <View style={looks.sheet}>
          <McnCreators mcnName={chosen.name} scope={scope} sortedSearch={creatorSearch} />
        </View>
      </BottomSheet>
    </>
  );
}

/** The MCN institutions of a department, each with its creators. */
export function McnManageCard({departmentList}: ChannelCardProps) {
  const {values, change} = useStoredValues('prm_app_mcn_manage', {
    dateRangeValue: getDefaultDateRangeValue(),
  });
  return (
    <HomeCardFrame
      name={place.cardName}
      code={place.cardCode}
      extra={
        values && (
          <DateRangeFilter
            value={values.dateRangeValue}
            onChange={dateRangeValue => void change({dateRangeValue})}
            place={place}
          />
        )
      }
    >
      {values && (
        <Institutions
          scope={{
            ...formatDeptRequestParams(departmentList),
            ...formatDateRangeParams(values.dateRangeValue),
          }}
        />
      )}
    </HomeCardFrame>
  );
}

const cardLooks = (theme: Theme) =>
  StyleSheet.create({
    more: {flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 2, paddingTop: 12},
    moreText: {fontSize: 12, lineHeight: 18, color: theme.color_text_placeholder},
    sheet: {flex: 1, paddingHorizontal: 12},
  });
