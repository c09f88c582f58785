import {call} from '@library/shared/http';
import {useState} from 'react';
import {projectApi} from '../../projects/api';
import {PROJECT_CATEGORY} from '../../projects/constants';
import {ProjectCard} from '../../projects/ProjectCard';
import type {ProjectRecord} from '../../projects/record';
import {ChoiceTags} from '../pickers/ChoiceTags';
import {PagedSearchSheet} from '../pickers/PagedSearchSheet';

export type ProjectPickerProps = {
  drawerVisible: boolean;
  drawerData?: {readonly initialSearchText?: string};
  onCancel: () => void;
  onConfirm: (project: ProjectRecord) => void;
};

const scopes = [
  {label: '我的关注', value: true},
  {label: '全部项目', value: false},
] as const;

const flat = {paddingHorizontal: 0};

/** Finds a special project, at first among those that the user follows. */
export function ProjectPicker({drawerVisible, drawerData, onCancel, onConfirm}: ProjectPickerProps) {
  const [markFlag, setMarkFlag] = useState<boolean>(true);
  return (
    <PagedSearchSheet<ProjectRecord>
      visible={drawerVisible}
      title="关联项目"
      placeholder="搜索项目"
      initialSearchText={drawerData?.initialSearchText}
      filters={<ChoiceTags options={scopes} value={markFlag} onChange={setMarkFlag} />}
      trigger={[markFlag]}
      fetchRows={({keyword: name, page: pageNumber, limit: pageSize}) => {
        const filter = {markFlag, name, category: PROJECT_CATEGORY.SPECIAL_PROJECT};
        return call(projectApi.getProjectList, {pageNumber, pageSize, filter});
      }}
      keyOf={({id}) => id}
      renderRow={(project, keyword) => (
        <ProjectCard
          data={project}
          showCategoryLabel={false}
          showSpecialName={false}
          canJump={false}
          wrapperStyle={flat}
          highlightText={keyword}
          onPress={() => onConfirm(project)}
        />
      )}
      onCancel={onCancel}
    />
  );
}
