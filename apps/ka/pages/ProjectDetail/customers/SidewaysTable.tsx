import {useState} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {colors, Icon, Text, type Theme, useTheme, View} from 'vantel';
import {Path, Svg} from 'vantel/inner';
import {LandscapeScreen} from '../../../components/landscape';
import {useProjectDetail} from '../../../projects/model/ProjectDetailContext';
import {CustomerDataTable, type CustomerDataTableProps} from './table/CustomerDataTable';

const OUTWARDS = 'M14 4h6v6M20 4l-6.5 6.5M10 20H4v-6M4 20l6.5-6.5';

/** Shows the same customers over the whole screen and on its side, where more columns fit. */
export function SidewaysTable(table: Omit<CustomerDataTableProps, 'ref' | 'landSpaceScreen'>) {
  const looks = useTheme(sidewaysLooks);
  const {name} = useProjectDetail().detailInfo;
  const [isOpen, setOpen] = useState(false);
  const leave = () => setOpen(false);
  return (
    <>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="横屏查看"
        hitSlop={10}
        onPress={() => setOpen(true)}
      >
        <Svg width={16} height={16} viewBox="0 0 24 24">
          <Path d={OUTWARDS} fill="none" stroke={colors.grey_10} strokeWidth={1.8} />
        </Svg>
      </Pressable>
      {isOpen && (
        <LandscapeScreen name={name} onLeave={leave}>
          <Pressable
            accessibilityRole="button"
            accessibilityLabel="返回竖屏"
            style={looks.header}
            onPress={leave}
          >
            <Icon name="left" size={20} color={looks.title.color} />
            <Text style={looks.title} numberOfLines={1}>
              {name}
            </Text>
          </Pressable>
          <View style={looks.table}>
            <CustomerDataTable {...table} landSpaceScreen />
          </View>
        </LandscapeScreen>
      )}
    </>
  );
}

const sidewaysLooks = (theme: Theme) =>
  StyleSheet.create({
    header: {flexDirection: 'row', alignItems: 'center', gap: 8, height: 44, paddingHorizontal: 12},
    title: {
      flexShrink: 1,
      color: theme.color_text_title,
      fontSize: theme.font_size_h3,
      lineHeight: theme.line_height_h3,
      fontWeight: theme.font_weight_medium,
    },
    table: {flex: 1},
  });
