import {usePageNavigation} from '@library/core/navigation';
import {call} from '@library/shared/http';
import {useEffect, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {settings} from '../../settings';
import {specialProjectApi} from '../api';
import {CardList} from '../CardList';
import {projectListEvents} from '../events';
import {type Chip, QUICK_FILTER_KEY, QUICK_FILTER_SPECIAL} from '../listFilter';
import {QuickFilterBar} from '../QuickFilterBar';
import type {ProjectGroupRecord} from '../record';
import {ProjectGroupItem} from './ProjectGroupItem';

type ProjectGroupListProps = {
  /** The chip that is chosen when the list is first shown. */
  initialStatus?: Chip['value'] | undefined;
};

/** The back end's codes: special projects have others than single ones. */
const SPECIAL = 1;
const RUNNING = 2;

const filterOf = (chosen: Chip['value'] | undefined) => ({
  type: SPECIAL,
  ...(chosen === QUICK_FILTER_KEY.DOING && {status: RUNNING}),
  online: settings.launchedProjects,
  startDateSort: true,
});

/** All special projects, or those that are running. */
export function ProjectGroupList({initialStatus}: ProjectGroupListProps) {
  const {navigateNext} = usePageNavigation<'ka'>();
  const [chosen, setChosen] = useState(initialStatus);
  useEffect(() => {
    if (chosen !== undefined) projectListEvents.collectListFilterCk(undefined, chosen);
  }, [chosen]);

  function open({specialId}: ProjectGroupRecord) {
    projectListEvents.collect2SpecialProjectDetail(specialId);
    const params = {specialId: String(specialId), from: 'SpecialProjectList'};
    navigateNext({routeName: 'SpecialProjectDetail', params});
  }

  return (
    <View style={styles.fill}>
      <QuickFilterBar dataSource={QUICK_FILTER_SPECIAL} value={chosen} onValueChange={setChosen} />
      <CardList
        request={page => call(specialProjectApi.getSpecialProjectList, page)}
        filter={filterOf(chosen)}
        keyOf={({specialId}) => String(specialId)}
        renderCard={project => <ProjectGroupItem data={project} onPress={() => open(project)} />}
      />
    </View>
  );
}

const styles = StyleSheet.create({fill: {flex: 1}});
