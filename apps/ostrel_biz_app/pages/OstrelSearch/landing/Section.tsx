import type {ReactNode} from 'react';
import {StyleSheet} from 'react-native';
import {colors, Text, View} from 'vantel';

type SectionProps = {title: string; right?: ReactNode; children: ReactNode};

export const Section = ({title, right, children}: SectionProps) => (
  <View>
    <View style={styles.head}>
      <Text style={styles.title}>{title}</Text>
      {right}
    </View>
    {children}
  </View>
);

const styles = StyleSheet.create({
  head: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', height: 48},
  title: {fontSize: 16, fontWeight: '500', color: colors.grey_11},
});
