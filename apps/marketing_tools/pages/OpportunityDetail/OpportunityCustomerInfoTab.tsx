import type {Id} from '@library/core/id';
import {type Requested, useOneAtATime} from '@library/shared/data';
import {call, failureText, surely, tellFailure} from '@library/shared/http';
import {LoadState} from '@library/shared/ui';
import {useRef} from 'react';
import {Pressable, ScrollView, StyleSheet, useWindowDimensions} from 'react-native';
import {Text, type Theme, Toast, useTheme, View} from 'vantel';
import {API} from '../../api';
import {CustomerInfo} from '../../customers/ClueInfo';
import {VisitorAvatar} from '../../tracks/VisitorAvatar';
import {isDefaultNow, type OpportunityClues} from './useOpportunityClues';

export type OpportunityCustomerInfoTabProps = {
  opportunityId: Id;
  clues: Requested<OpportunityClues>;
  /** Ends once the page has the new default customer. */
  onDefaultChanged: () => Promise<void>;
};

/** The clues of an opportunity, and the data of its default one. */
export function OpportunityCustomerInfoTab({
  opportunityId,
  clues,
  onDefaultChanged,
}: OpportunityCustomerInfoTabProps) {
  const looks = useTheme(tabLooks);
  const {width} = useWindowDimensions();
  const strip = useRef<ScrollView>(null);
  const {contactsList, clueDetailObj} = clues.data;
  const choose = surely(
    (clueId: Id) => call(API.setDefaultClue, {clueId}),
    clueId => isDefaultNow(opportunityId, clueId),
  );
  const [setDefaultClue, isChoosing] = useOneAtATime(async (clueId: Id) => {
    try {
      await choose(clueId);
    } catch (error) {
      return tellFailure(error, undefined, '操作失败');
    }
    // Until then 联系客户 would reach the former one.
    await onDefaultChanged();
    strip.current?.scrollTo({x: 0, animated: true});
    return Toast.success('操作成功');
  });

  return (
    <LoadState
      {...clues.state}
      isEmpty={contactsList.length === 0}
      failedText={failureText(clues.error)}
      retryText="重新加载"
    >
      <ScrollView
        ref={strip}
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={looks.strip}
      >
        {contactsList.map(({clueId, clueName, clueAvatar, clueChannelType, customerName, isDefault}) => (
          <View key={String(clueId)} style={[looks.card, {width: 0.85 * width}, isDefault && looks.main]}>
            <VisitorAvatar picture={clueAvatar} channel={clueChannelType} size={40} />
            <View style={looks.texts}>
              <Text numberOfLines={1} style={looks.name}>
                {clueName}
              </Text>
              {!!customerName && (
                <Text numberOfLines={1} style={looks.customer}>
                  {customerName}
                </Text>
              )}
            </View>
            {isDefault ? (
              <Text style={looks.mark}>默认客户</Text>
            ) : (
              <Pressable
                accessibilityRole="button"
                hitSlop={8}
                disabled={isChoosing}
                style={[looks.button, isChoosing && looks.busy]}
                onPress={() => void setDefaultClue(clueId)}
              >
                <Text style={looks.buttonText}>设为默认</Text>
              </Pressable>
            )}
          </View>
        ))}
      </ScrollView>
      {clueDetailObj && <CustomerInfo clueObj={clueDetailObj} />}
    </LoadState>
  );
}

const MAIN = '#497EFD';

const tabLooks = (theme: Theme) =>
  StyleSheet.create({
    strip: {gap: 8, paddingHorizontal: theme.padding_lg, paddingBottom: 8},
    card: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 12,
      height: 82,
      paddingHorizontal: 12,
      borderWidth: 1,
      borderRadius: theme.border_radius_lg,
      borderColor: 'transparent',
      backgroundColor: theme.color_bg_white,
    },
    main: {borderColor: MAIN},
    texts: {flex: 1, gap: 4},
    name: {fontSize: 15, fontWeight: theme.font_weight_medium, color: theme.color_text_title},
    customer: {fontSize: 13, color: theme.color_text_content},
    mark: {fontSize: 12, color: MAIN},
    button: {
      alignItems: 'center',
      justifyContent: 'center',
      width: 76,
      height: 28,
      borderWidth: theme.border_width_light,
      borderRadius: 14,
      borderColor: theme.grey_6,
    },
    busy: {opacity: 0.5},
    buttonText: {fontSize: 12, color: theme.color_text_title},
  });
