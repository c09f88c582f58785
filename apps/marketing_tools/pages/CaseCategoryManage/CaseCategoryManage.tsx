import {Container} from '@library/components';
import {SortableList} from '@library/components/SortableList';
import {LoadState} from '@library/shared/ui';
import {ScrollView} from 'react-native';
import {colors} from 'vantel';
import {Prompt} from '../../components/Prompt';
import {askForName} from './askForName';
import {CategoryRow} from './CategoryRow';
import {type Category, useCategories} from './useCategories';

const DANGER = {fontSize: 16, color: colors.danger_6};

/** Adds, renames, removes and sorts the user's categories for his favourites. */
export function CaseCategoryManage() {
  const {own, state, create, rename, remove, sort} = useCategories();
  const askToRename = ({id, name}: Category) => askForName('重命名', name, changed => rename(id, changed));
  const askToRemove = ({id}: Category) =>
    Prompt.confirm({
      content: '删除后案例仍在全部收藏中',
      okText: '删除',
      okTextStyle: DANGER,
      onOK: () => void remove(id),
    });

  return (
    <Container
      title="管理分类"
      headerProps={{rightNode: [{text: '新建', handler: () => askForName('新建', '', create)}]}}
    >
      <LoadState {...(own.length === 0 && state)} isEmpty={own.length === 0} emptyText="暂无分类">
        <ScrollView>
          <SortableList
            items={own}
            onSorted={sorted => void sort(sorted.map(({id}) => id))}
            renderItem={one => <CategoryRow one={one} onRename={askToRename} onRemove={askToRemove} />}
          />
        </ScrollView>
      </LoadState>
    </Container>
  );
}
