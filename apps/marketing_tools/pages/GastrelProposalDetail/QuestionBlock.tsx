import {StyleSheet} from 'react-native';
import {fonts, Icon, Text, type Theme, useTheme, View} from 'vantel';

/** The questions at the end of a proposal, which only the customer can answer. */
export function QuestionBlock({questions}: {questions: readonly string[]}) {
  const looks = useTheme(blockLooks);
  return (
    <View style={looks.block}>
      <Text style={looks.title}>看完之后您还有哪些疑问：</Text>
      {questions.map(question => (
        <View key={question} style={looks.question}>
          <Text style={looks.text}>{question}</Text>
          <Icon name="circle-outline" size={20} color={looks.mark.color} />
        </View>
      ))}
      <View style={looks.pill}>
        <Text style={looks.send}>提交反馈</Text>
      </View>
    </View>
  );
}

const blockLooks = (theme: Theme) => {
  const rule = {borderBottomWidth: StyleSheet.hairlineWidth, borderColor: theme.color_divider_line};
  return {
    ...StyleSheet.create({
      block: {marginTop: 8, paddingHorizontal: theme.padding_lg, backgroundColor: theme.color_bg_white},
      title: {
        ...rule,
        paddingVertical: theme.padding_md,
        ...fonts.h2,
        fontWeight: theme.font_weight_semibold,
        color: theme.color_text_title,
      },
      question: {...rule, flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 48},
      text: {flex: 1, fontSize: theme.font_size_base, color: theme.color_text_title},
      pill: {
        alignItems: 'center',
        alignSelf: 'center',
        justifyContent: 'center',
        width: 160,
        height: 40,
        marginVertical: 20,
        borderRadius: 20,
        backgroundColor: theme.color_brand_primary,
      },
      send: {fontSize: theme.font_size_base, color: theme.color_bg_white},
    }),
    mark: {color: theme.grey_6},
  };
};
