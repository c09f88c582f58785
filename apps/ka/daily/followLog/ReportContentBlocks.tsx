import {listOf} from '@library/shared/http';
import {StyleSheet} from 'react-native';
import {fonts, Icon, Text, type Theme, useTheme, View} from 'vantel';
import {DAILY_REPORT_CARD_TYPE} from '../model/cardTypes';
import type {LineText, TextLine} from '../model/types';

const {TEXT, ORDERED_LIST, UNORDERED_LIST, TODO_LIST} = DAILY_REPORT_CARD_TYPE;

/** The number of each line in its list. Any other line ends a list. */
function numbersOf(lines: readonly TextLine[]): readonly number[] {
  let last = 0;
  return lines.map(({card_type}) => (last = card_type === ORDERED_LIST ? last + 1 : 0));
}

/** Lines of a report, with their marks. */
export function ReportContentBlocks({content}: {content: readonly TextLine[]}) {
  const looks = useTheme(lineLooks);
  const numbers = numbersOf(content);
  return content.map((line, at) => {
    const {card_type, data} = line;
    const isStruck = card_type === TODO_LIST && data?.isDone;
    const text = (
      <Text style={[looks.text, looks.fill, isStruck && looks.done]}>
        {listOf<LineText>(data?.content).map((piece, place) => (
          <Text key={place} style={piece.type === 'bold' && looks.bold}>
            {piece.text}
          </Text>
        ))}
      </Text>
    );
    return (
      <View key={at} style={looks.line}>
        {card_type !== TEXT && (
          <View style={looks.mark}>
            <Mark type={card_type} number={numbers[at]} isDone={!!data?.isDone} />
          </View>
        )}
        {text}
      </View>
    );
  });
}

function Mark({type, number, isDone}: {type: string; number: number | undefined; isDone: boolean}) {
  const looks = useTheme(lineLooks);
  if (type === ORDERED_LIST) return <Text style={looks.text}>{`${number}.`}</Text>;
  if (type === UNORDERED_LIST) return <Text style={looks.text}>•</Text>;
  return (
    <View
      accessibilityRole="image"
      accessibilityLabel={isDone ? '已完成' : '未完成'}
      style={[looks.box, isDone && looks.ticked]}
    >
      {isDone && <Icon name="check" size={10} color={looks.tick.color} />}
    </View>
  );
}

const lineLooks = (theme: Theme) =>
  StyleSheet.create({
    line: {flexDirection: 'row'},
    mark: {minWidth: 20, minHeight: 22},
    text: {color: theme.color_text_title, ...fonts.h5},
    fill: {flex: 1},
    bold: {fontWeight: '700'},
    done: {color: theme.color_text_placeholder, textDecorationLine: 'line-through'},
    box: {
      width: 14,
      height: 14,
      marginTop: 4,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: 2,
      borderWidth: theme.border_width_regular,
      borderColor: theme.color_text_placeholder,
    },
    ticked: {borderColor: theme.color_brand_primary, backgroundColor: theme.color_brand_primary},
    tick: {color: theme.color_text_white},
  });
