import {StyleSheet} from 'react-native';
import {View} from 'vantel';
import type {IntroductionTabProps} from './CardIntroductionTabs';
import {Introduction} from './Introduction';
import {IntroductionText} from './IntroductionText';

const placeholder = {
  height: 88,
  blocks: [
    {height: 16, left: 28},
    {height: 16, top: 30},
    {height: 16, top: 60, width: '60%'},
  ],
} as const;

/** The employee's introduction. */
export const SelfIntroTab = ({personIntro}: IntroductionTabProps) => (
  <View style={styles.tab}>
    <Introduction of={personIntro} placeholder={placeholder}>
      <IntroductionText introDesc={personIntro.data.introDesc} />
    </Introduction>
  </View>
);

const styles = StyleSheet.create({tab: {minHeight: 400, padding: 12}});
