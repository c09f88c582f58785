import {type StyleProp, StyleSheet, type ViewStyle} from 'react-native';
import {StatusTag} from '@library/shared/ui';
import {colors} from 'vantel';

const stageColors = {
  processing: {color: colors.primary_6, backgroundColor: colors.primary_1},
  win: {color: colors.success_6, backgroundColor: colors.success_1},
  lose: {color: colors.grey_10, backgroundColor: colors.grey_1},
};
const plain = {color: colors.grey_10, backgroundColor: 'transparent'};

export type OpportunityStageNameProps = {
  /** The type of its stage: "processing", "win" or "lose". */
  id?: string;
  name: string;
  style?: StyleProp<ViewStyle>;
};

/** How an opportunity goes, or went; nothing without a name. */
export const OpportunityStageName = ({id = '', name, style}: OpportunityStageNameProps) => (
  <StatusTag
    text={name}
    status={id}
    table={stageColors}
    fallback={plain}
    style={style}
    textStyle={styles.text}
  />
);

const styles = StyleSheet.create({text: {fontSize: 11, lineHeight: 16}});
