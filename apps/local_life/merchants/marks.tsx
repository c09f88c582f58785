import {StyleSheet} from 'react-native';
import {Text, type Theme, useTheme} from 'vantel';
import type {LocalOpportunity} from './pool';

/** An account that is under way or was tried. */
const accountShown = new Set(['2', '3', '4']);
/** It has money. */
const CHARGED = '2';

/** The states of a merchant that are worth a word. */
export const stateNames = (merchant: Partial<LocalOpportunity>) => ({
  account: accountShown.has(String(merchant.account_state)) ? merchant.account_state_name : undefined,
  recharge: String(merchant.recharge_state) === CHARGED ? merchant.recharge_state_name : undefined,
});

/** His protection was made longer. */
export const DelayMark = () => <Text style={useTheme(markLooks).mark}>延</Text>;

const markLooks = (theme: Theme) =>
  StyleSheet.create({
    mark: {
      paddingHorizontal: 3,
      borderWidth: 1,
      borderRadius: 2,
      fontSize: 10,
      lineHeight: 14,
      borderColor: theme.color_brand_primary,
      color: theme.color_brand_primary,
    },
  });
