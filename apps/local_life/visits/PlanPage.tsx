import {useKeyboard} from '@library/shared/ui';
import type {ReactNode} from 'react';
import {ScrollView, StyleSheet} from 'react-native';
import {colors, View} from 'vantel';

type Props = {merchant: ReactNode; footer: ReactNode; children: ReactNode};

/** The form of a plan, with the merchant above and the button that saves it below. */
export function PlanPage({merchant, footer, children}: Props) {
  const {keyboardHeight} = useKeyboard();
  return (
    <>
      <ScrollView
        style={styles.page}
        contentContainerStyle={{paddingBottom: keyboardHeight}}
        keyboardShouldPersistTaps="handled"
      >
        {merchant}
        <View style={styles.rows}>{children}</View>
      </ScrollView>
      <View style={styles.footer}>{footer}</View>
    </>
  );
}

const styles = StyleSheet.create({
  page: {flex: 1, backgroundColor: colors.grey_2},
  rows: {marginTop: 10, paddingHorizontal: 16, backgroundColor: colors.white},
  footer: {padding: 12, backgroundColor: colors.white},
});
