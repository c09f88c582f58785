import appEventBus from '@library/core/eventBus';
import {useOpenSheet} from '@library/core/navigation';
import {useWorkToast} from '@library/shared/ui';
import {useState} from 'react';
import {ActionSheet, Toast} from 'vantel';
import {useCommonContext} from '../../app/CommonContext';
import {loadDictionaries, stageTypeOf, startUp} from '../../app/startUp';
import {VisitRow} from '../VisitRow';
import {asker, type FieldsProps, firstPick} from './fields';

/** The opportunity that the visit is about, and its stage, which the visit may have changed. */
export function OpportunityVisitFields(props: FieldsProps) {
  const {value, onValueChange, isEdit, isDetail} = props;
  const {opp_id, opp_stage = '', obj_name} = value;
  const {enumMap, getEnumLabel} = useCommonContext();
  const stages = enumMap['stage'] ?? [];
  const during = useWorkToast();
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);
  useOpenSheet(isOpen, close);
  const stageOf = (key: unknown) => ({
    opp_stage: String(key ?? ''),
    opp_stage_type: stageTypeOf(key) ?? '',
  });
  async function openStages() {
    if (!opp_id) {
      Toast.info('请先选择商机');
      return;
    }
    // The stages are loaded when the app is opened, unless that has failed.
    if (stages.length === 0) {
      await during('加载中...', loadDictionaries('商机阶段加载失败，请重试'));
      if (!startUp.value.enumMap['stage']) return;
    }
    setOpen(true);
  }
  const pickOpportunity = () => {
    const pick = firstPick(props)(
      (picked: {
        opportunity_id: number | string;
        opportunity_name: string;
        opportunity_stage_id?: unknown;
      }) => ({
        obj_name: picked.opportunity_name,
        opp_id: picked.opportunity_id,
        ...stageOf(picked.opportunity_stage_id),
      }),
    );
    appEventBus.appNavigate({
      appKey: 'opportunity_app',
      routeName: 'OpportunitySelect',
      params: {...asker, onSelect: pick, onCreate: pick},
    });
  };
  return (
    <>
      <VisitRow
        required
        label="拜访对象"
        placeholder="请选择商机"
        content={obj_name}
        disabled={isDetail || isEdit}
        onPress={pickOpportunity}
      />
      <VisitRow
        required
        label="商机阶段"
        placeholder="请选择商机阶段"
        content={getEnumLabel('stage', opp_stage)}
        disabled={isDetail}
        onPress={() => void openStages()}
      />
      <ActionSheet
        visible={isOpen}
        optionMode="picker"
        title="请选择商机阶段"
        cancelText="取消"
        options={stages.map(({key, label}) => ({key, text: label, selected: key === opp_stage}))}
        onCancel={close}
        onMaskPress={close}
        onChange={(_text, _at, {key}) => {
          close();
          onValueChange(stageOf(key));
        }}
      />
    </>
  );
}
