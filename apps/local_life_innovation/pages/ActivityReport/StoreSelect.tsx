import {OptionRow, SearchSheet, useDraft} from '@library/shared/pickers';
import {FormRow} from '@library/shared/ui';
import {useRef, useState} from 'react';
import type {Store} from './api';
import {LABEL_WIDTH} from './labelWidth';
import {ALL_SELECTED, completed, hasAll, isChosen, joined, press} from './stores';

type StoreSelectProps = {
  value: readonly Store[];
  search: (keyword: string) => Promise<readonly Store[] | null | undefined>;
  onChange: (stores: readonly Store[]) => void;
};

/** Chooses some of a merchant's stores, or all. */
export function StoreSelect({value, search, onChange}: StoreSelectProps) {
  const [isOpen, setOpen] = useState(false);
  const known = useRef<readonly Store[]>([]);
  // The draft keeps choices that weren't confirmed for the next opening.
  const draft = useDraft(value, true);
  const [chosen, setChosen] = draft;
  const find = async (keyword: string) => {
    const stores = (await search(keyword)) ?? [];
    const found = keyword === '' ? [ALL_SELECTED, ...stores] : stores;
    known.current = joined(known.current, found);
    return found;
  };
  return (
    <>
      <FormRow
        required
        labelWidth={LABEL_WIDTH}
        label="门店选择"
        placeholder="请选择门店"
        content={hasAll(value) ? ALL_SELECTED.poiName : value[0]?.poiName}
        onPress={() => setOpen(true)}
      />
      <SearchSheet<Store>
        multiple
        draft={draft}
        canConfirm={chosen.length > 0}
        visible={isOpen}
        title="门店选择"
        height={window => Math.min(550, window * 0.87)}
        placeholder="请输入门店名称"
        search={find}
        idOf={({poiId}) => poiId}
        labelOf={({poiName}) => poiName}
        renderItem={store => (
          <OptionRow
            isCheckBox
            hasCircle
            label={store.poiName}
            isChosen={isChosen(store, chosen)}
            onPress={() => setChosen(press(store, chosen, known.current))}
          />
        )}
        onConfirm={() => onChange(completed(chosen, known.current))}
        onClose={() => setOpen(false)}
      />
    </>
  );
}
