import {ExpandableText, InfoRows} from '@library/shared/ui';
import {useState} from 'react';
import {StyleSheet} from 'react-native';
import {colors, fonts, Text, type Theme, useTheme, View} from 'vantel';
import {webStyle} from 'vantel/inner';

export type InfoRowTruncatableProps = {label: string; text: string; numberOfLines?: number};

/** A text beside its label if it fits on the line, or else folded below it. No page uses it yet. */
export function InfoRowTruncatable({label, text, numberOfLines = 2}: InfoRowTruncatableProps) {
  const looks = useTheme(panelLooks);
  const [height, setHeight] = useState(0);
  const isLong = height > 1.5 * fonts.h4.lineHeight;
  const value = (
    // It stays when the text is shown below, to measure the next one.
    <Text
      aria-hidden={isLong}
      style={[styles.text, isLong && styles.measure]}
      onLayout={({nativeEvent}) => setHeight(nativeEvent.layout.height)}
    >
      {text}
    </Text>
  );
  return (
    <View>
      <InfoRows labelWidth={70} labelStyle={fonts.h4} rows={[{label, value}]} />
      {isLong && (
        <ExpandableText
          key={text}
          {...fonts.h4}
          place="below"
          lines={numberOfLines}
          style={looks.panel}
          toggleStyle={styles.toggle}
        >
          {text}
        </ExpandableText>
      )}
    </View>
  );
}

const panelLooks = (theme: Theme) =>
  StyleSheet.create({
    panel: {
      marginTop: 4,
      marginBottom: 8,
      paddingHorizontal: 16,
      paddingTop: 16,
      paddingBottom: 12,
      borderRadius: 2,
      backgroundColor: theme.primary_1,
    },
  });

const styles = StyleSheet.create({
  text: {...fonts.h4, color: colors.grey_11},
  measure: webStyle({position: 'absolute', left: 0, right: 0, visibility: 'hidden'}),
  toggle: {...fonts.h5, alignSelf: 'center', marginTop: 8},
});
