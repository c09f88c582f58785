import {Container} from '@library/components';
import {useRequest} from '@library/shared/data';
import {useState} from 'react';
import {StyleSheet} from 'react-native';
import {type Theme, useTheme} from 'vantel';
import {LoadState} from '../ui';
import type {OptionValue} from './options';
import {type LevelGroup, type TwoLevelChoice, TwoLevelList, type TwoLevelListProps} from './TwoLevelList';

export type TwoLevelPageProps<Id extends OptionValue> = Pick<
  TwoLevelListProps<Id>,
  'emptyText' | 'hasCircles' | 'renderOption'
> & {
  title: string;
  confirmText?: string;
  loadingText?: string;
  /** The groups, or a function that loads them once. */
  groups: readonly LevelGroup<Id>[] | (() => Promise<readonly LevelGroup<Id>[] | null | undefined>);
  /** Tells that loading them has failed; not called for tries that the user hasn't asked for. */
  onError?: (error: unknown) => void;
  value?: TwoLevelChoice<Id>;
  /** Confirming without a choice is allowed. */
  allowsEmpty?: boolean;
  /** Also has to close the page. */
  onConfirm: (choice: TwoLevelChoice<Id> | undefined) => void;
};

const none: readonly never[] = [];

/** A page on which one entry of a tree of two levels is chosen, such as an industry or a city. */
export function TwoLevelPage<Id extends OptionValue>({
  title,
  confirmText = '确定',
  loadingText,
  groups,
  onError,
  value,
  allowsEmpty = false,
  onConfirm,
  ...list
}: TwoLevelPageProps<Id>) {
  const looks = useTheme(pageLooks);
  const [choice, setChoice] = useState(value);
  const isReady = typeof groups !== 'function';
  const {data, state} = useRequest<readonly LevelGroup<Id>[]>({
    request: async () => (isReady ? groups : groups()),
    defaultData: none,
    trigger: [],
    skip: isReady,
    onError,
  });
  const isLoading = !isReady && state.isLoading;
  const confirm = () => {
    if (choice || allowsEmpty) onConfirm(choice);
  };
  return (
    <Container
      useBackHeader
      title={title}
      style={looks.page}
      headerProps={{rightNode: [{text: confirmText, textStyle: looks.confirm, handler: confirm}]}}
    >
      <LoadState {...state} {...{isLoading, loadingText}} style={isLoading && looks.loading}>
        <TwoLevelList
          {...list}
          groups={isReady ? groups : data}
          value={choice?.[1].id}
          onChosen={(...next) => setChoice(next)}
        />
      </LoadState>
    </Container>
  );
}

const pageLooks = (theme: Theme) =>
  StyleSheet.create({
    page: {backgroundColor: theme.color_bg_white},
    loading: {flex: 1},
    confirm: {color: theme.color_brand_primary, fontSize: theme.font_size_subTitle},
  });
