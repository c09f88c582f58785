import {Pressable, StyleSheet} from 'react-native';
import {colors, Icon, type TableColumn, View} from 'vantel';
import type {McnInstitution} from '../../api/endpoints';
import {ellipsisNumber} from '../../components/card/figures';
import {NameText} from '../../components/card/NameText';

const count = (key: string, title: string, width: number) => ({
  key,
  title,
  width,
  align: 'right' as const,
  sortabled: true,
  style: {paddingHorizontal: 2},
});

export const fansColumn = {
  ...count('jintraFansCount', 'Jintra粉丝数', 96),
  render: (fans: number | null | undefined) => ellipsisNumber(fans),
};

export const institutionColumns = (open: (name: string) => void): readonly TableColumn<McnInstitution>[] => [
  {
    key: 'mcnName',
    title: '机构名称',
    width: 150,
    render: (name: string) => (
      <View style={styles.name}>
        <View style={styles.text}>
          <NameText name={name} title="机构名称" />
        </View>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={`${name}的达人`}
          hitSlop={10}
          onPress={() => open(name)}
        >
          <Icon name="unordered-list" size={14} color={colors.grey_10} />
        </Pressable>
      </View>
    ),
  },
  count('corribAuthorCount', '达人数', 60),
  count('monetizationCorribAuthorCount', '变现达人数', 84),
  fansColumn,
];

const styles = StyleSheet.create({
  name: {flexDirection: 'row', alignItems: 'center', gap: 4},
  text: {flexShrink: 1},
});
