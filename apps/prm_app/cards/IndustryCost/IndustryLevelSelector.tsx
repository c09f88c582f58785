import {useDraft} from '@library/shared/pickers';
import {useState} from 'react';
import {StyleSheet} from 'react-native';
import {CascaderCore, fonts, Icon, Text, type Theme, Toast, useTheme, View} from '@norrvik-tesk/vantel';
import {IndustrySheet} from '../../components/industries/IndustrySheet';
import {ALL_INDUSTRY, type IndustrySelection} from '../../components/industries/selection';
import type {IndustryChoice} from '../../components/industries/useIndustryOptions';
import {channelEvents, type Place} from '../../events';
import {chosenWith, type IndustryNode, industryTree, tickedIn, viewOf, views} from './industryTree';

const MOST = 8;

export type IndustryLevelSelectorProps = {
  value: IndustrySelection;
  onChange: (selection: IndustrySelection) => void;
  place: Place;
} & Pick<IndustryChoice, 'industryLoading' | 'industryOptions' | 'updateIndustryOptions'>;

/** Chooses several industries: all of the first level, or all of the second level below one of the first. */
export function IndustryLevelSelector({
  value,
  onChange,
  place,
  industryLoading,
  industryOptions,
  updateIndustryOptions,
}: IndustryLevelSelectorProps) {
  const looks = useTheme(selectorLooks);
  const [isOpen, setOpen] = useState(false);
  const chosen = {view: viewOf(value), selection: value};
  const [pending, setPending] = useDraft(chosen, isOpen);
  const close = () => setOpen(false);

  const open = () => {
    setOpen(true);
    void updateIndustryOptions(chosen.view === 'second' ? value[0]?.[0].value : undefined);
  };
  const tick = (ticked: readonly IndustryNode[], pressed: IndustryNode | undefined) => {
    // An industry without a `path` can't be ticked: its second level has yet to be loaded.
    if (!pressed?.path) return void updateIndustryOptions(pressed?.industry);
    const selection = chosenWith(pressed.path, ticked);
    if (selection.length > MOST) return void Toast.error(`最多只能选择${MOST}个`);
    return setPending({view: pressed.view, selection});
  };
  const expand = ([root, opened]: readonly string[]) => {
    const view = root === 'second' ? 'second' : 'first';
    setPending(old => (old.view === view ? old : {view, selection: []}));
    const industry = tree[1]?.children?.find(node => node.value === opened)?.industry;
    if (industry !== undefined) void updateIndustryOptions(industry);
  };
  const confirm = () => {
    const {selection} = pending;
    if (selection.length === 0) return void Toast.error('最少选择1个');
    onChange(selection);
    close();
    return channelEvents.reportIndustrySelect(
      place,
      selection.map(path => path.at(-1)?.label ?? ''),
    );
  };

  // Empty while the industries load, so that the picker then opens at the chosen ones.
  const tree = industryLoading ? [] : industryTree(industryOptions, pending.view);
  return (
    <IndustrySheet
      label={value.length > 0 ? views[viewOf(value)] : ALL_INDUSTRY.label}
      count={value.length || undefined}
      title="选择行业"
      height={429}
      isOpen={isOpen}
      onOpen={open}
      onClose={close}
      onConfirm={confirm}
      place={place}
    >
      <View style={looks.hint}>
        <Icon name="attention-outline" size={14} color={looks.text.color} />
        <Text style={looks.text}>行业按消耗降序排列</Text>
      </View>
      <CascaderCore<IndustryNode, string>
        mode="multi-number"
        loading={industryLoading}
        options={tree}
        value={tickedIn(pending.selection)}
        onChange={(_values, ticked, pressed) => tick(ticked, pressed)}
        onExpandChange={expand}
      />
    </IndustrySheet>
  );
}

const selectorLooks = (theme: Theme) =>
  StyleSheet.create({
    hint: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 4,
      paddingHorizontal: 16,
      paddingVertical: 8,
      backgroundColor: theme.background,
    },
    text: {...fonts.h7, color: theme.grey_10},
  });
