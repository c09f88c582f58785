import {useKeyboard} from '@library/shared/ui';
import type {ReactNode} from 'react';
import {ScrollView, StyleSheet} from 'react-native';
import {colors, Text, View} from 'vantel';

type Props = {name: string | undefined; footer: ReactNode; children: ReactNode};

/** The form of a plan: whom it is about, what can be changed, and the button that saves it. */
export function PlanPage({name, footer, children}: Props) {
  const {keyboardHeight} = useKeyboard();
  return (
    <>
      <ScrollView
        style={styles.page}
        contentContainerStyle={{paddingBottom: keyboardHeight}}
        keyboardShouldPersistTaps="handled"
      >
        {!!name && <Text style={styles.name}>{name}</Text>}
        <View style={styles.rows}>{children}</View>
      </ScrollView>
      <View style={styles.footer}>{footer}</View>
    </>
  );
}

const styles = StyleSheet.create({
  page: {flex: 1, backgroundColor: colors.grey_2},
  name: {
    padding: 16,
    fontSize: 16,
    lineHeight: 24,
    fontWeight: '500',
    color: colors.grey_11,
    backgroundColor: colors.white,
  },
  rows: {marginTop: 10, paddingHorizontal: 16, backgroundColor: colors.white},
  footer: {padding: 12, backgroundColor: colors.white},
});
