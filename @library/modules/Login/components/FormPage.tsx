import {Container} from '@library/components';
import type {ReactNode} from 'react';
import {StyleSheet} from 'react-native';
import {colors, fonts, Text, View} from 'vantel';

/** The frame of the sign-in pages, with a large title. */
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
      <Text accessibilityRole="header" style={styles.title}>
        {title}
      </Text>
      {subtitle && <Text style={styles.subtitle}>{subtitle}</Text>}
      <View style={styles.form}>{children}</View>
    </View>
  </Container>
);

const styles = StyleSheet.create({
  page: {backgroundColor: colors.white},
  content: {padding: 24},
  title: {color: colors.grey_11, ...fonts.h0, fontWeight: '500'},
  subtitle: {color: colors.grey_9, fontSize: 14},
  form: {marginTop: 32, gap: 16},
});
