import {useHistory} from '@library/shared/search';
import {Pressable, StyleSheet} from 'react-native';
import {fonts, Icon, Text, type Theme, useTheme, View} from 'vantel';
import {openedResults} from './openedResults';
import {TitleRow} from './TitleRow';

/** The search results that the user has opened before: a press searches for one again. */
export function OpenedList({onSearch}: {onSearch: (keyword: string) => void}) {
  const looks = useTheme(listLooks);
  const opened = useHistory(openedResults);
  return (
    <>
      <TitleRow title="搜索历史">
        {opened.length > 0 && (
          <Pressable accessibilityRole="button" hitSlop={12} onPress={() => void openedResults.clear()}>
            <Text style={looks.faint}>清空</Text>
          </Pressable>
        )}
      </TitleRow>
      {opened.length === 0 && <Text style={looks.faint}>暂无搜索历史</Text>}
      {opened.map(entry => (
        <View key={entry.name} style={looks.row}>
          <Pressable
            accessibilityRole="button"
            style={looks.entry}
            onPress={() => onSearch(entry.searchId ? String(entry.id) : entry.name)}
          >
            <Text numberOfLines={1} style={looks.name}>
              {entry.name}
            </Text>
          </Pressable>
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={`删除${entry.name}`}
            hitSlop={12}
            onPress={() => void openedResults.remove(entry)}
          >
            <Icon name="close" size={12} color={looks.faint.color} />
          </Pressable>
        </View>
      ))}
    </>
  );
}

const listLooks = (theme: Theme) =>
  StyleSheet.create({
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: theme.padding_md,
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderColor: theme.color_divider_line,
    },
    entry: {flex: 1, height: 44, justifyContent: 'center'},
    name: {fontSize: 14, color: theme.color_text_content},
    faint: {...fonts.h6, color: theme.color_text_placeholder},
  });
