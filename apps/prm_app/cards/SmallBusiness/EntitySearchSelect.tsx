import {type Option, OptionRow, SearchSheet} from '@library/shared/pickers';
import {useState} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {fonts, Icon, Text, type Theme, useTheme, View} from '@norrvik-tesk/vantel';

export type EntitySearchSelectProps = {
  /** The kind of what is chosen: 代理商. */
  entityName: string;
  value: readonly Option[];
  onChange: (value: readonly Option[]) => void;
  onSearch: (keyword: string) => Promise<readonly Option[]>;
};

/** Chooses several results of a search, and shows them in one line. */
export function EntitySearchSelect({entityName, value, onChange, onSearch}: EntitySearchSelectProps) {
  const looks = useTheme(fieldLooks);
  const [isOpen, setOpen] = useState(false);
  const isChosen = value.length > 0;
  const text = isChosen ? value.map(({label}) => label).join('、') : `全部${entityName}`;
  return (
    <>
      <View style={looks.field}>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={`选择${entityName}：${text}`}
          style={looks.open}
          onPress={() => setOpen(true)}
        >
          <Text numberOfLines={1} style={[looks.text, !isChosen && looks.faint]}>
            {text}
          </Text>
          {isChosen && <Text style={looks.count}>{value.length}</Text>}
        </Pressable>
        {isChosen ? (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={`清空${entityName}`}
            hitSlop={8}
            onPress={() => onChange([])}
          >
            <Icon name="close-filled" size={16} color={looks.faint.color} />
          </Pressable>
        ) : (
          <Icon name="down" size={12} color={looks.faint.color} />
        )}
      </View>
      <SearchSheet<Option>
        multiple
        chosenFirst
        visible={isOpen}
        height={500}
        title={`选择${entityName}`}
        confirmText="确定"
        placeholder={`请输入${entityName}名称`}
        countText={count => `已选${count}个`}
        search={onSearch}
        value={value}
        idOf={option => option.value}
        labelOf={({label}) => label}
        renderItem={(option, {isChosen: isTicked, keyword, onPress}) => (
          <OptionRow
            isCheckBox
            label={option.label}
            marks={{word: keyword, anyCase: true}}
            description={String(option.value)}
            isChosen={isTicked}
            onPress={onPress}
          />
        )}
        onConfirm={onChange}
        onClose={() => setOpen(false)}
      />
    </>
  );
}

const fieldLooks = (theme: Theme) =>
  StyleSheet.create({
    field: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 8,
      paddingHorizontal: 12,
      borderRadius: theme.border_radius_sm,
      backgroundColor: theme.background,
    },
    open: {flex: 1, flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 36},
    text: {flexShrink: 1, ...fonts.h6, color: theme.grey_11},
    faint: {color: theme.color_text_placeholder},
    count: {
      minWidth: 18,
      paddingHorizontal: 4,
      borderRadius: 9,
      fontSize: 11,
      lineHeight: 18,
      textAlign: 'center',
      color: theme.white,
      backgroundColor: theme.color_brand_primary,
    },
  });
