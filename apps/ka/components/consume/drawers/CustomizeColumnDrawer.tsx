import {appStorage} from '@library/common/session';
import {BottomSheet} from '@library/shared/ui';
import {ShownHiddenList} from '@library/shared/ui/ShownHiddenList';
import {useState} from 'react';
import {Pressable, ScrollView, StyleSheet} from 'react-native';
import {Text, type Theme, useTheme, View} from 'vantel';
import type {ColumnLists} from '../columnConfig';
import type {ConsumeColumn} from '../columns';
import {sheetLook} from './sheetLook';

type CustomizeColumnDrawerProps = ColumnLists & {
  visible: boolean;
  onClose: () => void;
  cacheKey: string;
  onChange: (lists: ColumnLists) => void;
  /** Called once the stored choice has been removed. */
  onReset: () => void;
};

const entryOf = ({key, title}: ConsumeColumn) => ({id: key, name: title});

/** Which columns are shown, and in which order. What isn't confirmed is still there at the next opening. */
export function CustomizeColumnDrawer({
  visible,
  onClose,
  showList,
  hideList,
  cacheKey,
  onChange,
  onReset,
}: CustomizeColumnDrawerProps) {
  const looks = useTheme(drawerLooks);
  const [draft, setDraft] = useState<ColumnLists>({showList, hideList});
  const [seen, setSeen] = useState(showList);
  if (seen !== showList) {
    setSeen(showList);
    setDraft({showList, hideList});
  }
  const [fixed, ...shown] = draft.showList;
  const withFixed = (columns: readonly ConsumeColumn[]) => (fixed ? [fixed, ...columns] : columns);
  const find = (columns: readonly ConsumeColumn[], id: string | number) =>
    columns.filter(({key}) => key === id);
  const without = (columns: readonly ConsumeColumn[], id: string | number) =>
    columns.filter(({key}) => key !== id);

  async function restore() {
    try {
      await appStorage.removeItem(cacheKey);
    } catch {
      return;
    }
    onClose();
    onReset();
  }
  return (
    <BottomSheet
      keepContent
      visible={visible}
      {...sheetLook}
      title="自定义列表"
      cancelText="关闭"
      confirmText="确定"
      height={window => window * 0.87}
      onClose={onClose}
      onConfirm={() => {
        onClose();
        onChange(draft);
      }}
    >
      <ScrollView style={looks.list}>
        <ShownHiddenList
          longPress
          shown={shown.map(entryOf)}
          hidden={draft.hideList.map(entryOf)}
          shownHead={<Text style={looks.head}>展示指标</Text>}
          hiddenHead={<Text style={looks.head}>隐藏指标</Text>}
          onHide={({id}) =>
            setDraft({
              showList: withFixed(without(shown, id)),
              hideList: [...find(shown, id), ...draft.hideList],
            })
          }
          onShow={({id}) =>
            setDraft({
              showList: [...draft.showList, ...find(draft.hideList, id)],
              hideList: without(draft.hideList, id),
            })
          }
          onSorted={sorted =>
            setDraft({...draft, showList: withFixed(sorted.flatMap(({id}) => find(shown, id)))})
          }
        />
        <View style={looks.band} />
      </ScrollView>
      <Pressable accessibilityRole="button" style={looks.restore} onPress={() => void restore()}>
        <Text style={looks.restoreText}>恢复默认</Text>
      </Pressable>
    </BottomSheet>
  );
}

const drawerLooks = (theme: Theme) =>
  StyleSheet.create({
    list: {flex: 1},
    head: {
      paddingHorizontal: theme.padding_lg,
      paddingTop: theme.padding_lg,
      paddingBottom: theme.padding_xs,
      color: theme.color_text_title,
      fontSize: theme.font_size_subTitle,
      fontWeight: '500',
    },
    band: {height: 12, backgroundColor: theme.color_bg_base},
    restore: {alignItems: 'center', justifyContent: 'center', height: 48},
    restoreText: {color: theme.color_text_content, fontSize: 14, lineHeight: 20},
  });
