import {OptionRow, SearchSheet} from '@library/shared/pickers';
import {FormRow, StatusTag} from '@library/shared/ui';
import {useState} from 'react';
import {StyleSheet} from 'react-native';
import {Text, type Theme, useTheme, View} from 'vantel';
import {AlreadyReported, type ReportActivity, reportApi} from './api';
import {LABEL_WIDTH} from './labelWidth';

type ActivitySelectProps = {
  value: ReportActivity | undefined;
  onChange: (activity: ReportActivity | undefined) => void;
};

export function ActivitySelect({value, onChange}: ActivitySelectProps) {
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <FormRow
        required
        labelWidth={LABEL_WIDTH}
        label="活动名称"
        placeholder="请选择活动名称"
        content={value?.activityName}
        onPress={() => setOpen(true)}
      />
      <SearchSheet<ReportActivity>
        visible={isOpen}
        title="活动名称"
        height={window => Math.min(550, window * 0.87)}
        placeholder="请输入活动名称"
        search={reportApi.fuzzySearchActivity}
        value={value ? [value] : []}
        idOf={({activityId}) => activityId}
        labelOf={({activityName}) => activityName}
        renderItem={(activity, {isChosen, onPress}) => (
          <OptionRow
            label={<ActivityName activity={activity} isChosen={isChosen} />}
            isChosen={isChosen}
            onPress={onPress}
          />
        )}
        onConfirm={([activity]) => onChange(activity)}
        onClose={() => setOpen(false)}
      />
    </>
  );
}

function ActivityName({activity, isChosen}: {activity: ReportActivity; isChosen: boolean}) {
  const looks = useTheme(nameLooks);
  return (
    <View style={looks.line}>
      {activity.submitStatus === AlreadyReported && <StatusTag text="已提报" style={looks.tag} />}
      <Text numberOfLines={1} style={[looks.name, isChosen && looks.chosen]}>
        {activity.activityName}
      </Text>
    </View>
  );
}

const nameLooks = (theme: Theme) =>
  StyleSheet.create({
    line: {flexDirection: 'row', alignItems: 'center', gap: theme.padding_xs},
    tag: {alignSelf: 'center'},
    name: {flexShrink: 1, fontSize: theme.font_size_subTitle, color: theme.color_text_title},
    chosen: {color: theme.color_brand_primary},
  });
