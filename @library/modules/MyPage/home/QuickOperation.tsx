import {collectMyPageBottomEntriesPress} from '@library/common/analytics';
import {userInstance} from '@library/common/session';
import {StyleSheet} from 'react-native';
import {colors, View} from 'vantel';
import {LineIcon} from '../LineIcon';
import {MenuRow, MenuRows} from '@library/shared/ui/MenuRows';
import {useLatestPackage} from '../useLatestPackage';
import {openEntry} from './openEntry';
import type {Entry, Target} from './panels';

/** Adds the user to the survey's address. */
function surveyUrl(url: unknown) {
  const {employeeId, employeeName} = userInstance.getInfo();
  return `${url}&user_id=${employeeId}&user_name=${employeeName}&from=Pellumo`;
}

function targetOf(entry: Entry): Target {
  if (entry.key === 'myPemble') {
    return {...entry, params: {...entry.params, url: surveyUrl(entry.params?.['url'])}};
  }
  if (entry.key === 'messagenotificationsetting' && userInstance.isLocalLifeLikeRole()) {
    return {appKey: 'local_life_innovation', routeName: 'NotifySetting'};
  }
  return entry;
}

export function QuickOperation({config}: {config: readonly Entry[]}) {
  const canUpdate = useLatestPackage()?.canUpdate ?? false;
  return (
    <MenuRows>
      {config.map(entry => (
        <MenuRow
          key={entry.key}
          name={entry.name}
          icon={<LineIcon path={entry.icon} />}
          detail={
            entry.key === 'setting' &&
            canUpdate && <View accessibilityRole="image" aria-label="有新版本" style={styles.dot} />
          }
          onPress={() => {
            collectMyPageBottomEntriesPress(entry.name);
            openEntry(targetOf(entry));
          }}
        />
      ))}
    </MenuRows>
  );
}

const styles = StyleSheet.create({
  dot: {width: 8, height: 8, borderRadius: 4, backgroundColor: colors.danger_6},
});
