import {openLink} from '@library/common/links';
import {listOf} from '@library/shared/http';
import {StyleSheet} from 'react-native';
import {colors, fonts, Text, View} from 'vantel';
import type {ConflictItem, DuplicateItem} from '../../api/report';
import type {CollectOperation} from '../../events';
import {duplicateGuideClick, duplicateInfoClick} from '../../report/events';
import {settings} from '../../settings';
import type {CustomerReportResult} from '../../store/customerAdd';
import {DuplicateDesc} from './DuplicateDesc';

type ResultDetailsProps = {
  status: 'warning' | 'error';
  result: CustomerReportResult;
  collectFuncOperate: CollectOperation;
};

/** The objections to a report, and a guide to what can be done. */
export function ResultDetails({status, result, collectFuncOperate}: ResultDetailsProps) {
  const conflicts = listOf<ConflictItem>(result.conflictInfo.items);
  const duplicates = listOf<DuplicateItem>(result.duplicateInfo.items);
  return (
    <View style={styles.details}>
      <ConflictDesc dataSource={conflicts} />
      <DuplicateDesc
        dataSource={duplicates}
        onOpened={() => collectFuncOperate(duplicateInfoClick(status))}
      />
      {(result.showGuideNotice || duplicates.length > 0) && (
        // The event says "error" even for a warning.
        <DuplicateGuide onOpened={() => collectFuncOperate(duplicateGuideClick('error'))} />
      )}
    </View>
  );
}

const ConflictDesc = ({dataSource}: {dataSource: readonly ConflictItem[]}) =>
  dataSource.length > 0 && (
    <View style={styles.conflicts}>
      {dataSource.map(({conflict_message}, at) => (
        <Text key={`${at}-${conflict_message}`} style={styles.conflict}>
          {at + 1}. {conflict_message}
        </Text>
      ))}
    </View>
  );

/** The guide is a document of the office messenger. */
const openGuide = () =>
  openLink(`tirrel://client/web?internal=true&url=${encodeURIComponent(settings.refusalGuide)}`).catch(
    () => false,
  );

const DuplicateGuide = ({onOpened}: {onOpened: () => void}) => (
  <Text style={styles.guide}>
    如有疑问，请查看
    <Text
      accessibilityRole="link"
      style={styles.link}
      onPress={() => {
        onOpened();
        void openGuide();
      }}
    >
      驳回场景操作指引
    </Text>
  </Text>
);

const text = fonts.h5;
const styles = StyleSheet.create({
  details: {gap: 16},
  conflicts: {gap: 8, paddingHorizontal: 16},
  conflict: {...text, color: colors.grey_11},
  guide: {...text, paddingHorizontal: 16, color: colors.grey_9},
  link: {color: colors.primary_6},
});
