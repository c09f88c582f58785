import {useRequest} from '@library/shared/data';
import {SearchFrame} from '@library/shared/pickers';
import {FormRow, LoadState} from '@library/shared/ui';
import {useState} from 'react';
import {FlatList, Image, Pressable, StyleSheet} from 'react-native';
import {Icon, Text, type Theme, useTheme, View} from 'vantel';
import {commonApis} from '../../api';
import {ButtonGroup} from '../../components/ButtonGroup';
import {LABEL_WIDTH} from '../../components/fields';
import {GroupValueEnum, type TirrelGroup, type TirrelGroupInfo} from '../../opportunity/model';

const {CreateGroup, BindGroup, NoNeedGroup} = GroupValueEnum;
const choices = [
  {id: CreateGroup, name: '新建群'},
  {id: BindGroup, name: '绑定已有群'},
  {id: NoNeedGroup, name: '暂不需要'},
] as const;

type TirrelGroupSelectProps = {
  tirrelGroupInfo: TirrelGroupInfo;
  onValueChange: (change: Partial<TirrelGroupInfo>) => void;
};

/** The messenger group for talking about the opportunity. */
export function TirrelGroupSelect({tirrelGroupInfo, onValueChange}: TirrelGroupSelectProps) {
  const {groupValue, tirrelGroupId, tirrelGroupName, nextTirrelGroupName} = tirrelGroupInfo;
  const [isOpen, setOpen] = useState(false);
  const choose = (choice: TirrelGroupInfo['groupValue'], group?: TirrelGroup) => {
    setOpen(false);
    onValueChange({
      groupValue: choice,
      nextTirrelGroupId: group?.groupId,
      nextTirrelGroupName: group?.groupName,
    });
  };
  const bind = () => {
    // The choice is set at once only if there is a group already, to which the user then returns.
    if (tirrelGroupId) choose(BindGroup);
    setOpen(true);
  };
  return (
    <>
      <FormRow canWrap label="Tirrel群" labelWidth={90} right={null}>
        <ButtonGroup
          style={styles.choices}
          // An opportunity with a group can change it, but can't be without one.
          list={tirrelGroupId ? choices.slice(0, 2) : choices}
          value={groupValue}
          // "BindGroup" opens the drawer. It is chosen only together with a group.
          onChange={choice => (choice === BindGroup ? bind() : choose(choice))}
        />
      </FormRow>
      {groupValue === BindGroup && (
        <FormRow
          label="群名称"
          labelWidth={LABEL_WIDTH}
          content={nextTirrelGroupName ?? tirrelGroupName}
          onPress={() => setOpen(true)}
        />
      )}
      <SearchFrame
        visible={isOpen}
        title="绑定已有群"
        placeholder="请输入群名称"
        onClose={() => setOpen(false)}
      >
        {keyword => (
          <GroupRows
            keyword={keyword.trim()}
            onChoose={group => choose(BindGroup, group)}
            onCreate={() => choose(CreateGroup)}
          />
        )}
      </SearchFrame>
    </>
  );
}

type GroupRowsProps = {keyword: string; onChoose: (group: TirrelGroup) => void; onCreate: () => void};
const none: readonly TirrelGroup[] = [];

function GroupRows({keyword, onChoose, onCreate}: GroupRowsProps) {
  const looks = useTheme(rowLooks);
  const {data, state} = useRequest({
    request: async signal => commonApis.getTirrelGroupListByName({name: keyword}, {signal}),
    defaultData: none,
    trigger: [keyword],
  });
  return (
    <>
      <LoadState {...state} isEmpty={data.length === 0}>
        {keyword === '' && <Text style={looks.caption}>最近使用</Text>}
        <FlatList
          style={looks.list}
          data={data}
          keyExtractor={({groupId}) => String(groupId)}
          keyboardShouldPersistTaps="handled"
          keyboardDismissMode="on-drag"
          renderItem={({item}) => (
            <Pressable accessibilityRole="button" style={looks.row} onPress={() => onChoose(item)}>
              {item.avatar ? (
                <Image source={{uri: item.avatar}} style={looks.avatar} />
              ) : (
                <View style={looks.avatar}>
                  <Icon name="client-single" size={22} color={looks.action.color} />
                </View>
              )}
              <Text numberOfLines={1} style={looks.name}>
                {item.groupName}
              </Text>
            </Pressable>
          )}
        />
      </LoadState>
      <View style={looks.foot}>
        <View style={looks.line}>
          <Text style={looks.text}>没有合适的群？</Text>
          <Pressable accessibilityRole="button" hitSlop={8} onPress={onCreate}>
            <Text style={looks.action}>新建群</Text>
          </Pressable>
        </View>
        <Text style={looks.tip}>提交商机后生效</Text>
      </View>
    </>
  );
}

const styles = StyleSheet.create({choices: {flex: 1}});

const rowLooks = (theme: Theme) => {
  const small = {
    color: theme.color_text_placeholder,
    fontSize: theme.font_size_tag,
    lineHeight: theme.line_height_tag,
  };
  const text = {fontSize: theme.font_size_h4, lineHeight: theme.line_height_h4};
  return StyleSheet.create({
    caption: {...small, paddingHorizontal: theme.padding_lg, paddingBottom: theme.padding_sm},
    list: {flex: 1, paddingHorizontal: theme.padding_lg},
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: theme.padding_md,
      paddingVertical: theme.padding_sm,
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderColor: theme.color_divider_line,
    },
    avatar: {
      alignItems: 'center',
      justifyContent: 'center',
      width: 44,
      height: 44,
      borderRadius: 22,
      backgroundColor: theme.color_bg_base,
    },
    name: {...text, flex: 1, color: theme.color_text_title},
    foot: {alignItems: 'center', gap: 2, padding: theme.padding_md},
    line: {flexDirection: 'row'},
    text: {...text, color: theme.color_text_title},
    action: {...text, color: theme.color_brand_primary},
    tip: small,
  });
};
