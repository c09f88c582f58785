import {Container} from '@library/components';
import {usePageNavigation, useRouteParams} from '@library/core/navigation';
import {useRequest} from '@library/shared/data';
import {failureText} from '@library/shared/http';
import {LoadState} from '@library/shared/ui';
import {Pressable, ScrollView, StyleSheet} from 'react-native';
import {colors, Icon, Text, type Theme, useTheme, View} from 'vantel';
import {materialApi, type MaterialSignRecord, useMaterialSigns} from '../../api';
import {MaterialCard} from '../../blocks/MaterialCard';
import {Section} from '../../blocks/Section';
import {SignTag} from '../../blocks/SignTag';
import {activitiesOf, typesOf} from '../../records';

/** A shop with the records of the material that was put into it. */
export function MaterialDetail() {
  const {id} = useRouteParams<'material_app', 'MaterialDetail'>();
  const {data, error, state} = useRequest({
    request: () => materialApi.getMaterialDetail(id),
    trigger: [id],
    refresh: useMaterialSigns(),
    skip: !id,
  });
  const records = data?.signRecordList ?? [];
  return (
    <Container title="物料入店详情" useSafeFooter={false}>
      <LoadState
        {...state}
        // A link may open the page without an `id`.
        isLoading={!!id && state.isLoading}
        isEmpty={!data}
        failedText={failureText(error)}
      >
        <ScrollView showsVerticalScrollIndicator={false}>
          {data && <MaterialCard owner={data} />}
          <Section title="入店记录">
            {records.length === 0 && <LoadState isSmall isEmpty />}
            {records.map((record, at) => (
              <Entry key={at} record={record} isLast={at === records.length - 1} />
            ))}
          </Section>
        </ScrollView>
      </LoadState>
    </Container>
  );
}

function Entry({record, isLast}: {record: MaterialSignRecord; isLast: boolean}) {
  const looks = useTheme(entryLooks);
  const {navigateNext} = usePageNavigation<'material_app'>();
  return (
    <View style={looks.entry}>
      <View style={looks.mark}>
        <View style={looks.dot} />
        {!isLast && <View style={looks.line} />}
      </View>
      <Pressable
        accessibilityRole="button"
        style={looks.texts}
        onPress={() => navigateNext({routeName: 'MaterialSigninDetail', params: {data: record}})}
      >
        <View style={looks.head}>
          <Text style={looks.time}>{record.signTime}</Text>
          <SignTag tag={record.representTag} />
          <View style={looks.arrow}>
            <Icon name="right" size={16} color={colors.grey_10} />
          </View>
        </View>
        <Text numberOfLines={1} style={looks.text}>{`入店活动：${activitiesOf(record)}`}</Text>
        <Text numberOfLines={2} style={looks.text}>{`入店物料：${typesOf(record)}`}</Text>
      </Pressable>
    </View>
  );
}

const entryLooks = (theme: Theme) =>
  StyleSheet.create({
    entry: {flexDirection: 'row', gap: theme.padding_md},
    mark: {width: 8, alignItems: 'center'},
    dot: {width: 8, height: 8, marginTop: 7, borderRadius: 4, backgroundColor: theme.grey_4},
    line: {flex: 1, width: 1, marginTop: 4, marginBottom: -4, backgroundColor: theme.grey_4},
    texts: {flex: 1, gap: theme.padding_xxs, paddingBottom: theme.padding_lg},
    head: {flexDirection: 'row', alignItems: 'center', gap: theme.padding_sm},
    arrow: {flex: 1, alignItems: 'flex-end'},
    time: {
      fontSize: theme.font_size_subContent,
      lineHeight: theme.line_height_subContent,
      color: theme.color_text_title,
    },
    text: {
      fontSize: theme.font_size_tip,
      lineHeight: theme.line_height_tip,
      color: theme.color_text_placeholder,
    },
  });
