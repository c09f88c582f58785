import {Pressable, ScrollView, StyleSheet} from 'react-native';
import {useSelector} from 'react-redux';
import {Text, type Theme, useTheme} from 'vantel';
import type {ToolkitState} from '../../store';

export type MyCaseTagTabsProps = {
  current: number;
  /** Whether the categories couldn't be loaded. Those from before stay. */
  hasFailed: boolean;
  onRetry: () => void;
  onChosen: (id: number) => void;
  onManage: () => void;
};

/** The user's categories, as tabs beside his favourites. */
export function MyCaseTagTabs({current, hasFailed, onRetry, onChosen, onManage}: MyCaseTagTabsProps) {
  const looks = useTheme(tabLooks);
  const tags = useSelector((state: ToolkitState) => state.cantleCaseManage.tagList);
  const shown = tags.findIndex(({tagVo}) => tagVo.id === current);
  return (
    <ScrollView style={looks.column} contentContainerStyle={looks.entries}>
      {tags.map(({tagVo: {id, name}}, at) => (
        <Pressable
          key={id}
          accessibilityRole="button"
          aria-pressed={id === current}
          style={[
            looks.entry,
            id === current && looks.shown,
            at === shown - 1 && looks.above,
            at === shown + 1 && looks.below,
          ]}
          onPress={() => onChosen(id)}
        >
          <Text numberOfLines={2} style={[looks.text, id === current && looks.chosen]}>
            {name}
          </Text>
        </Pressable>
      ))}
      {hasFailed && tags.length === 0 && (
        <Pressable accessibilityRole="button" style={looks.entry} onPress={onRetry}>
          <Text style={looks.text}>{'加载失败\n点击重试'}</Text>
        </Pressable>
      )}
      <Pressable
        accessibilityRole="button"
        style={[looks.entry, tags.length > 0 && shown === tags.length - 1 && looks.below]}
        onPress={onManage}
      >
        <Text style={looks.text}>管理</Text>
      </Pressable>
    </ScrollView>
  );
}

const tabLooks = (theme: Theme) =>
  StyleSheet.create({
    column: {flexGrow: 0, width: 81, backgroundColor: theme.color_bg_base},
    // The colour behind the round corners next to the open category.
    entries: {backgroundColor: theme.color_bg_white},
    entry: {
      alignItems: 'center',
      justifyContent: 'center',
      height: 60,
      padding: 8,
      backgroundColor: theme.color_bg_base,
    },
    shown: {backgroundColor: theme.color_bg_white},
    above: {borderBottomRightRadius: 12},
    below: {borderTopRightRadius: 12},
    text: {fontSize: 12, textAlign: 'center', color: theme.color_text_content},
    chosen: {fontWeight: '600', color: theme.color_text_title},
  });
