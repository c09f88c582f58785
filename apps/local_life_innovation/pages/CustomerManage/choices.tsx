import type {Id} from '@library/core/id';
import type {Requested} from '@library/shared/data';
import type {OwnCollection} from '@library/shared/filters';
import {isSameValue, OptionRow, toggled} from '@library/shared/pickers';
import {LoadState} from '@library/shared/ui';
import {StyleSheet} from 'react-native';
import {askOpinion} from '../../askOpinion';

export type CustomerChoice = {readonly key: Id; readonly value: string};
export type LoadedChoices = Pick<Requested<readonly CustomerChoice[]>, 'data' | 'state'>;

/** A filter with one choice. The first one is the default. Each press closes the filter. */
export const singleChoice = <Choice extends CustomerChoice>(
  title: string,
  choices: readonly Choice[],
  chosen: Choice,
  onChoose: (choice: Choice) => void,
): OwnCollection => ({
  type: 'own',
  title,
  count: chosen === choices[0] ? 0 : 1,
  render: close =>
    choices.map(choice => (
      <OptionRow
        key={choice.key}
        label={choice.value}
        textStyle={styles.text}
        style={styles.row}
        isChosen={choice === chosen}
        onPress={() => {
          onChoose(choice);
          if (choice !== choices[0]) askOpinion('operate_CustomerList');
          close();
        }}
      />
    )),
});

/** A filter with any number of choices. It stays open after a press. */
export const multipleChoice = (
  title: string,
  {data: choices, state}: LoadedChoices,
  chosen: readonly Id[],
  onChoose: (keys: readonly Id[]) => void,
): OwnCollection => ({
  type: 'own',
  title,
  count: chosen.length,
  render: () => (
    <LoadState isSmall {...state} isEmpty={choices.length === 0}>
      {choices.map(({key, value}) => (
        <OptionRow
          key={key}
          isCheckBox
          hasCircle
          label={value}
          textStyle={styles.text}
          style={styles.row}
          isChosen={chosen.some(one => isSameValue(one, key))}
          onPress={() => {
            const next = toggled(chosen, key);
            onChoose(next);
            if (next.length > 0) askOpinion('operate_CustomerList');
          }}
        />
      ))}
    </LoadState>
  ),
});

const styles = StyleSheet.create({row: {minHeight: 48}, text: {fontSize: 14}});
