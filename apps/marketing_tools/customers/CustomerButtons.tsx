import type {Id} from '@library/core/id';
import {StyleSheet} from 'react-native';
import {useSelector} from 'react-redux';
import {Button, View} from 'vantel';
import {isExternal} from '../card/model';
import type {ToolkitState} from '../store';
import {OTHERS_TRACKING_CLUE, SELF_OWNED_OPPORTUNITY, SELF_TRACKING_CLUE} from '../tracks/vocabulary';
import type {Convertible} from './convert/useConversion';

/** Whether the user can make an opportunity of a clue: not if he is a partner or lacks the right. */
export const useCanConvert = (status: number | undefined) =>
  useSelector(({authDetail}: ToolkitState) => authDetail.hasTransformOpportunity) &&
  !isExternal() &&
  (status === SELF_TRACKING_CLUE || status === OTHERS_TRACKING_CLUE);

export type CustomerButtonsProps = {
  clue: Convertible;
  showContactActionSheet: (clue: Convertible) => void;
  showBusinessPrompt: (clue: Convertible) => void;
  navigateToOpportunityDetail: (clueId: Id) => void;
};

/** Buttons below a customer in a list. */
export function CustomerButtons({
  clue,
  showContactActionSheet,
  showBusinessPrompt,
  navigateToOpportunityDetail,
}: CustomerButtonsProps) {
  const canConvert = useCanConvert(clue.clueBelongingStatus);
  return (
    <View style={styles.row}>
      <Button
        type="outline"
        size="sm"
        style={styles.button}
        title="联系客户"
        onPress={() => showContactActionSheet(clue)}
      />
      {canConvert && (
        <Button size="sm" style={styles.button} title="置为商机" onPress={() => showBusinessPrompt(clue)} />
      )}
      {clue.clueBelongingStatus === SELF_OWNED_OPPORTUNITY && (
        <Button
          size="sm"
          style={styles.button}
          title="查看客户"
          onPress={() => navigateToOpportunityDetail(clue.clueId)}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {flexDirection: 'row', justifyContent: 'flex-end', gap: 8, marginTop: 12},
  button: {minWidth: 76, height: 28},
});
