import {usePagedRows} from '@library/shared/data';
import {call, failureText} from '@library/shared/http';
import {Pressable, StyleSheet} from 'react-native';
import {RefreshList, Text, type Theme, useTheme, View} from 'vantel';
import {BottomDialog} from '../../../../components/BottomDialog';
import {LandscapeToast} from '../../../../components/landscape';
import {projectApi} from '../../../../projects/api';
import {CUSTOMER_STATISTICS_DIMENSION_VAL} from '../../../../projects/constants';
import type {ProjectCustomerRow} from '../../../../projects/model/customerRow';

type CompanySelectDrawerProps = {
  visible: boolean;
  /** While it is empty, nothing is loaded. */
  groupName: string;
  projectId: number;
  landSpaceScreen?: boolean;
  onClose: (companyId?: number | string) => void;
};

/** Chooses one of a group's companies. They are still there when the same group is opened again. */
export function CompanySelectDrawer({
  visible,
  groupName,
  projectId,
  landSpaceScreen = false,
  onClose,
}: CompanySelectDrawerProps) {
  const looks = useTheme(drawerLooks);
  const {paging} = usePagedRows<ProjectCustomerRow>({
    trigger: [projectId, groupName],
    skip: !groupName,
    async request({page, limit}) {
      const data = await call(projectApi.getCustomerListBaseProject, {
        pageNumber: page,
        pageSize: limit,
        filter: {
          projectId,
          customerItemType: CUSTOMER_STATISTICS_DIMENSION_VAL.COMPANY,
          groupNameList: [groupName],
        },
      });
      return data;
    },
    onError: error => LandscapeToast.error(failureText(error), landSpaceScreen),
  });
  return (
    <BottomDialog
      keepContent
      visible={visible}
      title="选择公司"
      landscape={landSpaceScreen}
      height={window => window * 0.6}
      onClose={() => onClose()}
    >
      <RefreshList
        paging={paging}
        keyExtractor={({companyId}) => String(companyId)}
        renderItem={({companyId, companyName}) => (
          <Pressable accessibilityRole="button" style={looks.row} onPress={() => onClose(companyId)}>
            <Text style={looks.name}>{companyName}</Text>
          </Pressable>
        )}
        renderItemSeparator={Line}
      />
    </BottomDialog>
  );
}

const Line = () => <View style={useTheme(drawerLooks).line} />;

const drawerLooks = (theme: Theme) =>
  StyleSheet.create({
    row: {paddingHorizontal: 16, paddingVertical: 14},
    name: {
      color: theme.color_text_title,
      fontSize: theme.font_size_base,
      lineHeight: theme.line_height_base,
    },
    line: {height: StyleSheet.hairlineWidth, marginLeft: 16, backgroundColor: theme.color_divider_line},
  });
