import {StyleSheet} from 'react-native';
import {Text, type Theme, useTheme} from 'vantel';
import type {LocalOpportunity} from './pool';

/** The states of accounts that are being opened or whose opening has failed. */
const accountShown = new Set(['2', '3', '4']);
/** The state of an account with money. */
const CHARGED = '2';

/** The names of the merchant's states that are worth showing. */
export const stateNames = (merchant: Partial<LocalOpportunity>) => ({
  account: accountShown.has(String(merchant.account_state)) ? merchant.account_state_name : undefined,
  recharge: String(merchant.recharge_state) === CHARGED ? merchant.recharge_state_name : undefined,
});

/** Marks a merchant whose protection was made longer. */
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
