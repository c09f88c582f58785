import {useOneAtATime, useRequest} from '@library/shared/data';
import {tellFailure} from '@library/shared/http';
import {toggled, useDraft} from '@library/shared/pickers';
import {BottomSheet, LoadState} from '@library/shared/ui';
import {ScrollView, StyleSheet} from 'react-native';
import {useSelector} from 'react-redux';
import {Text, TextInput, type Theme, useTheme, View} from 'vantel';
import type {ToolkitState} from '../../store';
import {createTag, getTagList} from '../../store/tags';
import type {CaseTag} from '../model';
import {ChosenTags, CreateEntry, OfferedTags} from './tagParts';

export type CaseTagModalProps = {
  visible: boolean;
  /** The ids of categories that are ticked at first. */
  ticked: readonly number[];
  onCancel: () => void;
  onConfirm: (chosen: readonly number[]) => Promise<void>;
};

/** The user's categories without the first one, which contains all favourites. */
const useOwnTags = (): readonly CaseTag[] =>
  useSelector((state: ToolkitState) => state.cantleCaseManage.tagList).slice(1);

/** Chooses the categories for favourites. The user can add new ones. */
export function CaseTagModal({visible, ticked, onCancel, onConfirm}: CaseTagModalProps) {
  const looks = useTheme(modalLooks);
  const tags = useOwnTags();
  const {state} = useRequest({request: getTagList, defaultData: [], trigger: [], skip: !visible});
  const [chosen, setChosen] = useDraft(ticked, visible);
  const [typed, setTyped] = useDraft('', visible);
  const name = typed.trim();
  const toggle = (id: number) => setChosen(toggled(chosen, id));

  const [create, isCreating] = useOneAtATime(async () => {
    try {
      const id = await createTag(name);
      if (id !== undefined) setChosen(before => [...before, id]);
      setTyped('');
    } catch (failure) {
      tellFailure(failure);
    }
  });
  const [confirm, isSaving] = useOneAtATime(onConfirm);

  const isEmpty = tags.length === 0 && name === '';
  return (
    <BottomSheet
      visible={visible}
      title="收藏成功，选择分类"
      height={window => window * 0.8}
      radius={20}
      header={{cancelStyle: looks.cancel, confirmStyle: looks.confirm}}
      onClose={onCancel}
      canConfirm={!isCreating && !isSaving}
      onConfirm={() => void confirm(chosen)}
    >
      <View style={looks.field}>
        <TextInput value={typed} placeholder="输入分类名称" maxLength={20} onChangeText={setTyped} />
      </View>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={looks.content}>
        {name !== '' && <CreateEntry name={name} onPress={() => void create()} />}
        <LoadState {...(isEmpty && state)}>
          {isEmpty && <Text style={looks.none}>暂无分类</Text>}
          <ChosenTags tags={tags.filter(({tagVo}) => chosen.includes(tagVo.id))} onDrop={toggle} />
          <OfferedTags tags={tags} chosen={chosen} name={name} onPress={toggle} />
        </LoadState>
      </ScrollView>
    </BottomSheet>
  );
}

const modalLooks = (theme: Theme) =>
  StyleSheet.create({
    cancel: {fontSize: theme.font_size_base, color: theme.color_text_title},
    confirm: {fontWeight: theme.font_weight_medium},
    field: {
      marginTop: 20,
      marginHorizontal: 16,
      paddingHorizontal: 14,
      paddingVertical: 8,
      borderRadius: 6,
      backgroundColor: '#FAFAFA',
    },
    // 212 below the search field.
    none: {marginTop: 198, fontSize: 15, textAlign: 'center', color: theme.color_text_placeholder},
    content: {gap: 16, paddingHorizontal: 16, paddingTop: 14, paddingBottom: 50},
  });
