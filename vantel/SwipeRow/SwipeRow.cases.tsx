import {type SwipeRowProps, Text, View} from 'vantel';
import type {CaseProps} from '../../tools/gallery/case';
import {useKit} from '../../tools/gallery/kits';

const content = (name: string) => <Text style={{padding: 18}}>{name}</Text>;

const Cross = () => {
  const {Icon} = useKit();
  return <Icon name="close" size="sm" color="white" />;
};

const actionsOf = ({log}: CaseProps): Pick<SwipeRowProps, 'right'> => ({
  right: [
    {text: '关注', width: 68, onPress: () => log('关注')},
    {
      text: '删除',
      width: 68,
      icon: <Cross />,
      style: {backgroundColor: '#F44F52'},
      onPress: () => log('删除'),
    },
  ],
});

export const two = (props: CaseProps) => {
  const {SwipeRow} = useKit();
  return (
    <SwipeRow
      {...actionsOf(props)}
      onPress={() => props.log('onPress')}
      setLocked={isLocked => props.log('setLocked', isLocked)}
      onRowDidOpen={width => props.log('onRowDidOpen', width)}
      onRowDidClose={() => props.log('onRowDidClose')}
    >
      {content('向左滑动')}
    </SwipeRow>
  );
};

export const bothSides = (props: CaseProps) => {
  const {SwipeRow} = useKit();
  return (
    <SwipeRow {...actionsOf(props)} left={[{text: '置顶', onPress: () => props.log('置顶')}]}>
      {content('向左或向右滑动')}
    </SwipeRow>
  );
};

/** A pull, a row and a pager under the same finger. */
export const inListInTabs = (props: CaseProps) => {
  const {RefreshList, SwipeRow, Tabs} = useKit();
  return (
    <View style={{height: 480}}>
      <Tabs
        onTabChange={(_, key) => props.log('onTabChange', key)}
        data={['客户', '商机'].map(title => ({
          title,
          tabKey: title,
          screen: (
            <RefreshList<{key: string}>
              onFetch={async ({page}) => {
                props.log('onFetch', title, page);
                return {data: Array.from({length: 20}, (_, at) => ({key: `${title}${at + 1}`}))};
              }}
              renderItem={({key}) => (
                <SwipeRow {...actionsOf(props)} onPress={() => props.log('onPress', key)}>
                  {content(key)}
                </SwipeRow>
              )}
            />
          ),
        }))}
      />
    </View>
  );
};
