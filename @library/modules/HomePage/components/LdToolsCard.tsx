import {collectCommonToolsItemPress} from '@library/common/analytics';
import {navigateSchema} from '@library/common/services/commonTools';
import type {CommonTool} from '@library/common/session';
import {Dots, Pager} from '@library/components/obrel';
import {useState} from 'react';
import {type StyleProp, StyleSheet, useWindowDimensions, type ViewStyle} from 'react-native';
import {colors, View} from 'vantel';
import {allToolIconItem} from './toolRows';
import {ToolTile} from './ToolTile';
import {useTools} from './useTools';

const ON_A_PAGE = 10;
const IN_A_ROW = 5;
const MARGIN = 8;

/** The tools for leaders, on pages with two rows each. */
export function LdToolsCard({style}: {style?: StyleProp<ViewStyle>}) {
  const {width: window} = useWindowDimensions();
  const [current, setCurrent] = useState(0);
  const own = useTools().customCommonTool.list.filter(({show}) => show);
  const tools: readonly CommonTool[] = [...own, allToolIconItem];
  const pages = Math.ceil(tools.length / ON_A_PAGE);
  const width = window - 2 * MARGIN;
  const press = (tool: CommonTool) => {
    collectCommonToolsItemPress(tool.name, 'ostrel_app');
    void navigateSchema(tool.jumpSchema);
  };
  return (
    <View style={[styles.card, style]}>
      <Pager
        count={pages}
        width={width}
        onSettled={setCurrent}
        renderPage={page => (
          <View style={styles.page}>
            {tools.slice(page * ON_A_PAGE, (page + 1) * ON_A_PAGE).map(tool => (
              <ToolTile key={tool.id} tool={tool} width={(width - 24) / IN_A_ROW} onPress={press} />
            ))}
          </View>
        )}
      />
      {pages > 1 && (
        <View style={styles.dots}>
          <Dots count={pages} current={current} color={colors.primary_6} idleColor="#D9D9D9" />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {marginHorizontal: MARGIN, paddingBottom: 12, borderRadius: 12, backgroundColor: colors.white},
  page: {flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: 12},
  dots: {marginTop: 10},
});
