import {SafeFooter, SafeHeader} from '@library/components';
import {useOpenSheet} from '@library/core/navigation';
import {StyleSheet, useWindowDimensions} from 'react-native';
import {Drawer, type Theme, useTheme} from 'vantel';
import {CaseFilterPanel, type CaseFilterPanelProps} from './CaseFilterPanel';

/** A drawer at the side, with the filters that have no header of their own. */
export function CaseFilterDrawer({visible, ...panel}: CaseFilterPanelProps & {visible: boolean}) {
  const looks = useTheme(drawerLooks);
  const {width} = useWindowDimensions();
  useOpenSheet(visible, panel.onClose);
  return (
    <Drawer
      aria-label="筛选"
      fullScreen
      visible={visible}
      drawerWidth={width * 0.85}
      style={looks.drawer}
      onMaskPress={panel.onClose}
    >
      <SafeHeader />
      <CaseFilterPanel {...panel} />
      <SafeFooter />
    </Drawer>
  );
}

const drawerLooks = (theme: Theme) => StyleSheet.create({drawer: {backgroundColor: theme.color_bg_white}});
