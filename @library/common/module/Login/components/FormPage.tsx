import {Container} from '@library/components';
import type {ReactNode} from 'react';
import {StyleSheet} from 'react-native';
import {Text, View} from 'vantel';

/** A page of the sign-in family: a large title over its fields. */
export const FormPage = ({
  title,
  subtitle,
  children,
}: {
  title: string;
  subtitle?: string;
  children: ReactNode;
}) => (
  <Container useBackHeader style={styles.page}>
    <View style={styles.content}>
      <Text style={styles.title}>{title}</Text>
      {subtitle && <Text style={styles.subtitle}>{subtitle}</Text>}
      <View style={styles.form}>{children}</View>
    </View>
  </Container>
);

const styles = StyleSheet.create({
  page: {backgroundColor: '#FFFFFF'},
  content: {padding: 24},
  title: {color: '#34333B', fontSize: 24, lineHeight: 36, fontWeight: '500'},
  subtitle: {color: '#96959D', fontSize: 14},
  form: {marginTop: 32, gap: 16},
});
